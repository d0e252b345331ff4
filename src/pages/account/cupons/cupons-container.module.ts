/*
 * Entry of a route: shows the coupon list at the empty child path and imports the coupon store
 * module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CupomStoreModule } from '@state/purchase/cupom/cupom-store.module';
import { CuponsContainerComponent } from './cupons-container.component';

@NgModule({
  imports: [
    CupomStoreModule,
    RouterModule.forChild([{ path: '', component: CuponsContainerComponent }]),
  ],
})
export default class CuponsContainerModule {}
