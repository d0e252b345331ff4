/*
 * Holds the app record together with its load status. Starting a load or a failure changes the
 * status but keeps the data already there, so a failed retry does not wipe the record.
 */
import type { Aplicativo } from '@core/records/aplicativo';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { AplicativoActions } from './aplicativo.actions';

export const APLICATIVO_KEY = 'aplicativo';

export type AplicativoState = SliceState<Aplicativo | null>;

/**
 * A new record replaces the old one whole, including its `store_config`. A configuration that
 * arrives while the data is null is not kept.
 */
export const aplicativoReducer = createReducer(
  pending<Aplicativo | null>(null),
  on(AplicativoActions.init, AplicativoActions.getStoreConfig, (state) => ({
    ...state,
    ...loading,
  })),
  on(AplicativoActions.loadAplicativoSuccess, (_, { aplicativo }) => ({
    data: aplicativo,
    ...loaded,
  })),
  on(AplicativoActions.getStoreConfigSuccess, (state, { storeConfig }) => ({
    data: state.data && { ...state.data, store_config: storeConfig },
    ...loaded,
  })),
  on(
    AplicativoActions.loadAplicativoFailure,
    AplicativoActions.getStoreConfigFailure,
    (state, { error }) => ({ ...state, ...failed(error.error) }),
  ),
);
