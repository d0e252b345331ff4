import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { SessaoApiService } from '@services/store/sessao-api.service';
import { mergeMap } from 'rxjs';
import { ClienteActions } from '../cliente/cliente.actions';
import { SessaoActions } from './sessao.actions';
import { SessaoService } from './sessao.service';

@Service()
export class SessaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(SessaoApiService);
  private readonly sessaoService = inject(SessaoService);

  /** After a logout too: the next anonymous cart is not the customer's. */
  readonly getSessao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(SessaoActions.init, ClienteActions.logoutSuccess),
      mergeMap(() =>
        this.api.getSessaoId().pipe(
          mapResponse({
            next: ({ data: { sessao_id: sessaoId } }) => {
              this.sessaoService.setSessaoId(sessaoId);
              return SessaoActions.loadSessaoSuccess({ sessaoId });
            },
            error: (error: Failure) => SessaoActions.loadSessaoFailure({ error }),
          }),
        ),
      ),
    ),
  );
}
