import { inject, Service } from '@angular/core';
import { createFeatureSelector, createSelector, Store } from '@ngrx/store';
import { LoadStatus } from '@state/base/load-status';
import { CashbackActions } from './cashback.actions';
import { CASHBACK_KEY, CashbackState } from './cashback.reducer';

const getCashback = createFeatureSelector<CashbackState>(CASHBACK_KEY);

/** What the customer has saved up with past purchases. */
@Service()
export class CashbackFacade {
  private readonly store = inject(Store);

  readonly saldoCashback$ = this.store.select(
    createSelector(getCashback, ({ saldoCashback }) => saldoCashback),
  );
  readonly exibeCashback$ = this.store.select(
    createSelector(getCashback, ({ exibeCashback }) => exibeCashback),
  );

  readonly loading$ = this.store.select(
    createSelector(getCashback, ({ status }) => status === LoadStatus.LOADING),
  );

  getSaldoCashback() {
    this.store.dispatch(CashbackActions.getSaldoCashback());
  }
}
