/*
 * Loads the purchase store's module together with the menu's empty child path, so both arrive when
 * a route first needs them.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CompraStoreModule } from '@state/orders/compra/compra-store.module';
import { MainMenuContainerComponent } from './main-menu-container.component';

@NgModule({
  imports: [
    CompraStoreModule,
    RouterModule.forChild([{ path: '', component: MainMenuContainerComponent }]),
  ],
})
export default class MainMenuContainerModule {}
