/*
 * Exercises login and logout from the facade down to storage, requests and navigation. A login
 * needs two answers in order: the token, then the customer record read with it, and only after the
 * second does isLogged$ turn true. The tests stop between these steps to check failures, retries,
 * a logout in mid-flight and a login that replaces another. Later cases cover what happens to
 * credentials kept by the phone.
 */
import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { LGPD_ACEITE_COOKIE_KEY } from '@core/storage/storage';
import { Store } from '@ngrx/store';
import { BiometricsService } from '@services/phone/biometrics.service';
import { firstValueFrom } from 'rxjs';
import { openShop } from '../../../testing/customer-shop';
import { eventually } from '../../../testing/eventually';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { ClienteFacade } from './cliente.facade';

const LOGIN = { usuario: 'ana@loja', password: 'segredo' };
const ANA = { id: 10, nome: 'Ana' };

describe('login and logout', () => {
  let shop: ReturnType<typeof openShop>;
  let cliente: ClienteFacade;
  const logged = () => firstValueFrom(cliente.isLogged$);

  function open() {
    shop = openShop();
    cliente = TestBed.inject(ClienteFacade);
  }

  // Answers only the token request. The customer record stays pending, so a test can decide
  // whether it arrives, fails or is cancelled.
  function logIn(redirectTo?: string) {
    cliente.login(LOGIN, redirectTo);
    shop.answer('/filial/5/loja/logar', { data: 'token-ana' });
  }

  beforeEach(() => open());

  it('stores the token before it tells anybody, and loads the customer', async () => {
    localStorage.setItem(LGPD_ACEITE_COOKIE_KEY, 'true');
    // The assertion sits inside the mock so that it runs at the very moment of navigation. Checked
    // afterwards, it would also pass if the token were stored too late for the page being opened.
    shop.navigate.mockImplementation(() => {
      expect(localStorage.getItem('cliente-token')).toBe('token-ana');
      return Promise.resolve(true);
    });
    logIn('/minhas-listas');
    expect(shop.navigate).toHaveBeenCalledWith('/minhas-listas', expect.anything());
    // The consent stored above must be sent to the account exactly once.
    expect(shop.answer('/aceite_cookies/')).toBe(1);
    // The token alone does not count as logged in; the record has to be there too.
    expect(await logged()).toBe(false);

    shop.answer('/loja/cliente/index', { data: ANA });
    expect(await logged()).toBe(true);
    expect(await firstValueFrom(cliente.loading$)).toBe(false);
    expect(shop.pending('/termos_uso/aprovacao_pendente')).toHaveLength(1);
  });

  // Columns are the status, the body, the dialog's title and its cancel label. The third row shows
  // that a 200 with success false is treated as a failure as well.
  it.each([
    [
      'wrong password',
      401,
      { errorCode: 'x', error: 'Autorização negada. Credenciais inválidas.' },
      'Login Inválido',
      '',
    ],
    ['another refusal', 401, { error: 'Não' }, 'Ops! Algo deu errado', 'Contatar suporte'],
    [
      'a refusal',
      200,
      { success: false, error: 'Bloqueado' },
      'Ops! Algo deu errado',
      'Contatar suporte',
    ],
    ['no body', 502, null, 'Erro de comunicação', 'Contatar suporte'],
  ])('explains a failure: %s', async (_, status, body, title, buttonCancelText) => {
    // The answer nao leads to the contact page in each of the rows.
    shop.ask.mockResolvedValue('nao');
    cliente.login(LOGIN);
    shop.answer('/logar', body, status);
    expect(shop.ask).toHaveBeenCalledWith(expect.objectContaining({ title, buttonCancelText }));
    expect(await firstValueFrom(cliente.error$)).toBeTruthy();
    expect(shop.navigate).toHaveBeenCalledWith('/fale-conosco');
  });

  it('lets the customer of a partner create a password', async () => {
    shop.ask.mockResolvedValue('sim');
    cliente.login(LOGIN);
    shop.answer('/logar', { error: { marketplace: '<b>Feira</b>' } }, 400);
    // The partner's name comes from the server, so its markup must reach the dialog escaped.
    expect(shop.ask.mock.lastCall?.[0].subTitle).toContain('&lt;b&gt;Feira');
    await eventually(() => expect(shop.navigate).toHaveBeenCalledWith('/clientes/redefinirSenha'));
  });

  it('logs out at once, without waiting for the server', async () => {
    // Four entries are planted and the login adds the customer's token. Only orv-token, which
    // belongs to the branch, may survive the logout.
    localStorage.setItem('orv-token', 'token-loja');
    localStorage.setItem('codigo-compartilhamento-lista', 'abc');
    localStorage.setItem('preferencias', '{"clienteId":10}');
    localStorage.setItem('sessao-id', 'da-ana');
    logIn();
    shop.answer('/loja/cliente/index', { data: ANA });
    // Drops the navigation made by the login, so that the list below holds just the one from the
    // logout.
    shop.navigate.mockClear();

    cliente.logout('/login');
    // The logout request has not been answered at this point, so the state cannot have waited for
    // it.
    expect(await logged()).toBe(false);
    expect(shop.navigate.mock.calls).toEqual([['/login', { replaceUrl: true }]]);
    expect(Object.keys(localStorage)).toEqual(['orv-token']);
    // The next visitor's session is asked for as the branch, not as the customer who left.
    const [sessao] = shop.pending('/sessao_cliente');
    expect(sessao.request.headers.get('Authorization')).toBe('Bearer token-loja');
    const [logout] = shop.pending('/loja/clientes/logout');
    // The token is gone from storage by now, yet the request must carry it, or the server could
    // not tell whose session to end.
    expect(logout.request.headers.get('Authorization')).toBe('Bearer token-ana');
    // What belongs to the branch stays.
    expect(await firstValueFrom(TestBed.inject(ParametrosFacade).pinAtivo$)).toBe(false);
  });

  // The last column is a function because the event or the passing of time must happen inside the
  // test, after the failed read.
  it.each([
    ['when the connection is back', () => window.dispatchEvent(new Event('online'))],
    ['after a while', () => vi.advanceTimersByTime(5000)],
  ])('reads the customer again %s', async (_, wait) => {
    // Has to come before the login, so that a timer started by the failed read is a fake one and
    // can be advanced by 5000 ms.
    vi.useFakeTimers();
    logIn();
    shop.answer('/loja/cliente/index', null, 500);
    expect(await logged()).toBe(false);
    wait();
    shop.answer('/loja/cliente/index', { data: ANA });
    expect(await logged()).toBe(true);
  });

  it('opens the page that was asked for when the login turns out to have expired', () => {
    localStorage.setItem('cliente-token', 'velho');
    // Sets the address without a router navigation, as when a link is opened with an old token in
    // storage. A logout without a target must lead back to that same address.
    TestBed.inject(Location).go('/produto/1101');
    cliente.logout();
    expect(shop.navigate).toHaveBeenLastCalledWith('/produto/1101', expect.anything());
  });

  it('forgets a record that arrives after the logout', async () => {
    logIn();
    // Taken before the logout, while the request is in flight, so that its cancellation can be
    // seen afterwards.
    const [record] = shop.pending('/loja/cliente/index');
    cliente.logout();
    expect(record.cancelled).toBe(true);
    expect(await firstValueFrom(TestBed.inject(Store))).toMatchObject({
      cliente: { status: 'pending', data: { cliente: null, token: null } },
    });
  });

  it('ends the login that another one replaces, with all that was known of the customer', async () => {
    logIn();
    shop.answer('/loja/cliente/index', { data: ANA });
    shop.navigate.mockClear();
    // Records each customer the stream delivers. The undefined between 10 and 11 proves that the
    // first customer's data is cleared before the second record arrives, so the two never mix.
    const seen: (number | undefined)[] = [];
    cliente.cliente$.subscribe((cliente) => seen.push(cliente?.id));

    cliente.login(LOGIN, '/minhas-listas');
    shop.answer('/filial/5/loja/logar', { data: 'token-bia' });
    shop.answer('/loja/cliente/index', { data: { id: 11 } });
    expect(seen).toEqual([10, undefined, 11]);
    expect(shop.navigate.mock.calls).toEqual([['/minhas-listas', { replaceUrl: true }]]);
    // Unlike a logout, a replacing login must not ask for a visitor's session in between.
    expect(shop.pending('/sessao_cliente')).toEqual([]);
  });

  // Columns are the user name already kept, whether biometrics can be used, the answer, the
  // credentials expected to be saved and the number of deletions. Refusing with nao removes what
  // was kept for bia@loja, while dismissing the question changes nothing. In the last row a dialog
  // still appears, but sim saves nothing.
  it.each([
    ['nothing stored, and yes', undefined, true, 'sim', ['ana@loja', 'segredo'], 0],
    ['somebody else stored, and no', 'bia@loja', true, 'nao', undefined, 1],
    ['the question dismissed', undefined, true, 'fechou', undefined, 0],
    ['no finger enrolled', undefined, false, 'sim', undefined, 0],
  ] as const)(
    'offers the login by biometrics: %s',
    async (_, username, available, answer, stored, deleted) => {
      const biometrics = TestBed.inject(BiometricsService);
      const set = vi.spyOn(biometrics, 'setCredentials').mockResolvedValue(true);
      const remove = vi.spyOn(biometrics, 'deleteCredentials').mockResolvedValue(true);
      // Without a user name this resolves to undefined, which stands for a phone that has kept
      // nothing.
      vi.spyOn(biometrics, 'getCredentials').mockResolvedValue(
        username && { username, password: 'x' },
      );
      vi.spyOn(biometrics, 'isAvailable').mockResolvedValue(available);
      vi.spyOn(biometrics, 'isAvailableButNotSet').mockResolvedValue(!available);
      shop.ask.mockResolvedValue(answer);
      logIn();
      await eventually(() => expect(shop.ask).toHaveBeenCalledOnce());
      // The dialog has been called but its answer is handled one step later, so the pending
      // promise callbacks get a turn before the calls are checked.
      await Promise.resolve();
      // lastCall is undefined when nothing was saved, which matches the rows that expect
      // undefined.
      expect(set.mock.lastCall).toEqual(stored);
      expect(remove).toHaveBeenCalledTimes(deleted);
    },
  );

  it('replaces a password that the phone has kept, without asking', async () => {
    const biometrics = TestBed.inject(BiometricsService);
    const set = vi.spyOn(biometrics, 'setCredentials').mockResolvedValue(true);
    // Same user name with an older password: consent was given before, so the new password
    // replaces it and no dialog may open.
    vi.spyOn(biometrics, 'getCredentials').mockResolvedValue({
      username: 'ana@loja',
      password: 'antiga',
    });
    logIn();
    await eventually(() => expect(set).toHaveBeenCalledWith('ana@loja', 'segredo'));
    expect(shop.ask).not.toHaveBeenCalled();
  });
});
