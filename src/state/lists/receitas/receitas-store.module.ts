/*
 * Registers the recipe reducer under RECEITAS_KEY together with the effects that answer its
 * actions.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ReceitasEffects } from './receitas.effects';
import { RECEITAS_KEY, receitasReducer } from './receitas.reducer';

@NgModule({
  providers: [provideState(RECEITAS_KEY, receitasReducer), provideEffects(ReceitasEffects)],
})
export class ReceitasStoreModule {}
