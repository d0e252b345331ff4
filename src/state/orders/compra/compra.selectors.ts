/*
 * Derives from the order state what is shown: lists by kind, the selected order with its products,
 * its questions, the deadlines and the paginator. The lists are filtered from one sorted array and
 * so keep the highest id first. The selected order is looked up by id in the entity table, and its
 * products and service charge follow from it. Each selector remembers its last result and computes
 * again only when its inputs change.
 */
import { CompraStatus } from '@core/enums';
import type { CarrinhoItem } from '@core/records/carrinho';
import type { Compra, CompraProduto } from '@core/records/compra';
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { BRINDE, itensPorDepartamento } from '@state/cart/carrinho/itens-por-departamento';
import { COMPRA_KEY, CompraState, isNormal, selectAll } from './compra.reducer';

/**
 * A status outside this list counts as open, including one added to the enum later.
 */
const ENCERRADAS: readonly CompraStatus[] = [
  CompraStatus.CANCELADA,
  CompraStatus.FINALIZADA,
  CompraStatus.ENTREGUE,
];

/**
 * An exchange or return is never open here, whatever its status.
 */
const isEmAberto = (compra: Compra) =>
  isNormal(compra) && !ENCERRADAS.includes(compra.compra_status_id);

class Selectors extends BaseSelectors<CompraState> {
  /**
   * Has to stay above the other fields: class fields are set from top to bottom, and those below
   * use it at once.
   */
  private readonly state = this.createFeatureSelector;

  readonly getAllCompras = createSelector(this.state, ({ entities }) => entities);
  readonly getComprasArray = createSelector(this.state, selectAll);
  readonly getCompras = createSelector(this.getComprasArray, (compras) => compras.filter(isNormal));
  readonly getTrocaDevolucao = createSelector(this.getComprasArray, (compras) =>
    compras.filter((compra) => !isNormal(compra)),
  );
  /**
   * The array already holds both kinds, sorted together by id.
   */
  readonly getComprasTrocasDevolucao = this.getComprasArray;
  readonly getComprasEmAberto = createSelector(this.getComprasArray, (compras) =>
    compras.filter(isEmAberto),
  );
  readonly getStatusCompras = createSelector(this.state, ({ statusCompras }) => statusCompras);
  readonly getStatusTrocaDevolucao = createSelector(
    this.state,
    ({ statusTrocaDevolucao }) => statusTrocaDevolucao,
  );

  readonly getCompraSelecionadaId = createSelector(
    this.state,
    ({ compraSelecionadaId }) => compraSelecionadaId,
  );
  /** Null also while the selected one is on its way. */
  readonly getCompraSelecionada = createSelector(
    this.getAllCompras,
    this.getCompraSelecionadaId,
    (compras, id) => (id !== null && compras[id]) || null,
  );
  /** There is nothing to show, and nothing on its way. */
  readonly isCompraSelecionadaComFalha = createSelector(
    this.state,
    this.getCompraSelecionada,
    ({ compraComFalhaId, compraSelecionadaId }, compra) =>
      !compra && compraSelecionadaId !== null && compraComFalhaId === compraSelecionadaId,
  );
  /**
   * Empty rather than null while there is no order, so the grouping below needs no check.
   */
  readonly getProdutosCompraSelecionada = createSelector(
    this.getCompraSelecionada,
    (compra) => compra?.produtos ?? [],
  );
  /**
   * The method is passed without its object, which works because it does not use this.
   */
  readonly getProdutosCompraSelecionadaAgrupadosPorDepartamento = createSelector(
    this.getProdutosCompraSelecionada,
    (produtos) => itensPorDepartamento(produtos.map(this.convertProdutoCompraToProdutosCarrinho)),
  );
  readonly getTaxaServico = createSelector(
    this.getCompraSelecionada,
    (compra) => compra?.taxa_de_servico,
  );

  /**
   * Null until an answer has come. An order without questions has an empty list, which
   * isPerguntasComFalha does not take for a failure.
   */
  readonly getPerguntasCompra = createSelector(this.state, ({ data }) => data.perguntas);
  /** No questions are known, and none are on their way. */
  readonly isPerguntasComFalha = createSelector(
    this.state,
    ({ data }) => !data.perguntas && data.perguntasFalharam,
  );
  /**
   * One answered question is enough; while the questions are unknown this is false.
   */
  readonly temRespostas = createSelector(
    this.getPerguntasCompra,
    (perguntas) => perguntas?.some((pergunta) => pergunta.cliente_pergunta_resposta) ?? false,
  );
  readonly getPrazoTroca = createSelector(this.state, ({ data }) => data.prazoTroca);
  readonly getPrazoDevolucao = createSelector(this.state, ({ data }) => data.prazoDevolucao);
  readonly getPaginator = createSelector(this.state, ({ data }) => data.paginator);

  /** The lists of the cart show what was bought, too. */
  convertProdutoCompraToProdutosCarrinho(produto: CompraProduto): CarrinhoItem {
    // The order of the spreads matters: SEM_OFERTA overrides the product's own fields, and the
    // lines after it override both. A product with preco 10 and preco_venda 8 ends up with preco 8
    // and preco_antigo 10. A gift gives up its own department to be grouped under BRINDE. The cast
    // turns off the type check, so a field newly needed by the cart has to be added by hand.
    return {
      ...produto,
      ...SEM_OFERTA,
      item_id: produto.produto_id,
      preco: produto.preco_venda,
      preco_antigo: produto.preco,
      departamento: produto.brinde ? { descricao: BRINDE } : produto.departamento,
    } as unknown as CarrinhoItem;
  }
}

/**
 * May stand below the class because it is read only when a product is converted, after the module
 * has loaded.
 */
const SEM_OFERTA = {
  bebida_alcoolica: false,
  em_oferta: false,
  exibe_preco_original: false,
  permitir_observacao_na_compra: false,
  oferta: null,
  volume_principal: null,
  classificacao_mercadologica_id: 0,
  preco_original: 0,
  quantidade_maxima: 0,
  quantidade_minima: 0,
  quantidade_vendida: 0,
  mercadoria_id: 0,
  tipo: 0,
  codigo_barras: '',
  classe_oferta: '',
  descricao_oferta: '',
  observacao: '',
};

export const CompraSelectors = new Selectors(COMPRA_KEY);
