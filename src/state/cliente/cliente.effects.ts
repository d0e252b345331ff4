/*
 * Carries out what follows when a customer logs in, is read from the server or logs out. A login
 * request becomes a success or a failure; a success sets off several independent effects, which
 * store the token, open a page, register the device and read the customer's record. A record that
 * arrives leads to the question about pending terms of use. Logout runs the other way: the session
 * data is cleared first, then an action lets the remaining effects react. Effects that only call
 * other services dispatch nothing.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { LGPD_ACEITE_COOKIE_KEY, Storage } from '@core/storage/storage';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { PushNotificationService } from '@services/phone/push-notification.service';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CookiesApiService } from '@services/store/cookies-api.service';
import { ClienteWsService } from '@services/ws/cliente-ws.service';
import { catchError, exhaustMap, map, mergeMap, of, switchMap, takeUntil, tap } from 'rxjs';
import { withLatestWhenReady } from '../base/with-latest-when-ready';
import { FilialFacade } from '../filial/filial.facade';
import { TermosUsoFacade } from '../termos-uso/termos-uso.facade';
import { ClienteActions } from './cliente.actions';
import { CodigoCompartilhamentoService } from './codigo-compartilhamento.service';
import { LoginDialogsService } from './login-dialogs.service';
import { LoginLogoutChannel } from './login-logout-channel';

/**
 * These actions bring a token with them, which getCliente$ takes straight from the action instead
 * of from the token service.
 */
const { loginSuccess, validaPinLoginSucess, addClienteSuccess, getClienteData } = ClienteActions;

/** Login, the customer's record, logout. */
@Service()
export class ClienteEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ClienteApiService);
  private readonly ws = inject(ClienteWsService);
  private readonly cookiesApi = inject(CookiesApiService);
  private readonly filialFacade = inject(FilialFacade);
  private readonly termosUsoFacade = inject(TermosUsoFacade);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly codigoCompartilhamentoService = inject(CodigoCompartilhamentoService);
  private readonly pushNotificationService = inject(PushNotificationService);
  private readonly dialogs = inject(LoginDialogsService);
  private readonly loginLogout = inject(LoginLogoutChannel);
  private readonly storage = inject(Storage);
  private readonly router = inject(Router);

  /**
   * The request needs the id of the branch, hence the join with filial$. A refused login becomes
   * an action inside the inner stream, so the effect survives and the customer can try again.
   */
  readonly login$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.login),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ login, redirectTo, validarPin }, filial]) =>
        this.api.login(filial.id, login).pipe(
          mapResponse({
            // The action carries on what later effects need: loginSuccess$ uses login,
            // abrirPagina$ uses redirectTo.
            next: ({ data: token }) => loginSuccess({ token, login, redirectTo, validarPin }),
            error: (error: Failure) => ClienteActions.loginFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly loginFailure$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.loginFailure),
        tap(({ error }) => void this.dialogs.showFailure(error)),
      ),
    { dispatch: false },
  );

  /** Stands before the other effects of a login: their requests and guards need the token. */
  readonly guardarToken$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(loginSuccess, validaPinLoginSucess, addClienteSuccess),
        tap(({ token }) => {
          // The token is stored before the message goes out, so whoever reacts to the login
          // doesn't find the old state.
          this.clienteTokenService.setToken(token);
          this.loginLogout.postMessage('login');
        }),
      ),
    { dispatch: false },
  );

  readonly loginSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(loginSuccess),
        tap(({ login }) => {
          // Neither call is awaited, so a slow consent request doesn't hold back the biometrics
          // dialog. Without login data in the action there is nothing to save, and the dialog is
          // skipped.
          void this.aceitarCookies();
          if (login) void this.dialogs.salvarBiometria(login);
        }),
      ),
    { dispatch: false },
  );

  /**
   * A new customer isn't taken anywhere by this effect, since addClienteSuccess is missing from
   * the list. Without a redirectTo the customer lands on the start page.
   */
  readonly abrirPagina$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(loginSuccess, validaPinLoginSucess),
        // Going back must not end on the login.
        tap(({ redirectTo }) => this.router.navigateByUrl(redirectTo || '/', { replaceUrl: true })),
      ),
    { dispatch: false },
  );

  /**
   * Covers each of the three ways to a new token, and stands below guardarToken$ so that the token
   * is already stored when the device is registered.
   */
  readonly registrarDispositivo$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(loginSuccess, validaPinLoginSucess, addClienteSuccess),
        tap(() => this.pushNotificationService.registrarDispositivo()),
      ),
    { dispatch: false },
  );

  /** Only the latest customer counts, and none after a logout. */
  readonly getCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(getClienteData, loginSuccess, validaPinLoginSucess, addClienteSuccess),
      switchMap(({ type, token }) =>
        this.api.getInformacoesCliente(token).pipe(
          mapResponse({
            // validarPin is true after a login or a validated pin, and false when the record is
            // merely read again through getClienteData or follows a new registration. The token is
            // passed along with the record it was used for.
            next: ({ data: cliente }) =>
              ClienteActions.getClienteSuccess({
                cliente,
                token,
                requestConsultaSms: true,
                validarPin: type === loginSuccess.type || type === validaPinLoginSucess.type,
              }),
            // Caught within the switchMap, so one failed read doesn't stop later ones.
            error: (error: Failure) => ClienteActions.getClienteFailure({ error }),
          }),
          takeUntil(this.actions$.pipe(ofType(ClienteActions.logoutSuccess))),
        ),
      ),
    ),
  );

  /**
   * Follows each record that arrives, including one read again without a login.
   */
  readonly getClienteSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.getClienteSuccess),
        tap(() => this.termosUsoFacade.getAprovacaoPendente()),
      ),
    { dispatch: false },
  );

  /** Whatever the server answers. The token is gone before anybody hears of the logout. */
  readonly logout$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.logout),
      exhaustMap(({ redirectTo }) =>
        this.ws.logout().pipe(
          catchError(() => of(null)),
          map(() => {
            // exhaustMap ignores further logouts while one is under way. A failed call has become
            // null by now, so this clearing runs for it as well. It must stand before the return,
            // because the returned action starts the navigation and stops a pending read of the
            // customer.
            this.clienteTokenService.clearToken();
            this.codigoCompartilhamentoService.clearCodigo();
            return ClienteActions.logoutSuccess({ redirectTo });
          }),
        ),
      ),
    ),
  );

  readonly logoutSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.logoutSuccess),
        tap(({ redirectTo }) => {
          // The navigation isn't awaited; the removal of the device begins without waiting for the
          // new page.
          void this.router.navigateByUrl(redirectTo || '/');
          this.pushNotificationService.removerDispositivo();
        }),
      ),
    { dispatch: false },
  );

  /** Takes the consent that was given on this device into the customer's account. */
  private async aceitarCookies() {
    // Only the exact text 'true' counts as consent; a missing or different value ends the method
    // without a request. loginSuccess$ doesn't wait for this method, so a rejected request is
    // turned into undefined below instead of surfacing as an unhandled rejection.
    if (this.storage.getItem(LGPD_ACEITE_COOKIE_KEY) !== 'true') return;
    this.cookiesApi.salvarAutorizacaoUsoCookie();
    // The next login tries again.
    await this.cookiesApi.aceitarUsoCookie().catch(() => undefined);
  }
}
