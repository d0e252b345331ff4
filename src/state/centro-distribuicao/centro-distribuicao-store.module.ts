/*
 * Registers the reducer of the distribution centre under its key and the effects that belong to
 * it, so that importing the module brings the whole slice into the store.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CentroDistribuicaoEffects } from './centro-distribuicao.effects';
import { CENTRO_DISTRIBUICAO_KEY, centroDistribuicaoReducer } from './centro-distribuicao.reducer';

@NgModule({
  providers: [
    provideState(CENTRO_DISTRIBUICAO_KEY, centroDistribuicaoReducer),
    provideEffects(CentroDistribuicaoEffects),
  ],
})
export class CentroDistribuicaoStoreModule {}
