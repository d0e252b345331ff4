/*
 * Gives components the branch's pages and their load status, and lets them ask for the pages. The
 * streams all read one slice, which stays empty until getPaginasInstitucionais has been called and
 * answered.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { InstitucionalActions } from './institucional.actions';
import { InstitucionalSelectors } from './institucional.selectors';

/** What the branch tells about itself. */
@Service()
export class InstitucionalFacade {
  private readonly store = inject(Store);

  readonly loading$ = this.store.select(InstitucionalSelectors.isLoading());
  /**
   * Can be true while paginas$ still has the pages read before, since a failure doesn't empty
   * them.
   */
  readonly hasError$ = this.store.select(InstitucionalSelectors.hasError());
  readonly paginas$ = this.store.select(InstitucionalSelectors.getData());
  readonly paginasSite$ = this.store.select(InstitucionalSelectors.getPaginasSite);
  /** None until it has loaded, and where the branch has none. */
  readonly paginaPoliticaDePrivacidade$ = this.store.select(
    InstitucionalSelectors.getPoliticaDePrivacidadePage,
  );

  getPaginasInstitucionais() {
    this.store.dispatch(InstitucionalActions.getPaginasInstitucionais());
  }
}
