/*
 * Works out from each loaded branch whether its cashback is on, and dispatches the answer as
 * setCashbackConfigs.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { FilialActions } from '@state/context/filial/filial.actions';
import { map } from 'rxjs';
import { CashbackActions } from './cashback.actions';

/** Apart from the other handlers: the branch loads before anybody asks for cashback. */
@Service()
export class CashbackConfigsEffects {
  private readonly actions$ = inject(Actions);

  readonly setCashbackConfigs$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FilialActions.getFilialPorOrvalisFilialIdSuccess),
      map(({ fidelidade }) => {
        const parceiro = fidelidade.configuracoes['vortice'];
        // The partner must be active and cashback must be the text '1'; a number 1 would give
        // false. A branch without this partner gives false as well.
        const isIdever = !!parceiro?.ativo && parceiro.cashback === '1';
        return CashbackActions.setCashbackConfigs({ isIdever });
      }),
    ),
  );
}
