import { TestBed } from '@angular/core/testing';
import { openShop } from '../../../testing/customer-shop';
import { AuthService } from './auth.service';

describe('AuthService', () => {
  let shop: ReturnType<typeof openShop>;
  let tabs: EventTarget & { postMessage: ReturnType<typeof vi.fn> };
  let auth: AuthService;
  const stored = () => localStorage.getItem('cliente-token');
  const hear = (channel: EventTarget, data: string) =>
    channel.dispatchEvent(new MessageEvent('message', { data }));
  const loads = () =>
    shop.pending('/loja/cliente/index').map((load) => {
      load.flush({ data: { id: 1 } });
      return load.request.headers.get('Authorization');
    });

  beforeEach(() => {
    localStorage.clear();
    tabs = Object.assign(new EventTarget(), { postMessage: vi.fn() });
    vi.stubGlobal('BroadcastChannel', function () {
      return tabs;
    });
    shop = openShop();
    auth = TestBed.inject(AuthService);
  });
  afterEach(() => vi.unstubAllGlobals());

  it.each([
    ['nao', 1],
    ['sim', 0],
    ['fechou', 0],
  ] as const)('logs out all tabs only on the answer "nao": %s', async (answer, times) => {
    shop.ask.mockResolvedValue(answer);
    await auth.logout();
    expect(shop.channel.postMessage).toHaveBeenCalledTimes(times);
    expect(shop.pending('/loja/clientes/logout')).toHaveLength(times);
  });

  it('follows a logout and the login after it, and leaves the new token alone', () => {
    localStorage.setItem('cliente-token', 'ana');
    hear(shop.channel, 'login');
    expect(loads()).toEqual(['Bearer ana']);

    hear(shop.channel, 'logout');
    localStorage.setItem('cliente-token', 'bia');
    hear(shop.channel, 'login');
    expect(loads()).toEqual([]);
    shop.answer('/loja/clientes/logout');
    expect(stored()).toBe('bia');
    expect(loads()).toEqual(['Bearer bia']);
  });

  it('waits for the token of a login that it has heard of', () => {
    hear(shop.channel, 'login');
    expect(loads()).toEqual([]);
    localStorage.setItem('cliente-token', 'ana');
    window.dispatchEvent(new StorageEvent('storage', { key: 'cliente-token', newValue: 'ana' }));
    expect(loads()).toEqual(['Bearer ana']);
  });

  it('answers a new tab, and loads nothing again because of it', () => {
    expect(tabs.postMessage).toHaveBeenLastCalledWith('first-tab');
    localStorage.setItem('cliente-token', 'ana');
    hear(tabs, 'duplicate-tab');
    expect(loads()).toEqual(['Bearer ana']);

    hear(tabs, 'first-tab');
    expect(tabs.postMessage).toHaveBeenLastCalledWith('duplicate-tab');
    hear(tabs, 'duplicate-tab');
    expect(loads()).toEqual([]);
  });
});
