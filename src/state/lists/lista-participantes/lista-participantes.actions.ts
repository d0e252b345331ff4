/*
 * One request and its two possible outcomes: the listaId travels only with the request, so the
 * reducer has to keep it from there to know whose participants arrive.
 */
import type { Failure } from '@core/failures/failure';
import type { ListaParticipante } from '@core/records/lista';
import { createAction, props } from '@ngrx/store';

export const ListaParticipantesActions = {
  getParticipantes: createAction(
    '[Lista Participantes/Page] Get Intens Lista',
    props<{ listaId: number }>(),
  ),
  getParticipantesSuccess: createAction(
    '[ListaParticipantes/API] Get Intens Lista Success',
    props<{ itens: ListaParticipante[] }>(),
  ),
  getParticipantesFailure: createAction(
    '[ListaParticipantes/API] Get Intens Lista Failure',
    props<{ error: Failure }>(),
  ),
};
