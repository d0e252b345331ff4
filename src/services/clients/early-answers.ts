import { HttpInterceptorFn, HttpResponse } from '@angular/common/http';
import { inject, InjectionToken } from '@angular/core';
import { asapScheduler, catchError, from, map, of, subscribeOn } from 'rxjs';

interface EarlyAnswer {
  pedido: Promise<unknown>;
  /** Once they have arrived. */
  dados?: unknown;
  /** The `Authorization` it was asked with. What is the same for everybody has none. */
  quem?: string;
}

/** By address: what `index.html` has asked for while the program was on its way. */
export type EarlyAnswers = Map<string, EarlyAnswer>;
export const EARLY_ANSWERS = new InjectionToken<EarlyAnswers>('EarlyAnswers');

/**
 * Each answer serves once, and nobody but who has asked: whoever asks again wants to know how it is
 * now. Stands last, so that an early answer is treated like any other. What is there already is told
 * at once: the page is drawn with it, and not with placeholders first.
 */
export const earlyAnswersInterceptor: HttpInterceptorFn = (request, next) => {
  const answers = inject(EARLY_ANSWERS);
  const url = request.urlWithParams;
  const answer = answers.get(url);
  answers.delete(url);
  const quem = request.headers.get('Authorization');
  if (!answer || (answer.quem && answer.quem !== quem)) {
    // Handlers that come late hear at once what they have missed: what they take back is not asked.
    return next(request).pipe(subscribeOn(asapScheduler));
  }
  return (answer.dados ? of(answer.dados) : from(answer.pedido)).pipe(
    map((body) => new HttpResponse({ body, url })),
    catchError(() => next(request)),
  );
};
