/*
 * Answers the question for a purchase in progress with "empty" if there is no login token, and
 * stays silent if there is one.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { filter, map } from 'rxjs';

/** Visitors have no purchase in progress: nobody has to be asked. */
@Service()
export class CompraDoVisitanteEffects {
  private readonly token = inject(ClienteTokenService);

  /**
   * The token is read at each request, so a login in between counts. `inject` works here because
   * `createEffect` runs its callback while the field is being set.
   */
  readonly getCompraEmProcesso$ = createEffect(() =>
    inject(Actions).pipe(
      ofType(CompraEmProcessoActions.getCompraEmProcesso),
      filter(() => !this.token.getToken()),
      map(() => CompraEmProcessoActions.getCompraEmProcessoEmpty()),
    ),
  );
}
