/*
 * Opens the order history page on the empty path of its route, with the order store module
 * imported beside it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CompraStoreModule } from '@state/orders/compra/compra-store.module';
import { ComprasContainerComponent } from './compras-container.component';

@NgModule({
  imports: [
    CompraStoreModule,
    RouterModule.forChild([{ path: '', component: ComprasContainerComponent }]),
  ],
})
export default class ComprasContainerModule {}
