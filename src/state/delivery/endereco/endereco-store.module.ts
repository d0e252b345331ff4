/*
 * Registers the address slice and hands its effects over as a dynamic import. The postcode module
 * is imported because the effects check the postcode of the chosen address through `CepFacade`.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { CentroDistribuicaoStoreModule } from '@state/context/centro-distribuicao/centro-distribuicao-store.module';
import { CepStoreModule } from '@state/context/cep/cep-store.module';
import { EnderecoActions } from './endereco.actions';
import { ENDERECO_KEY, enderecoReducer } from './endereco.reducer';

/**
 * These four are the requests that the effects carry out; selections and results are not among the
 * triggers.
 */
const { getEnderecos, getEnderecosEntrega, saveEndereco, deleteEndereco } = EnderecoActions;

@NgModule({
  imports: [CepStoreModule, CentroDistribuicaoStoreModule],
  providers: [
    provideState(ENDERECO_KEY, enderecoReducer),
    provideLateEffects(
      anyOf(getEnderecos, getEnderecosEntrega, saveEndereco, deleteEndereco),
      () => import('./endereco.effects').then((m) => m.EnderecoEffects),
      EnderecoActions,
    ),
  ],
})
export class EnderecoStoreModule {}
