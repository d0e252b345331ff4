import { createFeatureSelector, createSelector, MemoizedSelector } from '@ngrx/store';
import { LoadStatus, SliceState } from './load-status';

type Selector<T> = MemoizedSelector<object, T>;

/** The selectors that every slice has. `S` is the slice's state. */
export class BaseSelectors<S extends SliceState<unknown>> {
  readonly createFeatureSelector: Selector<S>;

  constructor(featureKey: string) {
    this.createFeatureSelector = createFeatureSelector<S>(featureKey);
  }

  isLoading = () => this.is(LoadStatus.LOADING);

  /** A failed load counts as loaded: whoever waits for it waits no longer. */
  isLoaded = () => this.is(LoadStatus.SUCCESS, LoadStatus.ERROR);

  isPending = () => this.is(LoadStatus.PENDING);

  hasError = () => this.is(LoadStatus.ERROR);

  getError = () => this.select('error');

  getData = () => this.select('data');

  private select<K extends keyof S>(key: K): Selector<S[K]> {
    return createSelector(this.createFeatureSelector, (state) => state[key]);
  }

  private is(...wanted: LoadStatus[]): Selector<boolean> {
    return createSelector(this.createFeatureSelector, ({ status }) => wanted.includes(status));
  }
}
