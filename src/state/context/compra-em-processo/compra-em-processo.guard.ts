import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot } from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { filter } from 'rxjs';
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

  /** A purchase that can't be read counts as none. */
  canActivate({ data }: ActivatedRouteSnapshot) {
    const wanted: boolean = data['compraEmProcesso'];
    return decideWhenReady(
      [this.facade.compraEmProcesso$, this.facade.isLoaded$.pipe(filter(Boolean))],
      (compra, _loaded) => {
        if (compra && !wanted) void this.service.askFinalizarCompraEmProcesso();
        return !!compra === wanted;
      },
    );
  }
}
