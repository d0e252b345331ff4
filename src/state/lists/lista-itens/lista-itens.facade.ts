import { inject, Service } from '@angular/core';
import type { SeletorDePeso } from '@core/enums';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ListaItensActions } from './lista-itens.actions';
import { ListaItensSelectors as selectors } from './lista-itens.selectors';

/** The products of a shopping list. */
@Service()
export class ListaItensFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

  readonly itensDaLista$ = this.store.select(selectors.getItensMinhaListaArray);
  readonly itensDaListaTipoCarrinho$ = this.store.select(selectors.getItensMinhaListaTipoCarrinho);
  readonly error$ = this.store.select(selectors.getError());
  readonly paginator$ = this.store.select(selectors.getPagina);
  readonly status$ = this.store.select(selectors.getStatus);
  readonly completa$ = this.store.select(selectors.isCompleta);
  readonly loaded$ = this.store.select(selectors.isLoaded());
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly hasError$ = this.store.select(selectors.hasError());
  /** Each change that a list has taken from now on, whichever list it is; and those that failed. */
  readonly itemAdicionado$ = this.actions$.pipe(ofType(ListaItensActions.editItemListaSuccess));
  readonly itemRecusado$ = this.actions$.pipe(ofType(ListaItensActions.editItemListaFailure));

  /** As much as is held of it, or its first page. */
  getItensMinhaLista(listaId: number, departamentoId = 0) {
    this.store.dispatch(ListaItensActions.getItensLista({ listaId, departamentoId }));
  }

  /** May be called as often as the end of the list comes into view. */
  nextPage() {
    this.store.dispatch(ListaItensActions.nextPage());
  }

  resetItensMinhaLista() {
    this.store.dispatch(ListaItensActions.resetItensMinhaLista());
  }

  editItemLista(
    produto_id: number,
    quantidade: number,
    listaId: number,
    seletor_medida_id: SeletorDePeso,
    showMessage = true,
  ) {
    this.store.dispatch(
      ListaItensActions.editItemLista({
        alteracao: { produto_id, quantidade, listaId, seletor_medida_id, showMessage },
      }),
    );
  }

  /** Puts the whole list into the cart, and tells the customer how that ends. */
  addItensListaCarrinho(listaId: number) {
    this.store.dispatch(ListaItensActions.addItensListaCarrinho({ listaId }));
  }
}
