/*
 * Registers the slice of the branch's own pages and the effect that fills it; InstitucionalFacade
 * depends on both.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { InstitucionalEffects } from './institucional.effects';
import { INSTITUCIONAL_KEY, institucionalReducer } from './institucional.reducer';

@NgModule({
  providers: [
    provideState(INSTITUCIONAL_KEY, institucionalReducer),
    provideEffects(InstitucionalEffects),
  ],
})
export class InstitucionalStoreModule {}
