import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Plataforma } from '@core/enums';
import { type Failure, semResposta } from '@core/failures/failure';
import { whileOpen } from '@core/navigation/still-open';
import { takePlace } from '@core/navigation/take-place';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { NetworkService } from '@services/phone/network.service';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { lateService } from '@services/program/late-code.service';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { ClienteWsService } from '@services/ws/cliente-ws.service';
import {
  catchError,
  concat,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { SessaoActions } from '../sessao/sessao.actions';
import { TelevendasActions } from '../televendas/televendas.actions';
import { TermosUsoFacade } from '../termos-uso/termos-uso.facade';
import { ClienteActions } from './cliente.actions';
import { Despedida } from './despedida';

const { loginSuccess, validaPinLoginSucess, addClienteSuccess, getClienteData } = ClienteActions;
/** Who is logged in: the token, the customer's record, the logout. */
@Service()
export class ClienteEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ClienteApiService);
  private readonly ws = inject(ClienteWsService);
  private readonly termosUsoFacade = inject(TermosUsoFacade);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly despedida = inject(Despedida);
  private readonly networkService = inject(NetworkService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly isPhone = inject(PhonePlugins).platform !== Plataforma.WEB;
  private readonly pushNotificationService = lateService(() =>
    import('@services/phone/push-notification.service').then((m) => m.PushNotificationService),
  );

  /** Stands before the other effects of a login: their requests and guards need the token. */
  readonly guardarToken$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(loginSuccess, validaPinLoginSucess, addClienteSuccess),
        tap(({ token }) => this.clienteTokenService.setToken(token)),
      ),
    { dispatch: false },
  );

  /** Nobody stays on the login, nor comes back to it. Whoever has left it meanwhile stays there. */
  readonly abrirPagina$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.login, ClienteActions.validaPinLogin, TelevendasActions.logarCliente),
        switchMap(() =>
          this.actions$.pipe(
            ofType(loginSuccess, validaPinLoginSucess),
            take(1),
            whileOpen(this.router),
          ),
        ),
        tap(({ redirectTo }) => void takePlace(this.router, redirectTo || '/')),
      ),
    { dispatch: false },
  );

  readonly registrarDispositivo$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(loginSuccess, validaPinLoginSucess, addClienteSuccess),
        filter(() => this.isPhone),
        tap(async () => (await this.pushNotificationService()).registrarDispositivo()),
      ),
    { dispatch: false },
  );

  /** Only the latest customer counts, and none once a logout has begun. */
  readonly getCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(getClienteData, loginSuccess, validaPinLoginSucess, addClienteSuccess),
      switchMap(({ type, token }) =>
        this.api.getInformacoesCliente(token).pipe(
          mapResponse({
            next: ({ data: cliente }) =>
              ClienteActions.getClienteSuccess({
                cliente,
                token,
                requestConsultaSms: true,
                validarPin: type === loginSuccess.type || type === validaPinLoginSucess.type,
              }),
            error: (error: Failure) => ClienteActions.getClienteFailure({ error }),
          }),
          takeUntil(this.actions$.pipe(ofType(ClienteActions.logout))),
        ),
      ),
    ),
  );

  /** Who opens the shop while the record can't be had is known again when it can. */
  readonly getClienteAgain$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.getClienteFailure),
      switchMap(({ error }, falhas) =>
        (semResposta(error)
          ? this.networkService.worthAnotherTry$(falhas + 1)
          : this.networkService.connected$
        ).pipe(take(1), takeUntil(this.actions$.pipe(ofType(getClienteData, loginSuccess)))),
      ),
      map(() => this.clienteTokenService.getToken()),
      filter((token) => !!token),
      map((token) => getClienteData({ token })),
    ),
  );

  readonly getClienteSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.getClienteSuccess),
        tap(() => this.termosUsoFacade.getAprovacaoPendente()),
      ),
    { dispatch: false },
  );

  /**
   * At once, whatever the back end says to it. The token is gone before anybody hears of the logout,
   * and the next anonymous cart hangs on a session of its own.
   */
  readonly logout$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.logout),
      mergeMap(({ redirectTo }) => {
        this.despedir(this.clienteTokenService.getToken());
        const isOver = ClienteActions.logoutSuccess({ redirectTo });
        return this.clienteTokenService.clearToken() ? [isOver, SessaoActions.init()] : [isOver];
      }),
    ),
  );

  readonly logoutSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.logoutSuccess),
        filter(({ entraOutro }) => !entraOutro),
        tap(({ redirectTo }) => void takePlace(this.router, redirectTo || this.afterLogout())),
      ),
    { dispatch: false },
  );

  readonly removerDispositivo$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.logoutSuccess),
        filter(({ entraOutro }) => this.isPhone && !entraOutro),
        tap(async () => (await this.pushNotificationService()).removerDispositivo()),
      ),
    { dispatch: false },
  );

  /** All of it begins while the customer's token is still in use. */
  private despedir(token: string) {
    if (!token) return;
    const tarefas = this.despedida.map((tarefa) => tarefa().pipe(catchError(() => EMPTY)));
    concat(merge(...tarefas), this.ws.logout(token))
      .pipe(catchError(() => EMPTY))
      .subscribe();
  }

  /** A login that had expired is found out as the shop opens: it still opens where it was to. */
  private afterLogout() {
    return (!this.router.navigated && this.location.path(true)) || '/';
  }
}
