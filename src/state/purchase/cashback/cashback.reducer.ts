import { createReducer, on } from '@ngrx/store';
import { LoadStatus } from '@state/base/load-status';
import { CashbackActions } from './cashback.actions';

export const CASHBACK_KEY = 'cashback';

export interface CashbackState {
  /** In reais. */
  saldoCashback: number;
  /** The partner knows the customer. */
  exibeCashback: boolean;
  status: LoadStatus;
}

const initialState: CashbackState = {
  saldoCashback: 0,
  exibeCashback: false,
  status: LoadStatus.PENDING,
};

export const cashbackReducer = createReducer(
  initialState,
  on(CashbackActions.getSaldoCashback, (state) => ({ ...state, status: LoadStatus.LOADING })),
  on(CashbackActions.getSaldoCashbackSuccess, (state, { saldo, exibeCashback }) => ({
    ...state,
    saldoCashback: saldo?.saldo ?? 0,
    exibeCashback,
    status: LoadStatus.SUCCESS,
  })),
  on(CashbackActions.getSaldoCashbackFailure, (state) => ({ ...state, status: LoadStatus.ERROR })),
);
