/*
 * Runs `provideLateEffects` against a real store, with handlers that arrive after the actions they
 * are meant for. `LateEffects` turns `ask` into `answer` and writes what it hears into `heard`,
 * which the tests share and which is emptied before each. The first test keeps the code waiting on
 * a promise; the second lets the fetch come back with nothing, then succeed.
 */
import { inject, Service, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType, provideEffects } from '@ngrx/effects';
import { createAction, props, provideStore, Store } from '@ngrx/store';
import { LateCodeService } from '@services/program/late-code.service';
import { map, tap } from 'rxjs';
import { eventually } from '../../testing/eventually';
import { anyOf, provideLateEffects } from './late-effects';

const ask = createAction('ask', props<{ n: number }>());
const answer = createAction('answer', props<{ n: number }>());
const other = createAction('other');
/**
 * Has the props of `ask` beside the error, because the failure is built by spreading the failed
 * action.
 */
const askFailure = createAction('ask failure', props<{ n: number; error: Failure }>());

let heard: string[] = [];
beforeEach(() => (heard = []));

@Service()
class LateEffects {
  private readonly actions$ = inject(Actions);
  readonly answer$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ask),
      map(({ n }) => answer({ n })),
    ),
  );
  /**
   * Without `dispatch: false` every action heard would be dispatched again, and heard again,
   * without end.
   */
  readonly hear$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ask, answer, other),
        tap((action) => heard.push('n' in action ? `${action.type} ${action.n}` : action.type)),
      ),
    { dispatch: false },
  );
}

it('handlers that come late miss nothing, hear nothing twice, and keep the order', async () => {
  let arrive: (effects: Type<object>) => void = () => undefined;
  // The promise stays open until the test calls `arrive`, so actions can pile up in between.
  const load = vi.fn(() => new Promise<Type<object>>((resolve) => (arrive = resolve)));
  TestBed.configureTestingModule({
    providers: [provideStore(), provideEffects(), provideLateEffects(anyOf(ask), load)],
  });
  const store = TestBed.inject(Store);

  store.dispatch(other());
  expect(load).not.toHaveBeenCalled();
  store.dispatch(ask({ n: 1 }));
  store.dispatch(other());
  store.dispatch(ask({ n: 2 }));
  // The second `ask` starts no second load while the first is under way; it joins the list of
  // missed actions.
  expect(load).toHaveBeenCalledOnce();

  arrive(LateEffects);
  await eventually(() => expect(heard).toContain('answer 2'));
  store.dispatch(ask({ n: 3 }));
  // The `other` sent before the first `ask` is absent, as collecting starts with the action that
  // needs the handlers. `answer 1` is dispatched while the missed ones are replayed and goes to
  // the end of their list, hence after `ask 2`.
  expect(heard).toEqual(['ask 1', 'other', 'ask 2', 'answer 1', 'answer 2', 'ask 3', 'answer 3']);
});

it('a command whose handlers can’t be had fails, is never handled later, and can be repeated', async () => {
  let isOnline = false;
  const fetch = async (load: () => Promise<unknown>) => (isOnline ? load() : undefined);
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideEffects(),
      { provide: LateCodeService, useValue: { fetch } },
      provideLateEffects(anyOf(ask), async () => LateEffects, { ask, askFailure }),
    ],
  });
  const answers: unknown[] = [];
  TestBed.inject(Actions).subscribe((action) => answers.push(action));
  const store = TestBed.inject(Store);

  store.dispatch(ask({ n: 1 }));
  store.dispatch(other());
  // Three: `ask`, `other` and the failure. `other` is no command and gets no failure of its own.
  await eventually(() => expect(answers).toHaveLength(3));
  expect(answers.at(-1)).toEqual(askFailure({ n: 1, error: { status: 0, error: null } }));

  isOnline = true;
  store.dispatch(ask({ n: 2 }));
  await eventually(() => expect(heard).toEqual(['ask 2', 'answer 2']));
});
