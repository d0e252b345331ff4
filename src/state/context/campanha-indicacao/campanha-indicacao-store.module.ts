/*
 * Registers the referral slice together with its effects, so that its two requests are both sent
 * and recorded wherever this module is provided.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CampanhaIndicacaoEffects } from './campanha-indicacao.effects';
import { CAMPANHA_INDICACAO_KEY, campanhaIndicacaoReducer } from './campanha-indicacao.reducer';

@NgModule({
  providers: [
    provideState(CAMPANHA_INDICACAO_KEY, campanhaIndicacaoReducer),
    provideEffects(CampanhaIndicacaoEffects),
  ],
})
export class CampanhaIndicacaoStoreModule {}
