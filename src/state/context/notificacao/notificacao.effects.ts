/*
 * Carries out the two notification requests and reports each outcome as an action. The list is
 * read for the current branch through loadFor, which is also handed the stream of the customer's
 * leaving; marking one as read goes through the push service and needs no branch.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { PushNotificationService } from '@services/phone/push-notification.service';
import { NotificacaoWsService } from '@services/ws/notificacao-ws.service';
import { loadFor } from '@state/base/load-for';
import { mergeMap } from 'rxjs';
import { saidaDoCliente } from '../cliente/quem-compra';
import { FilialFacade } from '../filial/filial.facade';
import { NotificacaoActions } from './notificacao.actions';

@Service()
export class NotificacaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(NotificacaoWsService);
  private readonly pushNotificationService = inject(PushNotificationService);
  private readonly filialId$ = inject(FilialFacade).filialId$;
  private readonly saidaDoCliente$ = saidaDoCliente();

  readonly getNotificacoesEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(NotificacaoActions.getNotificacoes),
      loadFor(
        this.filialId$,
        (filialId) =>
          this.ws.getNotificacoes(filialId).pipe(
            mapResponse({
              next: ({ notificacoes }) =>
                NotificacaoActions.getNotificacoesSuccess({ notificacoes }),
              // An error becomes an action inside the inner call, so the effect goes on answering
              // later requests.
              error: (error: Failure) => NotificacaoActions.getNotificacoesFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  /**
   * mergeMap lets the calls run side by side: marking 5 while 4 is under way doesn't cancel 4, as
   * switchMap would.
   */
  readonly registrarNotificacaoVisualizada$ = createEffect(() =>
    this.actions$.pipe(
      ofType(NotificacaoActions.setNotificationRead),
      mergeMap(({ id }) =>
        this.pushNotificationService.setNotificationRead(id).pipe(
          mapResponse({
            // The id is the one from the request; the content of the answer isn't used.
            next: () => NotificacaoActions.setNotificationReadSuccess({ id }),
            error: (error: Failure) => NotificacaoActions.setNotificationReadFailure({ error }),
          }),
        ),
      ),
    ),
  );
}
