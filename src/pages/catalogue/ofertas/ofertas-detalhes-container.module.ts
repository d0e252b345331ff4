/*
 * Routes the empty path to the products of one offer. The component's `id` comes from a parent
 * route, whose parameters an empty path inherits. Banner state is left out, as this page shows
 * none.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { OfertasDetalhesContainerComponent } from './ofertas-detalhes-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    FiltroStoreModule,
    RouterModule.forChild([{ path: '', component: OfertasDetalhesContainerComponent }]),
  ],
})
export default class OfertasDetalhesContainerModule {}
