import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IframeStoreModule } from '@state/context/iframe/iframe-store.module';
import { CompraStoreModule } from '@state/orders/compra/compra-store.module';
import { MainMenuContainerComponent } from './main-menu-container.component';

@NgModule({
  imports: [
    CompraStoreModule,
    IframeStoreModule,
    RouterModule.forChild([{ path: '', component: MainMenuContainerComponent }]),
  ],
})
export default class MainMenuContainerModule {}
