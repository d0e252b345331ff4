/*
 * Serves the order summary at the empty path, below whatever path loads this module, and brings
 * the stores for orders, payment and questions with it. Being the default export, it can be loaded
 * lazily without being named.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CompraStoreModule } from '@state/orders/compra/compra-store.module';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { CompraResumoFinalContainerComponent } from './compra-resumo-final-container.component';

@NgModule({
  imports: [
    CompraStoreModule,
    PagamentoStoreModule,
    PerguntasStoreModule,
    RouterModule.forChild([{ path: '', component: CompraResumoFinalContainerComponent }]),
  ],
})
export default class CompraResumoFinalContainerModule {}
