/*
 * Derives from the slice what pages and effects read of the cart. The back end's lines and the
 * pending changes are selected apart and joined in getCarrinhoArray, on which the views by line,
 * product, offer and department are built. The other selectors tell whether requests are under way
 * and whether the lines can be relied on.
 */
import type { CarrinhoItem } from '@core/records/carrinho';
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CarrinhoSelectors } from '../carrinho/carrinho.selectors';
import { itensPorDepartamento } from '../carrinho/itens-por-departamento';
import { CARRINHO_ITENS_KEY, CarrinhoItensState, selectLinhas } from './carrinho-itens.reducer';
import { comMudancas } from './linhas';
import { indexador } from './produtos-no-carrinho';

/**
 * Fields are initialised from top to bottom, so a selector has to stand below those it is built
 * from.
 */
class Selectors extends BaseSelectors<CarrinhoItensState> {
  private readonly state = this.createFeatureSelector;

  /** The back end's lines. */
  readonly getLinhas = createSelector(this.state, selectLinhas);
  readonly getMudancas = createSelector(this.state, ({ mudancas }) => mudancas);
  readonly isOcupado = createSelector(
    this.state,
    ({ ocupado, esvaziando }) => ocupado || esvaziando,
  );
  /**
   * Not the opposite of isParado: while the cart is about to be deleted and no request has left,
   * both are true.
   */
  readonly isEnviando = createSelector(
    this.getMudancas,
    this.isOcupado,
    (mudancas, ocupado) => ocupado || Object.values(mudancas).some(({ enviando }) => enviando),
  );
  /** No request is on its way. */
  readonly isParado = createSelector(
    this.state,
    ({ mudancas, ocupado }) => !ocupado && Object.values(mudancas).every((m) => !m.enviando),
  );
  /** Nothing is in it, and nothing is on its way into it. */
  readonly isCarrinhoVazio = createSelector(
    CarrinhoSelectors.getQuantidade,
    this.getLinhas,
    this.isEnviando,
    (quantidade, linhas, enviando) => !quantidade && !linhas.length && !enviando,
  );
  /**
   * Holds at most one entry for a product, as a newer refusal replaces the older.
   */
  readonly getItemPendenteCarrinho = createSelector(
    this.state,
    ({ itemPendenteCarrinho }) => itemPendenteCarrinho,
  );
  readonly isDesatualizado = createSelector(this.state, ({ desatualizado }) => desatualizado);
  /**
   * Turns false after a read that succeeded or was refused with an answer; a read without an
   * answer leaves it true.
   */
  readonly isIncerto = createSelector(this.state, ({ incerto }) => incerto);

  /** The lines on screen, with the changes that are under way. */
  readonly getCarrinhoArray = createSelector(this.getLinhas, this.getMudancas, (linhas, mudancas) =>
    comMudancas(
      linhas,
      Object.values(mudancas).filter(({ anulada }) => !anulada),
    ),
  );
  /**
   * JavaScript lists integer keys in ascending order, so whoever needs the order of the cart takes
   * getCarrinhoArray.
   */
  readonly getAllItensCarrinho = createSelector(
    this.getCarrinhoArray,
    (itens): Record<number, CarrinhoItem> =>
      Object.fromEntries(itens.map((item) => [item.item_id, item])),
  );
  /**
   * Units that came in a combo or as a gift are not counted as the product's own.
   */
  readonly getProdutosNoCarrinho = this.indice((item) => !item.combo && !item.brinde);
  readonly getCombosNoCarrinho = this.indice((item) => !!item.combo);
  readonly getItensCarrinhoAgrupadosPorDepartamento = createSelector(
    this.getCarrinhoArray,
    itensPorDepartamento,
  );
  readonly getItensAsProdutoCompra = createSelector(this.getCarrinhoArray, (itens) =>
    itens.map(asProdutoCompra),
  );

  /**
   * Makes a new selector on each call, with its own memory; keep the result rather than calling
   * again for every read.
   */
  getProdutoCarrinho = (mercadoria_id: number) =>
    createSelector(this.getProdutosNoCarrinho, (produtos) => produtos[mercadoria_id]);

  private indice(pertence: (item: CarrinhoItem) => boolean) {
    // One indexador for each index, so that products and combos do not share one.
    const indexar = indexador();
    return createSelector(this.getCarrinhoArray, (itens) => indexar(itens.filter(pertence)));
  }
}

/** A line in the form of an order's products. */
const asProdutoCompra = (item: CarrinhoItem) => ({
  produto_id: item.produto_id,
  quantidade: item.quantidade,
  preco_venda: item.preco,
  id: item.produto_id,
  descricao: item.descricao,
  preco: item.preco,
  possui_unidade_diferente: item.possui_unidade_diferente,
  quantidade_unidade_diferente: item.quantidade_unidade_diferente,
  disponivel: item.disponivel,
  link: item.link,
  imagem: item.imagem,
  unidade_sigla: item.unidade_sigla,
});

/**
 * One shared instance, so that its users share the memoised results; the key has to be the one the
 * reducer is registered under.
 */
export const CarrinhoItensSelectors = new Selectors(CARRINHO_ITENS_KEY);
