/*
 * Registers the coupon state together with the effects that fill it, so that importing the module
 * provides both.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CupomEffects } from './cupom.effects';
import { CUPOM_KEY, cupomReducer } from './cupom.reducer';

@NgModule({
  providers: [provideState(CUPOM_KEY, cupomReducer), provideEffects(CupomEffects)],
})
export class CupomStoreModule {}
