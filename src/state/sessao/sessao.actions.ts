/*
 * Declares a start without data and its two outcomes: success carries the session's id, failure
 * carries the error.
 */
import type { Failure } from '@core/failures/failure';
import { createAction, props } from '@ngrx/store';

export const SessaoActions = {
  init: createAction('[Sessao Page] Init'),
  loadSessaoSuccess: createAction(
    '[Sessao/API] Load Sessao Success',
    props<{ sessaoId: string }>(),
  ),
  loadSessaoFailure: createAction('[Sessao/API] Load Sessao Failure', props<{ error: Failure }>()),
};
