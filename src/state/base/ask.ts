import { isDevMode } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { ofType } from '@ngrx/effects';
import { Action, ActionCreator, Store } from '@ngrx/store';
import { EMPTY, finalize, mergeMap, Observable, Subject, takeUntil, tap } from 'rxjs';
import { logoutSuccess } from './logout';

/** What came of a command. Neither: nobody has answered, or the customer has logged out. */
export interface Outcome<A> {
  answer?: A;
  failure?: Failure;
}

/** Whoever waits for an answer, by the very command that was sent. */
const waiting = new WeakMap<WeakKey, (answer?: Action) => void>();

/** The commands of effects that are made with `answer`. */
const answered = new Set<string>();

/** In milliseconds; by then also effects that come with their first command are there. */
const LATEST_EFFECT = 20_000;

/**
 * Sends a command and waits for its own answer, by which time the state knows it, too. The effect
 * that handles the command has to be made with `answer`.
 */
export function ask<C extends ActionCreator>(
  store: Store,
  command: Action,
  success: C,
): Promise<Outcome<ReturnType<C>>> {
  return new Promise((resolve) => {
    waiting.set(command, (answer) => {
      if (!answer) resolve({});
      else if (answer.type === success.type) resolve({ answer: answer as ReturnType<C> });
      else if ('error' in answer) resolve({ failure: answer.error as Failure });
    });
    store.dispatch(command);
    if (isDevMode()) setTimeout(() => warnUnlessAnswered(command), LATEST_EFFECT);
  });
}

function warnUnlessAnswered({ type }: Action) {
  if (answered.has(type)) return;
  // eslint-disable-next-line no-console -- for developers alone
  console.error(`Nobody will answer "${type}": its effect has to be made with "answer".`);
}

/** Whoever waits for the command's answer waits no longer. */
export const giveUp = (command: WeakKey) => waiting.get(command)?.();

/**
 * For the one effect that handles a command: its answers reach the one who has asked. After a logout
 * they are nobody's.
 */
export const answer =
  <C extends ActionCreator>(
    creator: C,
    handle: (command: ReturnType<C>) => Observable<Action>,
    /** How many are handled at a time; the others wait for their turn. */
    concurrent = Infinity,
  ) =>
  (actions$: Observable<Action>): Observable<Action> => {
    answered.add(creator.type);
    return actions$.pipe(
      ofType(creator),
      mergeMap(
        (command: ReturnType<C>) =>
          handle(command).pipe(
            takeUntil(actions$.pipe(ofType(logoutSuccess))),
            tap((answer) => waiting.get(command)?.(answer)),
            finalize(() => giveUp(command)),
          ),
        concurrent,
      ),
    );
  };

/** While one command is handled, the others are dropped. */
export function oneAtATime<C>(handle: (command: C) => Observable<Action>) {
  let isBusy = false;
  return (command: C): Observable<Action> => {
    if (isBusy) return EMPTY;
    isBusy = true;
    return handle(command).pipe(finalize(() => (isBusy = false)));
  };
}

/** A further command takes the place of the one that is being handled. */
export function latestAlone<C>(handle: (command: C) => Observable<Action>) {
  const next$ = new Subject<void>();
  return (command: C): Observable<Action> => {
    next$.next();
    return handle(command).pipe(takeUntil(next$));
  };
}
