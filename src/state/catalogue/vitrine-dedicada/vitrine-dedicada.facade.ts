/*
 * Offers the dedicated showcases of the store as streams and starts their loading. The selectors
 * build on each other: the data of the slice, its showcases, then those with and without a
 * profile. A load returns nothing to its caller; the outcome arrives through the streams.
 */
import { inject, Service } from '@angular/core';
import type { VitrineDedicada } from '@core/records/produto';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { VitrineDedicadaActions } from './vitrine-dedicada.actions';
import { VITRINE_DEDICADA_KEY, VitrineDedicadaState } from './vitrine-dedicada.reducer';

const selectors = new BaseSelectors<VitrineDedicadaState>(VITRINE_DEDICADA_KEY);
const getVitrines = createSelector(selectors.getData(), ({ vitrines }) => vitrines);

/** Some showcases are aimed at certain customers. */
export const isComPerfil = ({ perfil_ids }: VitrineDedicada) => perfil_ids.length > 0;

/**
 * Memoized, so the filtered array stays the same object until the showcases change, and
 * subscribers aren't woken by a mere change of status. A showcase with perfil_ids [1, 2] is kept,
 * one with [] is not.
 */
const getVitrinesComPerfil = createSelector(getVitrines, (vitrines) =>
  vitrines.filter(isComPerfil),
);
const getVitrinesSemPerfil = createSelector(getVitrines, (vitrines) =>
  vitrines.filter((vitrine) => !isComPerfil(vitrine)),
);

/** The showcases that the selected centre has put together, without their products. */
@Service()
export class VitrineDedicadaFacade {
  private readonly store = inject(Store);

  readonly vitrines$ = this.store.select(getVitrines);
  readonly vitrinesSemPerfil$ = this.store.select(getVitrinesSemPerfil);
  readonly vitrinesComPerfil$ = this.store.select(getVitrinesComPerfil);
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly isLoaded$ = this.store.select(selectors.isLoaded());
  readonly error$ = this.store.select(selectors.getError());
  readonly hasError$ = this.store.select(selectors.hasError());

  getVitrines() {
    this.store.dispatch(VitrineDedicadaActions.loadVitrineDedicada());
  }

  /** Undefined while the list holds no such showcase. An id from an address is text. */
  getVitrineById(id: number | string) {
    // Both sides become text, so '7' finds the showcase with id 7. Each call builds a selector of
    // its own, whose memo isn't shared with calls for other ids.
    return this.store.select(
      createSelector(getVitrines, (vitrines) =>
        vitrines.find((vitrine) => String(vitrine.id) === String(id)),
      ),
    );
  }
}
