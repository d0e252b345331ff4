/*
 * Loads the dedicated showcases of the selected centre, and again when another centre is selected
 * after a load. Both cases take the same path: an action is joined with the centre, the server is
 * asked, and the outcome returns as a success or failure action.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { VitrineApiService } from '@services/store/vitrine-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import {
  centroSelecionado,
  outroCentro,
} from '@state/context/centro-distribuicao/centro-selecionado';
import { map, switchMap } from 'rxjs';
import { VitrineDedicadaActions } from './vitrine-dedicada.actions';

@Service()
export class VitrineDedicadaEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(VitrineApiService);
  private readonly centro$ = centroSelecionado();

  /**
   * A newer load or centre makes switchMap drop the answer still on its way, so showcases of the
   * former centre can't replace the new ones.
   */
  readonly loadVitrines$ = createEffect(() =>
    this.actions$.pipe(
      ofType(VitrineDedicadaActions.loadVitrineDedicada, VitrineDedicadaActions.outroCentro),
      withLatestWhenReady(this.centro$),
      switchMap(([, centro]) =>
        this.api.getVitrines(...centro).pipe(
          mapResponse({
            // Mapped inside the inner stream: a failed request ends that stream alone, and the
            // effect goes on listening.
            next: (vitrines) => VitrineDedicadaActions.loadVitrineDedicadaSuccess({ vitrines }),
            error: (error: Failure) => VitrineDedicadaActions.loadVitrineDedicadaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly outroCentro$ = createEffect(() =>
    this.actions$.pipe(
      ofType(VitrineDedicadaActions.loadVitrineDedicada),
      outroCentro(this.centro$),
      map(() => VitrineDedicadaActions.outroCentro()),
    ),
  );
}
