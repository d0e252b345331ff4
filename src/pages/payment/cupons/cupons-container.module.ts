/*
 * Maps the empty child path to the coupons page, and is a default export so that a dynamic import
 * can resolve to it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { PagamentoCuponsContainerComponent } from './pagamento-cupons-container.component';

@NgModule({
  imports: [
    PagamentoStoreModule,
    RouterModule.forChild([{ path: '', component: PagamentoCuponsContainerComponent }]),
  ],
})
export default class CuponsContainerModule {}
