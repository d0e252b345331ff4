/*
 * Registers the slice of the department tree and the effects that load it; importing it fetches
 * nothing until loadArvore is dispatched. The root store must be provided elsewhere.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ClassificacaoMercadologicaEffects } from './classificacao-mercadologica.effects';
import {
  CLASSIFICACAO_MERCADOLOGICA_KEY,
  classificacaoMercadologicaReducer,
} from './classificacao-mercadologica.reducer';

@NgModule({
  providers: [
    provideState(CLASSIFICACAO_MERCADOLOGICA_KEY, classificacaoMercadologicaReducer),
    provideEffects(ClassificacaoMercadologicaEffects),
  ],
})
export class ClassificacaoMercadologicaStoreModule {}
