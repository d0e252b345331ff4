/*
 * Puts the wallet's page at the empty path below whatever route loads this module, and ties it to
 * the guard that asks the page before it is left.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { CarteiraDigitalSaidaGuard } from './carteira-digital-saida.guard';
import { PagamentoCarteiraDigitalContainerComponent } from './pagamento-carteira-digital-container.component';

/**
 * As a default export, the module can be handed to loadChildren by a bare import().
 */
@NgModule({
  imports: [
    PagamentoStoreModule,
    PerguntasStoreModule,
    RouterModule.forChild([
      {
        path: '',
        component: PagamentoCarteiraDigitalContainerComponent,
        canDeactivate: [CarteiraDigitalSaidaGuard],
      },
    ]),
  ],
})
export default class PagamentoCarteiraDigitalContainerModule {}
