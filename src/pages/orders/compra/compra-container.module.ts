/*
 * Sets up the state of an order and two pages on it: the order itself and, under `itens`, its
 * products. Each path creates its own component.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CompraStoreModule } from '@state/orders/compra/compra-store.module';
import { CompraContainerComponent } from './compra-container.component';
import { CompraItensContainerComponent } from './compra-itens-container.component';

@NgModule({
  imports: [
    CompraStoreModule,
    RouterModule.forChild([
      { path: '', component: CompraContainerComponent },
      { path: 'itens', component: CompraItensContainerComponent },
    ]),
  ],
})
export default class CompraContainerModule {}
