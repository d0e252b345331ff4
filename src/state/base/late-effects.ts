import {
  createEnvironmentInjector,
  DestroyRef,
  EnvironmentInjector,
  inject,
  provideEnvironmentInitializer,
  Type,
} from '@angular/core';
import { Actions, EffectSources, ofType } from '@ngrx/effects';
import { Action, ActionCreator } from '@ngrx/store';
import { defer, firstValueFrom, Observable, retry, Subject, take } from 'rxjs';

/** A minute without a connection; the customer's action is worth the wait. */
const RETRY = { count: 20, delay: 3000 };

/**
 * Handlers whose code is fetched with the first action that needs them, so that the program's start
 * is lighter. That action and all that follow reach them, each once and in their order.
 */
export const provideLateEffects = (
  needed: (actions$: Actions) => Observable<Action>,
  load: () => Promise<Type<object>>,
) =>
  provideEnvironmentInitializer(() => {
    const parent = inject(EnvironmentInjector);
    const program = inject(DestroyRef);
    const sources = inject(EffectSources);
    const actions$ = inject(Actions);

    needed(actions$)
      .pipe(take(1))
      .subscribe(async (first) => {
        const missed = [first];
        const waiting = actions$.subscribe((action) => missed.push(action));
        const effects = await firstValueFrom(defer(load).pipe(retry(RETRY)));
        if (program.destroyed) return;

        const late$ = new Subject<Action>();
        const injector = createEnvironmentInjector(
          [effects, { provide: Actions, useValue: new Actions(late$) }],
          parent,
        );
        sources.addEffects(injector.get(effects));
        // Grows while it is told, by what the handlers answer at once.
        for (const action of missed) late$.next(action);
        waiting.unsubscribe();
        actions$.subscribe(late$);
      });
  });

/** Needed as soon as one of these happens. */
export const anyOf =
  (...creators: ActionCreator[]) =>
  (actions$: Actions): Observable<Action> =>
    actions$.pipe(ofType(...creators));
