/*
 * Reduces the branch's actions to one slice: its record, its loyalty settings and its scripts, all
 * under a single load status. Both requests set that status, so the latest action decides what it
 * says. A reload or a failure leaves in place what was read before.
 */
import type { ConfiguracaoFidelidade, Filial, FilialScript } from '@core/records/filial';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { FilialActions } from './filial.actions';

export const FILIAL_KEY = 'filial';

export interface FilialState extends SliceState<Filial | null> {
  scripts: FilialScript[];
  fidelidade?: ConfiguracaoFidelidade;
}

const initialState: FilialState = { ...pending(null), scripts: [] };

/**
 * A failure of the branch request with continua set ends as loaded, with the data left as it was;
 * a script failure has no such way out.
 */
export const filialReducer = createReducer(
  initialState,
  on(
    FilialActions.getFilialPorOrvalisFilialId,
    FilialActions.getFilialScript,
    (state): FilialState => ({ ...state, ...loading }),
  ),
  on(
    FilialActions.getFilialPorOrvalisFilialIdSuccess,
    (state, { filial, fidelidade }): FilialState => ({
      ...state,
      data: { ...filial },
      fidelidade,
      ...loaded,
    }),
  ),
  on(FilialActions.getFilialScriptSuccess, (state, { scripts }): FilialState => ({
    ...state,
    scripts,
    ...loaded,
  })),
  on(
    FilialActions.getFilialPorOrvalisFilialIdFailure,
    (state, { error, continua }): FilialState => ({
      ...state,
      ...(continua ? loaded : failed(error.error)),
    }),
  ),
  on(FilialActions.getFilialScriptFailure, (state, { error }): FilialState => ({
    ...state,
    ...failed(error.error),
  })),
);
