import { combineLatestWith, EMPTY, Observable, OperatorFunction, startWith, switchMap } from 'rxjs';

/**
 * Answers the latest request, and answers it again for each place (a branch or a centre) that
 * takes the place of another, unless `forget$` has come since.
 */
export const loadFor =
  <Request, Place, Answer>(
    place$: Observable<Place>,
    load: (place: Place, request: Request) => Observable<Answer>,
    forget$: Observable<unknown> = EMPTY,
  ): OperatorFunction<Request, Answer> =>
  (requests$) =>
    forget$.pipe(
      startWith(undefined),
      switchMap(() =>
        requests$.pipe(
          combineLatestWith(place$),
          switchMap(([request, place]) => load(place, request)),
        ),
      ),
    );
