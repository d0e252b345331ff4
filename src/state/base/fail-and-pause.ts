import type { Failure } from '@core/failures/failure';
import { Action } from '@ngrx/store';
import { catchError, concat, ignoreElements, Observable, of, timer } from 'rxjs';

/**
 * A list loses its placeholders when a page fails, and its end comes into view by itself: so soon,
 * that is no wish to try again.
 */
export const PAGING_PAUSE = 1000;

/** For the further pages of a list, under `exhaustMap`. */
export const failAndPause =
  (failure: (props: { error: Failure }) => Action) =>
  (answer$: Observable<Action>): Observable<Action> =>
    answer$.pipe(
      catchError((error: Failure) =>
        concat(of(failure({ error })), timer(PAGING_PAUSE).pipe(ignoreElements())),
      ),
    );
