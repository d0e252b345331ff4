import type { Filtro, OpcaoFiltro } from '@core/records/produto';

/** The value of the option that stands for all the others. */
const TODOS = '0';

export const isOrdenacao = ({ name }: Filtro) => name === 'orderby';

/** The order of a list is chosen elsewhere. */
export const filtrosDoTipo = (filtros: readonly Filtro[], type: string) =>
  filtros.filter((filtro) => filtro.type === type && !isOrdenacao(filtro));

const isMesmoFiltro = (a: Filtro) => (b: Filtro) => a.name === b.name && a.type === b.type;

/** What narrows the list: neither its order nor an option that means "all". */
export const opcoesEscolhidas = (filtros: readonly Filtro[]) =>
  filtros
    .filter((filtro) => !isOrdenacao(filtro))
    .flatMap(({ options }) => options)
    .filter(({ checked, value }) => checked && String(value) !== TODOS);

/** Copies in which an option is checked if `isChecked` says so. */
export const marcar = (
  filtros: readonly Filtro[],
  isChecked: (option: OpcaoFiltro, filtro: Filtro) => boolean,
): Filtro[] =>
  filtros.map((filtro) => ({
    ...filtro,
    options: filtro.options.map((option) => ({ ...option, checked: isChecked(option, filtro) })),
  }));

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
 * Once a department is chosen, the sections of the others can't be. Only options that say whether
 * they are hidden can hide.
 */
export function secoesDoDepartamento(filtros: readonly Filtro[]): readonly Filtro[] {
  const departamento = filtros
    .find(({ name }) => name === 'departamento')
    ?.options.filter(({ checked }) => checked)
    .at(-1);
  if (!departamento) return filtros;
  const id = Number(departamento.value);
  const semOutras = (option: OpcaoFiltro): OpcaoFiltro => {
    const isDeOutro = id > 0 && option.departamento !== id;
    return {
      ...option,
      checked: option.checked && !isDeOutro,
      ...('hidden' in option && { hidden: isDeOutro }),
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
