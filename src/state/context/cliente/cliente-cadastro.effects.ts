/*
 * Sends sign-ups and changes of customer data to the API and turns the answers into actions, which
 * further effects here turn into messages and navigation. A changed mobile number takes a detour:
 * the old page's target is wrapped in the address of the phone validation. The effects that talk
 * to the API dispatch their outcome; those that only show or navigate are marked with `dispatch:
 * false`.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { StepBackService } from '@core/navigation/step-back.service';
import { stillOpen } from '@core/navigation/still-open';
import type { Cliente, EditClienteRequest } from '@core/records/cliente';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { MessageService } from '@ui/message/message.service';
import { mergeMap, takeUntil, tap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { ClienteActions } from './cliente.actions';
import { ClienteFacade } from './cliente.facade';
import { LoginDialogsService } from './login-dialogs.service';
import { noLugarDoAnterior } from './no-lugar-do-anterior';

/**
 * For a sign-up whose answer was lost, when nobody can tell whether the account exists.
 */
const CONTA_INCERTA = 'Sua conta pode ter sido criada. Tente entrar com seu e-mail e sua senha.';

/** Sign-up, and changes of the customer's data. */
@Service()
export class ClienteCadastroEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ClienteApiService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly messageService = inject(MessageService);
  private readonly loginDialogs = inject(LoginDialogsService);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);

  /**
   * The branch's id goes with the request, so the sign-up waits until the branch is known.
   * `mapResponse` sits on the inner request: a failure becomes an action there, and the effect
   * lives on for the next attempt.
   */
  readonly addCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.addCliente),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ addClienteRequest }, filial]) =>
        this.api.addCliente(addClienteRequest, filial.id).pipe(
          mapResponse({
            next: ({ cliente, token }) => ClienteActions.addClienteSuccess({ cliente, token }),
            error: (error: Failure) => ClienteActions.addClienteFailure({ error }),
          }),
        ),
      ),
      noLugarDoAnterior(),
    ),
  );

  /** After a lost answer a second sign-up would be refused for the first. */
  readonly addClienteFailure$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.addClienteFailure),
        tap(({ error }) => {
          if (!semResposta(error)) this.messageService.openErrorMessage(describeFailure(error), 2);
          else void this.loginDialogs.oferecerLogin(CONTA_INCERTA);
        }),
      ),
    { dispatch: false },
  );

  /**
   * Takes the customer as stored before the change, because the new number has to be compared with
   * the old one. Once the success action is out, the store may hold the new data already.
   */
  readonly editCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.editCliente),
      withLatestWhenReady(this.clienteFacade.cliente$, this.parametrosFacade.pinAtivo$),
      mergeMap(([{ editClienteRequest, urlToRedirect }, current, pinAtivo]) => {
        // Taken before the request, so that the answer can be checked against the page the
        // customer was on when saving.
        const isOpen = stillOpen(this.router);
        // A logout ends the wait for the answer, so data arriving late can't bring a customer back
        // into the store.
        return this.api.editDadosCliente(editClienteRequest).pipe(
          mapResponse({
            next: (cliente) => {
              const novo = pinAtivo && getCelularNovo(editClienteRequest, current);
              // Happens before `isOpen()` is asked, so a new number is reported as not validated
              // even if the customer has left the page meanwhile.
              const url = novo ? this.validateFirst(novo, urlToRedirect) : urlToRedirect;
              return ClienteActions.editClienteSuccess({
                cliente,
                urlToRedirect: isOpen() ? url : undefined,
              });
            },
            error: (error: Failure) => ClienteActions.editClienteFailure({ error }),
          }),
          takeUntil(this.actions$.pipe(ofType(ClienteActions.logoutSuccess))),
        );
      }),
    ),
  );

  readonly editClienteSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.editClienteSuccess),
        tap(({ urlToRedirect }) => {
          // No address means that the customer has moved on, or that none was asked for; the page
          // then stays as it is.
          if (urlToRedirect) this.stepBack.backTo(urlToRedirect);
        }),
      ),
    { dispatch: false },
  );

  /**
   * Independent of the navigation: the customer is told of the saved data also after leaving the
   * form.
   */
  readonly dadosSalvos$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ClienteActions.addClienteSuccess, ClienteActions.editClienteSuccess),
        tap(() => this.messageService.openSuccessMessage('Dados salvos com sucesso', 2)),
      ),
    { dispatch: false },
  );

  /** The address of the validation, which leads on to the page that was asked for. */
  private validateFirst(celular: string, urlToRedirect: string) {
    // Nobody waits for this answer. The empty handler keeps a failure from surfacing as an
    // unhandled error, and the customer goes on to the validation regardless.
    this.clienteFacade.invalidarNumeroCelular(celular).subscribe({ error: () => undefined });
    return `validar-telefone/minha-conta?redirectTo=${urlToRedirect}`;
  }
}

/** The number as typed, if it is another one. A company's form has none. */
function getCelularNovo({ telefone_celular }: EditClienteRequest, current: Cliente | null) {
  // Compares digits only, so '(37) 98888-7777' equals a stored '37988887777' and gives null. An
  // empty or absent number gives null too, while any number counts as new if there is no current
  // customer. What is returned is the number as typed, not the digits.
  const digits = telefone_celular?.replace(/\D/g, '');
  return digits && digits !== current?.telefone_celular ? telefone_celular : null;
}
