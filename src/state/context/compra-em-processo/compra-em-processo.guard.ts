import { inject, Service } from '@angular/core';
import {
  ActivatedRouteSnapshot,
  NavigationCancel,
  NavigationCancellationCode,
  NavigationError,
  Router,
} from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { filter, take } from 'rxjs';
import { CompraEmProcessoFacade } from './compra-em-processo.facade';
import { CompraEmProcessoService } from './compra-em-processo.service';

/**
 * A route's `compraEmProcesso` says whether it is for customers with a purchase in progress or for
 * those without. Whoever doesn't fit stays where they are.
 */
@Service()
export class CompraEmProcessoGuard {
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly service = inject(CompraEmProcessoService);
  private readonly router = inject(Router);

  /** A purchase that can't be read counts as none. */
  canActivate({ data }: ActivatedRouteSnapshot) {
    const wanted: boolean = data['compraEmProcesso'];
    return decideWhenReady(
      [this.facade.compraEmProcesso$, this.facade.isLoaded$.pipe(filter(Boolean))],
      (compra, _loaded) => {
        if (compra && !wanted) this.perguntarSeRecusar();
        return !!compra === wanted;
      },
    );
  }

  /**
   * Other guards may take longer, and lead elsewhere. After a login they wait until one cart is
   * settled for, which may end the purchase.
   */
  private perguntarSeRecusar() {
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationCancel || event instanceof NavigationError),
        take(1),
        filter(
          (event) => 'code' in event && event.code === NavigationCancellationCode.GuardRejected,
        ),
      )
      .subscribe(() => void this.service.askFinalizarCompraEmProcesso());
  }
}
