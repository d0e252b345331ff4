/*
 * Defines the events in the life of the showcase list: a request, its two outcomes and a change of
 * centre. The effects answer both the request and the change with a call to the server; the
 * reducer empties the list only for the change and for a failure.
 */
import type { Failure } from '@core/failures/failure';
import type { VitrineDedicada } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

export const VitrineDedicadaActions = {
  loadVitrineDedicada: createAction('[Vitrine Dedicada/API] Load Vitrine Dedicada'),
  loadVitrineDedicadaSuccess: createAction(
    '[Vitrine Dedicada/API] Load Vitrine Dedicada Success',
    props<{ vitrines: VitrineDedicada[] }>(),
  ),
  loadVitrineDedicadaFailure: createAction(
    '[Vitrine Dedicada/API] Load Vitrine Dedicada Failure',
    props<{ error: Failure }>(),
  ),
  /** Another centre was selected: it has showcases of its own. */
  outroCentro: createAction('[Vitrine Dedicada/CD] Outro CD'),
};
