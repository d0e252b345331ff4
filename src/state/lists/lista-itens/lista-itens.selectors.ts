/*
 * Derives what pages show from the items held and the changes still pending. The confirmed items
 * and desejadas are kept apart in the state and only joined here, so a refused change disappears
 * from view once its entry is dropped. The selectors build on one another while the fields are
 * being set, so their order matters.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { indexador } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { LISTA_ITENS_KEY, ListaItensState, selectAll } from './lista-itens.reducer';

class Selectors extends BaseSelectors<ListaItensState> {
  readonly getItensMinhaListaArray = createSelector(this.getData(), selectAll);
  readonly getStatus = createSelector(this.createFeatureSelector, ({ status }) => status);
  /** Nothing of the list is missing; also while it is read again. */
  readonly isCompleta = createSelector(
    this.createFeatureSelector,
    ({ paginator }) => paginator.page >= paginator.total_pages,
  );
  readonly getPagina = createSelector(this.createFeatureSelector, ({ paginator }) => paginator);
  readonly getDesejadas = createSelector(this.createFeatureSelector, ({ desejadas }) => desejadas);
  private readonly indexar = indexador();
  /** In the form of the cart's index, so that cards show the list's quantities. */
  readonly getItensMinhaListaTipoCarrinho = createSelector(
    this.getItensMinhaListaArray,
    this.getDesejadas,
    (itens, desejadas) => {
      // A product with a pending change is in here twice, the change last, and the index shows the
      // change: held at 1 and chosen at 4, it reads 4.
      const todas = [...itens, ...Object.values(desejadas).filter((item) => item !== undefined)];
      return this.indexar(
        todas.map(({ produto_id, quantidade, seletor_medida_id }) => ({
          item_id: produto_id,
          mercadoria_id: produto_id,
          quantidade,
          seletor_medida_id,
          observacao: '',
        })),
      );
    },
  );
}

export const ListaItensSelectors = new Selectors(LISTA_ITENS_KEY);
