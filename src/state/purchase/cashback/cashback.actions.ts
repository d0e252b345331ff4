import type { Failure } from '@core/failures/failure';
import type { SaldoCashback } from '@core/records/pagamento';
import { createAction, props } from '@ngrx/store';

export const CashbackActions = {
  getSaldoCashback: createAction('[Cashback/API] Get Saldo Cashback'),
  getSaldoCashbackSuccess: createAction(
    '[Cashback/API] Get Saldo Cashback Success',
    props<{ saldo: SaldoCashback['saldo']; exibeCashback: boolean }>(),
  ),
  getSaldoCashbackFailure: createAction(
    '[Cashback/API] Get Saldo Cashback Failure',
    props<{ error: Failure | string }>(),
  ),
};
