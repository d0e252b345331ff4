import { inject, Service } from '@angular/core';
import { announce } from '@core/dom/announce';
import { createSelector, Store } from '@ngrx/store';
import { ask } from '@state/base/ask';
import { BaseSelectors } from '@state/base/base-selectors';
import { linhasDeDesconto } from '../pagamento/conta';
import { DescontoActions } from './desconto.actions';
import { DESCONTO_KEY, DescontoState } from './desconto.reducer';

const selectors = new BaseSelectors<DescontoState>(DESCONTO_KEY);
const getData = selectors.getData();

/** What the branch takes off the purchase, and the promotion code. */
@Service()
export class DescontoFacade {
  private readonly store = inject(Store);

  readonly loading$ = this.store.select(selectors.isLoading());
  readonly descontos$ = this.store.select(createSelector(getData, ({ descontos }) => descontos));
  /** What the branch takes off a cart like the customer's. */
  readonly descontosDaFilial$ = this.store.select(
    createSelector(selectors.createFeatureSelector, ({ daFilial }) => linhasDeDesconto(daFilial)),
  );
  readonly codigoPromocional$ = this.store.select(
    createSelector(getData, ({ codigoPromocional }) => codigoPromocional),
  );

  getDescontos() {
    this.store.dispatch(DescontoActions.getDescontos());
  }

  /** Tells whether the branch has looked at the code. What it says of it is told in a toast. */
  async validarCodigo(codigo: string) {
    const comando = DescontoActions.validarCodigo({ codigo });
    return !(await ask(this.store, comando, DescontoActions.validarCodigoValido)).failure;
  }

  removerCodigo(codigo: string) {
    this.store.dispatch(DescontoActions.removerCodigo({ codigo }));
    announce('Código removido');
  }

  resetDescontos() {
    this.store.dispatch(DescontoActions.resetDescontos());
  }
}
