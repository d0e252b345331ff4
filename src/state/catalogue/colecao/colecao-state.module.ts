/*
 * Registers the slice of the collections and its effects with the store; the root store must be
 * provided elsewhere.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ColecaoEffects } from './colecao.effects';
import { COLECAO_KEY, colecaoReducer } from './colecao.reducer';

@NgModule({
  providers: [provideState(COLECAO_KEY, colecaoReducer), provideEffects(ColecaoEffects)],
})
export class ColecaoStateModule {}
