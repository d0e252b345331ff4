import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { TipoEntregaStoreModule } from '@state/delivery/tipo-entrega/tipo-entrega-store.module';
import { CompraEmProcessoEffects } from './compra-em-processo.effects';

@NgModule({
  imports: [CompraEmProcessoProviderModule, TipoEntregaStoreModule],
  providers: [provideEffects(CompraEmProcessoEffects)],
})
export class CompraEmProcessoStoreModule {}
