/*
 * Holds the branch's pages with their load status. A success overwrites the pages of the previous
 * branch rather than adding to them; a request or a failure touches only the status, so the former
 * pages stay readable until then.
 */
import type { PaginaInstitucional } from '@core/records/atendimento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { InstitucionalActions } from './institucional.actions';

export const INSTITUCIONAL_KEY = 'institucional';

export type InstitucionalState = SliceState<PaginaInstitucional[]>;

export const institucionalReducer = createReducer<InstitucionalState>(
  pending([]),
  on(InstitucionalActions.getPaginasInstitucionais, (state) => ({ ...state, ...loading })),
  on(InstitucionalActions.getPaginasInstitucionaisSuccess, (_, { paginas }) => ({
    data: paginas,
    ...loaded,
  })),
  on(InstitucionalActions.getPaginasInstitucionaisFailure, (state, { error }) => ({
    ...state,
    ...failed(error),
  })),
);
