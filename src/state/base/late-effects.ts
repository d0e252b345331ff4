import {
  createEnvironmentInjector,
  DestroyRef,
  EnvironmentInjector,
  EnvironmentProviders,
  inject,
  provideEnvironmentInitializer,
  Type,
} from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, ofType, provideEffects } from '@ngrx/effects';
import { Action, ActionCreator, Store } from '@ngrx/store';
import { LateCodeService } from '@services/program/late-code.service';
import { exhaustMap, Observable, Subject, takeWhile } from 'rxjs';
import { giveUp } from './ask';

const NO_ANSWER: Failure = { status: 0, error: null };

/**
 * Brings in parts of the state whose code is still to be fetched, so that the program's start is
 * lighter. Their handlers hear `missed` and all that follows, each action once and in order; they
 * hear nothing if the code can't be had, which the answer tells. To be called where injection is possible.
 */
export function lateState() {
  const parent = inject(EnvironmentInjector);
  const program = inject(DestroyRef);
  const actions$ = inject(Actions);

  return async (
    load: () => Promise<EnvironmentProviders | undefined>,
    missed: Action[] = [],
  ): Promise<boolean> => {
    const waiting = actions$.subscribe((action) => missed.push(action));
    const state = await load();
    if (!state || program.destroyed) {
      waiting.unsubscribe();
      return !!state;
    }
    const late$ = new Subject<Action>();
    createEnvironmentInjector([state, { provide: Actions, useValue: new Actions(late$) }], parent);
    // What the handlers answer at once is added to the same list, and so reaches them, too.
    for (const action of missed) late$.next(action);
    waiting.unsubscribe();
    actions$.subscribe(late$);
    return true;
  };
}

/**
 * Handlers that come with the first action that needs them. Somebody waits for the answer to a
 * command: if the code can't be had, `save` gets the answer `saveFailure`, and the next one tries
 * again. Where there are no commands, the handlers miss nothing, however late they come.
 */
export const provideLateEffects = (
  needed: (actions$: Actions) => Observable<Action>,
  load: () => Promise<Type<object>>,
  commands?: Partial<Record<string, ActionCreator>>,
) =>
  provideEnvironmentInitializer(() => {
    const bring = lateState();
    const code = inject(LateCodeService);
    const store = inject(Store);

    const tryWith = async (first: Action) => {
      const missed = [first];
      const hasArrived = await bring(async () => {
        const effects = await (commands ? code.fetch(load) : code.insist(load, code.nextPage));
        return effects && provideEffects(effects);
      }, missed);
      if (!hasArrived) missed.forEach(fail);
      return hasArrived;
    };
    const fail = (action: Action) => {
      const [name] = Object.entries(commands ?? {}).find(([, c]) => c?.type === action.type) ?? [];
      const failure = commands?.[`${name}Failure`];
      if (failure) store.dispatch(failure({ ...action, error: NO_ANSWER }) as Action);
      giveUp(action);
    };
    needed(inject(Actions))
      .pipe(
        exhaustMap(tryWith),
        takeWhile((hasArrived) => !hasArrived),
      )
      .subscribe();
  });

/** Needed as soon as one of these happens. */
export const anyOf =
  (...creators: ActionCreator[]) =>
  (actions$: Actions): Observable<Action> =>
    actions$.pipe(ofType(...creators));
