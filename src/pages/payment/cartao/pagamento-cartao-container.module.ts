/*
 * Routes to the page of a new card and brings the payment store along. For an unknown kind the
 * guard returns a UrlTree, so the router redirects instead of merely refusing to go on.
 */
import { inject, NgModule } from '@angular/core';
import { ActivatedRouteSnapshot, Router, RouterModule } from '@angular/router';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { tipoCartao } from '../opcoes/tipos-cartao';
import { PagamentoCartaoContainerComponent } from './pagamento-cartao-container.component';

/** Whoever asks for an unknown kind chooses among those that there are. */
const tipoConhecido = ({ paramMap }: ActivatedRouteSnapshot) =>
  !!tipoCartao(paramMap.get('tipo')) || inject(Router).parseUrl('/pagamento/forma-pagamento');

/**
 * Being the default export, it can be loaded by a bare import() that doesn't name the class.
 */
@NgModule({
  imports: [
    PagamentoStoreModule,
    RouterModule.forChild([
      {
        path: '',
        component: PagamentoCartaoContainerComponent,
        canActivate: [tipoConhecido],
        data: { headerDesktopIsVisible: false },
      },
    ]),
  ],
})
export default class PagamentoCartaoContainerModule {}
