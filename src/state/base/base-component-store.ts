/*
 * Holds one value with the course of its request, from pending on, and offers each part as a
 * stream. Subclasses or their users move it on with the three update methods.
 */
import { ComponentStore } from '@ngrx/component-store';
import { LoadStatus, pending, SliceState } from './load-status';

/** A store that lives and dies with one screen. */
export abstract class BaseComponentStore<T> extends ComponentStore<SliceState<T>> {
  readonly data$ = this.select(({ data }) => data);
  readonly loading$ = this.select(({ status }) => status === LoadStatus.LOADING);
  readonly error$ = this.select(({ error }) => error);
  readonly loaded$ = this.select(
    ({ status }) => status === LoadStatus.SUCCESS || status === LoadStatus.ERROR,
  );

  constructor(data: T) {
    super(pending(data));
  }

  updateData(data: T) {
    // One patch for both, so the state never holds new data under its old status.
    this.patchState({ data, status: LoadStatus.SUCCESS });
  }

  updateStatus(status: LoadStatus) {
    this.patchState({ status });
  }

  updateError(error: unknown) {
    this.patchState({ error, status: LoadStatus.ERROR });
  }
}
