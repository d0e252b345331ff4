/*
 * Gives components one entry to the coupon state: reads come out as observables and changes go in
 * as actions. The whole list is split into its data and its status, while the spendable list comes
 * as one object with both. Calls return at once, and results show up later in the observables.
 */
import { inject, Service } from '@angular/core';
import { announce } from '@core/dom/announce';
import type { Cupom } from '@core/records/cliente';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CupomActions } from './cupom.actions';
import { CUPOM_KEY, CupomState } from './cupom.reducer';

const selectors = new BaseSelectors<CupomState>(CUPOM_KEY);
/**
 * Hands out the nested slice with its status, so a reader takes the coupons from `data` and can
 * tell an empty answer from one still on its way.
 */
const getDisponiveis = createSelector(
  selectors.createFeatureSelector,
  ({ disponiveis }) => disponiveis,
);
const getSelecionados = createSelector(
  selectors.createFeatureSelector,
  ({ selecionados }) => selecionados,
);

/** Credit that the branch has granted the customer. */
@Service()
export class CupomFacade {
  private readonly store = inject(Store);

  /** All that the customer has, and how reading them goes. */
  readonly loaded$ = this.store.select(selectors.isLoaded());
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly meusCupons$ = this.store.select(selectors.getData());
  /** The coupons that can be used now, as the branch says. */
  readonly cuponsDisponiveis$ = this.store.select(getDisponiveis);
  readonly cuponsSelecionados$ = this.store.select(getSelecionados);

  getCupons() {
    this.store.dispatch(CupomActions.getCupons());
  }

  getCuponsDisponiveis() {
    this.store.dispatch(CupomActions.getCuponsDisponiveis());
  }

  /**
   * Replaces the former selection instead of adding to it; an empty list clears it.
   */
  setCuponsSelecionados(selecionados: Cupom[]) {
    this.store.dispatch(CupomActions.setCuponsSelecionados({ selecionados }));
  }

  /**
   * The reducer matches by id, so another copy of the same coupon will do. The announcement is
   * made even if the coupon was not selected.
   */
  removerCupomSelecionado(cupom: Cupom) {
    this.store.dispatch(CupomActions.removerCupomSelecionado({ cupom }));
    announce('Cupom removido');
  }

  /**
   * Clears both lists along with the selection, so they have to be requested again before they are
   * shown.
   */
  resetCupons() {
    this.store.dispatch(CupomActions.resetCupons());
  }
}
