/*
 * Routes the module's empty path to the best-seller page and brings in the cart items store module
 * along with it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { MaisVendidosContainerComponent } from './mais-vendidos-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    RouterModule.forChild([{ path: '', component: MaisVendidosContainerComponent }]),
  ],
})
export default class MaisVendidosContainerModule {}
