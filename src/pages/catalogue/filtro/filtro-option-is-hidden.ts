import type { Filtro, OpcaoFiltro } from '@core/records/produto';

/** Departments and sections that the choices of the other leave without products. */
export function filtroOptionIsHidden(
  opcao: OpcaoFiltro,
  { filterName, filters }: { filterName: string; filters: readonly Filtro[] },
): boolean {
  const escolhidas = (nome: string) =>
    filters.find(({ name }) => name === nome)?.options.filter(({ checked }) => checked) ?? [];

  if (filterName === 'departamento') {
    const secoes = escolhidas('secao');
    return secoes.length > 0 && secoes.every(isDeOutroDepartamento(opcao.value));
  }
  if (filterName === 'secao') {
    const [departamento] = escolhidas('departamento');
    return !!Number(departamento?.value) && isDeOutroDepartamento(departamento.value)(opcao);
  }
  return false;
}

/** The ids come as numbers or as texts. */
const isDeOutroDepartamento =
  (id: OpcaoFiltro['value']) =>
  ({ departamento }: OpcaoFiltro) =>
    Number(departamento) !== Number(id);
