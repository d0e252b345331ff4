import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, map, mergeMap, MonoTypeOperatorFunction, take } from 'rxjs';
import { Pedido, SelecaoCdActions } from './selecao-cd.actions';
import { SelecaoCdSelectors as selectors } from './selecao-cd.selectors';

/** The gate between whatever puts something into the cart and the request that does it. */
@Service()
export class SelecaoCdFacade {
  private readonly store = inject(Store);

  readonly permitirAtualizarItemCarrinho$ = this.store.select(
    selectors.permitirAtualizarItemCarrinho,
  );

  init() {
    this.store.dispatch(SelecaoCdActions.init());
  }

  permitirAtualizarCarrinho(permitirAtualizarItemCarrinho: boolean) {
    this.store.dispatch(
      SelecaoCdActions.permitirAtualizarCarrinho({ permitirAtualizarItemCarrinho }),
    );
  }

  /** The customer has gone elsewhere: what waits for a choice isn't wanted any more. */
  desistir() {
    this.store.dispatch(SelecaoCdActions.desistir());
  }

  /**
   * Stands in an effect before its request. Where the customer has to choose a centre or to log in
   * first, the action is kept, the customer is asked, and afterwards the action comes again. Of
   * those with the same type and name only the latest is kept.
   */
  quandoPermitido<P extends Pedido>(nome = ''): MonoTypeOperatorFunction<P> {
    return mergeMap((pedido: P) =>
      this.store.select(selectors.getPorta).pipe(
        filter((porta) => porta !== null),
        take(1),
        filter((porta) => !porta(pedido) || this.guardar(`${pedido.type} ${nome}`, pedido)),
        map(() => pedido),
      ),
    );
  }

  private guardar(nome: string, pedido: Pedido) {
    this.store.dispatch(SelecaoCdActions.guardar({ nome, pedido }));
    return false;
  }
}
