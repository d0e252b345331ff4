/*
 * Records how far the campaign and the discounts have come, each in a half of its own. A request
 * marks its half as loading, and the answer then puts in data or an error. Each handler copies the
 * other half unchanged, so the two may run at the same time and end in either order.
 */
import type { CampanhaIndicacao, DescontoIndicacao } from '@core/records/cliente';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CampanhaIndicacaoActions as Actions } from './campanha-indicacao.actions';

export const CAMPANHA_INDICACAO_KEY = 'campanha-de-indicacao';

/** Two requests, each with a course of its own. */
export interface CampanhaIndicacaoState {
  /** Null until it is known; without a title there is none. */
  campanhaIndicacao: SliceState<CampanhaIndicacao | null>;
  /** What the customer's friends have brought in; null until it is known. */
  cuponsDesconto: SliceState<DescontoIndicacao[] | null>;
}

/**
 * `pending(null)` tells a half that was never asked for from one whose request has failed.
 */
const initialState: CampanhaIndicacaoState = {
  campanhaIndicacao: pending(null),
  cuponsDesconto: pending(null),
};

/**
 * Loading and failure spread the old half first, so data that was known stays in place while it is
 * read anew. Success writes the half from scratch.
 */
export const campanhaIndicacaoReducer = createReducer(
  initialState,
  on(Actions.getCampanhaIndicacao, (state): CampanhaIndicacaoState => ({
    ...state,
    campanhaIndicacao: { ...state.campanhaIndicacao, ...loading },
  })),
  on(Actions.getCampanhaIndicacaoSuccess, (state, { campanhaIndicacao }) => ({
    ...state,
    campanhaIndicacao: { data: campanhaIndicacao, ...loaded },
  })),
  on(Actions.getCampanhaIndicacaoFailure, (state, { error }): CampanhaIndicacaoState => ({
    ...state,
    campanhaIndicacao: { ...state.campanhaIndicacao, ...failed(error) },
  })),
  on(Actions.getDescontosIndicacao, (state): CampanhaIndicacaoState => ({
    ...state,
    cuponsDesconto: { ...state.cuponsDesconto, ...loading },
  })),
  on(Actions.getDescontosIndicacaoSuccess, (state, { cuponsDesconto }) => ({
    ...state,
    cuponsDesconto: { data: cuponsDesconto, ...loaded },
  })),
  on(Actions.getDescontosIndicacaoFailure, (state, { error }): CampanhaIndicacaoState => ({
    ...state,
    cuponsDesconto: { ...state.cuponsDesconto, ...failed(error) },
  })),
);
