/*
 * Defines the messages between the facade, the effects and the reducer of the terms of use.
 * Reading the terms has a success of its own, while the pending question and the approval share
 * one, whose optional fields tell them apart. One failure action serves all three requests.
 */
import type { Failure } from '@core/failures/failure';
import type { TermosUso } from '@core/records/atendimento';
import { createAction, props } from '@ngrx/store';

export const TermosUsoActions = {
  getTermosUso: createAction('[TermosUso/API] Get Termos Uso'),
  getTermosUsoSuccess: createAction(
    '[TermosUso/API] Get Termos Uso Success',
    props<{ TermosUso: TermosUso }>(),
  ),
  getAprovacaoPendente: createAction('[TermosUso/API] Get Aprovacao Pendente'),
  /** Answers the question whether an approval is pending, and the approval itself. */
  getAprovacaoTermosUsoSuccess: createAction(
    '[TermosUso/API] Get Aprovacao Termos Uso Success',
    props<{ aprovacaoPendente?: boolean; aprovarTermosUso?: unknown }>(),
  ),
  getTermosUsoFailure: createAction(
    '[TermosUso/API] Get Termos Uso Failure',
    props<{ error: Failure }>(),
  ),
  aprovarTermosUso: createAction('[TermosUso/API] Aprovar termos de uso'),
};
