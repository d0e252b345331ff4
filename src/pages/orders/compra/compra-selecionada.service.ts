import { computed, inject, Service } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationSkipped, Router } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import type { Compra } from '@core/records/compra';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { filter, merge } from 'rxjs';

/**
 * The order that a page's address names: one that is held is shown at once, and read again whenever
 * the customer comes to it. The page provides it, beside its `PageView`.
 */
@Service({ autoProvided: false })
export class CompraSelecionadaService {
  private readonly compraFacade = inject(CompraFacade);

  readonly id = Number(inject(ActivatedRoute).snapshot.paramMap.get('compra')) || 0;
  /** Other pages may select another order, or let go of this one: it stays on show here. */
  readonly compra = toSignal(
    this.compraFacade.compra$.pipe(filter((compra): compra is Compra => compra?.id === this.id)),
  );
  private readonly falhou = toSignal(this.compraFacade.compraFalhou$);
  readonly temFalha = computed(() => !this.compra() && !!this.falhou());

  constructor() {
    const pageView = inject(PageView);
    // A notification may lead to the order that is open already.
    const reabertura$ = inject(Router).events.pipe(
      filter((event) => event instanceof NavigationSkipped && pageView.isInView()),
    );
    merge(pageView.entries$(), reabertura$)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.compraFacade.selectCompra(this.id);
        this.buscar();
      });
  }

  buscar() {
    this.compraFacade.getCompra(this.id);
  }
}
