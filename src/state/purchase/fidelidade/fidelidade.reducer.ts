/*
 * Holds the loyalty discounts of one purchase with their load status. A new request keeps the old
 * discounts while it loads; success replaces them, and a failure sets them to null, so that the
 * selectors count no discount at all. A reset goes back to the start.
 */
import type { DescontoFidelidade } from '@core/records/pagamento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { FidelidadeActions as Actions } from './fidelidade.actions';

export const FIDELIDADE_KEY = 'fidelidade';

export type FidelidadeState = SliceState<DescontoFidelidade | null>;

const initialState: FidelidadeState = pending(null);

export const fidelidadeReducer = createReducer(
  initialState,
  on(Actions.resetDescontosFidelidadeCompra, () => initialState),
  on(Actions.getDescontosFidelidadeCompra, (state): FidelidadeState => ({ ...state, ...loading })),
  on(Actions.getDescontosFidelidadeCompraSuccess, (_, { descontoFidelidade }): FidelidadeState => ({
    data: descontoFidelidade,
    ...loaded,
  })),
  on(Actions.getDescontosFidelidadeCompraFailure, (_, { error }): FidelidadeState => ({
    data: null,
    ...failed(error),
  })),
);
