import { inject, Service } from '@angular/core';
import type { Cupom } from '@core/records/cliente';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CupomActions } from './cupom.actions';
import { CUPOM_KEY, CupomState } from './cupom.reducer';

const selectors = new BaseSelectors<CupomState>(CUPOM_KEY);

/** Credit that the branch has granted the customer. */
@Service()
export class CupomFacade {
  private readonly store = inject(Store);

  readonly loaded$ = this.store.select(selectors.isLoaded());
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly meusCupons$ = this.store.select(selectors.getData());
  readonly cuponsSelecionados$ = this.store.select(
    createSelector(selectors.createFeatureSelector, ({ selecionados }) => selecionados),
  );

  getCupons() {
    this.store.dispatch(CupomActions.getCupons());
  }

  getCuponsDisponiveis() {
    this.store.dispatch(CupomActions.getCuponsDisponiveis());
  }

  setCuponsSelecionados(selecionados: Cupom[]) {
    this.store.dispatch(CupomActions.setCuponsSelecionados({ selecionados }));
  }

  removerCupomSelecionado(cupom: Cupom) {
    this.store.dispatch(CupomActions.removerCupomSelecionado({ cupom }));
  }

  resetCupons() {
    this.store.dispatch(CupomActions.resetCupons());
  }
}
