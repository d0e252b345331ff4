import type { Filtro, OpcaoFiltro } from '../records/produto';

/** The option that stands for all others. */
export const TODOS = { label: 'Todos', value: '0' } as const;

/** Among the sections of a department its value is the department. */
export const isTodos = ({ label, value }: OpcaoFiltro) =>
  String(value) === TODOS.value || label === TODOS.label;

export const isOrdenacao = ({ name }: Filtro) => name === 'orderby';

/** An option that orders the list, such as "produto.preco:asc"; the others say what is listed. */
export const isOrdem = ({ value }: Pick<OpcaoFiltro, 'value'>) =>
  /:(asc|desc)$/.test(String(value));

/** What is checked, but for an option that means "all". */
export const opcoesMarcadas = (filtros: readonly Filtro[]) =>
  filtros.flatMap(({ options }) => options).filter((option) => option.checked && !isTodos(option));

/** What narrows the list: its order doesn't. */
export const opcoesEscolhidas = (filtros: readonly Filtro[]) =>
  opcoesMarcadas(filtros.filter((filtro) => !isOrdenacao(filtro)));
