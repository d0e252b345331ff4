import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Failure, semResposta } from '@core/failures/failure';
import { Actions, ofType } from '@ngrx/effects';
import { aloud, holdBack, tellNow } from '@services/clients/http-error.interceptor';
import {
  catchError,
  defer,
  EMPTY,
  finalize,
  Observable,
  of,
  switchMap,
  tap,
  throwError,
} from 'rxjs';
import { logoutSuccess } from './logout';

type Find<T> = () => Observable<T | undefined>;

/**
 * For changes that must not be made twice. A lost answer is neither a yes nor a no: the back end is
 * asked how things stand, at once and again before the next try, and that is the answer.
 */
@Service()
export class LostAnswers {
  /** By what was wanted: how to find what the change has left behind. */
  private readonly unknown = new Map<string, () => Observable<unknown>>();
  /** What is being done. */
  private readonly underWay = new Set<string>();

  constructor() {
    inject(Actions)
      .pipe(ofType(logoutSuccess), takeUntilDestroyed())
      .subscribe(() => this.unknown.clear());
  }

  /**
   * `find` gives what the change would have answered, or undefined where it hasn't been made. What it
   * compares with is to be read before the change. Whoever wants the same once more meanwhile gets
   * no answer.
   */
  settle<T>(wish: string, change$: Observable<T>, find: Find<T>): Observable<T> {
    return defer(() => {
      if (this.underWay.has(wish)) return EMPTY;
      this.underWay.add(wish);
      const former = this.unknown.get(wish) as Find<T> | undefined;
      return (former?.().pipe(aloud) ?? of(undefined)).pipe(
        switchMap((made) => {
          this.unknown.delete(wish);
          return made === undefined ? this.make(wish, change$, former ?? find) : of(made);
        }),
        finalize(() => this.underWay.delete(wish)),
      );
    });
  }

  private make<T>(wish: string, change$: Observable<T>, find: Find<T>) {
    return change$.pipe(
      catchError((failure: Failure) => {
        if (!semResposta(failure)) return throwError(() => failure);
        this.unknown.set(wish, find);
        holdBack(failure);
        return find().pipe(
          catchError(() => of(undefined)),
          switchMap((made) => (made === undefined ? throwError(() => failure) : of(made))),
          tap({ next: () => this.unknown.delete(wish), error: tellNow }),
        );
      }),
    );
  }
}
