/*
 * Switches a loading state with an optional text on and off through the store, for whatever covers
 * the screen to read.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { map } from 'rxjs';
import { LoadingActions } from './loading.actions';
import { LOADING_KEY, LoadingState } from './loading.reducer';

const selectors = new BaseSelectors<LoadingState>(LOADING_KEY);

/** Covers the screen while something long is under way. */
@Service()
export class LoadingFacade {
  private readonly store = inject(Store);

  readonly isLoading$ = this.store.select(selectors.isLoading());
  readonly textLoading$ = this.store
    .select(selectors.getData())
    .pipe(map(({ textLoading }) => textLoading));

  /**
   * A new call replaces the text of the one before; without an argument it clears it.
   */
  setLoading(textLoading?: string) {
    this.store.dispatch(LoadingActions.setLoading({ textLoading }));
  }

  /**
   * Calls aren't counted: one is enough after several of setLoading.
   */
  disableLoading() {
    this.store.dispatch(LoadingActions.disableLoading());
  }
}
