import { getFailureMessage } from '@core/failures/failure';
import type { Compra } from '@core/records/compra';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CompraActions as Actions } from './compra.actions';

export const COMPRA_KEY = 'compra';

export interface CompraState extends SliceState<EntityState<Compra>> {
  /** The order on show. */
  compraSelecionadaId: number | null;
}

const adapter = createEntityAdapter<Compra>();

const initialState: CompraState = {
  ...pending(adapter.getInitialState()),
  compraSelecionadaId: null,
};

export const compraReducer = createReducer(
  initialState,
  on(Actions.select, (state, { compraSelecionadaId }): CompraState => ({
    ...state,
    compraSelecionadaId,
  })),
  on(Actions.getCompra, Actions.getPerguntasCompraComResposta, (state): CompraState => ({
    ...state,
    ...loading,
  })),
  on(Actions.getCompraSuccess, (state, { compra }): CompraState => ({
    ...state,
    data: adapter.upsertOne(compra, state.data),
    ...loaded,
  })),
  on(Actions.getPerguntasCompraComRespostaSuccess, (state): CompraState => ({
    ...state,
    ...loaded,
  })),
  on(
    Actions.getCompraFailure,
    Actions.getPerguntasCompraComRespostaFailure,
    (state, { error }): CompraState => ({ ...state, ...failed(getFailureMessage(error)) }),
  ),
);
