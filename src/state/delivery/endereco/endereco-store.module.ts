import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CentroDistribuicaoStoreModule } from '@state/context/centro-distribuicao/centro-distribuicao-store.module';
import { CepStoreModule } from '@state/context/cep/cep-store.module';
import { EnderecoEffects } from './endereco.effects';
import { ENDERECO_KEY, enderecoReducer } from './endereco.reducer';

@NgModule({
  imports: [CepStoreModule, CentroDistribuicaoStoreModule],
  providers: [provideState(ENDERECO_KEY, enderecoReducer), provideEffects(EnderecoEffects)],
})
export class EnderecoStoreModule {}
