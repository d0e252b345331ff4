/*
 * Registers the session's reducer and effects together, so that a dispatched init is both recorded
 * and carried out.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { SessaoEffects } from './sessao.effects';
import { SESSAO_KEY, sessaoReducer } from './sessao.reducer';

@NgModule({
  providers: [provideState(SESSAO_KEY, sessaoReducer), provideEffects(SessaoEffects)],
})
export class SessaoStoreModule {}
