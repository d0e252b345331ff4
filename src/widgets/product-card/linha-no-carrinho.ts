import type {
  ProdutoNoCarrinho,
  ProdutosNoCarrinho,
} from '@state/cart/carrinho-itens/produtos-no-carrinho';

const indices = new WeakMap<ProdutoNoCarrinho, ProdutosNoCarrinho>();

/**
 * The cart's index with nothing but one product, and the same object as long as its line is the
 * same: a change in the cart redraws no other tile.
 */
export function linhaNoCarrinho(
  carrinho: ProdutosNoCarrinho | null | undefined,
  produtoId: number,
): ProdutosNoCarrinho | undefined {
  const linha = carrinho?.[produtoId];
  if (!linha) return undefined;
  const indice = indices.get(linha) ?? { [produtoId]: linha };
  indices.set(linha, indice);
  return indice;
}
