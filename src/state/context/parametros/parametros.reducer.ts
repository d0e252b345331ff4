/*
 * Keeps the branch's parameters with their load status, and beside them the count of payment
 * attempts. Each action leaves the other's value alone, so newly loaded parameters do not reset
 * the count.
 */
import type { ParametrosFilial } from '@core/records/filial';
import { createReducer, on } from '@ngrx/store';
import { loaded, pending, SliceState } from '@state/base/load-status';
import { ParametrosActions } from './parametros.actions';

export const PARAMETROS_KEY = 'parametros';

export interface ParametrosState extends SliceState<ParametrosFilial | null> {
  tentativasRealizadas: number | null;
}

/**
 * Null means that no count was set yet, which differs from 0.
 */
const initialState: ParametrosState = { ...pending(null), tentativasRealizadas: null };

export const parametrosReducer = createReducer(
  initialState,
  on(ParametrosActions.loadParametrosSuccess, (state, { parametros }): ParametrosState => ({
    ...state,
    data: parametros,
    ...loaded,
  })),
  on(ParametrosActions.setTentativasRealizadas, (state, { tentativas }): ParametrosState => ({
    ...state,
    tentativasRealizadas: tentativas,
  })),
);
