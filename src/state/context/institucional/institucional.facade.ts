import { inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { InstitucionalActions } from './institucional.actions';
import { INSTITUCIONAL_KEY, InstitucionalState } from './institucional.reducer';

const selectors = new BaseSelectors<InstitucionalState>(INSTITUCIONAL_KEY);
const getPoliticaDePrivacidadePage = createSelector(selectors.getData(), (paginas) =>
  paginas.find(({ slug }) => slug.startsWith('politica-de-privacidade')),
);

/** What the branch tells about itself: its policies above all. */
@Service()
export class InstitucionalFacade {
  private readonly store = inject(Store);

  readonly loading$ = this.store.select(selectors.isLoading());
  /** None until it has loaded, and where the branch has none. */
  readonly paginaPoliticaDePrivacidade$ = this.store.select(getPoliticaDePrivacidadePage);

  getPaginasInstitucionais() {
    this.store.dispatch(InstitucionalActions.getPaginasInstitucionais());
  }
}
