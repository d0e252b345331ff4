import {
  createEnvironmentInjector,
  DestroyRef,
  EnvironmentInjector,
  EnvironmentProviders,
  inject,
  provideEnvironmentInitializer,
  Type,
} from '@angular/core';
import { Actions, ofType, provideEffects } from '@ngrx/effects';
import { Action, ActionCreator } from '@ngrx/store';
import { defer, firstValueFrom, Observable, retry, Subject, take } from 'rxjs';

/** A minute without a connection; the customer's action is worth the wait. */
const RETRY = { count: 20, delay: 3000 };

/**
 * Brings in parts of the state whose code is still to be fetched, so that the program's start is
 * lighter. Their handlers hear `missed` and all that follows, each action once and in order. To be
 * called where injection is possible.
 */
export function lateState() {
  const parent = inject(EnvironmentInjector);
  const program = inject(DestroyRef);
  const actions$ = inject(Actions);

  return async (load: () => Promise<EnvironmentProviders>, missed: Action[] = []) => {
    const waiting = actions$.subscribe((action) => missed.push(action));
    const state = await firstValueFrom(defer(load).pipe(retry(RETRY)));
    if (program.destroyed) return;

    const late$ = new Subject<Action>();
    createEnvironmentInjector([state, { provide: Actions, useValue: new Actions(late$) }], parent);
    // What the handlers answer at once is added to the same list, and so reaches them, too.
    for (const action of missed) late$.next(action);
    waiting.unsubscribe();
    actions$.subscribe(late$);
  };
}

/** Handlers that come with the first action that needs them. */
export const provideLateEffects = (
  needed: (actions$: Actions) => Observable<Action>,
  load: () => Promise<Type<object>>,
) =>
  provideEnvironmentInitializer(() => {
    const bring = lateState();
    needed(inject(Actions))
      .pipe(take(1))
      .subscribe((first) => bring(async () => provideEffects(await load()), [first]));
  });

/** Needed as soon as one of these happens. */
export const anyOf =
  (...creators: ActionCreator[]) =>
  (actions$: Actions): Observable<Action> =>
    actions$.pipe(ofType(...creators));
