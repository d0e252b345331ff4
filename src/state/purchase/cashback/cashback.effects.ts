/*
 * Turns cashback actions into requests for the balance, the statement and a new password, and
 * turns the answers and failures into actions for the reducer. The branch comes from `filialId$`,
 * and `saidaDoCliente$` ends what is under way, so that no answer is stored for a customer who has
 * left. First and older periods of the statement run in two effects that start with the same
 * action, which ties the older ones to the current statement. A password change is followed by a
 * second effect as well, which shows the message and steps back.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { StepBackService } from '@core/navigation/step-back.service';
import { stillOpen } from '@core/navigation/still-open';
import type { SaldoCashback } from '@core/records/pagamento';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { aloud } from '@services/clients/http-error.interceptor';
import { CashbackWsService } from '@services/ws/cashback-ws.service';
import { loadFor } from '@state/base/load-for';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import { concatMap, exhaustMap, map, switchMap, take, takeUntil, tap } from 'rxjs';
import { CashbackActions } from './cashback.actions';

@Service()
export class CashbackEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CashbackWsService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly filialId$ = inject(FilialFacade).filialId$;
  private readonly saidaDoCliente$ = saidaDoCliente();

  readonly getSaldoCashback$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CashbackActions.getSaldoCashback),
      loadFor(
        this.filialId$,
        (filialId) =>
          this.api.getSaldoCashback(filialId).pipe(
            mapResponse({
              // A refusal is a regular answer with `success` false, so `lida` has to choose the
              // action here.
              next: (resposta) => this.lida(resposta),
              error: (error: Failure) => CashbackActions.getSaldoCashbackFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  /**
   * The dates come from the action and the branch from the stream, so a request repeated for
   * another branch covers the same dates.
   */
  readonly getExtratoCashback$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CashbackActions.getExtratoCashback),
      loadFor(
        this.filialId$,
        (filialId, { dataInicial, dataFinal }) =>
          this.api.getExtratoCashback(filialId, dataInicial, dataFinal).pipe(
            mapResponse({
              next: ({ extrato }) => CashbackActions.getExtratoCashbackSuccess({ extrato }),
              error: (error: Failure) => CashbackActions.getExtratoCashbackFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  /** Older days belong to the statement that was on screen: with a new one, nobody waits for them. */
  readonly carregarMaisExtratoCashback$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CashbackActions.getExtratoCashback),
      loadFor(
        this.filialId$,
        (filialId) =>
          this.actions$.pipe(
            ofType(CashbackActions.carregarMaisExtratoCashback),
            exhaustMap(({ dataInicial, dataFinal }) =>
              this.api.getExtratoCashback(filialId, dataInicial, dataFinal).pipe(
                aloud,
                mapResponse({
                  // `exhaustMap` drops further requests while one is under way, so an impatient
                  // customer doesn't get the same period twice. An empty list is passed on too:
                  // the reducer takes it for the end of the statement.
                  next: ({ extrato }) =>
                    CashbackActions.carregarMaisExtratoCashbackSuccess({ extrato }),
                  // The same action as for the first period: it sets the error and the status, and
                  // the lines read so far stay.
                  error: (error: Failure) => CashbackActions.getExtratoCashbackFailure({ error }),
                }),
              ),
            ),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  /**
   * `concatMap` sends the changes one by one, in the order they were asked for. `takeUntil`
   * belongs to the single request: on the outer stream it would end the whole effect when the
   * first customer leaves.
   */
  readonly alterarSenhaCashback$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CashbackActions.alterarSenhaCashback),
      withLatestWhenReady(this.filialId$),
      concatMap(([{ novaSenha }, filialId]) =>
        this.api.alterarSenhaCashback(filialId, novaSenha).pipe(
          mapResponse({
            // The default text replaces a missing message only; an empty one is passed on as it
            // is.
            next: ({ message = 'Senha alterada com sucesso!' }) =>
              CashbackActions.alterarSenhaCashbackSuccess({ message }),
            error: (error: Failure) => CashbackActions.alterarSenhaCashbackFailure({ error }),
          }),
          takeUntil(this.saidaDoCliente$),
        ),
      ),
    ),
  );

  /** Leaves the page that asked, unless the customer has done so already. */
  readonly alterarSenhaCashbackSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CashbackActions.alterarSenhaCashback),
        map(() => stillOpen(this.router)),
        switchMap((isOpen) =>
          this.actions$.pipe(
            ofType(CashbackActions.alterarSenhaCashbackSuccess),
            take(1),
            tap(({ message }) => {
              // After a failed attempt, the next one replaces the listener that is still waiting,
              // so one success gives one message.
              this.messageService.openSuccessMessage(message, 1.5);
              // `isOpen` was made when the change was asked for, so it speaks of that page and not
              // of the one on screen when the answer comes.
              if (isOpen()) this.stepBack.back();
            }),
          ),
        ),
      ),
    { dispatch: false },
  );

  /** A refusal hides the balance on a phone; the desktop's account area tells its reason. */
  private lida({ success = false, saldo, message = '' }: SaldoCashback) {
    // Without `success` an answer counts as refused. The desktop keeps the last balance and gets
    // the message as an error; a phone gets a success with `exibeCashback` false, for which the
    // reducer stores 0 if no balance came along.
    return !success && this.layoutUtils.isDesktop()
      ? CashbackActions.getSaldoCashbackFailure({ error: message })
      : CashbackActions.getSaldoCashbackSuccess({ saldo, exibeCashback: success });
  }
}
