/*
 * Keeps the purchase in progress, its service fee, the load status and what the last order left
 * behind. Purchases lie in an entity map, and `compraEmProcessoId` says which of them is in
 * progress; the selectors join the two. `setCompra` and `removeCompra` change both together, while
 * card, CVV and cashback go through `changeCompra`, which needs a current purchase. Requests mark
 * the slice as loading, and the success, empty and failure actions settle it.
 */
import { describeFailure } from '@core/failures/failure';
import type { CompraEmProcesso, TaxaServico } from '@core/records/compra';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { ClienteActions } from '../cliente/cliente.actions';
import { CompraEmProcessoActions as Actions } from './compra-em-processo.actions';

/**
 * The reducer is registered under this key and the selectors look it up by the same one, so both
 * have to use this constant.
 */
export const COMPRA_EM_PROCESSO_KEY = 'compra-em-processo';

/** Without a value while the fee is not known. */
type Taxa = Omit<TaxaServico, 'valor_taxa'> & { valor_taxa: number | null };

export interface CompraEmProcessoState extends SliceState<null>, EntityState<CompraEmProcesso> {
  /**
   * Null means that no purchase is in progress. The entity map is empty then too, since the
   * initial state and `removeCompra` clear both.
   */
  compraEmProcessoId: number | null;
  /**
   * Null until an answer arrives. After a failed read it is an object whose `valor_taxa` is null,
   * which tells "could not be had" from "not asked yet".
   */
  taxaServico: Taxa | null;
  /** Back end's time of the last order: the start of a wallet payment's countdown. */
  current_date: string | null;
  /** Of the last order, for the advertisers. */
  gAdWords: string | boolean | null;
}

const compraAdapter = createEntityAdapter<CompraEmProcesso>();

const initialState: CompraEmProcessoState = compraAdapter.getInitialState({
  ...pending(null),
  compraEmProcessoId: null,
  taxaServico: null,
  current_date: null,
  gAdWords: null,
});

/** What the customer added to the same purchase (card, cashback) stays. */
const setCompra = (
  state: CompraEmProcessoState,
  { compra }: { compra: CompraEmProcesso },
): CompraEmProcessoState => ({
  ...compraAdapter.upsertOne(compra, state),
  compraEmProcessoId: compra.id,
  ...loaded,
});

/**
 * Empties the whole map rather than removing one id, because `setCompra` adds a purchase with a
 * new id beside the earlier ones.
 */
const removeCompra = (state: CompraEmProcessoState): CompraEmProcessoState => ({
  ...compraAdapter.removeAll(state),
  compraEmProcessoId: null,
  ...loaded,
});

/**
 * Without a purchase the same state object comes back, so a card or cashback that arrives too
 * early is dropped and not kept for a later purchase.
 */
const changeCompra = (
  state: CompraEmProcessoState,
  changes: Partial<CompraEmProcesso>,
): CompraEmProcessoState =>
  state.compraEmProcessoId === null
    ? state
    : compraAdapter.updateOne({ id: state.compraEmProcessoId, changes }, state);

/**
 * Looking at an order with `getCompraViewSuccess` takes over its `adwords` but not the order
 * itself, so the purchase in progress stays. `criarCompraEmpty` likewise ends the loading and
 * keeps the purchase, unlike `getCompraEmProcessoEmpty`, which removes it.
 */
export const compraEmProcessoReducer = createReducer(
  initialState,
  // Whether there is one has to be asked anew for the customer who comes in.
  on(
    Actions.resetCompraEmProcesso,
    ClienteActions.loginSuccess,
    ClienteActions.validaPinLoginSucess,
    ClienteActions.addClienteSuccess,
    () => initialState,
  ),
  on(
    Actions.criarCompra,
    Actions.getCompraEmProcesso,
    ClienteActions.getClienteSuccess,
    Actions.recriarCarrinhoContinuarComprando,
    Actions.finalizarCompra,
    Actions.getCompraView,
    (state): CompraEmProcessoState => ({ ...state, ...loading }),
  ),
  on(Actions.criarCompraSuccess, Actions.getCompraEmProcessoSuccess, setCompra),
  on(
    Actions.getCompraEmProcessoEmpty,
    Actions.continuarComprandoSuccess,
    Actions.compraCancelada,
    removeCompra,
  ),
  on(Actions.criarCompraEmpty, (state): CompraEmProcessoState => ({ ...state, ...loaded })),

  on(Actions.setPortador, (state, { portador }) => changeCompra(state, { portador })),
  on(Actions.updateCvv, (state, { cvv }) => {
    // The 0 merely gives the lookup a key when no purchase is in progress; the map is empty then
    // and the result is undefined.
    const portador = state.entities[state.compraEmProcessoId ?? 0]?.portador;
    // The CVV goes into a copy of the card, since the state must not be mutated. Without a card
    // there is nothing to attach it to, and the state stays as it is.
    return portador ? changeCompra(state, { portador: { ...portador, cc_cvv: cvv } }) : state;
  }),
  on(Actions.setCashbackSuccess, (state, { valorCashback }) =>
    changeCompra(state, { valor_cashback: Math.max(valorCashback, 0) }),
  ),

  on(Actions.getTaxaServicoSuccess, (state, { taxaServico }): CompraEmProcessoState => ({
    ...state,
    taxaServico,
    ...loaded,
  })),
  // The purchase goes on without the fee.
  on(Actions.getTaxaServicoFailure, (state, { error }): CompraEmProcessoState => ({
    ...state,
    taxaServico: { valor_taxa: null, mensagem: '' },
    ...loaded,
    error: describeFailure(error),
  })),

  on(Actions.finalizarCompraSuccess, (state, { pedido, current_date }): CompraEmProcessoState => ({
    ...state,
    current_date: current_date ?? null,
    gAdWords: pedido.adwords ?? null,
    ...loaded,
  })),
  on(Actions.getCompraViewSuccess, (state, { compra }): CompraEmProcessoState => ({
    ...state,
    gAdWords: compra.adwords ?? null,
    ...loaded,
  })),

  on(
    Actions.criarCompraFailure,
    Actions.getCompraEmProcessoFailure,
    Actions.continuarComprandoFailure,
    Actions.finalizarCompraFailure,
    Actions.getCompraViewFailure,
    (state, { error }): CompraEmProcessoState => ({ ...state, ...failed(describeFailure(error)) }),
  ),
);
