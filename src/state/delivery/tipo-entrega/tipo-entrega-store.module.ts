import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CepStoreModule } from '@state/context/cep/cep-store.module';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { FilialStoreModule } from '@state/context/filial/filial-store.module';
import { LoadingStoreModule } from '@state/context/loading/loading-store.module';
import { EnderecoStoreModule } from '../endereco/endereco-store.module';
import { TipoEntregaSelecionadaEffects } from './tipo-entrega-selecionada.effects';
import { TipoEntregaEffects } from './tipo-entrega.effects';
import { TIPO_ENTREGA_KEY, tipoEntregaReducer } from './tipo-entrega.reducer';

@NgModule({
  imports: [
    FilialStoreModule,
    EnderecoStoreModule,
    CepStoreModule,
    LoadingStoreModule,
    CompraEmProcessoProviderModule,
  ],
  providers: [
    provideState(TIPO_ENTREGA_KEY, tipoEntregaReducer),
    provideEffects(TipoEntregaEffects, TipoEntregaSelecionadaEffects),
  ],
})
export class TipoEntregaStoreModule {}
