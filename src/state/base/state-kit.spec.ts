/*
 * Checks two helpers without a store. The selectors are called on a plain state object, one row
 * for each status from pending to error; `withLatestWhenReady` is fed by hand through subjects.
 */
import { ReplaySubject, Subject } from 'rxjs';
import { BaseSelectors } from './base-selectors';
import { failed, loaded, loading, pending, SliceState } from './load-status';
import { withLatestWhenReady } from './with-latest-when-ready';

describe('the state kit', () => {
  it.each([
    ['pending', pending(1), { pending: true, loading: false, loaded: false, failed: false }],
    [
      'loading',
      { ...pending(1), ...loading },
      { pending: false, loading: true, loaded: false, failed: false },
    ],
    [
      'success',
      { ...pending(1), ...loaded },
      { pending: false, loading: false, loaded: true, failed: false },
    ],
    [
      'error',
      { ...pending(1), ...failed('x') },
      { pending: false, loading: false, loaded: true, failed: true },
    ],
  ])('tells the course of a slice that is %s', (_, slice: SliceState<number>, expected) => {
    // The key must be the property name in `state` below, where the feature selector looks for the
    // slice.
    const selectors = new BaseSelectors<SliceState<number>>('slice');
    const state = { slice };
    expect({
      pending: selectors.isPending()(state),
      loading: selectors.isLoading()(state),
      loaded: selectors.isLoaded()(state),
      failed: selectors.hasError()(state),
    }).toEqual(expected);
  });

  it('holds each value until all streams have one, and lets none cancel another', () => {
    const actions = new Subject<string>();
    // The operator subscribes to these when an action comes, so a value sent earlier must be
    // replayed; a plain `Subject` would lose the 1.
    const filial = new ReplaySubject<number>(1);
    const cd = new ReplaySubject<number>(1);
    const seen: unknown[] = [];
    actions.pipe(withLatestWhenReady(filial, cd)).subscribe((values) => seen.push(values));

    filial.next(1);
    actions.next('a');
    actions.next('b');
    expect(seen).toEqual([]);

    // The 7 completes the set for both waiting actions, and each takes just one set. The 8
    // therefore reaches `c` alone.
    cd.next(7);
    cd.next(8);
    actions.next('c');
    expect(seen).toEqual([
      ['a', 1, 7],
      ['b', 1, 7],
      ['c', 1, 8],
    ]);
  });
});
