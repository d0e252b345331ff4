import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { SaldoCashback } from '@core/records/pagamento';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CashbackWsService } from '@services/ws/cashback-ws.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { switchMap } from 'rxjs';
import { CashbackActions } from './cashback.actions';

@Service()
export class CashbackEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CashbackWsService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly filial$ = inject(FilialFacade).filial$;

  readonly getSaldoCashback$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CashbackActions.getSaldoCashback),
      withLatestWhenReady(this.filial$),
      switchMap(([, { id }]) =>
        this.api.getSaldoCashback(id).pipe(
          mapResponse({
            next: (resposta) => this.lida(resposta),
            error: (error: Failure) => CashbackActions.getSaldoCashbackFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** A refusal hides the balance on a phone; the desktop's account area tells its reason. */
  private lida({ success = false, saldo, message = '' }: SaldoCashback) {
    return !success && this.layoutUtils.isDesktop()
      ? CashbackActions.getSaldoCashbackFailure({ error: message })
      : CashbackActions.getSaldoCashbackSuccess({ saldo, exibeCashback: success });
  }
}
