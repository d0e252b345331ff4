/*
 * Shows when an answer kept in EARLY_ANSWERS stands in for a request and when the backend is asked
 * after all. `begin` must run first, since it configures the injector from which `ask` and `serve`
 * take their services.
 */
import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { EARLY_ANSWERS, earlyAnswersInterceptor } from './early-answers';

const OFERTAS = '/ofertas';
const VISITANTE = 'Bearer visitante';
const ANA = 'Bearer ana';

describe('early answers', () => {
  const ask = (Authorization: string) =>
    firstValueFrom(TestBed.inject(HttpClient).get(OFERTAS, { headers: { Authorization } }));

  const begin = (pedido: Promise<unknown>, quem?: string) =>
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([earlyAnswersInterceptor])),
        provideHttpClientTesting(),
        { provide: EARLY_ANSWERS, useValue: new Map([[OFERTAS, { pedido, quem }]]) },
      ],
    });

  // The request does not reach the backend at once: the interceptor passes it on through
  // `asapScheduler`, or only after the early promise has failed. Until then `match` finds nothing
  // and the wait goes on.
  const serve = async (body: string) =>
    (await vi.waitUntil(() => TestBed.inject(HttpTestingController).match(OFERTAS)[0])).flush(body);

  it('serve once, then it is asked how things are now', async () => {
    begin(Promise.resolve('cedo'), VISITANTE);
    expect(await ask(VISITANTE)).toBe('cedo');
    // Not awaited yet, because this answer comes only with the `serve` that follows.
    const next = ask(VISITANTE);
    await serve('agora');
    expect(await next).toBe('agora');
  });

  // Each row gives who the early answer was asked for and who asks now. The last row has the same
  // person twice, so it passes that check and gets to the backend through `catchError`. The
  // promises are made inside functions so that the rejected one does not exist unhandled before
  // its test runs.
  it.each([
    ['after a login', () => Promise.resolve('cedo'), VISITANTE, ANA],
    ['after a logout', () => Promise.resolve('cedo'), ANA, VISITANTE],
    ['where the service failed', () => Promise.reject(new Error('503')), ANA, ANA],
  ])('serve nobody %s', async (_, pedir, quem, agora) => {
    begin(pedir(), quem);
    const answer = ask(agora);
    await serve('agora');
    expect(await answer).toBe('agora');
  });
});
