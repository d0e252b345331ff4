/*
 * Turns the two requests of the referral slice into calls to the API and their answers into
 * actions. Both effects hand `loadFor` the same three things: the branch's id, the call to make
 * with it, and the stream of the customer's leaving. The reducer then records whatever action
 * comes out.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CampanhaIndicacaoService } from '@services/store/campanha-indicacao.service';
import { loadFor } from '@state/base/load-for';
import { saidaDoCliente } from '../cliente/quem-compra';
import { FilialFacade } from '../filial/filial.facade';
import { CampanhaIndicacaoActions } from './campanha-indicacao.actions';

@Service()
export class CampanhaIndicacaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CampanhaIndicacaoService);
  private readonly filialId$ = inject(FilialFacade).filialId$;
  /**
   * Called in a field initialiser, where `inject` is allowed, and shared by both effects.
   */
  private readonly saidaDoCliente$ = saidaDoCliente();

  /**
   * `createEffect` runs its function at once, so the fields it reads must stand above it.
   */
  readonly getCampanhaIndicacao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CampanhaIndicacaoActions.getCampanhaIndicacao),
      loadFor(
        this.filialId$,
        (filialId) =>
          this.api.getCampanhaIndicacao(filialId).pipe(
            mapResponse({
              next: ({ data }) =>
                CampanhaIndicacaoActions.getCampanhaIndicacaoSuccess({ campanhaIndicacao: data }),
              // Handled inside the inner pipe: an error that got out would end the stream of
              // requests.
              error: (error: Failure) =>
                CampanhaIndicacaoActions.getCampanhaIndicacaoFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  readonly getDescontosIndicacao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CampanhaIndicacaoActions.getDescontosIndicacao),
      loadFor(
        this.filialId$,
        (filialId) =>
          this.api.getDescontosIndicacao(filialId).pipe(
            mapResponse({
              next: ({ data }) =>
                CampanhaIndicacaoActions.getDescontosIndicacaoSuccess({ cuponsDesconto: data }),
              // Leaves the campaign alone, since only the discounts have failed.
              error: (error: Failure) =>
                CampanhaIndicacaoActions.getDescontosIndicacaoFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );
}
