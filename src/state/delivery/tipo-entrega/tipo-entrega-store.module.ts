/*
 * Registers the delivery type state together with the module, and puts its two effects classes
 * behind dynamic imports tied to the `needed` actions. The reducer can thus take a change such as
 * `setFormaEntrega` without waiting for the effects code.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { CepStoreModule } from '@state/context/cep/cep-store.module';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { FilialStoreModule } from '@state/context/filial/filial-store.module';
import { LoadingStoreModule } from '@state/context/loading/loading-store.module';
import { EnderecoStoreModule } from '../endereco/endereco-store.module';
import { EnderecoActions } from '../endereco/endereco.actions';
import { TipoEntregaActions } from './tipo-entrega.actions';
import { TIPO_ENTREGA_KEY, tipoEntregaReducer } from './tipo-entrega.reducer';

/**
 * NgRx keeps no past actions for effects that subscribe later, so an action that has to start work
 * by itself belongs in the list built from these creators.
 */
const { getTipoEntregaPadrao, getTipoEntregaPagamento } = TipoEntregaActions;
const { getTiposEntregasEndereco, getTipoEntrega, selectTipoEntrega } = TipoEntregaActions;
const { getEnderecosEntregaSuccess, deleteEnderecoSuccess } = EnderecoActions;

/** Nobody asks for a type before the customer has an address or buys. */
const needed = anyOf(
  getTipoEntregaPadrao,
  getTipoEntregaPagamento,
  getTiposEntregasEndereco,
  getTipoEntrega,
  selectTipoEntrega,
  getEnderecosEntregaSuccess,
  deleteEnderecoSuccess,
);

/**
 * Both registrations share the same `needed` condition, because the classes answer each other's
 * actions: one asks for slots, the other fetches them.
 */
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
    provideLateEffects(
      needed,
      () => import('./tipo-entrega.effects').then((m) => m.TipoEntregaEffects),
      TipoEntregaActions,
    ),
    provideLateEffects(needed, () =>
      import('./tipo-entrega-selecionada.effects').then((m) => m.TipoEntregaSelecionadaEffects),
    ),
  ],
})
export class TipoEntregaStoreModule {}
