/*
 * Sends the password login for the current branch and reacts to its outcome. login$ turns the
 * request into loginSuccess or loginFailure, and two further effects listen to those: a failure
 * opens a dialog, a success passes on the cookie consent and offers to save the credentials.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { LGPD_ACEITE_COOKIE_KEY, Storage } from '@core/storage/storage';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { CookiesApiService } from '@services/store/cookies-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { mergeMap, tap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { ClienteActions } from './cliente.actions';
import { LoginDialogsService } from './login-dialogs.service';
import { noLugarDoAnterior } from './no-lugar-do-anterior';

/** The login by password, and what the customer is asked or told after it. */
@Service()
export class ClienteLoginEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ClienteApiService);
  private readonly cookiesApi = inject(CookiesApiService);
  private readonly filialFacade = inject(FilialFacade);
  private readonly dialogs = inject(LoginDialogsService);
  private readonly storage = inject(Storage);

  /**
   * The error is mapped per request, so a failed login leaves the effect alive for the next
   * attempt.
   */
  readonly login$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.login),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ login, redirectTo, validarPin }, filial]) =>
        this.api.login(filial.id, login).pipe(
          mapResponse({
            // The credentials travel on with the token because loginSuccess$ needs them for the
            // biometrics question.
            next: ({ data: token }) =>
              ClienteActions.loginSuccess({ token, login, redirectTo, validarPin }),
            error: (error: Failure) => ClienteActions.loginFailure({ error }),
          }),
        ),
      ),
      noLugarDoAnterior(),
    ),
  );

  /**
   * The failure action passes through tap, so dispatch: false is what keeps it from being
   * dispatched again in a loop.
   */
  readonly loginFailure$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.loginFailure),
        tap(({ error }) => void this.dialogs.showFailure(error)),
      ),
    { dispatch: false },
  );

  readonly loginSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.loginSuccess),
        tap(({ login }) => {
          void this.aceitarCookies();
          // A success can arrive with a token only, and then there are no credentials to save.
          if (login) void this.dialogs.salvarBiometria(login);
        }),
      ),
    { dispatch: false },
  );

  /** Takes the consent that was given on this device into the customer's account. */
  private async aceitarCookies() {
    // Storage holds text, hence the comparison with the word true; a missing or different value
    // sends nothing.
    if (this.storage.getItem(LGPD_ACEITE_COOKIE_KEY) !== 'true') return;
    this.cookiesApi.salvarAutorizacaoUsoCookie();
    // The next login tries again.
    await this.cookiesApi.aceitarUsoCookie().catch(() => undefined);
  }
}
