/*
 * Puts the payment page at the empty child path, together with the payment store module, as a
 * default export that loadChildren can take without naming it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { FormaPagamentoContainerComponent } from './forma-pagamento-container.component';

@NgModule({
  imports: [
    PagamentoStoreModule,
    RouterModule.forChild([
      {
        path: '',
        component: FormaPagamentoContainerComponent,
        data: { headerDesktopIsVisible: false },
      },
    ]),
  ],
})
export default class FormaPagamentoContainerModule {}
