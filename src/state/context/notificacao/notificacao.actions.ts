/*
 * Defines two exchanges, reading the notifications and marking one as read, each with a request, a
 * success and a failure.
 */
import type { Failure } from '@core/failures/failure';
import type { Notificacao } from '@core/records/atendimento';
import { createAction, props } from '@ngrx/store';

/**
 * Shared by the request and its success, so the success still says which notification was read.
 */
const notificacao = props<{ id: number }>();
/**
 * Both failures carry the same payload.
 */
const failure = props<{ error: Failure }>();

export const NotificacaoActions = {
  getNotificacoes: createAction('[Notificações/API] Get Notificações'),
  getNotificacoesSuccess: createAction(
    '[Notificações/API] Get Notificações Success',
    props<{ notificacoes: Notificacao[] }>(),
  ),
  getNotificacoesFailure: createAction('[Notificações/API] Get Notificações Failure', failure),

  setNotificationRead: createAction('[Notificações/API] Set Notification Read', notificacao),
  setNotificationReadSuccess: createAction(
    '[Notificações/API] Set Notification Read Success',
    notificacao,
  ),
  setNotificationReadFailure: createAction(
    '[Notificações/API] Set Notification Read Failure',
    failure,
  ),
};
