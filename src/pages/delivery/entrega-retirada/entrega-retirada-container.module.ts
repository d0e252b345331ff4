/*
 * Routes the page where delivery or pickup is chosen, plus two pages for changing what was chosen,
 * and guards them by whether there is something to deliver. The entry page asks for that only when
 * the query carries a non-empty isFromResumoCompra; the other two ask every time. A purchase in
 * progress is looked at first, and the cart's own guard runs only when there is none.
 */
import { inject, NgModule } from '@angular/core';
import { ActivatedRouteSnapshot, RouterModule } from '@angular/router';
import { CarrinhoNaoVazioGuard } from '@state/cart/carrinho/carrinho-nao-vazio.guard';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { EntregaRetiradaContainerComponent } from './entrega-retirada-container.component';

/** A purchase in progress may have taken the cart along. */
const temOQueEntregar = () =>
  inject(CompraEmProcessoService).temCompraEmProcesso ||
  inject(CarrinhoNaoVazioGuard).canActivate();

/** Before a purchase customers may choose their store at any time. */
const noCaminhoDaCompra = ({ queryParamMap }: ActivatedRouteSnapshot) =>
  !queryParamMap.get('isFromResumoCompra') || temOQueEntregar();

/**
 * The guards call inject, so they must do so synchronously while the router runs them. The query
 * value is only tested for being non-empty: isFromResumoCompra=false counts as set as well.
 */
const children = [
  { path: '', canActivate: [noCaminhoDaCompra], component: EntregaRetiradaContainerComponent },
  {
    path: 'alterar-entrega-retirada',
    canActivate: [temOQueEntregar],
    loadComponent: () =>
      import('../alterar-entrega-retirada/alterar-entrega-retirada-container.component').then(
        (m) => m.AlterarEntregaRetiradaContainerComponent,
      ),
  },
  {
    path: 'alterar-horario',
    canActivate: [temOQueEntregar],
    loadComponent: () =>
      import('../alterar-horario/alterar-horario-container.component').then(
        (m) => m.AlterarHorarioContainerComponent,
      ),
  },
];

@NgModule({
  imports: [PagamentoStoreModule, PerguntasStoreModule, RouterModule.forChild(children)],
})
export default class EntregaRetiradaContainerModule {}
