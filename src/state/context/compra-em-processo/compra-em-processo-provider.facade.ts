import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { distinctUntilChanged, map } from 'rxjs';
import { CompraEmProcessoSelectors } from './compra-em-processo.selectors';

/** Reads the purchase in progress without ever loading it, for slices that it is built upon. */
@Service()
export class CompraEmProcessoProviderFacade {
  readonly compraEmProcesso$ = inject(Store).select(CompraEmProcessoSelectors.getCompraEmProcesso);
  /** Another one, or none, but not a change of the same one. */
  readonly compraId$ = this.compraEmProcesso$.pipe(
    map((compra) => compra?.id),
    distinctUntilChanged(),
  );
}
