/*
 * Registers the cashback slice and the configuration handler at once, and leaves the other
 * handlers to a dynamic import.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { CashbackConfigsEffects } from './cashback-configs.effects';
import { CashbackActions } from './cashback.actions';
import { CASHBACK_KEY, cashbackReducer } from './cashback.reducer';

/**
 * The requests that call for the late handlers. An action left out of this list doesn't start the
 * import by itself.
 */
const { getSaldoCashback, getExtratoCashback, alterarSenhaCashback } = CashbackActions;

@NgModule({
  providers: [
    provideState(CASHBACK_KEY, cashbackReducer),
    provideEffects(CashbackConfigsEffects),
    provideLateEffects(
      anyOf(getSaldoCashback, getExtratoCashback, alterarSenhaCashback),
      () => import('./cashback.effects').then((m) => m.CashbackEffects),
      CashbackActions,
    ),
  ],
})
export class CashbackStoreModule {}
