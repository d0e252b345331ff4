/*
 * Turns calls into actions and offers the collections in the store as streams. The get methods
 * return nothing: what they ask for arrives through the streams, once the reducer has taken the
 * answer.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { ColecaoActions, ColecaoId } from './colecao.actions';
import { ColecaoSelectors } from './colecao.selectors';

/** The groups of products that the branch publishes for a time. */
@Service()
export class ColecaoFacade {
  private readonly store = inject(Store);

  readonly colecoes$ = this.store.select(ColecaoSelectors.getColecoes);
  /** Null until the collection has loaded. */
  readonly colecaoSelecionada$ = this.store.select(ColecaoSelectors.getColecaoSelecionada);
  readonly loading$ = this.store.select(ColecaoSelectors.isLoading());
  readonly loaded$ = this.store.select(ColecaoSelectors.isLoaded());
  readonly hasError$ = this.store.select(ColecaoSelectors.hasError());

  getColecoes() {
    this.store.dispatch(ColecaoActions.getColecoes());
  }

  getColecao(colecaoId: ColecaoId) {
    this.store.dispatch(ColecaoActions.getColecao({ colecaoId }));
  }

  /**
   * Loads nothing. Only the id goes into the state, so this may come before the collection itself,
   * which `getColecao` or `getColecoes` has to bring.
   */
  selectColecao(colecaoSelecionadaId: ColecaoId) {
    this.store.dispatch(ColecaoActions.selectColecao({ colecaoSelecionadaId }));
  }
}
