import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CashbackEffects } from './cashback.effects';
import { CASHBACK_KEY, cashbackReducer } from './cashback.reducer';

@NgModule({
  providers: [provideState(CASHBACK_KEY, cashbackReducer), provideEffects(CashbackEffects)],
})
export class CashbackStoreModule {}
