/*
 * Derives the storefront's menu and the privacy policy from the loaded pages, computing them anew
 * only when the list changes.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { INSTITUCIONAL_KEY, InstitucionalState } from './institucional.reducer';

class Selectors extends BaseSelectors<InstitucionalState> {
  /** Pages of the web storefront's menu. */
  readonly getPaginasSite = createSelector(this.getData(), (paginas) =>
    paginas.filter(({ aplicacao }) => aplicacao === 'todos' || aplicacao === 'site'),
  );
  /**
   * Matches by prefix and takes the first in list order, so politica-de-privacidade-2024 wins over
   * politica-de-privacidade if it stands before it.
   */
  readonly getPoliticaDePrivacidadePage = createSelector(this.getData(), (paginas) =>
    paginas.find(({ slug }) => slug.startsWith('politica-de-privacidade')),
  );
}

export const InstitucionalSelectors = new Selectors(INSTITUCIONAL_KEY);
