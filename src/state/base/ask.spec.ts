/*
 * Tests how a command sent with `ask` gets its outcome from an effect made with `answer`. Each
 * request is a `Subject` kept in `answers` by the command's id, so a test decides when and in
 * which order replies come. The three effects differ in how they treat several commands: side by
 * side, the latest alone, or one at a time.
 */
import { inject, Service } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, provideEffects } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { createAction, props, provideStore, Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { answer, ask, latestAlone, oneAtATime } from './ask';
import { logoutSuccess } from './logout';

const buy = createAction('buy', props<{ id: number }>());
const find = createAction('find', props<{ id: number }>());
const send = createAction('send', props<{ id: number }>());
const done = createAction('done', props<{ id: number }>());
const refused = createAction('refused', props<{ error: Failure }>());

/** What the back end says to each request, when the test wants it. */
let answers: Record<number, Subject<number>>;

/**
 * The `Subject` is made when the effect handles the command, which happens during the dispatch, so
 * a test can use `answers[id]` right after `askFor`. A dropped command never gets one.
 */
const reply = ({ id }: { id: number }) =>
  (answers[id] = new Subject()).pipe(
    mapResponse({
      // This `id` is the value that the test emits, not the command's, so the tests emit the same
      // number that they asked with.
      next: (id) => done({ id }),
      error: (error: Failure) => refused({ error }),
    }),
  );

@Service()
class Effects {
  private readonly actions$ = inject(Actions);
  readonly buy$ = createEffect(() => this.actions$.pipe(answer(buy, reply)));
  readonly find$ = createEffect(() => this.actions$.pipe(answer(find, latestAlone(reply))));
  readonly send$ = createEffect(() => this.actions$.pipe(answer(send, oneAtATime(reply))));
}

describe('a command that is awaited', () => {
  let store: Store;
  const askFor = (command: typeof buy | typeof find | typeof send, id: number) =>
    ask(store, command({ id }), done);

  beforeEach(() => {
    answers = {};
    TestBed.configureTestingModule({ providers: [provideStore(), provideEffects(Effects)] });
    store = TestBed.inject(Store);
  });

  it('gets its own answer, in whatever order they come', async () => {
    const failure: Failure = { status: 400, error: 'no' };
    const outcomes = Promise.all([1, 2, 3].map((id) => askFor(buy, id)));
    // Replies come in the order 3, 1, 2, while the outcomes are expected in the order 1, 2, 3:
    // each promise is tied to its own command, although all three share the type `buy`.
    answers[3].next(3);
    answers[1].error(failure);
    answers[2].next(2);
    expect(await outcomes).toEqual([
      { failure },
      { answer: done({ id: 2 }) },
      { answer: done({ id: 3 }) },
    ]);
  });

  it('is told when another has taken its place, or goes before it', async () => {
    const former = askFor(find, 1);
    // The second `find` ends the handling of the first, whose `finalize` calls `giveUp`; that is
    // why `former` resolves to `{}` before any reply.
    const latest = askFor(find, 2);
    expect(await former).toEqual({});
    answers[2].next(2);
    expect(await latest).toEqual({ answer: done({ id: 2 }) });

    const first = askFor(send, 3);
    // Command 3 is still being handled, so 4 gets `EMPTY`, which completes at once and resolves to
    // `{}` without a request.
    expect(await askFor(send, 4)).toEqual({});
    answers[3].next(3);
    expect(await first).toEqual({ answer: done({ id: 3 }) });
  });

  it('is nobody’s after a logout', async () => {
    const outcome = askFor(buy, 1);
    store.dispatch(logoutSuccess({}));
    // The logout unsubscribes from the request itself rather than just ignoring its reply.
    expect(answers[1].observed).toBe(false);
    expect(await outcome).toEqual({});
  });

  it('that nobody will answer is named while developing', () => {
    // Has to come before `ask`, which sets its check with `setTimeout`; otherwise the test would
    // have to wait the full 20 seconds.
    vi.useFakeTimers();
    const error = vi.spyOn(console, 'error').mockReturnValue();
    void askFor(buy, 1);
    // No effect is made with `answer` for `refused`, so it is the one to be reported. `buy` has no
    // reply by then either, but its type was registered when its effect was made.
    void ask(store, refused({ error: { status: 0, error: null } }), done);
    vi.runAllTimers();
    expect(error.mock.calls).toEqual([[expect.stringContaining('"refused"')]]);
  });
});
