import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { COMPRA_KEY, CompraState } from './compra.reducer';

class Selectors extends BaseSelectors<CompraState> {
  /** Null also while the selected one is on its way. */
  readonly getCompraSelecionada = createSelector(
    this.createFeatureSelector,
    ({ data, compraSelecionadaId: id }) => (id !== null && data.entities[id]) || null,
  );
}

export const CompraSelectors = new Selectors(COMPRA_KEY);
