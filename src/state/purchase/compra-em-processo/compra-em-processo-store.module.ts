/*
 * Registers the effects around the purchase in progress and puts off the import of the larger ones
 * until an action calls for them. The visitor's effect is there from the start, and each of the
 * others has its own trigger. Those that begin with a single request also hand over that request
 * together with its failure action.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { TipoEntregaStoreModule } from '@state/delivery/tipo-entrega/tipo-entrega-store.module';
import { CompraDoVisitanteEffects } from './compra-do-visitante.effects';

/**
 * Kept under their own names, since the shorthand objects below use these as keys.
 */
const { criarCompra, criarCompraFailure, getTaxaServico, getTaxaServicoFailure } =
  CompraEmProcessoActions;
/**
 * This failure has a name unlike its request's, so below it gets a key that follows the pattern of
 * the other pairs: the request's name with `Failure` added.
 */
const { recriarCarrinhoContinuarComprando, continuarComprandoFailure } = CompraEmProcessoActions;

/** A customer has come in, who may have begun a purchase earlier. */
const ofCustomer = anyOf(
  ClienteActions.getClienteData,
  ClienteActions.getClienteSuccess,
  CarrinhoActions.manterCarrinhoClienteSuccess,
);

/**
 * The visitor's effect can't be late: a visitor may ask without any action of `ofCustomer`, and
 * the late effects would then be missing.
 */
@NgModule({
  imports: [CompraEmProcessoProviderModule, TipoEntregaStoreModule],
  providers: [
    provideEffects(CompraDoVisitanteEffects),
    provideLateEffects(ofCustomer, () =>
      import('./compra-em-processo.effects').then((m) => m.CompraEmProcessoEffects),
    ),
    provideLateEffects(
      anyOf(criarCompra),
      () => import('./criar-compra.effects').then((m) => m.CriarCompraEffects),
      { criarCompra, criarCompraFailure },
    ),
    provideLateEffects(
      anyOf(recriarCarrinhoContinuarComprando),
      () => import('./continuar-comprando.effects').then((m) => m.ContinuarComprandoEffects),
      {
        recriarCarrinhoContinuarComprando,
        recriarCarrinhoContinuarComprandoFailure: continuarComprandoFailure,
      },
    ),
    provideLateEffects(
      anyOf(getTaxaServico),
      () => import('./taxa-servico.effects').then((m) => m.TaxaServicoEffects),
      { getTaxaServico, getTaxaServicoFailure },
    ),
  ],
})
export class CompraEmProcessoStoreModule {}
