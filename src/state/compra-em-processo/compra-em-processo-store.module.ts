/*
 * Registers the CompraEmProcesso effects with NgRx and pulls in the provider module and the
 * TipoEntrega store module, so importing this one module sets up all three.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { TipoEntregaStoreModule } from '../tipo-entrega/tipo-entrega-store.module';
import { CompraEmProcessoProviderModule } from './compra-em-processo-provider.module';
import { CompraEmProcessoEffects } from './compra-em-processo.effects';

@NgModule({
  imports: [CompraEmProcessoProviderModule, TipoEntregaStoreModule],
  providers: [provideEffects(CompraEmProcessoEffects)],
})
export class CompraEmProcessoStoreModule {}
