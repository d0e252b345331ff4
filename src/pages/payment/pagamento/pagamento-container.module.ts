import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { HorarioEntregaGuard } from '@state/delivery/tipo-entrega/horario-entrega.guard';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { PagamentoContainerComponent } from './pagamento-container.component';

@NgModule({
  imports: [
    PagamentoStoreModule,
    PerguntasStoreModule,
    RouterModule.forChild([
      { path: '', component: PagamentoContainerComponent, canActivate: [HorarioEntregaGuard] },
    ]),
  ],
})
export default class PagamentoContainerModule {}
