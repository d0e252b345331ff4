/*
 * Follows a failure from the HTTP answer to what the customer sees: a message, the not-found page,
 * the update dialog or nothing. The real clients and interceptor run against a testing backend,
 * while messages and navigation are mocks that record their calls. `open` prepares the injector
 * and resets the mocks, so it comes before `told`, which makes one call, answers it and returns
 * the messages shown so far. The tests vary the status, the body, the operator behind the request
 * and the platform.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Plataforma } from '@core/enums';
import { ENVIRONMENT } from '@core/settings/environment';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, Observable } from 'rxjs';
import { AppUpdateService } from '../phone/app-update.service';
import { browserPlugins } from '../phone/browser-plugins';
import { PhonePlugins } from '../phone/phone-plugins';
import { ApiService } from './api.service';
import {
  aloud,
  httpErrorInterceptor,
  mayHaveArrived,
  namedByAddress,
  quietly,
} from './http-error.interceptor';
import { errorOrNoSuccess, WsAnswer, WsService } from './ws.service';

type Call = (api: ApiService, ws: WsService) => Observable<unknown>;

const change = (api: ApiService) => api.post('x', '/x');
const read = (api: ApiService) => api.get('x', '/x');
const wsChange = (_: ApiService, ws: WsService) =>
  ws.post<WsAnswer>('x', '/x', {}, {}).pipe(ws.refuseWhen(errorOrNoSuccess));

const errors = [{ message: 'Nome inválido' }, { message: 'CPF inválido' }];

describe('a failure', () => {
  let navigate: ReturnType<typeof vi.spyOn>;
  const toast = vi.fn();

  // The two settings act apart from each other: `isApp` keeps the not-found page from opening,
  // while `platform` decides whether a version conflict also gets a message.
  const open = ({ isApp = true, platform = Plataforma.WEB as Plataforma } = {}) => {
    const environment = { isApp, apiUrl: 'https://api', wsUrl: 'https://loja/ws' };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        provideHttpClient(withInterceptors([httpErrorInterceptor])),
        provideHttpClientTesting(),
        { provide: ENVIRONMENT, useValue: environment },
        { provide: PhonePlugins, useValue: { ...browserPlugins(), platform } },
        { provide: MessageService, useValue: { openErrorMessage: toast } },
      ],
    });
    // One `toast` serves the whole suite, so calls left from an earlier test would be counted
    // here.
    toast.mockReset();
    // Has to follow `configureTestingModule`, as the first `inject` creates the injector and it
    // can't be configured afterwards.
    navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  };

  /** What the customer reads after this answer. */
  const told = async (call: Call, status: number, body: object | string | null = null) => {
    // `firstValueFrom` subscribes at once, so the request is already pending when the backend is
    // searched for it.
    const answer = firstValueFrom(call(TestBed.inject(ApiService), TestBed.inject(WsService)));
    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) =>
      url.endsWith('/x'),
    );
    // Status 0 stands for no answer at all, which a flush can't express; a network error gives the
    // failure that status.
    if (status) request.flush(body, { status, statusText: 'no' });
    else request.error(new ProgressEvent('error'));
    // Waiting also lets the microtask queued by `errorHandler` run. Without it the messages would
    // be read before they are shown.
    await expect(answer).rejects.toBeTruthy();
    return toast.mock.calls.map(([text]) => text);
  };

  // The rows also fix which text wins: with status 200 the list `errors` goes before `error`, and
  // with 401 `error` goes before `message`. With 500 the body's own text is not shown.
  it.each([
    [0, null, 'Erro de conexão à Internet. Favor tentar novamente.'],
    [200, { success: false, errors, error: 'x' }, 'Nome inválido, CPF inválido'],
    [200, { success: false, message: 'Loja fechada' }, 'Loja fechada'],
    [200, { success: false }, 'A requisição não pode ser concluida.'],
    [400, { errors }, 'Nome inválido, CPF inválido'],
    [400, { message: 'Cupom vencido' }, 'Cupom vencido'],
    [400, null, 'A requisição não pode ser concluida.'],
    [401, { error: 'Sessão expirada', message: 'x' }, 'Sessão expirada'],
    [404, null, 'Não encontrado.'],
    [422, { error: { message: 'Sem estoque' } }, 'Sem estoque'],
    [500, { error: 'SQL…' }, 'Erro interno do servidor.'],
    [502, '<html>', 'Erro desconhecido.'],
  ])('of a change with status %i and the body %j says "%s"', async (status, body, text) => {
    open();
    expect(await told(change, status, body)).toEqual([text]);
  });

  // The expected lists are compared whole, so a message told twice fails as well. The two
  // `mayHaveArrived` rows differ in status alone: 500 counts as a lost answer and gets the special
  // text, while 400 is a clear refusal and is told as usual.
  it.each<[string, Call, number, object | null, string[]]>([
    ['a read', read, 500, null, []],
    ['a read that is refused', read, 200, { success: false, error: 'Não' }, []],
    ['a read that was asked for', (api) => read(api).pipe(aloud), 400, { message: 'Não' }, ['Não']],
    ['a change that its caller explains', (api) => change(api).pipe(quietly), 400, null, []],
    [
      'a change that can’t be looked up',
      (api) => change(api).pipe(mayHaveArrived('o pedido')),
      500,
      null,
      ['A loja não respondeu: o pedido pode ter chegado.'],
    ],
    [
      'the same, refused',
      (api) => change(api).pipe(mayHaveArrived('o pedido')),
      400,
      { message: 'Não' },
      ['Não'],
    ],
    ['a change refused by the WS API', wsChange, 200, { success: false, message: 'Não' }, ['Não']],
    [
      'the same, explained',
      (...apis) => wsChange(...apis).pipe(quietly),
      200,
      { error: 'Não' },
      [],
    ],
  ])('of %s is told once or not at all', async (_, call, status, body, expected) => {
    open();
    expect(await told(call, status, body)).toEqual(expected);
  });

  it('of a read is told when the login has ended meanwhile, but not as the shop opens', async () => {
    open();
    expect(await told(read, 401)).toEqual([]);
    // Set by hand because `navigateByUrl` is mocked and no navigation ever completes. `usual`
    // reads it to tell a login that ended during use from one already missing at the start.
    TestBed.inject(Router).navigated = true;
    expect(await told(read, 401)).toEqual(['Você deve estar logado para acessar.']);
  });

  // The id must equal a whole piece of the address. '/pagamento?colecao=99' splits into
  // 'pagamento' and 'colecao=99', neither of which is '99', so the page stays. The empty id of the
  // last row finds no match because empty pieces are dropped.
  it.each([
    ['on its page', '/colecoes/99/natal?page=2', false, 404, true],
    ['on its page in the phone app', '/colecoes/99/natal', true, 404, false],
    ['on its page with another status', '/colecoes/99/natal', false, 500, false],
    ['once the customer has gone elsewhere', '/pagamento?colecao=99', false, 404, false],
    ['which is nothing', '/colecoes', false, 404, false, ''],
  ])('to find what an address names, %s', async (_, address, isApp, status, leaves, id = '99') => {
    open({ isApp });
    // No navigation is under way in the test, so `leave` falls back to `router.url`, which this
    // replaces.
    vi.spyOn(TestBed.inject(Router), 'url', 'get').mockReturnValue(address);
    expect(await told((api) => read(api).pipe(namedByAddress(id)), status)).toEqual([]);
    expect(navigate.mock.calls).toEqual(
      leaves ? [['/pagina-nao-encontrada', { replaceUrl: true }]] : [],
    );
  });

  // The dialog is asked for on both platforms; only the browser gets the message too, since the
  // dialog does not show there.
  it.each([
    ['a phone', Plataforma.ANDROID, []],
    ['a browser', Plataforma.WEB, ['Existem dados conflitantes com esse registro.']],
  ])('of an app that is too old for the WS API is a demand on %s', async (_, platform, texts) => {
    open({ platform });
    expect(await told(wsChange, 409)).toEqual(texts);
    // Subscribes after the failure, so the stream has to hand its current value to latecomers.
    expect(await firstValueFrom(TestBed.inject(AppUpdateService).openDialog$)).toBe(true);
  });
});
