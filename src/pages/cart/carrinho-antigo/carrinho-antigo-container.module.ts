/*
 * Routes the empty path to the old cart page and imports the cart lines store with it. The guard
 * on the route asks the component's `canDeactivate`, which holds back a customer who has not
 * decided.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { ComponentCanDeactivateGuard } from '@state/cart/carrinho/component-can-deactivate.guard';
import { CarrinhoAntigoContainerComponent } from './carrinho-antigo-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    RouterModule.forChild([
      {
        path: '',
        component: CarrinhoAntigoContainerComponent,
        canDeactivate: [ComponentCanDeactivateGuard],
      },
    ]),
  ],
})
export default class CarrinhoAntigoContainerModule {}
