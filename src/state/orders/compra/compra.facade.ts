import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { CompraActions } from './compra.actions';
import { CompraSelectors as selectors } from './compra.selectors';

/** The customer's orders. */
@Service()
export class CompraFacade {
  private readonly store = inject(Store);

  /** The order on show. */
  readonly compra$ = this.store.select(selectors.getCompraSelecionada);
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly hasError$ = this.store.select(selectors.hasError());

  selectCompra(compraSelecionadaId: number) {
    this.store.dispatch(CompraActions.select({ compraSelecionadaId }));
  }

  getCompra(compraId: number) {
    this.store.dispatch(CompraActions.getCompra({ compraId }));
  }

  /** The answers that were saved with an order reach the questions that are asked after it. */
  getPerguntasCompraComResposta(compraId: number) {
    this.store.dispatch(CompraActions.getPerguntasCompraComResposta({ compraId }));
  }
}
