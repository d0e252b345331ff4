import { GuardResult } from '@angular/router';
import { combineLatest, map, Observable, take } from 'rxjs';

/**
 * What a guard answers: it waits for the first complete set of values, then lets through or names
 * the target in its place (so that the first guard of a route wins). While they don't come, the
 * frame of the pages says why.
 */
export function decideWhenReady<S extends unknown[]>(
  streams: { [K in keyof S]: Observable<S[K]> },
  decide: (...values: S) => GuardResult,
): Observable<GuardResult> {
  return combineLatest(streams).pipe(
    take(1),
    map((values) => decide(...(values as S))),
  );
}
