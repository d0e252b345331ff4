import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { VitrineApiService } from '@services/store/vitrine-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { lojaSelecionada, outraLoja } from '@state/context/centro-distribuicao/loja-selecionada';
import { map, switchMap } from 'rxjs';
import { VitrineDedicadaActions } from './vitrine-dedicada.actions';

@Service()
export class VitrineDedicadaEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(VitrineApiService);
  private readonly loja$ = lojaSelecionada();

  readonly loadVitrines$ = createEffect(() =>
    this.actions$.pipe(
      ofType(VitrineDedicadaActions.loadVitrineDedicada, VitrineDedicadaActions.outraLoja),
      withLatestWhenReady(this.loja$),
      switchMap(([, loja]) =>
        this.api.getVitrines(...loja).pipe(
          mapResponse({
            next: (vitrines) => VitrineDedicadaActions.loadVitrineDedicadaSuccess({ vitrines }),
            error: (error: Failure) => VitrineDedicadaActions.loadVitrineDedicadaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly outraLoja$ = createEffect(() =>
    this.actions$.pipe(
      ofType(VitrineDedicadaActions.loadVitrineDedicada),
      outraLoja(this.loja$),
      map(() => VitrineDedicadaActions.outraLoja()),
    ),
  );
}
