/*
 * Shapes what the shop sells into GA4 items. Cart lines, products and the contents of combos go
 * through comCombosAbertos and montaItem, which also gives the value of the line; products of an
 * order go through the simpler itensDoPedido, without discount or tree. A missing price becomes
 * NaN rather than 0.
 */
import { TipoOferta } from '@core/enums';
import type { CarrinhoItem } from '@core/records/carrinho';
import type { CompraProduto } from '@core/records/compra';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import type { ItemGa4 } from '@services/analytics/ga4-utils.service';

/** A cart line, a product, or a product inside a combo. */
export interface ItemVendido extends Partial<CarrinhoItem> {
  preco_venda?: number;
  produto_carrinho?: {
    classificacao_mercadologica?: { parent_id: number; parent?: { descricao: string } | null };
  };
}

/** Two decimals; not a number when the amount is missing. */
export const formatarNumero = (valor: number | null | undefined) =>
  Number((valor ?? NaN).toFixed(2));

/** The products of a combo stand for it. */
export const comCombosAbertos = (itens: ItemVendido[]) =>
  itens.filter(Boolean).flatMap((item): ItemVendido[] => item.combo?.produtos ?? [item]);

export function montaItem(
  item: ItemVendido,
  arvore: ClassificacaoMercadologica[],
): { value: number; item: ItemGa4 } {
  const { oferta } = item;
  const combo = oferta?.tipo_oferta_id === TipoOferta.COMBO_DE_PRODUTOS;
  // An offer wins over the other prices. A price of 0 is kept, since ?? passes over only null and
  // undefined.
  const preco = oferta ? oferta.preco_oferta : (item.preco ?? item.preco_venda ?? NaN);
  // A combo offer counts its minimum quantity, whatever the line says: at 5 each with a minimum of
  // 2, the value is 10.
  const quantity = combo
    ? oferta.quantidade_minima
    : (item.quantidade ?? item.quantidade_minima ?? NaN);
  // The value is rounded after multiplying: 2.505 times 3 gives 7.51, where the rounded price of
  // 2.5 would give 7.5.
  return {
    value: formatarNumero(preco * quantity),
    item: {
      item_id: item.produto_id ?? item.mercadoria_id ?? NaN,
      item_name: item.descricao ?? '',
      price: formatarNumero(preco),
      quantity,
      discount: oferta ? formatarNumero(oferta.preco_antigo - oferta.preco_oferta) : 0,
      item_category: combo ? '' : getDepartamento(item, arvore),
    },
  };
}

/** The products of an order. */
export const itensDoPedido = (produtos: CompraProduto[]): ItemGa4[] =>
  produtos.map(({ produto_id, descricao, departamento, preco_venda, quantidade }) => ({
    item_id: produto_id,
    item_name: descricao,
    item_category: departamento?.descricao ?? '',
    price: formatarNumero(preco_venda),
    quantity: quantidade,
  }));

function getDepartamento(item: ItemVendido, arvore: ClassificacaoMercadologica[]) {
  const secao = item.produto_carrinho?.classificacao_mercadologica;
  const id = item.classificacao_mercadologica_id ?? secao?.parent_id;
  // The department on the line comes first, then the parent of its section, then the tree, of
  // which only the top level is searched.
  return (
    item.departamento?.descricao ??
    secao?.parent?.descricao ??
    arvore.find((raiz) => raiz.classificacao_mercadologica_id === id)?.descricao ??
    ''
  );
}
