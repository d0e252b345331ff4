import { MonoTypeOperatorFunction, retry, throwError, timer } from 'rxjs';
import { type Failure, semResposta } from './failure';

/** Before the shop asks again for what had no answer; a back end in trouble less and less often. */
export const RETRY_PAUSE = 2000;

/** Asks again by itself while there is no answer. A refusal is one. */
export const askAgain = <T>(times: number): MonoTypeOperatorFunction<T> =>
  retry({
    count: times,
    delay: (failure: Failure) =>
      semResposta(failure) ? timer(RETRY_PAUSE) : throwError(() => failure),
  });
