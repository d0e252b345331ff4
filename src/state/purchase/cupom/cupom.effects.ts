/*
 * Carries out the two coupon reads and reports each result as an action. Every read has its own
 * effect, so a request for one list never cancels a request for the other. Both are tied to the
 * customer's session: a request that is open when the customer leaves is dropped.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CupomApiService } from '@services/store/cupom-api.service';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { switchMap, takeUntil } from 'rxjs';
import { CupomActions } from './cupom.actions';

@Service()
export class CupomEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CupomApiService);
  private readonly saidaDoCliente$ = saidaDoCliente();

  /**
   * `takeUntil` sits on the inner request, so a departure ends that request but not the effect.
   * Neither success nor failure follows then.
   */
  readonly getCupons$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CupomActions.getCupons),
      switchMap(() =>
        this.api.getMeusCupons().pipe(
          mapResponse({
            next: ({ data }) => CupomActions.getCuponsSuccess({ meusCupons: data }),
            error: (error: Failure) => CupomActions.getCuponsFailure({ error }),
          }),
          takeUntil(this.saidaDoCliente$),
        ),
      ),
    ),
  );

  /**
   * Asking twice in a row keeps just the second request, so the selection is checked against the
   * latest spendable list.
   */
  readonly getCuponsDisponiveis$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CupomActions.getCuponsDisponiveis),
      switchMap(() =>
        this.api.getMeusCuponsDisponiveis().pipe(
          mapResponse({
            next: ({ data }) => CupomActions.getCuponsDisponiveisSuccess({ meusCupons: data }),
            error: (error: Failure) => CupomActions.getCuponsDisponiveisFailure({ error }),
          }),
          takeUntil(this.saidaDoCliente$),
        ),
      ),
    ),
  );
}
