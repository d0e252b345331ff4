import { inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import type { Action } from '@ngrx/store';
import { NetworkService } from '@services/phone/network.service';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import {
  catchError,
  concat,
  filter,
  Observable,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';

/** For what lowers the bill: while it isn't known, the branch refuses the order. */
@Service()
export class ReleituraService {
  private readonly router = inject(Router);
  private readonly network = inject(NetworkService);
  private readonly compraId$ = inject(CompraEmProcessoProviderFacade).compraId$;

  /** Once to begin with, and after each order that the branch has refused: it may count otherwise. */
  readonly pedidoRecusado$ = inject(CompraEmProcessoFacade).compraRecusada$.pipe(startWith(null));

  private readonly pagamentoAberto$ = this.router.events.pipe(
    filter((event) => event instanceof NavigationEnd),
    startWith(null),
    filter(() => this.router.url.startsWith('/pagamento')),
    take(1),
  );

  /**
   * Tells the failure at once, so that nobody waits for more than the first try, and reads on while
   * the purchase is being paid.
   */
  insistir(compraId: number, falha: (props: { error: Failure }) => Action) {
    return (leitura$: Observable<Action>): Observable<Action> => {
      const ler = (vez: number): Observable<Action> =>
        leitura$.pipe(
          catchError((error: Failure) =>
            concat(
              of(falha({ error })),
              this.network.worthAnotherTry$(vez).pipe(
                switchMap(() => this.pagamentoAberto$),
                switchMap(() => ler(vez + 1)),
              ),
            ),
          ),
        );
      return ler(1).pipe(takeUntil(this.compraId$.pipe(filter((id) => id !== compraId))));
    };
  }
}
