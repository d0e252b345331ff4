import type { Params } from '@angular/router';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';

/** What an address says besides filters: the search itself, the store, the tab bar, advertising. */
const SEM_FILTRO =
  /^(termo|page|cd|bottomNavigation|srsltid|_g[al])$|^(utm|gad|mc)_|clk?id$|braid$/;

/**
 * The chosen options as the services read them: `marca=12,40&orderby=produto.preco:asc`. Nothing is
 * encoded in this text; whoever makes an address of it does that.
 */
export const textoDosFiltros = (filtros: readonly Filtro[]) =>
  filtros
    .map(({ name, multiple, options }) => {
      const valores = options.filter(isEscolhida).map(({ value }) => value);
      return [name, (multiple ? valores : valores.slice(0, 1)).join(',')];
    })
    .filter(([, valor]) => valor)
    .map((par) => par.join('='))
    .join('&');

const isEscolhida = ({ checked, value }: OpcaoFiltro) => checked && value !== null;

/** The filters with exactly those options chosen that the text names; the others stay as they are. */
export function marcarFiltros(filtros: readonly Filtro[], texto: string): Filtro[] {
  const escolhas = parametrosDoTexto(texto);
  return filtros.map((filtro) => {
    const escolha = escolhas[filtro.name];
    if (escolha === undefined) return filtro;
    const valores = filtro.multiple ? escolha.split(',') : [escolha];
    const options = filtro.options.map((option) => ({
      ...option,
      checked: valores.includes(String(option.value)),
    }));
    return { ...filtro, options };
  });
}

/** The same choices as query values of an address. */
export const parametrosDoTexto = (texto: string): Partial<Record<string, string>> =>
  Object.fromEntries(
    texto
      // A value may hold a "&": only one before a name begins another filter.
      .split(/&(?=[^&=]+=)/)
      .map((par) => /^([^=]+)=(.+)$/s.exec(par)?.slice(1) ?? [])
      .filter(([nome]) => nome),
  );

/** The choices that an address brings, from its decoded query values. */
export const textoDosParametros = (params: Params) =>
  Object.entries(params)
    .filter(([nome, valor]) => !SEM_FILTRO.test(nome) && String(valor ?? ''))
    .map((par) => par.join('='))
    .join('&');
