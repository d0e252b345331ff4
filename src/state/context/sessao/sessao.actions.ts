import type { Failure } from '@core/failures/failure';
import { createAction, props } from '@ngrx/store';

export const SessaoActions = {
  init: createAction('[Sessao Page] Init'),
  /** A visitor whom the device knows: the cart of the last visit may still be there. */
  visitanteVoltou: createAction('[Sessao Page] Visitante Voltou'),
  loadSessaoSuccess: createAction(
    '[Sessao/API] Load Sessao Success',
    props<{ sessaoId: string }>(),
  ),
  loadSessaoFailure: createAction('[Sessao/API] Load Sessao Failure', props<{ error: Failure }>()),
};
