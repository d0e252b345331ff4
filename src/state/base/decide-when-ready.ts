import { GuardResult } from '@angular/router';
import { combineLatest, map, Observable, of, take, timeout } from 'rxjs';

/** How long a guard waits for the state that it asks. */
const LONGEST_WAIT = 30_000;

/**
 * What a guard answers: it waits for the first complete set of values, then lets through or names
 * the target in its place (so that the first guard of a route wins). `late` is its answer when the
 * values never come.
 */
export function decideWhenReady<S extends unknown[]>(
  streams: { [K in keyof S]: Observable<S[K]> },
  decide: (...values: S) => GuardResult,
  late: GuardResult = false,
): Observable<GuardResult> {
  return combineLatest(streams).pipe(
    take(1),
    map((values) => decide(...(values as S))),
    timeout({ first: LONGEST_WAIT, with: () => of(late) }),
  );
}
