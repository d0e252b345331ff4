/*
 * Builds the breadcrumb trail from the product's category id and the department tree. The last
 * entry has an empty link.
 */
import type { ClassificacaoMercadologica, Produto } from '@core/records/produto';
import type { Breadcrumb } from '@ui/breadcrumb/breadcrumb.component';

/** The way to a product: the start, its department or section, itself. */
export function produtoBreadcrumbs(
  { classificacao_mercadologica_id: id, descricao }: Produto,
  arvore: readonly ClassificacaoMercadologica[],
): Breadcrumb[] {
  // Departments and their direct children are searched; without a match, as in an empty tree, the
  // middle entry is left out.
  const lugar = arvore
    .flatMap((departamento) => [departamento, ...departamento.children])
    .find((no) => no.classificacao_mercadologica_id === id);
  return [
    { link: 'home', label: 'Home' },
    ...(lugar ? [{ link: `departamentos${lugar.link}`, label: lugar.descricao }] : []),
    { link: '', label: descricao },
  ];
}
