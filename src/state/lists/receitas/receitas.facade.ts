import { inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { ReceitasActions } from './receitas.actions';
import { RECEITAS_KEY, ReceitasState } from './receitas.reducer';

const selectors = new BaseSelectors<ReceitasState>(RECEITAS_KEY);
const getReceitas = createSelector(selectors.createFeatureSelector, ({ data, listadas }) =>
  listadas.flatMap((id) => data.entities[id] ?? []),
);

@Service()
export class ReceitasFacade {
  private readonly store = inject(Store);

  /** As many pages as have been asked for. */
  readonly receitas$ = this.store.select(getReceitas);
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly loaded$ = this.store.select(selectors.isLoaded());
  readonly hasError$ = this.store.select(selectors.hasError());

  /** One recipe: null while it is on its way, and "falha" when it can't be read. */
  receita$(id: number) {
    return this.store.select(
      createSelector(
        selectors.createFeatureSelector,
        ({ data, comFalha }) => data.entities[id] ?? (comFalha.includes(id) ? 'falha' : null),
      ),
    );
  }

  getReceita(receitaId: number) {
    this.store.dispatch(ReceitasActions.getReceita({ receitaId }));
  }

  /** From the first page. */
  getReceitas() {
    this.store.dispatch(ReceitasActions.getReceitas());
  }

  /** May be called as often as the end of the list comes into view. */
  buscarMais() {
    this.store.dispatch(ReceitasActions.buscarMais());
  }
}
