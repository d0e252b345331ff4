import { combineLatest, map, mergeMap, Observable, OperatorFunction, take } from 'rxjs';

/**
 * Adds to each value the latest of the given streams, and waits for those that have none yet.
 * Values wait side by side: none cancels or delays another.
 */
export function withLatestWhenReady<V, S extends unknown[]>(
  ...streams: { [K in keyof S]: Observable<S[K]> }
): OperatorFunction<V, [V, ...S]> {
  return mergeMap((value) =>
    combineLatest(streams).pipe(
      take(1),
      map((latest): [V, ...S] => [value, ...(latest as S)]),
    ),
  );
}
