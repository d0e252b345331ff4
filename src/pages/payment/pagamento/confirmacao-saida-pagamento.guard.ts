/*
 * Leaves the decision to the page component's own canDeactivate, passing on only the url of the
 * state being navigated to, which the router gives as the fourth argument.
 */
import { Service } from '@angular/core';
import { ActivatedRouteSnapshot, CanDeactivate, RouterStateSnapshot } from '@angular/router';
import type { PagamentoContainerComponent } from './pagamento-container.component';

/** The payment page itself knows whether it may be left. */
@Service()
export class ConfirmacaoSaidaPagamentoGuard implements CanDeactivate<PagamentoContainerComponent> {
  canDeactivate(
    pagina: PagamentoContainerComponent,
    _rota: ActivatedRouteSnapshot,
    _atual: RouterStateSnapshot,
    { url }: RouterStateSnapshot,
  ) {
    return pagina.canDeactivate(url);
  }
}
