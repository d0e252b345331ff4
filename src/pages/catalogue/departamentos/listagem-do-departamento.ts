import { FilterType } from '@core/enums';
import { isOrdenacao, TODOS } from '@core/format/filtros';
import type { ClassificacaoMercadologica, Filtro } from '@core/records/produto';
import { textoDosFiltros } from '@state/catalogue/filtro/filtros';

type No = ClassificacaoMercadologica;

interface Pedido {
  /** "/bebidas", "/bebidas/sucos". */
  link: string;
  /** The choices that the customer has made besides it. */
  filtros: readonly Filtro[];
  /** The address says as much, and a phone's first list is asked for without filters. */
  isImplicito?: boolean;
}

/** What the page of a department lists: a node of the tree, narrowed by a filter text. */
export interface ListagemDoDepartamento {
  departamento: No;
  /** The department itself or one of its sections; undefined when it has no such section. */
  no?: No;
  filtro: string;
  secoes: Filtro;
}

/** Undefined when there is no such department. */
export function acharListagem(
  arvore: readonly No[],
  { link, filtros, isImplicito }: Pedido,
): ListagemDoDepartamento | undefined {
  const departamento = arvore.find((no) => `${link}/`.startsWith(`${no.link}/`));
  if (!departamento) return undefined;
  const secoes = secoesDe(departamento, link);
  // The order comes last, wherever it stands: the same choices are the same text.
  const escolhas = textoDosFiltros([
    ...filtros.filter((filtro) => !isOrdenacao(filtro)),
    ...filtros.filter(isOrdenacao),
  ]);
  return {
    departamento,
    no: [departamento, ...departamento.children].find((no) => no.link === link),
    filtro:
      isImplicito && !escolhas
        ? ''
        : [textoDosFiltros([secoes]), escolhas].filter(Boolean).join('&'),
    secoes,
  };
}

const secoesDe = ({ link, children }: No, escolhida: string): Filtro => ({
  label: 'Seções',
  name: 'secoes',
  type: FilterType.EXTERNAL,
  multiple: false,
  options: (children.length ? [{ descricao: TODOS.label, link }, ...children] : []).map(
    ({ descricao, link }) => ({ label: descricao, value: link, checked: link === escolhida }),
  ),
});
