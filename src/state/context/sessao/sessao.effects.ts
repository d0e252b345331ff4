/*
 * Fetches the session's id on init and, after a failure, dispatches init again once the network
 * service finds another try worthwhile. The two effects thus form a loop that a success ends.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { NetworkService } from '@services/phone/network.service';
import { map, mergeMap, switchMap } from 'rxjs';
import { SessaoActions } from './sessao.actions';
import { SessaoService } from './sessao.service';

@Service()
export class SessaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly sessaoService = inject(SessaoService);
  private readonly networkService = inject(NetworkService);

  /**
   * Several inits may overlap here, because the service lets them share one pending request.
   */
  readonly getSessao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(SessaoActions.init),
      mergeMap(() =>
        this.sessaoService.obterSessaoId().pipe(
          mapResponse({
            next: (sessaoId) => SessaoActions.loadSessaoSuccess({ sessaoId }),
            error: (error: Failure) => SessaoActions.loadSessaoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * `falhas` is the index that switchMap counts from 0, so the first failure asks with 1 and the
   * third with 3. A success does not reset it.
   */
  readonly getSessaoAgain$ = createEffect(() =>
    this.actions$.pipe(
      ofType(SessaoActions.loadSessaoFailure),
      switchMap((_, falhas) => this.networkService.worthAnotherTry$(falhas + 1)),
      map(() => SessaoActions.init()),
    ),
  );
}
