/*
 * Asks the purchase web service to check or cancel a digital wallet payment and reports the
 * outcome as an action. A check that confirms the payment leads to a second action,
 * `pagamentoDigitalEfetuado`, through an effect that listens for the result of the first. The
 * effects keep no state between them: the ids travel in the actions.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { answer } from '@state/base/ask';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { filter, map } from 'rxjs';

/** Follows the payment of an order by digital wallet. */
@Service()
export class CarteiraDigitalEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(CompraWSService);

  readonly verificarPagamentoDigital$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        CompraEmProcessoActions.verificarPagamentoDigital,
        ({ filialId, compraId, compraPagamentoId }) =>
          this.ws.verificarPagamentoDigital(filialId, compraId, compraPagamentoId).pipe(
            mapResponse({
              // This action means that the check was answered, not that the order is paid:
              // `success` may be false, and is so if it is missing. `compraId` comes from the
              // request, because the next effect needs it.
              next: ({ success = false, message = '' }) =>
                CompraEmProcessoActions.verificarPagamentoDigitalSuccess({
                  success,
                  message,
                  compraId,
                }),
              // `mapResponse` turns the error into an action within the request, so the effect
              // lives on for the next check.
              error: (error: Failure) =>
                CompraEmProcessoActions.verificarPagamentoDigitalFailure({ error }),
            }),
          ),
      ),
    ),
  );

  /**
   * An answer with `success` false ends at the filter, and no payment is announced.
   */
  readonly verificarPagamentoDigitalSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraEmProcessoActions.verificarPagamentoDigitalSuccess),
      filter(({ success }) => success),
      map(({ compraId }) => CompraEmProcessoActions.pagamentoDigitalEfetuado({ compraId })),
    ),
  );

  readonly cancelarPagamentoDigital$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        CompraEmProcessoActions.cancelarPagamentoDigital,
        ({ filialId, compraId, compraPagamentoId }) =>
          this.ws.cancelarPagamentoDigital(filialId, compraId, compraPagamentoId).pipe(
            mapResponse({
              // A missing message becomes an empty text.
              next: ({ message = '' }) =>
                CompraEmProcessoActions.cancelarPagamentoDigitalSuccess({ message }),
              error: (error: Failure) =>
                CompraEmProcessoActions.cancelarPagamentoDigitalFailure({ error }),
            }),
          ),
      ),
    ),
  );
}
