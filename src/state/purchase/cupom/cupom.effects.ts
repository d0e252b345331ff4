import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CupomApiService } from '@services/store/cupom-api.service';
import { switchMap } from 'rxjs';
import { CupomActions } from './cupom.actions';

@Service()
export class CupomEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CupomApiService);

  /** Both lists fill the same place: the one asked for last stays. */
  readonly getCupons$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CupomActions.getCupons, CupomActions.getCuponsDisponiveis),
      switchMap(({ type }) =>
        type === CupomActions.getCupons.type
          ? this.api.getMeusCupons().pipe(
              mapResponse({
                next: ({ data }) => CupomActions.getCuponsSuccess({ meusCupons: data }),
                error: (error: Failure) => CupomActions.getCuponsFailure({ error }),
              }),
            )
          : this.api.getMeusCuponsDisponiveis().pipe(
              mapResponse({
                next: ({ data }) => CupomActions.getCuponsDisponiveisSuccess({ meusCupons: data }),
                error: (error: Failure) => CupomActions.getCuponsDisponiveisFailure({ error }),
              }),
            ),
      ),
    ),
  );
}
