/*
 * Registers the state of exchanges and returns together with the effects that send its requests,
 * so importing the module brings both.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { TrocaDevolucaoEffects } from './troca-devolucao.effects';
import { TROCA_DEVOLUCAO_KEY, trocaDevolucaoReducer } from './troca-devolucao.reducer';

@NgModule({
  providers: [
    provideState(TROCA_DEVOLUCAO_KEY, trocaDevolucaoReducer),
    provideEffects(TrocaDevolucaoEffects),
  ],
})
export class TrocaDevolucaoStoreModule {}
