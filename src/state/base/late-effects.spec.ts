import { inject, Service, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, createEffect, ofType, provideEffects } from '@ngrx/effects';
import { createAction, props, provideStore, Store } from '@ngrx/store';
import { map, tap } from 'rxjs';
import { anyOf, provideLateEffects } from './late-effects';

const ask = createAction('ask', props<{ n: number }>());
const answer = createAction('answer', props<{ n: number }>());
const other = createAction('other');

const heard: string[] = [];

@Service()
class LateEffects {
  private readonly actions$ = inject(Actions);
  readonly answer$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ask),
      map(({ n }) => answer({ n })),
    ),
  );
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
  expect(load).toHaveBeenCalledOnce();

  arrive(LateEffects);
  await vi.waitFor(() => expect(heard).toContain('answer 2'));
  store.dispatch(ask({ n: 3 }));
  expect(heard).toEqual(['ask 1', 'other', 'ask 2', 'answer 1', 'answer 2', 'ask 3', 'answer 3']);
});
