/*
 * Reads the list, the map by id and the selected collection out of the feature slice, the last
 * joined from the other two parts.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { COLECAO_KEY, colecaoAdapter, ColecaoState } from './colecao.reducer';

const entitySelectors = colecaoAdapter.getSelectors();

class Selectors extends BaseSelectors<ColecaoState> {
  readonly getColecoes = createSelector(this.createFeatureSelector, entitySelectors.selectAll);
  readonly getColecoesPorId = createSelector(
    this.createFeatureSelector,
    entitySelectors.selectEntities,
  );
  readonly getColecaoSelecionadaId = createSelector(
    this.createFeatureSelector,
    ({ colecaoSelecionadaId }) => colecaoSelecionadaId,
  );
  /**
   * Has to stay below the two selectors it joins, as fields are initialised in order. An id that
   * isn't loaded gives null, too.
   */
  readonly getColecaoSelecionada = createSelector(
    this.getColecoesPorId,
    this.getColecaoSelecionadaId,
    (colecoes, id) => (id !== null && colecoes[id]) || null,
  );
}

export const ColecaoSelectors = new Selectors(COLECAO_KEY);
