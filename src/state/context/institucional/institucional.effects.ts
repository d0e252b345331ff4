import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { InstitucionalWsService } from '@services/ws/institucional-ws.service';
import { combineLatest, switchMap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { InstitucionalActions } from './institucional.actions';

@Service()
export class InstitucionalEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(InstitucionalWsService);
  private readonly filialFacade = inject(FilialFacade);

  /** Once asked for, the pages follow the branch. */
  readonly init$ = createEffect(() =>
    combineLatest([
      this.filialFacade.filial$,
      this.actions$.pipe(ofType(InstitucionalActions.getPaginasInstitucionais)),
    ]).pipe(
      switchMap(([{ id }]) =>
        this.ws.getPaginasInstitucionais(id).pipe(
          mapResponse({
            next: ({ paginas }) =>
              InstitucionalActions.getPaginasInstitucionaisSuccess({ paginas }),
            error: (error: Failure) =>
              InstitucionalActions.getPaginasInstitucionaisFailure({ error }),
          }),
        ),
      ),
    ),
  );
}
