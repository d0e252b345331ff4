import type { CarrinhoItem } from '@core/records/carrinho';
import { keepIdentity } from '@state/base/keep-identity';

/** What the cart holds of a product or combo. */
export interface ProdutoNoCarrinho extends Pick<
  CarrinhoItem,
  'item_id' | 'quantidade' | 'seletor_medida_id'
> {
  /** Of a combo: the JSON text of its notes by product id. */
  observacao: string;
}

/** By product id, or by offer id for combos. */
export type ProdutosNoCarrinho = Readonly<Partial<Record<number, ProdutoNoCarrinho>>>;

/** Lines of the cart, or of a shopping list. */
type Linha = Pick<
  CarrinhoItem,
  'mercadoria_id' | 'item_id' | 'quantidade' | 'observacao' | 'seletor_medida_id' | 'combo'
>;

/**
 * Makes the index of the lines. What says the same as before is the same object, entry by entry and
 * as a whole, so that a change in the cart redraws only the cards of its product.
 */
export function indexador() {
  let anterior: ProdutosNoCarrinho = {};
  return (itens: readonly Linha[]): ProdutosNoCarrinho => {
    const indice = Object.fromEntries(
      itens.map((item) => [
        item.mercadoria_id,
        keepIdentity(anterior[item.mercadoria_id], getEntrada(item)),
      ]),
    );
    if (!isMesmo(anterior, indice)) anterior = indice;
    return anterior;
  };
}

const isMesmo = (a: ProdutosNoCarrinho, b: ProdutosNoCarrinho) => {
  const ids = Object.keys(b).map(Number);
  return ids.length === Object.keys(a).length && ids.every((id) => a[id] === b[id]);
};

const getEntrada = (item: Linha): ProdutoNoCarrinho => ({
  item_id: item.item_id,
  quantidade: item.quantidade,
  observacao: item.combo ? JSON.stringify(getNotas(item.combo)) : item.observacao,
  seletor_medida_id: item.seletor_medida_id,
});

const getNotas = ({ produtos }: NonNullable<CarrinhoItem['combo']>) =>
  Object.fromEntries(produtos.map(({ produto_id, observacao }) => [produto_id, observacao ?? '']));
