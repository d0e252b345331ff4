/*
 * Routes the empty child path to the contact page and imports the store module of the orders that
 * the page offers.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CompraStoreModule } from '@state/orders/compra/compra-store.module';
import { FaleConoscoContainerComponent } from './fale-conosco-container.component';

@NgModule({
  imports: [
    CompraStoreModule,
    RouterModule.forChild([{ path: '', component: FaleConoscoContainerComponent }]),
  ],
})
export default class FaleConoscoContainerModule {}
