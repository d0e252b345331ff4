import { inject, Service } from '@angular/core';
import {
  ActivatedRouteSnapshot,
  NavigationCancel,
  NavigationCancellationCode,
  NavigationEnd,
  Router,
} from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { filter, takeUntil } from 'rxjs';
import { CompraEmProcessoFacade } from './compra-em-processo.facade';
import { CompraEmProcessoService } from './compra-em-processo.service';

const { GuardRejected } = NavigationCancellationCode;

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
    const { events, currentNavigation } = this.router;
    const id = currentNavigation()?.id;
    events
      .pipe(
        takeUntil(events.pipe(filter((event) => event instanceof NavigationEnd))),
        filter((event) => event instanceof NavigationCancel),
        filter((event) => event.id === id && event.code === GuardRejected),
      )
      .subscribe(() => void this.service.askFinalizarCompraEmProcesso());
  }
}
