/*
 * Routes the module's empty path to the page of sponsored products, with the cart items store
 * module imported beside the route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { ProdutosPatrocinadosContainerComponent } from './produtos-patrocinados-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    RouterModule.forChild([{ path: '', component: ProdutosPatrocinadosContainerComponent }]),
  ],
})
export default class ProdutosPatrocinadosContainerModule {}
