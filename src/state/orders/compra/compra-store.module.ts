/*
 * Registers the order reducer under COMPRA_KEY together with the effects that answer its actions.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CompraEffects } from './compra.effects';
import { COMPRA_KEY, compraReducer } from './compra.reducer';

@NgModule({
  providers: [provideState(COMPRA_KEY, compraReducer), provideEffects(CompraEffects)],
})
export class CompraStoreModule {}
