import type { Params } from '@angular/router';
import { FilterType } from '@core/enums';
import { isOrdenacao, isTodos, TODOS } from '@core/format/filtros';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';

/** The order by name. */
export const A_Z = 'produto.descricao:asc';

/** Keeps the place of the departments above a customer's own products. */
export const DEPARTAMENTOS_A_CAMINHO: Filtro = {
  name: '',
  label: '',
  type: FilterType.EXTERNAL,
  multiple: false,
  options: [{ ...TODOS, checked: true }],
};

/** The order of a list is chosen elsewhere. */
export const filtrosDoTipo = (filtros: readonly Filtro[], type: string) =>
  filtros.filter((filtro) => filtro.type === type && !isOrdenacao(filtro));

/** Copies in which an option is checked if `isChecked` says so. */
export const marcar = (
  filtros: readonly Filtro[],
  isChecked: (option: OpcaoFiltro, filtro: Filtro) => boolean,
): Filtro[] =>
  filtros.map((filtro) => ({
    ...filtro,
    options: filtro.options.map((option) => ({ ...option, checked: isChecked(option, filtro) })),
  }));

/** After a press on an option above the list, which stands for the first filter of its kind there. */
export function comOpcao(filtros: readonly Filtro[], { value, checked }: OpcaoFiltro): Filtro[] {
  const pressionado = filtrosDoTipo(filtros, FilterType.EXTERNAL)[0];
  return marcar(filtros, (option, filtro) => {
    if (filtro !== pressionado) return option.checked;
    return option.value === value ? checked : filtro.multiple && option.checked;
  });
}

const isMesmoFiltro = (a: Filtro) => (b: Filtro) => a.name === b.name && a.type === b.type;

/** All filters, of which some have changed. */
export const substituir = (filtros: readonly Filtro[], mudados: readonly Filtro[]) =>
  filtros.map((filtro) => mudados.find(isMesmoFiltro(filtro)) ?? filtro);

/**
 * Filters that have just arrived, with the choices by which `agora` differs from `antes`: those that
 * the customer made while the filters were on their way.
 */
export function comNovasEscolhas(
  recebidos: readonly Filtro[],
  antes: readonly Filtro[],
  agora: readonly Filtro[],
) {
  const [eram, sao] = [marcadas(antes), marcadas(agora)];
  const mudou = (filtro: Filtro) => (option: OpcaoFiltro) =>
    eram.has(chave(filtro, option)) !== sao.has(chave(filtro, option));
  return marcar(recebidos, (option, filtro) => {
    // Where one choice takes the place of another, it decides about all options.
    const isNova = filtro.multiple ? mudou(filtro)(option) : filtro.options.some(mudou(filtro));
    return isNova ? sao.has(chave(filtro, option)) : option.checked;
  });
}

const chave = ({ type, name }: Filtro, { value }: OpcaoFiltro) => `${type} ${name} ${value}`;

const marcadas = (filtros: readonly Filtro[]) =>
  new Set(
    filtros.flatMap((filtro) =>
      filtro.options.filter(({ checked }) => checked).map((option) => chave(filtro, option)),
    ),
  );

/**
 * Filters that have just arrived, with the choices that are in force. What was chosen and is no longer
 * offered stays, so that it can be taken back.
 */
export function comEscolhas(recebidos: readonly Filtro[], atuais: readonly Filtro[]): Filtro[] {
  const escolhidos = atuais
    .map((filtro) => ({ ...filtro, options: filtro.options.filter(({ checked }) => checked) }))
    .filter(({ options }) => options.length > 0);
  const sumidos = escolhidos.filter((filtro) => !recebidos.some(isMesmoFiltro(filtro)));
  return [...recebidos, ...sumidos].map((filtro) => {
    const escolhidas = escolhidos.find(isMesmoFiltro(filtro))?.options ?? [];
    const sumidas = escolhidas.filter((option) => !filtro.options.some(isMesmaOpcao(option)));
    const options = filtro.options.map((option) => ({
      ...option,
      checked: escolhidas.some(isMesmaOpcao(option)),
    }));
    return { ...filtro, options: [...options, ...sumidas] };
  });
}

const isMesmaOpcao = (a: OpcaoFiltro) => (b: OpcaoFiltro) => a.value === b.value;

const escolhidasDe = (filtros: readonly Filtro[], nome: string) =>
  filtros.find(({ name }) => name === nome)?.options.filter(({ checked }) => checked) ?? [];

/** The ids come as numbers or as texts; 0 stands for all departments. */
function isDeOutro(departamento: OpcaoFiltro | undefined, secao: OpcaoFiltro) {
  const id = Number(departamento?.value);
  return id > 0 && Number(secao.departamento) !== id;
}

/** Departments and sections that the choices of the other leave without products. */
export function filtroOptionIsHidden(
  opcao: OpcaoFiltro,
  { filterName, filters }: { filterName: string; filters: readonly Filtro[] },
): boolean {
  if (filterName === 'departamento') {
    const secoes = escolhidasDe(filters, 'secao');
    return secoes.length > 0 && secoes.every((s) => Number(s.departamento) !== Number(opcao.value));
  }
  return filterName === 'secao' && isDeOutro(escolhidasDe(filters, 'departamento')[0], opcao);
}

/**
 * Once a department is chosen, the sections of the others can't be. Only options that say whether
 * they are hidden can hide.
 */
export function secoesDoDepartamento(filtros: readonly Filtro[]): readonly Filtro[] {
  const departamento = escolhidasDe(filtros, 'departamento').at(-1);
  if (!departamento) return filtros;
  const semOutras = (secao: OpcaoFiltro): OpcaoFiltro => {
    const hidden = isDeOutro(departamento, secao);
    return {
      ...secao,
      checked: secao.checked && !hidden,
      ...('hidden' in secao && { hidden }),
    };
  };
  return filtros.map((filtro) =>
    filtro.name === 'secao' ? { ...filtro, options: filtro.options.map(semOutras) } : filtro,
  );
}

/** The captions of a filter's options in the order in which they occur; those without one come last. */
export const getFormatedTags = (options: readonly OpcaoFiltro[]) => [
  ...new Set(options.flatMap(({ tipo }) => tipo || [])),
  '',
];

/**
 * What an address says besides filters: the search itself, the centre, the tab bar, advertising.
 */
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

/** The filters with the choices that the text names, and no others. */
export const comTexto = (filtros: readonly Filtro[], texto: string) =>
  marcarFiltros(marcar(filtros, isTodos), texto);

/** The choices as query values of an address. */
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
