import type { CarrinhoItem } from '@core/records/carrinho';

export interface ItensDepartamento {
  departamento: string;
  produtos: CarrinhoItem[];
}

const COMBOS = 'Combos';
/** The gifts of an order; those of a cart stand in their departments. */
export const BRINDE = 'Brinde';

/** The lines as every view shows them: gifts and combos first, then each department. */
export function itensPorDepartamento(itens: readonly CarrinhoItem[]): ItensDepartamento[] {
  const grupos = new Map<string, CarrinhoItem[]>([
    [BRINDE, []],
    [COMBOS, []],
  ]);
  for (const item of itens) {
    const departamento = item.departamento?.descricao || COMBOS;
    grupos.set(departamento, [...(grupos.get(departamento) ?? []), item]);
  }
  return [...grupos]
    .filter(([, produtos]) => produtos.length)
    .map(([departamento, produtos]) => ({ departamento, produtos }));
}
