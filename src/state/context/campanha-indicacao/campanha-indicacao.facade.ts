/*
 * The way for screens to the referral slice: methods dispatch requests and streams show what has
 * come of them. The streams send nothing themselves, so a screen has to call the method for each
 * part it wants to show.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { CampanhaIndicacaoActions } from './campanha-indicacao.actions';
import { CampanhaIndicacaoSelectors } from './campanha-indicacao.selectors';

/** Who brings friends gets a discount. */
@Service()
export class CampanhaIndicacaoFacade {
  private readonly store = inject(Store);

  readonly campanhaIndicacao$ = this.store.select(
    CampanhaIndicacaoSelectors.getCampanhaIndicacaoSelector,
  );
  readonly cuponsDescontoIndicacao$ = this.store.select(
    CampanhaIndicacaoSelectors.getCampanhaIndicacaoDescontosSelector,
  );

  getCampanhaIndicacao() {
    this.store.dispatch(CampanhaIndicacaoActions.getCampanhaIndicacao());
  }

  getDescontosIndicacao() {
    this.store.dispatch(CampanhaIndicacaoActions.getDescontosIndicacao());
  }
}
