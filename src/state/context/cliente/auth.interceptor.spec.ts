/*
 * Sends requests through Angular's HttpClient in a test shop and answers them by hand, mostly with
 * 401, to see what the interceptor does next. `open` stores the tokens and starts the shop, `get`
 * sends a request and notes its outcome in `done`, and `logouts` counts the logouts that followed.
 * The order of the answers matters in most tests, since the interceptor compares the token a
 * request was sent with to the one stored when the refusal arrives.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { openShop } from '../../../testing/customer-shop';
import { eventually } from '../../../testing/eventually';

/**
 * Longer than the sentence that the interceptor looks for, which shows that a part of the message
 * is enough.
 */
const ATTEMPTS =
  'Limite atingido. Por favor, utilize uma forma de pagamento na entrega ou entre em contato com o nosso atendimento.';

describe('AuthInterceptor', () => {
  let shop: ReturnType<typeof openShop>;
  let done: unknown[];

  // The tokens are stored before the shop opens, so whatever reads them at the start finds them.
  function open(tokens: Record<string, string>) {
    Object.entries(tokens).forEach(([key, token]) => localStorage.setItem(key, token));
    shop = openShop();
    done = [];
  }

  const get = (url: string, headers = {}) =>
    TestBed.inject(HttpClient)
      .get<{ ok: string }>(url, { headers })
      .subscribe({
        // Outcomes are noted in the order of arrival: the body's `ok` for a success, the status
        // for a failure.
        next: ({ ok }) => done.push(ok),
        error: ({ status }) => done.push(status),
      });
  // Answers the waiting logouts and returns how many there were, so a second call counts only new
  // ones. The 401 also shows that a refused logout doesn't set off another.
  const logouts = () => shop.answer('/loja/clientes/logout', {}, 401);
  const authorizations = (path: string) =>
    shop.pending(path).map(({ request }) => request.headers.get('Authorization'));

  // The rows give the precedence: the request's own header, then the customer's token, then the
  // store's. With none of them the header is still sent, with nothing after 'Bearer '.
  it.each([
    [{ 'orv-token': 'loja' }, {}, 'Bearer loja'],
    [{ 'orv-token': 'loja', 'cliente-token': 'ana' }, {}, 'Bearer ana'],
    [{ 'cliente-token': 'ana' }, { Authorization: 'Bearer operador' }, 'Bearer operador'],
    [{}, {}, 'Bearer '],
  ])('with %j and headers %j sends "%s"', (tokens, headers, expected) => {
    open({ ...tokens, 'sessao-id': 's1' } as Record<string, string>);
    get('/x', headers);
    const [{ request }] = shop.pending('/x');
    expect(request.headers.get('Authorization')).toBe(expected);
    expect(request.headers.get('sessao-id')).toBe('s1');
  });

  it('ends an expired login once, and says so, however many requests were refused', () => {
    open({ 'cliente-token': 'ana' });
    ['/a', '/b'].forEach((url) => get(url));
    shop.answer('/a', {}, 401);
    expect(logouts()).toBe(1);
    // The first refusal has removed the customer's token, so this one finds no login to end and
    // only reaches its caller.
    shop.answer('/b', {}, 401);
    expect(logouts()).toBe(0);
    expect(done).toEqual([401, 401]);
    expect(shop.toast.mock.calls).toEqual([['Você deve estar logado para acessar.', 2]]);
    expect(localStorage.getItem('cliente-token')).toBeNull();
  });

  // The first is spared for its address, which ends in /logar, the other two because their header
  // differs from 'Bearer ana'.
  it.each([
    ['a wrong password', '/filial/5/loja/logar', {}],
    ['an operator’s token', '/televendas/filiais', { Authorization: 'Bearer operador' }],
    ['an earlier token', '/x', { Authorization: 'Bearer bia' }],
  ])('ends no login for %s', (_, url, headers) => {
    open({ 'cliente-token': 'ana' });
    get(url, headers);
    shop.answer(url, {}, 401);
    expect(done).toEqual([401]);
    expect(logouts()).toBe(0);
  });

  it('ends no login for an answer that comes after the next one', () => {
    open({ 'cliente-token': 'ana' });
    get('/x');
    // The request left with 'ana'. Its refusal is compared with 'bia' and so says nothing about
    // the present login.
    TestBed.inject(ClienteTokenService).setToken('bia');
    shop.answer('/x', {}, 401);
    expect(logouts()).toBe(0);
  });

  it.each([
    ['sim', '/login'],
    ['nao', '/fale-conosco'],
  ] as const)('asks once how to pay when online attempts are used up: %s', async (answer, url) => {
    open({ 'cliente-token': 'ana' });
    shop.ask.mockResolvedValue(answer);
    ['/x', '/x', '/x'].forEach((path) => get(path));
    shop.answer('/x', { message: ATTEMPTS }, 401);
    expect(shop.ask).toHaveBeenCalledOnce();
    // The logout waits for the dialog's promise, so it can't be expected right after the answer.
    await eventually(() => expect(logouts()).toBe(1));
    expect(shop.navigate).toHaveBeenCalledWith(url, expect.anything());
  });

  it('logs in as the store once for all visitors’ requests, and repeats each once', () => {
    open({ 'orv-token': 'velho' });
    ['/a', '/b', '/c'].forEach((url) => get(url));
    // The first refusal empties the token and starts the login; the second joins it. That is why a
    // single login is answered below, and both requests go out again.
    shop.answer('/a', {}, 401);
    shop.answer('/b', {}, 401);
    expect(localStorage.getItem('orv-token')).toBe('');
    expect(shop.answer('/auth/loja/login', { data: 'novo' })).toBe(1);
    expect(localStorage.getItem('orv-token')).toBe('novo');

    // Refused later, when the new token is there already.
    shop.answer('/c', {}, 401);
    expect(shop.pending('/auth/loja/login')).toHaveLength(0);
    expect(authorizations('/c')).toEqual(['Bearer novo']);

    shop.answer('/a', { ok: 'a' });
    // A repeated request that is refused again goes to its caller as a 401, without another login.
    shop.answer('/b', {}, 401);
    expect(done).toEqual(['a', 401]);
  });

  it('hands on the refusal when the store can’t log in', () => {
    open({ 'orv-token': 'velho' });
    get('/a');
    shop.answer('/a', {}, 401);
    // The caller gets the 401 of its own request, not the 500 of a login it never asked for.
    shop.answer('/auth/loja/login', {}, 500);
    expect(done).toEqual([401]);
  });
});
