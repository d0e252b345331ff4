/*
 * Opens partner pages through a fake browser and a fake router, and checks where each kind of page
 * ends up. Without an `iframeId` the address is checked and handed to the browser, whose closing
 * is sent by hand; with one, the router leads to a screen of the shop or to the login.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { pluginEvents } from '../../testing/plugin-events';
import { ClienteTokenService } from '../store/cliente-token.service';
import { browserPlugins } from './browser-plugins';
import { IframeService } from './iframe.service';
import { PhonePlugins } from './phone-plugins';

describe('IframeService', () => {
  const events = pluginEvents();
  const open = vi.fn();
  const openErrorMessage = vi.fn();
  // Hands back its arguments as a list, so the address of the login page can be compared as plain
  // data.
  const createUrlTree = (...page: unknown[]) => page;
  const router = { createUrlTree, navigate: vi.fn(), navigateByUrl: vi.fn() };
  let token: string;
  let service: IframeService;
  let closed: number;

  beforeEach(() => {
    // The mocks are created once for all tests, so their recorded calls must go before the next
    // one counts its own.
    vi.resetAllMocks();
    const plugins = browserPlugins();
    const browser = { ...plugins.browser, ...events, open };
    TestBed.configureTestingModule({
      providers: [
        { provide: PhonePlugins, useValue: { ...plugins, browser } },
        { provide: Router, useValue: router },
        { provide: DialogService, useValue: { perguntar: async () => 'sim' } },
        { provide: MessageService, useValue: { openErrorMessage } },
        { provide: ClienteTokenService, useValue: { getToken: () => token } },
      ],
    });
    token = '';
    closed = 0;
    service = TestBed.inject(IframeService);
    service.closed$.subscribe(() => closed++);
  });

  // Each opening replaces the listener of the one before: two openings and one closing give a
  // count of 1, not 2.
  it('hears each closing once, however many pages were opened, and leads home once', async () => {
    await service.open('https://parceiro/1');
    await service.open('https://parceiro/2');
    expect(open).toHaveBeenLastCalledWith({ url: 'https://parceiro/2' });
    events.send('browserFinished');
    expect(router.navigateByUrl.mock.calls).toEqual([['/']]);
    expect(closed).toBe(1);

    await service.open('https://parceiro/3', { navigateHomeOnClose: false });
    events.send('browserFinished');
    await service.open('https://parceiro/4');
    // Does what a link does that opens another screen meanwhile: the closing is still announced,
    // the count going from 2 to 3, but nobody is led home.
    service.navigateHome = false;
    events.send('browserFinished');
    expect(router.navigateByUrl).toHaveBeenCalledOnce();
    expect(closed).toBe(3);
  });

  // Refused before the browser is touched, with one message to the customer.
  it.each(['', 'javascript:alert(1)', 'file:///etc/hosts'])('never opens "%s"', async (url) => {
    await service.open(url);
    expect(open).not.toHaveBeenCalled();
    expect(openErrorMessage).toHaveBeenCalledOnce();
  });

  // The same call goes two ways by the token, which the fake reads at each call: empty, the
  // dialog's `sim` leads to the login with the way back `iframe/7`; filled, the screen opens
  // directly.
  it('shows an embedded page in the shop, after the login where it needs one', async () => {
    const options = { iframeId: 7, isLoginRequired: true };
    await service.open('https://parceiro', options);
    const login = [['/login'], { queryParams: { redirectTo: 'iframe/7' } }];
    expect(router.navigateByUrl).toHaveBeenLastCalledWith(login);
    token = 'abc';
    await service.open('https://parceiro', options);
    expect(router.navigate).toHaveBeenLastCalledWith(['/iframe', 7]);
    expect(open).not.toHaveBeenCalled();
  });
});
