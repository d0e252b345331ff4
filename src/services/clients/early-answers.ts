import { HttpInterceptorFn, HttpResponse } from '@angular/common/http';
import { catchError, from, map, of } from 'rxjs';

interface EarlyAnswer {
  pedido: Promise<unknown>;
  /** Once they have arrived. */
  dados?: unknown;
}

interface EarlyWindow {
  /** Answers by address that `public/inicio.js` asks for before the program has arrived. */
  respostas?: Map<string, EarlyAnswer>;
}

/** Each answer serves once: whoever asks again wants to know how it is now. */
export function takeEarlyAnswer(url: string) {
  const { respostas } = window as EarlyWindow;
  const answer = respostas?.get(url);
  respostas?.delete(url);
  return answer;
}

/**
 * Stands last, so that an early answer is treated like any other. What is there already is told at
 * once: the page is drawn with it, and not with placeholders first.
 */
export const earlyAnswersInterceptor: HttpInterceptorFn = (request, next) => {
  const answer = takeEarlyAnswer(request.urlWithParams);
  if (!answer) return next(request);
  return (answer.dados ? of(answer.dados) : from(answer.pedido)).pipe(
    map((body) => new HttpResponse({ body, url: request.urlWithParams })),
    catchError(() => next(request)),
  );
};
