/*
 * Keeps normal orders, exchanges and returns in one entity table sorted by id from highest to
 * lowest, next to the deadlines, the paginator and the questions of the order on show. Requests
 * switch the shared status to loading, answers write their records and mark it loaded, and
 * failures store a described error. Several actions are handled twice: NgRx runs the handlers of
 * one action in the order they are registered, each on the state the one before has left. The
 * narrower handlers thus add their own flag to the shared change, and would lose it if they did
 * not spread the state.
 */
import { CompraTipo } from '@core/enums';
import { describeFailure } from '@core/failures/failure';
import type { Compra } from '@core/records/compra';
import type { Paginator } from '@core/records/comum';
import type { Pergunta } from '@core/records/entrega';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { CompraActions as Actions } from './compra.actions';

export const COMPRA_KEY = 'compra';

/**
 * What is kept beside the orders. It lives under data, so a handler that changes one field has to
 * spread the old data or lose the others.
 */
interface DadosDeCompras {
  /** Days. */
  prazoTroca: number | null;
  /**
   * Arrives in the same answer as prazoTroca, so the two change together.
   */
  prazoDevolucao: number | null;
  /** Of the order on show. */
  perguntas: Pergunta[] | null;
  /**
   * Set when the questions could not be read, and cleared when they are asked for again or another
   * order is selected.
   */
  perguntasFalharam: boolean;
  /**
   * Comes with the answers to getCompras alone; the other lists leave it as it was.
   */
  paginator: Paginator | null;
}

/** Normal orders, exchanges and returns alike. The status is that of the latest request of all. */
export interface CompraState extends EntityState<Compra>, SliceState<DadosDeCompras> {
  /** The order on show. */
  compraSelecionadaId: number | null;
  /** The latest order that could not be read. */
  compraComFalhaId: number | null;
  /**
   * Follows the list of normal orders alone, so that a later request for something else, such as
   * the deadlines, does not make the list look as if it were loading.
   */
  statusCompras: LoadStatus;
  /**
   * The same for the list of exchanges and returns.
   */
  statusTrocaDevolucao: LoadStatus;
}

/** The latest first, whichever list has brought it. */
const adapter = createEntityAdapter<Compra>({ sortComparer: (a, b) => b.id - a.id });
/**
 * Returns the orders in the sequence the adapter keeps, so filters built on it need no sorting.
 */
export const { selectAll } = adapter.getSelectors();

const initialState: CompraState = adapter.getInitialState({
  ...pending({
    prazoTroca: null,
    prazoDevolucao: null,
    perguntas: null,
    perguntasFalharam: false,
    paginator: null,
  }),
  compraSelecionadaId: null,
  compraComFalhaId: null,
  statusCompras: LoadStatus.PENDING,
  statusTrocaDevolucao: LoadStatus.PENDING,
});

/**
 * Whatever is not of type COMPRAS counts as an exchange or return, and a type added to the enum
 * later would land there too.
 */
export const isNormal = ({ tipo_compra }: Compra) => tipo_compra === CompraTipo.COMPRAS;

/**
 * Merges into data and marks the shared status as loaded: passing only the two deadlines leaves
 * the questions and the paginator untouched.
 */
const comDados = (state: CompraState, dados: Partial<DadosDeCompras>): CompraState => ({
  ...state,
  ...loaded,
  data: { ...state.data, ...dados },
});

/** A complete list takes the place of all orders of its kind, and leaves the others alone. */
const substituir = (state: CompraState, compras: Compra[], normais: boolean) =>
  adapter.addMany(
    compras,
    adapter.removeMany((compra) => isNormal(compra) === normais, state),
  );

/**
 * Selecting the order already on show returns the same state object, so its questions stay;
 * another id drops them, as they belong to the former order. A first page, or an answer without a
 * paginator, replaces the normal orders, while later pages are merged: with order 5 held, a page 2
 * that brings 4 leaves 5 and 4. Single orders and the open and combined lists are merged too, so
 * they never remove anything. Asking for an order clears compraComFalhaId only if it names that
 * same order.
 */
export const compraReducer = createReducer(
  initialState,
  on(Actions.select, (state, { compraSelecionadaId }): CompraState =>
    compraSelecionadaId === state.compraSelecionadaId
      ? state
      : {
          ...state,
          compraSelecionadaId,
          data: { ...state.data, perguntas: null, perguntasFalharam: false },
        },
  ),

  on(
    Actions.getCompras,
    Actions.getCompra,
    Actions.getComprasEmAberto,
    Actions.getTrocaDevolucao,
    Actions.getPrazoTrocaDevolucao,
    Actions.getComprasTrocasDevolucao,
    Actions.getPerguntasCompraComResposta,
    (state): CompraState => ({ ...state, ...loading }),
  ),
  on(Actions.getCompras, Actions.pedePagina, (state): CompraState => ({
    ...state,
    statusCompras: LoadStatus.LOADING,
  })),
  on(Actions.getTrocaDevolucao, (state): CompraState => ({
    ...state,
    statusTrocaDevolucao: LoadStatus.LOADING,
  })),
  on(Actions.getCompra, (state, { compraId }): CompraState => ({
    ...state,
    compraComFalhaId: state.compraComFalhaId === compraId ? null : state.compraComFalhaId,
  })),
  on(Actions.getPerguntasCompraComResposta, (state): CompraState => ({
    ...state,
    data: { ...state.data, perguntasFalharam: false },
  })),

  on(Actions.getComprasSuccess, (state, { compras, paginator }): CompraState => ({
    ...comDados(
      (paginator?.page ?? 1) > 1
        ? adapter.upsertMany(compras, state)
        : substituir(state, compras, true),
      { paginator },
    ),
    statusCompras: LoadStatus.SUCCESS,
  })),
  on(Actions.getTrocaDevolucaoSuccess, (state, { compras }): CompraState => ({
    ...substituir(state, compras, false),
    ...loaded,
    statusTrocaDevolucao: LoadStatus.SUCCESS,
  })),
  on(
    Actions.getComprasEmAbertoSuccess,
    Actions.getComprasTrocasDevolucaoSuccess,
    (state, { compras }): CompraState => ({ ...adapter.upsertMany(compras, state), ...loaded }),
  ),
  on(Actions.getCompraSuccess, (state, { compra }): CompraState => ({
    ...adapter.upsertOne(compra, state),
    ...loaded,
  })),
  on(Actions.getPerguntasCompraComRespostaSuccess, (state, { perguntas }) =>
    comDados(state, { perguntas }),
  ),
  on(Actions.getPrazoTrocaDevolucaoSuccess, (state, { prazoTroca, prazoDevolucao }) =>
    comDados(state, { prazoTroca, prazoDevolucao }),
  ),

  on(
    Actions.getComprasFailure,
    Actions.getComprasEmAbertoFailure,
    Actions.getTrocaDevolucaoFailure,
    Actions.getComprasTrocasDevolucaoFailure,
    Actions.getPrazoTrocaDevolucaoFailure,
    Actions.getCompraFailure,
    Actions.getPerguntasCompraComRespostaFailure,
    Actions.cancelarCompraFailure,
    Actions.repetirCompraFailure,
    (state, { error }): CompraState => ({ ...state, ...failed(describeFailure(error)) }),
  ),
  on(Actions.getComprasFailure, (state): CompraState => ({
    ...state,
    statusCompras: LoadStatus.ERROR,
  })),
  on(Actions.getTrocaDevolucaoFailure, (state): CompraState => ({
    ...state,
    statusTrocaDevolucao: LoadStatus.ERROR,
  })),
  on(Actions.getCompraFailure, (state, { compraId }): CompraState => ({
    ...state,
    compraComFalhaId: compraId,
  })),
  on(Actions.getPerguntasCompraComRespostaFailure, (state): CompraState => ({
    ...state,
    data: { ...state.data, perguntasFalharam: true },
  })),
);
