/*
 * Brings two things into the slice of the branch's parameters: the parameters themselves once they
 * are loaded, and the count of payment attempts.
 */
import type { ParametrosFilial } from '@core/records/filial';
import { createAction, props } from '@ngrx/store';

export const ParametrosActions = {
  loadParametrosSuccess: createAction(
    '[Filial/API] Load Parametros Success',
    props<{ parametros: ParametrosFilial }>(),
  ),
  /** Online payments that were tried in this run. */
  setTentativasRealizadas: createAction(
    '[Filial Page] Set Tentativas Realizadas',
    props<{ tentativas: number }>(),
  ),
};
