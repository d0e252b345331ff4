import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { LoadStatus } from '@state/base/load-status';
import { indexador } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { Desejada, LISTA_ITENS_KEY, ListaItensState, selectAll } from './lista-itens.reducer';

class Selectors extends BaseSelectors<ListaItensState> {
  readonly getItensMinhaListaArray = createSelector(this.getData(), selectAll);
  readonly getStatus = createSelector(this.createFeatureSelector, ({ status }) => status);
  /** Nothing of the list is missing. */
  readonly isCompleta = createSelector(
    this.createFeatureSelector,
    ({ status, paginator }) =>
      status === LoadStatus.SUCCESS && paginator.page >= paginator.total_pages,
  );
  readonly getPagina = createSelector(this.createFeatureSelector, ({ paginator }) => paginator);
  readonly getDesejadas = createSelector(this.createFeatureSelector, ({ desejadas }) => desejadas);
  private readonly indexar = indexador();
  /** In the form of the cart's index, so that cards show the list's quantities. */
  readonly getItensMinhaListaTipoCarrinho = createSelector(
    this.getItensMinhaListaArray,
    this.getDesejadas,
    (itens, desejadas) => {
      const naLista = itens.map(
        ({ produto_id, quantidade, seletor_medida_id }): [number, Desejada] => [
          produto_id,
          { quantidade, seletor_medida_id },
        ],
      );
      const todas: Record<number, Desejada> = { ...Object.fromEntries(naLista), ...desejadas };
      return this.indexar(
        Object.entries(todas).map(([id, item]) => ({
          ...item,
          item_id: Number(id),
          mercadoria_id: Number(id),
          observacao: '',
        })),
      );
    },
  );
}

export const ListaItensSelectors = new Selectors(LISTA_ITENS_KEY);
