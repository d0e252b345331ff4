/*
 * Lets pages request the department tree and read it with its load status. The dispatch goes to
 * the effects, whose answer comes back through the reducer into these streams.
 */
import { inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { ClassificacaoMercadologicaActions } from './classificacao-mercadologica.actions';
import {
  CLASSIFICACAO_MERCADOLOGICA_KEY,
  ClassificacaoMercadologicaState,
} from './classificacao-mercadologica.reducer';

const selectors = new BaseSelectors<ClassificacaoMercadologicaState>(
  CLASSIFICACAO_MERCADOLOGICA_KEY,
);

const getArvore = createSelector(selectors.getData(), ({ arvore }) => arvore);

/** The departments of the selected centre with their sections. */
@Service()
export class ClassificacaoMercadologicaFacade {
  private readonly store = inject(Store);

  /** Empty until it has loaded. */
  readonly arvore$ = this.store.select(getArvore);
  readonly loaded$ = this.store.select(selectors.isLoaded());
  readonly loading$ = this.store.select(selectors.isLoading());
  /**
   * After a failed reload arvore$ still gives the earlier tree, so the failure has to be read from
   * the status.
   */
  readonly error$ = this.store.select(selectors.getError());
  readonly hasError$ = this.store.select(selectors.hasError());

  /**
   * One call is enough to follow later changes of centre, as the effect repeats the load by
   * itself.
   */
  loadArvore() {
    this.store.dispatch(ClassificacaoMercadologicaActions.loadArvore());
  }
}
