/*
 * Carries out the telesales requests and turns each answer into an action. The operator's login is
 * stored on the device and leads back to the start page. A login as a customer hands over to the
 * customer's own actions, and when that customer logs out, the branches are loaded again for the
 * next one. Ending the session clears the storage and closes the window. Failures of requests
 * become actions inside the inner streams, so an effect goes on listening after one.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { StartAnew } from '@core/navigation/start-anew';
import { whileOpen } from '@core/navigation/still-open';
import { takePlace } from '@core/navigation/take-place';
import { Storage } from '@core/storage/storage';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { TelevendasApiService } from '@services/store/televendas-api.service';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { TelevendasWsService } from '@services/ws/televendas-ws.service';
import { answer } from '@state/base/ask';
import { filter, map, mergeMap, switchMap, take, tap } from 'rxjs';
import { ClienteActions } from '../cliente/cliente.actions';
import { noLugarDoAnterior } from '../cliente/no-lugar-do-anterior';
import { TelevendasActions } from './televendas.actions';

@Service()
export class TelevendasEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(TelevendasApiService);
  private readonly ws = inject(TelevendasWsService);
  private readonly televendasTokenService = inject(TelevendasTokenService);
  private readonly storage = inject(Storage);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);
  private readonly startAnew = inject(StartAnew);

  /**
   * The password goes only to the API; the success carries just the token and the operator.
   */
  readonly logar$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TelevendasActions.logar),
      mergeMap(({ id, password }) =>
        this.api.logar(id, password).pipe(
          mapResponse({
            // Picks the two fields by name, so that whatever else the answer holds stays out of
            // the action.
            next: ({ token, operador }) => TelevendasActions.logarSuccess({ token, operador }),
            error: (error: Failure) => TelevendasActions.logarFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Dispatches nothing, as storing the login is the end of this path. It listens to the success
   * and not to the request, so a refused login leaves the stored operator as it was.
   */
  readonly guardarOperador$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(TelevendasActions.logarSuccess),
        tap(({ token, operador }) => {
          this.televendasTokenService.setToken(token);
          this.televendasTokenService.setOperador(operador);
        }),
      ),
    { dispatch: false },
  );

  /** Nobody comes back to the page where the operator entered. */
  readonly voltarAoInicio$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(TelevendasActions.logar, TelevendasActions.logarCliente),
        switchMap(() =>
          this.actions$.pipe(
            ofType(TelevendasActions.logarSuccess, TelevendasActions.logarFailure),
            take(1),
            whileOpen(this.router),
          ),
        ),
        tap(() => void takePlace(this.router, '/')),
      ),
    { dispatch: false },
  );

  /** Nothing of the operator or of the last customer remains. */
  readonly encerrarSessao$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(TelevendasActions.encerrarSessao),
        tap(() => {
          // Comes before the new start, which would otherwise begin with the old data still
          // stored.
          this.storage.clear();
          // defaultView is null for a document without a window, hence the optional call.
          this.document.defaultView?.close();
          // Where the window may not be closed.
          this.startAnew();
        }),
      ),
    { dispatch: false },
  );

  /**
   * Asked for by a page or by proximoCliente$ below, and answered in the same way for both.
   */
  readonly getFiliais$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TelevendasActions.getFiliais),
      mergeMap(() =>
        this.api.getFilialTelevendas().pipe(
          mapResponse({
            // The API wraps the list in `data`, which is renamed here to what the action expects.
            next: ({ data: filiais }) => TelevendasActions.getFiliaisSuccess({ filiais }),
            error: (error: Failure) => TelevendasActions.getFiliaisFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** After one customer the operator picks the next. */
  readonly proximoCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.logoutSuccess),
      filter(() => this.televendasTokenService.isTelevendas()),
      map(() => TelevendasActions.getFiliais()),
    ),
  );

  /**
   * A new term drops the search before it. If the operator types "an" and then "ana", a slow
   * answer to "an" can no longer replace the customers found for "ana".
   */
  readonly getClientes$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TelevendasActions.getClientes),
      switchMap(({ term }) =>
        this.ws.listarClientesTelevendas(term).pipe(
          mapResponse({
            // The paging travels with the customers, so that both always belong to the same
            // search.
            next: ({ clientes, paging }) =>
              TelevendasActions.getClientesSuccess({ clientes, paging }),
            error: (error: Failure) => TelevendasActions.getClientesFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Needs the ids of both the customer and the branch, since the login is made for the two
   * together.
   */
  readonly logarCliente$ = createEffect(() =>
    this.actions$.pipe(
      answer(TelevendasActions.logarCliente, ({ cliente_id, filial_id }) =>
        this.api.logarTelevendas(cliente_id, filial_id).pipe(
          mapResponse({
            // From here on the customer's own login takes over. String() makes sure that the token
            // goes on as text.
            next: (token) => ClienteActions.loginSuccess({ token: String(token) }),
            // Shares the failure of the operator's login, for which voltarAoInicio$ also waits.
            // After logarCliente it is therefore a failure that leads to the start page, while a
            // success sends no logarSuccess.
            error: (error: Failure) => TelevendasActions.logarFailure({ error }),
          }),
        ),
      ),
      noLugarDoAnterior(),
    ),
  );

  /**
   * Goes over the same service as the search for customers, not over the API that handles the
   * logins.
   */
  readonly vincularFilial$ = createEffect(() =>
    this.actions$.pipe(
      answer(TelevendasActions.vincularFilial, ({ id, filial_id }) =>
        this.ws.vincularFilial(id, filial_id).pipe(
          mapResponse({
            // The answer has the same shape as that of the operator's login, a token with an
            // operator.
            next: ({ token, operador }) =>
              TelevendasActions.vincularFilialSuccess({ token, operador }),
            error: (error: Failure) => TelevendasActions.vincularFilialFailure({ error }),
          }),
        ),
      ),
    ),
  );
}
