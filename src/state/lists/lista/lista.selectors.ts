/*
 * Derives what pages show from the list slice. Own and shared lists live in one collection and are
 * told apart by their compartilhada flag, while the list on show is looked up by the selected id.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { LISTA_KEY, ListaState, selectAll } from './lista.reducer';

class Selectors extends BaseSelectors<ListaState> {
  readonly getListasArray = createSelector(this.createFeatureSelector, ({ data }) =>
    selectAll(data.listas),
  );
  /**
   * A list without the flag counts as the customer's own.
   */
  readonly getMinhasListasArray = createSelector(this.getListasArray, (listas) =>
    listas.filter(({ compartilhada }) => !compartilhada),
  );
  readonly getListasCompartilhadasArray = createSelector(this.getListasArray, (listas) =>
    listas.filter(({ compartilhada }) => compartilhada),
  );
  readonly getStatusListas = createSelector(
    this.createFeatureSelector,
    ({ statusListas }) => statusListas,
  );
  readonly getMinhaListaSelecionadaId = createSelector(
    this.createFeatureSelector,
    ({ data }) => data.listaSelecionadaId,
  );
  /** Null also while the selected one is on its way. */
  readonly getListaSelecionada = createSelector(
    this.createFeatureSelector,
    ({ data: { listas, listaSelecionadaId: id } }) => (id !== null && listas.entities[id]) || null,
  );
  /**
   * The null check is needed because with nothing failed and nothing selected both ids are null
   * and would compare as equal.
   */
  readonly isListaSelecionadaComFalha = createSelector(
    this.createFeatureSelector,
    ({ data, listaComFalhaId }) =>
      listaComFalhaId !== null && listaComFalhaId === data.listaSelecionadaId,
  );
}

export const ListaSelectors = new Selectors(LISTA_KEY);
