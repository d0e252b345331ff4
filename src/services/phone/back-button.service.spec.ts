/*
 * Puts layers on top of each other at an address, presses the back button once and compares what
 * happened with the one effect expected. The services around the button are fakes whose actions
 * write their own description into a list, so a second effect would fail the comparison as surely
 * as a wrong one. The press reaches the service through the listener it registers with the plugin.
 */
import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { DialogService } from '@ui/dialog/dialog.service';
import { ModalService } from '@ui/modal/modal.service';
import { PageService } from '@ui/page/page.service';
import { pluginEvents } from '../../testing/plugin-events';
import { BackButtonService } from './back-button.service';
import { browserPlugins } from './browser-plugins';
import { CodeScannerService } from './code-scanner.service';
import { PhonePlugins } from './phone-plugins';

describe('the back button of the phone', () => {
  // Rows with two layers fix the order: scanner, dialog, modal, page. `/home?cd=2` counts as
  // `/home` since the query is cut off, while `/entrega-retirada/1` is not the handler's exact
  // path and steps back.
  it.each([
    // what is open, the address, what one press does
    [['scanner', 'dialog'], '/home', 'end the scan'],
    [['dialog', 'modal'], '/home', 'close the dialog'],
    [['modal', 'page'], '/home', 'close the modal'],
    [['page'], '/cadastrar', 'close the page'],
    [['cover'], '/ofertas', 'do nothing'],
    [[], '/home?cd=2', 'leave the app'],
    [[], '/loja', 'leave the app'],
    [[], '/entrega-retirada', 'ask the screen'],
    [[], '/entrega-retirada/1', 'step back'],
  ])('with %j open on %s: %s', (open, url, expected) => {
    // The service searches the real document for the inert cover, so the other rows must clear
    // what an earlier row left there.
    document.body.innerHTML = open.includes('cover') ? '<p class="orv-container" inert></p>' : '';
    const done: string[] = [];
    const does = (what: string) => () => void done.push(what);
    const events = pluginEvents();
    const plugins = browserPlugins();
    const app = { ...plugins.app, ...events, exitApp: async () => does('leave the app')() };
    const overlay = (name: string) => ({ isOpened: () => open.includes(name) });
    TestBed.configureTestingModule({
      providers: [
        { provide: PhonePlugins, useValue: { ...plugins, app } },
        { provide: Router, useValue: { url } },
        { provide: Location, useValue: { back: does('step back') } },
        {
          provide: CodeScannerService,
          useValue: { isScanning: () => open.includes('scanner'), exitScan: does('end the scan') },
        },
        {
          provide: DialogService,
          useValue: { ...overlay('dialog'), clearIfAllowed: does('close the dialog') },
        },
        {
          provide: ModalService,
          useValue: { ...overlay('modal'), clearIfAllowed: does('close the modal') },
        },
        {
          provide: PageService,
          useValue: { ...overlay('page'), closePage: does('close the page') },
        },
      ],
    });
    const service = TestBed.inject(BackButtonService);
    // Registered for each row, though only the row with exactly this path and nothing open may run
    // it.
    service.addRouteHandler('/entrega-retirada', does('ask the screen'));
    service.registerListener();

    events.send('backButton');
    expect(done.length ? done : ['do nothing']).toEqual([expected]);
  });
});
