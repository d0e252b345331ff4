/*
 * Plays the part of another browser tab that changes the shared login, and checks whether this tab
 * takes the login over, goes on quietly or starts anew. `inOtherTab` changes the storage and sends
 * the event, and `answerRecords` then answers the request for the customer's record, on whose id
 * the decision rests. `startAnew` is a mock, so a new start is only counted.
 */
import { TestBed } from '@angular/core/testing';
import { StartAnew } from '@core/navigation/start-anew';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { openShop } from '../../../testing/customer-shop';
import { AuthService } from './auth.service';
import { ClienteFacade } from './cliente.facade';

describe('AuthService', () => {
  let shop: ReturnType<typeof openShop>;
  let auth: AuthService;
  const startAnew = vi.fn();

  /** What another tab does to the device's login; without a token it logs out. */
  async function inOtherTab(token?: string) {
    if (token) localStorage.setItem('cliente-token', token);
    else localStorage.removeItem('cliente-token');
    // Browsers send this event only to the other tabs, so a change made in the test's own window
    // has to be announced by hand.
    window.dispatchEvent(new StorageEvent('storage', { key: 'cliente-token' }));
    await settle();
  }
  // A timer runs after the promises already waiting, which lets the service finish its chain of
  // awaits.
  const settle = () => new Promise((resolve) => setTimeout(resolve));
  /** Answers the requests for a customer's record, and tells whose tokens they carried. */
  async function answerRecords(id: number) {
    const tokens = shop.pending('/loja/cliente/index').map((request) => {
      request.flush({ data: { id } });
      return request.request.headers.get('Authorization');
    });
    await settle();
    return tokens;
  }
  const clienteId = async () =>
    (await firstValueFrom(TestBed.inject(ClienteFacade).cliente$))?.id ?? null;

  beforeEach(() => {
    startAnew.mockClear();
    // The override must come before the service is created, which picks up `StartAnew` at once.
    TestBed.overrideProvider(StartAnew, { useValue: startAnew });
    shop = openShop();
    // Creating the service is enough: its constructor starts listening to the other tabs.
    auth = TestBed.inject(AuthService);
  });

  // The dialog's confirm button means staying, so 'nao' is the answer that logs out. Closing the
  // dialog counts as staying.
  it.each([
    ['nao', 1],
    ['sim', 0],
    ['fechou', 0],
  ] as const)('logs out only on the answer "nao": %s', async (answer, times) => {
    await inOtherTab('ana');
    await answerRecords(1);
    shop.ask.mockResolvedValue(answer);
    await auth.logout();
    await settle();
    expect(shop.pending('/loja/clientes/logout')).toHaveLength(times);
    expect(localStorage.getItem('cliente-token')).toBe(times ? null : 'ana');
  });

  it.each([
    ['the customer has logged out', undefined],
    ['another customer has logged in', 'bia'],
  ])('takes over a login, and starts anew once %s', async (_, token) => {
    await inOtherTab('ana');
    expect(await answerRecords(1)).toEqual(['Bearer ana']);
    expect(await clienteId()).toBe(1);
    expect(startAnew).not.toHaveBeenCalled();

    await inOtherTab(token);
    // The record asked for with 'bia' has id 2, while this tab shows customer 1, hence the new
    // start. Without a token there is nobody to ask about.
    expect(await answerRecords(2)).toEqual(token ? ['Bearer bia'] : []);
    expect(startAnew).toHaveBeenCalledOnce();
    expect(localStorage.getItem('cliente-token')).toBe(token ?? null);
    // This tab only follows: it sends no logout of its own.
    expect(shop.pending('/loja/clientes/logout')).toEqual([]);
  });

  it('starts anew when an operator has ended the session', () => {
    // A null key is what browsers report when the whole storage has been cleared.
    window.dispatchEvent(new StorageEvent('storage', { key: null }));
    expect(startAnew).toHaveBeenCalledOnce();
  });

  it('goes on with a new token of the same customer without a change on screen', async () => {
    await inOtherTab('ana');
    await answerRecords(1);
    const before = await firstValueFrom(TestBed.inject(Store));

    await inOtherTab('ana-2');
    expect(await answerRecords(1)).toEqual(['Bearer ana-2']);
    // The very same state object: no reducer has changed anything, so nothing is drawn again.
    expect(await firstValueFrom(TestBed.inject(Store))).toBe(before);
    expect(startAnew).not.toHaveBeenCalled();
    expect(shop.pending('/loja/cliente/index')).toEqual([]);
  });
});
