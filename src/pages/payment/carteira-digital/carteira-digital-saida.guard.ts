import { inject, Service } from '@angular/core';
import { CanDeactivate, Router } from '@angular/router';
import { isDesfecho } from '@state/purchase/compra-em-processo/desfecho';
import type { PagamentoCarteiraDigitalContainerComponent } from './pagamento-carteira-digital-container.component';

/** Whoever leaves has paid, or has given the wallet's payment up: the page itself sees to it. */
@Service()
export class CarteiraDigitalSaidaGuard implements CanDeactivate<PagamentoCarteiraDigitalContainerComponent> {
  private readonly router = inject(Router);

  canDeactivate(pagina: PagamentoCarteiraDigitalContainerComponent) {
    return isDesfecho(this.router) || pagina.podeSair();
  }
}
