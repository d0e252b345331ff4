/*
 * Sends postcode checks and requests left by email to the back end for the current branch, and
 * turns the answers into success or failure actions. A request that was accepted is also confirmed
 * to the customer with a message.
 */
import { inject, Service } from '@angular/core';
import { Failure, Refusal } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CepApiService } from '@services/store/cep-api.service';
import { answer } from '@state/base/ask';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { MessageService } from '@ui/message/message.service';
import { mergeMap, switchMap, take, tap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { CepActions } from './cep.actions';

@Service()
export class CepEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CepApiService);
  private readonly filialFacade = inject(FilialFacade);
  private readonly messageService = inject(MessageService);

  /**
   * `mergeMap` lets checks of several postcodes run side by side, so a later one doesn't cancel an
   * earlier one. Their answers may come in another order.
   */
  readonly validarCep$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CepActions.validarCepAtendidoPelaFilial),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ cep }, filial]) =>
        this.api.validarCepAtendidoPelaFilial(cep, filial.id).pipe(
          mapResponse({
            next: (cepAtendido) =>
              CepActions.validarCepAtendidoPelaFilialSuccess({ cep, cepAtendido }),
            error: (error: Failure) =>
              CepActions.validarCepAtendidoPelaFilialFailure({ cep, error }),
          }),
        ),
      ),
    ),
  );

  /**
   * `take(1)` keeps a later change of the branch from sending the same email again.
   */
  readonly addSolicitacao$ = createEffect(() =>
    this.actions$.pipe(
      answer(CepActions.addSolicitacaoCep, ({ cep, email }) =>
        this.filialFacade.filial$.pipe(
          take(1),
          switchMap((filial) => this.api.addSolicitacaoCep(filial.id, cep, email)),
          mapResponse({
            // A response can arrive and still carry a falsy result. That counts as a failure, with
            // an empty `Refusal` as there is no error to pass on.
            next: (data) =>
              data
                ? CepActions.addSolicitacaoCepSuccess()
                : CepActions.addSolicitacaoCepFailure({ error: new Refusal({}) }),
            error: (error: Failure) => CepActions.addSolicitacaoCepFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * The success action passes through `tap` unchanged, so dispatching it again would repeat the
   * message endlessly.
   */
  readonly solicitacaoEnviada$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CepActions.addSolicitacaoCepSuccess),
        tap(() =>
          this.messageService.openSuccessMessage('Seu email foi cadastrado com sucesso.', 2),
        ),
      ),
    { dispatch: false },
  );
}
