/*
 * Keeps the session's id with its load status. A new request or a failure leaves an id that is
 * already there, and a failure is stored as its description.
 */
import { describeFailure } from '@core/failures/failure';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { SessaoActions } from './sessao.actions';

export const SESSAO_KEY = 'sessao';

/**
 * Null until an id has arrived.
 */
export type SessaoState = SliceState<{ sessaoId: string } | null>;

export const sessaoReducer = createReducer(
  pending<SessaoState['data']>(null),
  on(SessaoActions.init, (state) => ({ ...state, ...loading })),
  on(SessaoActions.loadSessaoSuccess, (_, { sessaoId }) => ({ data: { sessaoId }, ...loaded })),
  on(SessaoActions.loadSessaoFailure, (state, { error }) => ({
    ...state,
    ...failed(describeFailure(error)),
  })),
);
