/*
 * Routes the empty path to the showcase page and imports the store modules for cart items and
 * dedicated showcases next to it, so that they load with the route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { VitrineDedicadaStoreModule } from '@state/catalogue/vitrine-dedicada/vitrine-dedicada-store.module';
import { VitrinesContainerComponent } from './vitrines-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    VitrineDedicadaStoreModule,
    RouterModule.forChild([{ path: '', component: VitrinesContainerComponent }]),
  ],
})
export default class VitrinesContainerModule {}
