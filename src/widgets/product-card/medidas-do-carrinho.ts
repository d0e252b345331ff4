import type { Produto } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/carrinho-itens/produtos-no-carrinho';

/**
 * The products with the measures in which the cart counts them. What does not differ keeps its
 * identity, the list too, so that one change in the cart redraws one card.
 */
export function medidasDoCarrinho<P extends Pick<Produto, 'produto_id' | 'seletor_medida_id'>>(
  produtos: readonly P[],
  carrinho?: ProdutosNoCarrinho | null,
): readonly P[] {
  const medida = ({ produto_id, seletor_medida_id }: P) =>
    carrinho?.[produto_id]?.seletor_medida_id ?? seletor_medida_id;
  if (produtos.every((produto) => medida(produto) === produto.seletor_medida_id)) return produtos;
  return produtos.map((produto) =>
    medida(produto) === produto.seletor_medida_id
      ? produto
      : { ...produto, seletor_medida_id: medida(produto) },
  );
}
