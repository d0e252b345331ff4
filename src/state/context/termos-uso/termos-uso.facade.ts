/*
 * Gives components the terms of use, their status and the pending flag as streams, and turns their
 * wishes into actions. Nothing is returned by the methods; results come through the streams.
 */
import { inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { TermosUsoActions } from './termos-uso.actions';
import { TERMOS_USO_KEY, TermosUsoState } from './termos-uso.reducer';

const selectors = new BaseSelectors<TermosUsoState>(TERMOS_USO_KEY);
/**
 * The flag sits beside `data` in the slice, not inside it, so it is read from the feature state
 * itself.
 */
const getAprovacaoPendente = createSelector(
  selectors.createFeatureSelector,
  ({ aprovacaoPendente }) => aprovacaoPendente,
);

@Service()
export class TermosUsoFacade {
  private readonly store = inject(Store);

  readonly loading$ = this.store.select(selectors.isLoading());
  readonly error$ = this.store.select(selectors.getError());
  readonly termosUso$ = this.store.select(selectors.getData());
  readonly aprovacaoPendente$ = this.store.select(getAprovacaoPendente);

  getTermosUso() {
    this.store.dispatch(TermosUsoActions.getTermosUso());
  }

  /** Asks whether the customer has yet to approve the current terms. */
  getAprovacaoPendente() {
    this.store.dispatch(TermosUsoActions.getAprovacaoPendente());
  }

  /**
   * Approves the terms that the slice holds; until `getTermosUso` has been answered, the effect
   * sends nothing.
   */
  aprovarTermosUso() {
    this.store.dispatch(TermosUsoActions.aprovarTermosUso());
  }
}
