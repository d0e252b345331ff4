/*
 * Drives PushNotificationService by sending the plug-in's events by hand and watching where they
 * end: in a navigation, a dialog, a toast or a call to the back end. `start` builds the module,
 * empties what an earlier test left behind and initializes the service, so each test calls it
 * before sending an event. The branch is a signal that begins undefined, which lets a test decide
 * when the back end may be told of the phone.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Plataforma } from '@core/enums';
import { Storage } from '@core/storage/storage';
import { DialogService } from '@ui/dialog/dialog.service';
import { of } from 'rxjs';
import { eventually } from '../../testing/eventually';
import { pluginEvents } from '../../testing/plugin-events';
import { WsService } from '../clients/ws.service';
import { ClienteTokenService } from '../store/cliente-token.service';
import { ClienteWsService } from '../ws/cliente-ws.service';
import { NotificacaoWsService } from '../ws/notificacao-ws.service';
import { browserPlugins } from './browser-plugins';
import { PhonePlugins } from './phone-plugins';
import { PushNotificationService } from './push-notification.service';

describe('PushNotificationService', () => {
  // One event source serves all tests, so `start` removes its listeners; otherwise the service of
  // an earlier test would answer too.
  const events = pluginEvents();
  const perguntar = vi.fn();
  // A single object stands in for both back-end services. Its answers complete at once, so a call
  // can be checked without waiting for it.
  const sent = {
    saveToken: vi.fn((..._: unknown[]) => of(null)),
    setNotificationRead: vi.fn((_: number) => of(null)),
    setNotificationReadByClient: vi.fn((_: number) => of(null)),
    registrarDispositivo: vi.fn((..._: unknown[]) => of(null)),
  };
  const filialId = signal<number | undefined>(undefined);

  async function start(platform: Plataforma) {
    vi.clearAllMocks();
    void events.removeAllListeners();
    filialId.set(undefined);
    // A new body also drops any toast that an earlier test has left.
    document.body.innerHTML = '<div id="component-injector-target"></div>';
    const plugins = browserPlugins();
    // The events replace the listener methods, while the permission methods remain the browser's.
    const push = { ...plugins.push, ...events };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: PhonePlugins, useValue: { ...plugins, platform, push } },
        { provide: DialogService, useValue: { perguntar } },
        { provide: WsService, useValue: { filialId } },
        { provide: ClienteWsService, useValue: sent },
        { provide: NotificacaoWsService, useValue: sent },
      ],
    });
    // A stored "abc" from an earlier test would make the service take the same address for an old
    // one and send nothing. It therefore has to go before the service starts.
    TestBed.inject(Storage).clear();
    // `navigate` ends in `navigateByUrl`, so this one spy sees every navigation of the service. It
    // also keeps the router, which has no routes here, from failing.
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const service = TestBed.inject(PushNotificationService);
    await service.initialize();
  }

  // The router passes a UrlTree, and turning it into text gives the path to compare.
  const opened = () =>
    vi.mocked(TestBed.inject(Router).navigateByUrl).mock.calls.map(([url]) => String(url));

  const json = JSON.stringify;
  // One date far ahead and one in the past, so that the outcome doesn't depend on the day of the
  // run.
  const later = '2999-12-31T00:00:00.000Z';
  const before = '2020-12-31T00:00:00.000Z';
  const natal = { id: 3, slug: 'natal' };
  const kit = { oferta_id: 7, tag: 'kit', data_final: later };

  // Missing or unreadable JSON becomes an empty object and counts as expired, whereas an order
  // without `compra` has no target at all and opens nothing. "constructor" shows that the targets
  // are looked up in a Map: on a plain object that name would find an inherited function.
  it.each([
    [{ model: 'Produto', produto: json({ id: 5, link: 'arroz' }) }, '/produto/5/arroz'],
    [{ model: 'Produto' }, 'esse Produto está expirada!'],
    [{ model: 'Colecao', colecao: json({ ...natal, data_final: later }) }, '/colecoes/3/natal'],
    [
      { model: 'Colecao', colecao: json({ ...natal, data_final: before }) },
      'essa Colecao está expirada!',
    ],
    [{ model: 'Oferta', oferta: json({ ...kit, tipo_oferta_id: 4 }) }, '/produto/7/kit'],
    [{ model: 'Oferta', oferta: json({ ...kit, tipo_oferta_id: 1 }) }, '/ofertas-detalhes/7'],
    [{ model: 'Oferta', oferta: 'not JSON' }, 'essa Oferta está expirada!'],
    [{ model: 'DetalheDoPedido', compra: '9' }, '/minha-conta/detalhes-compra/9'],
    [{ model: 'DetalheDoPedido' }, 'nothing'],
    [
      { model: 'ProdutoDetalhe', produto: '10', produto_descricao: 'Arroz Tipo 1' },
      '/produto/10/arroz-tipo-1',
    ],
    [{ model: 'Carrinho', compra: '9' }, '/pagamento'],
    [{ model: 'Carrinho' }, '/carrinho'],
    [{ model: 'IndicacoesDescontos' }, '/convide-amigos'],
    [{ model: 'push_transacional', page: 'Receita', receita: '12' }, '/receita/12'],
    [{ model: 'constructor' }, 'nothing'],
  ])('a tap on %j opens %s', async (data, expected) => {
    await start(Plataforma.ANDROID);
    events.send('pushNotificationActionPerformed', { notification: { data } });
    const over = perguntar.mock.lastCall?.[0].subTitle;
    // A navigation counts first, then the dialog's text after "para ", and "nothing" only when
    // neither happened.
    expect(opened()[0] ?? over?.split('para ')[1] ?? 'nothing').toBe(expected);
  });

  it('tells the server of a new address once a branch is known, and of the same one never', async () => {
    await start(Plataforma.ANDROID);
    TestBed.inject(ClienteTokenService).setToken('token');
    events.send('registration', { value: 'abc' });
    // `toObservable` passes on a signal's value from an effect, and the tick runs the effects. The
    // branch is still undefined here, so the requests keep waiting.
    TestBed.tick();
    expect(sent.saveToken).not.toHaveBeenCalled();

    filialId.set(2);
    TestBed.tick();
    // The address is stored by now, so this repeat adds no request. Branch 3 is still told, by the
    // subscription that the first registration opened.
    events.send('registration', { value: 'abc' });
    filialId.set(3);
    TestBed.tick();
    expect(sent.saveToken.mock.calls).toEqual([
      ['abc', 'android', 2],
      ['abc', 'android', 3],
    ]);
    // The customer's registration takes the first known branch only, so branch 3 doesn't repeat
    // it.
    expect(sent.registrarDispositivo.mock.calls).toEqual([['abc', 'android', 2]]);
  });

  it('shows what arrives while the app is open on Android, and opens it with a tap', async () => {
    await start(Plataforma.ANDROID);
    events.send('pushNotificationReceived', {
      title: 'Pague agora',
      data: { model: 'Carrinho', compra: '9', id: '4' },
    });
    // The read mark follows the toast's appearance and not the tap, and the toast is awaited. The
    // id arrives as the text "4" and is sent as a number.
    await eventually(() => expect(sent.setNotificationRead).toHaveBeenCalledWith(4));
    expect(opened()).toEqual([]);
    const toast = document.querySelector<HTMLElement>('orv-message .text');
    expect(toast?.textContent).toContain('Pague agora');
    toast?.click();
    expect(opened()).toEqual(['/pagamento']);
  });

  // Both fields carry the prefix, so a correct target and a correct read mark show that it was
  // removed. With a customer's token the mark goes through the customer's call, and a cart without
  // `compra` opens "/carrinho".
  it('reads the names that iPhones put a prefix before, and marks as read for the customer', async () => {
    await start(Plataforma.IOS);
    TestBed.inject(ClienteTokenService).setToken('token');
    const data = { 'gcm.notification.model': 'Carrinho', 'gcm.notification.id': '4' };
    events.send('pushNotificationReceived', { title: 'Oi', data });
    expect(document.querySelector('orv-message')).toBeNull();
    events.send('pushNotificationActionPerformed', { notification: { data } });
    expect(opened()).toEqual(['/carrinho']);
    expect(sent.setNotificationReadByClient).toHaveBeenCalledWith(4);
  });
});
