import { inject, Service } from '@angular/core';
import { announce } from '@core/dom/announce';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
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
  readonly codigoPromocional$ = this.store.select(
    createSelector(getData, ({ codigoPromocional }) => codigoPromocional),
  );

  getDescontos() {
    this.store.dispatch(DescontoActions.getDescontos());
  }

  /** The outcome is told in a toast. */
  validarCodigo(codigo: string) {
    this.store.dispatch(DescontoActions.validarCodigo({ codigo }));
  }

  removerCodigo(codigo: string) {
    this.store.dispatch(DescontoActions.removerCodigo({ codigo }));
    announce('Código removido');
  }

  resetDescontos() {
    this.store.dispatch(DescontoActions.resetDescontos());
  }
}
