/*
 * Serves the search page at the empty child path of a route and brings the cart-items and filter
 * state modules along as the route's default export.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { BuscaContainerComponent } from './busca-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    FiltroStoreModule,
    RouterModule.forChild([{ path: '', component: BuscaContainerComponent }]),
  ],
})
export default class BuscaContainerModule {}
