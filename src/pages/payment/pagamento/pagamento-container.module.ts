/*
 * Routes the payment area: the empty path shows the payment page, and the sub-pages for method,
 * coupons, card and digital wallet load on demand as modules of their own. Their injectors sit
 * beneath this module's, so they can reach what the two store modules provide.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarteiraDigitalPendenteGuard } from '@state/context/compra-em-processo/carteira-digital-pendente.guard';
import { HorarioEntregaGuard } from '@state/delivery/tipo-entrega/horario-entrega.guard';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { ConfirmacaoSaidaPagamentoGuard } from './confirmacao-saida-pagamento.guard';
import { PagamentoContainerComponent } from './pagamento-container.component';

/**
 * The sub-pages are siblings of the empty path, not its children. Opening one therefore
 * deactivates the payment page and runs its exit guard, which is why that guard has to let
 * /pagamento urls through.
 */
@NgModule({
  imports: [
    PagamentoStoreModule,
    PerguntasStoreModule,
    RouterModule.forChild([
      {
        path: '',
        component: PagamentoContainerComponent,
        canActivate: [CarteiraDigitalPendenteGuard, HorarioEntregaGuard],
        canDeactivate: [ConfirmacaoSaidaPagamentoGuard],
      },
      {
        path: 'forma-pagamento',
        canActivate: [CarteiraDigitalPendenteGuard],
        loadChildren: () => import('../forma-pagamento/forma-pagamento-container.module'),
      },
      {
        path: 'cupons',
        canActivate: [CarteiraDigitalPendenteGuard],
        loadChildren: () => import('../cupons/cupons-container.module'),
      },
      {
        path: 'cartao/:tipo',
        canActivate: [CarteiraDigitalPendenteGuard],
        loadChildren: () => import('../cartao/pagamento-cartao-container.module'),
      },
      {
        path: 'carteira-digital',
        // Unlike the other sub-pages, this one is entered without CarteiraDigitalPendenteGuard.
        // The router takes the imported module's default export.
        loadChildren: () =>
          import('../carteira-digital/pagamento-carteira-digital-container.module'),
      },
    ]),
  ],
})
export default class PagamentoContainerModule {}
