/*
 * Holds one purchase and a single status, shared by reading it and by asking to send its products
 * back. Answers to a confirmation count only if their compraId is that of the purchase held;
 * otherwise the same state is returned, so a late answer for 70 cannot finish 71. While a purchase
 * is being read data is null, and no such answer matches.
 */
import { describeFailure } from '@core/failures/failure';
import type { Compra } from '@core/records/compra';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { TrocaDevolucaoActions as Actions } from './troca-devolucao.actions';

export const TROCA_DEVOLUCAO_KEY = 'troca-devolucao';

/** The purchase whose products go back. */
export type TrocaDevolucaoState = SliceState<Compra | null>;

const initialState: TrocaDevolucaoState = pending(null);

/**
 * In the success of a confirmation, status has to come after the spread of loaded, or FINISHED
 * would be overwritten.
 */
export const trocaDevolucaoReducer = createReducer(
  initialState,
  // Until the purchase is there, no other stands in for it.
  on(Actions.getCompra, (): TrocaDevolucaoState => ({ data: null, ...loading })),
  on(Actions.getCompraSuccess, (_, { compra }): TrocaDevolucaoState => ({
    data: compra,
    ...loaded,
  })),
  on(Actions.getCompraFailure, (state, { error }): TrocaDevolucaoState => ({
    ...state,
    ...failed(describeFailure(error)),
  })),

  on(Actions.confirmaTrocaDevolucao, (state): TrocaDevolucaoState => ({ ...state, ...loading })),
  on(Actions.confirmaTrocaDevolucaoSuccess, (state, { compraId }): TrocaDevolucaoState =>
    state.data?.id === compraId ? { ...state, ...loaded, status: LoadStatus.FINISHED } : state,
  ),
  on(Actions.confirmaTrocaDevolucaoFailure, (state, { error, compraId }): TrocaDevolucaoState =>
    state.data?.id === compraId ? { ...state, ...failed(describeFailure(error)) } : state,
  ),
);
