/*
 * Lets a route open unless a payment by digital wallet is pending, and then redirects to that
 * wallet's page. The service is asked only after the purchase has loaded, as its property is read
 * once, at the moment of the decision.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { filter } from 'rxjs';
import { CompraEmProcessoFacade } from './compra-em-processo.facade';
import { CompraEmProcessoService } from './compra-em-processo.service';

/** While a digital wallet may still pay, the purchase can't be paid in another way. */
@Service()
export class CarteiraDigitalPendenteGuard {
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly service = inject(CompraEmProcessoService);
  private readonly router = inject(Router);

  canActivate() {
    // Waits for true, not just for a value. Unlike `compraEmProcesso$`, `isLoaded$` doesn't
    // request the purchase by being read.
    return decideWhenReady(
      [this.facade.isLoaded$.pipe(filter(Boolean))],
      (_loaded) =>
        !this.service.temPagamentoDigitalPendente ||
        this.router.createUrlTree(['/pagamento/carteira-digital']),
    );
  }
}
