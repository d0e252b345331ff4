/*
 * Holds the current terms, their status and whether an approval is still pending. Loading new
 * terms leaves the flag alone, and a failure leaves both terms and flag as they were.
 */
import { describeFailure } from '@core/failures/failure';
import type { TermosUso } from '@core/records/atendimento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { TermosUsoActions } from './termos-uso.actions';

export const TERMOS_USO_KEY = 'termos-de-uso';

export interface TermosUsoState extends SliceState<TermosUso | null> {
  /** The customer has not approved the current terms. */
  aprovacaoPendente: boolean;
}

/**
 * Null means that no terms have arrived yet, and the approving effect relies on it.
 */
const initialState: TermosUsoState = { ...pending(null), aprovacaoPendente: false };

/**
 * The default in `getAprovacaoTermosUsoSuccess` serves two answers: a payload with
 * `aprovacaoPendente: true` sets the flag, while one with only `aprovarTermosUso` clears it.
 */
export const termosUsoReducer = createReducer(
  initialState,
  on(TermosUsoActions.getTermosUso, TermosUsoActions.aprovarTermosUso, (state): TermosUsoState => ({
    ...state,
    ...loading,
  })),
  on(TermosUsoActions.getTermosUsoSuccess, (state, { TermosUso }): TermosUsoState => ({
    ...state,
    data: TermosUso,
    ...loaded,
  })),
  on(
    TermosUsoActions.getAprovacaoTermosUsoSuccess,
    (state, { aprovacaoPendente = false }): TermosUsoState => ({
      ...state,
      aprovacaoPendente,
      ...loaded,
    }),
  ),
  on(TermosUsoActions.getTermosUsoFailure, (state, { error }): TermosUsoState => ({
    ...state,
    ...failed(describeFailure(error)),
  })),
);
