import { Service } from '@angular/core';
import { CanDeactivate } from '@angular/router';
import type { PagamentoCarteiraDigitalContainerComponent } from './pagamento-carteira-digital-container.component';

/** Whoever leaves has paid, or has given the wallet's payment up: the page itself sees to it. */
@Service()
export class CarteiraDigitalSaidaGuard implements CanDeactivate<PagamentoCarteiraDigitalContainerComponent> {
  canDeactivate(pagina: PagamentoCarteiraDigitalContainerComponent) {
    return pagina.podeSair();
  }
}
