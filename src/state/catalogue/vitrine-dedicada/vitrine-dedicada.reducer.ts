/*
 * Holds the dedicated showcases with their load status, starting as an empty pending list. An
 * answer replaces the whole list, and a failure empties it and keeps the error.
 */
import type { VitrineDedicada } from '@core/records/produto';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { VitrineDedicadaActions as Actions } from './vitrine-dedicada.actions';

export const VITRINE_DEDICADA_KEY = 'vitrine-dedicada';

export type VitrineDedicadaState = SliceState<{ vitrines: VitrineDedicada[] }>;

const initialState: VitrineDedicadaState = pending({ vitrines: [] });

/**
 * A repeated load keeps the showcases in place while it runs. A change of centre drops them at
 * once, because they belong to the former centre.
 */
export const vitrineDedicadaReducer = createReducer(
  initialState,
  on(Actions.loadVitrineDedicada, (state) => ({ ...state, ...loading })),
  on(Actions.loadVitrineDedicadaSuccess, (_, { vitrines }) => ({ data: { vitrines }, ...loaded })),
  on(Actions.loadVitrineDedicadaFailure, (_, { error }) => ({
    ...initialState,
    // Never empty, which would mean that nothing has failed.
    ...failed(error.error || {}),
  })),
  on(Actions.outroCentro, () => ({ ...initialState, ...loading })),
);
