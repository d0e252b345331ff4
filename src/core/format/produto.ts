import { TipoOferta } from '../enums';
import type { FaixaPreco, Oferta, Produto } from '../records/produto';
import { formatDecimal } from './text';

/** A discount on each single unit. */
export function isOfertaComDescontoSimples(
  oferta?: Pick<Oferta, 'tipo_oferta_id' | 'quantidade_minima'> | null,
) {
  return (
    (oferta?.tipo_oferta_id === TipoOferta.PRODUTO_COM_DESCONTO ||
      oferta?.tipo_oferta_id === TipoOferta.CATEGORIA_DE_PRODUTOS) &&
    oferta.quantidade_minima === 1
  );
}

/** Whether a second price, by fraction or by the unit of origin, stands under the price. */
export function mostraPrecoUnidadeProduto(
  produto: Pick<
    Produto,
    'unidade_fracao' | 'possui_unidade_diferente' | 'exibe_preco_original' | 'oferta'
  >,
  somenteFracao = false,
) {
  if (produto.unidade_fracao) return true;
  if (somenteFracao || !produto.possui_unidade_diferente) return false;
  return !!(produto.oferta?.exibe_preco_original || produto.exibe_preco_original);
}

/** The price by fraction (of an offer, before it, or of a price tier) or by the unit of origin. */
export function unidadePreco(
  produto: Pick<
    Produto,
    'unidade_fracao' | 'exibe_preco_original' | 'preco_original' | 'em_oferta' | 'oferta'
  >,
  precoAntigo = false,
  faixa?: Pick<FaixaPreco, 'preco_oferta_fracao'> | null,
  original = false,
) {
  const { oferta, unidade_fracao: fracao } = produto;
  if (!fracao || (original && produto.exibe_preco_original)) {
    return (produto.em_oferta && oferta ? oferta : produto).preco_original;
  }
  if (faixa) return faixa.preco_oferta_fracao;
  return (precoAntigo ? oferta?.preco_antigo_fracao : oferta?.preco_oferta_fracao) || fracao.preco;
}

/** The unit that `unidadePreco` is for: "500g", or "un". */
export function unidadeSigla({
  unidade_fracao: fracao,
  exibe_preco_original,
  unidade_sigla,
}: Pick<Produto, 'unidade_fracao' | 'exibe_preco_original' | 'unidade_sigla'>) {
  return fracao && !exibe_preco_original
    ? `${fracao.fracao}${fracao.sigla}`
    : unidade_sigla.toLowerCase();
}

/** A unit with its quantity where that says something: "kg", "1,5kg", "500g", "un". */
export function unidadeDiferente(
  quantidade: number | null = 1,
  unidade = 'kg',
  comQuantidade = false,
) {
  const sigla = unidade.toLowerCase();
  if (!quantidade) return sigla;
  if (sigla === 'kg' && quantidade < 1) return `${formatDecimal(quantidade * 1000)}g`;
  return comQuantidade || (sigla === 'kg' && quantidade !== 1)
    ? formatDecimal(quantidade) + sigla
    : sigla;
}

/** The step of a product sold in another unit than it is priced in. */
export function quantidadeUnidadeDiferenteProduto(
  produto: Pick<Produto, 'possui_unidade_diferente' | 'quantidade_unidade_diferente'>,
) {
  return produto.possui_unidade_diferente ? produto.quantidade_unidade_diferente : 0;
}

/** The lower limit of the product and its offer; 0 or nothing means no limit. */
export function quantidadeMaximaProduto({
  oferta,
  quantidade_maxima,
}: {
  oferta?: Pick<Oferta, 'tipo_oferta_id' | 'quantidade_maxima'> | null;
  quantidade_maxima: number;
}) {
  const isCombo = oferta?.tipo_oferta_id === TipoOferta.COMBO_DE_PRODUTOS;
  const daOferta = isCombo ? 0 : oferta?.quantidade_maxima;
  return daOferta && quantidade_maxima
    ? Math.min(daOferta, quantidade_maxima)
    : daOferta || quantidade_maxima;
}

/** How much of the product is in the cart (lines by product id), else in the list it comes from. */
export function quantidadeProduto(
  produto: Pick<Produto, 'produto_id' | 'quantidade'>,
  carrinho?: Partial<Record<number, { quantidade: number }>> | null,
) {
  return carrinho?.[produto.produto_id]?.quantidade || produto.quantidade || 0;
}

/** Weights have three decimals; plain sums of them get more by rounding. */
export const somaDasQuantidades = (itens: readonly { quantidade: number }[]) =>
  Number(itens.reduce((total, { quantidade }) => total + quantidade, 0).toFixed(3));

export function qtdItensProdutos(itens: readonly { quantidade: number }[]) {
  const total = somaDasQuantidades(itens);
  return total === 1 ? '1 item' : `${total} itens`;
}
