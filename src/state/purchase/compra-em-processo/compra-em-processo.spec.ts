/*
 * Tests how the purchase in progress is read, shared, restored and ended, with the store, reducer,
 * effects and guard real and the API, branch, bucket and delivery facades stubbed. A login has two
 * halves: one action brings the token, another the customer's record, and several tests look at
 * what happens between them. The message and delivery stubs write to one shared list, so a test
 * can check the order of calls across facades. Token, list and mocks are reset before the injector
 * is built, and the API's default answer is a purchase with id 70.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRouteSnapshot, provideRouter, Router } from '@angular/router';
import { Refusal } from '@core/failures/failure';
import type { Cliente, Endereco } from '@core/records/cliente';
import type { CompraEmProcesso } from '@core/records/compra';
import { ENVIRONMENT } from '@core/settings/environment';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { CLIENTE_KEY, clienteReducer } from '@state/context/cliente/cliente.reducer';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { CompraEmProcessoGuard } from '@state/context/compra-em-processo/compra-em-processo.guard';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { DialogService, Resposta } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, Observable, of, Subject, throwError } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { CompraEmProcessoEffects } from './compra-em-processo.effects';

const horario = { key: '2024-05-07 08:00-10:00' };
/**
 * The cast lets the fixture carry just the fields these tests touch. The flag puts a wallet on its
 * one payment, which decides whether the purchase may be ended and which payment page opens.
 */
const compra = (carteira_digital = false) =>
  ({
    id: 70,
    filial_id: 5,
    total_itens: 8,
    endereco: { id: 2001 } as Endereco,
    tipo_entrega: { id: 31, retirada: false, horario_selecionado: horario },
    produtos: [{ imagem: 'arroz.png' }],
    compra_pagamentos: [{ carteira_digital, forma_pagamento: { logo: 'pix.png' } }],
  }) as unknown as CompraEmProcesso;
/**
 * `data &&` keeps null bare, without a success envelope around it: that is how there being no
 * purchase is answered here.
 */
const answer = (data: CompraEmProcesso | null) => of(data && { success: true, data });

describe('the purchase in progress', () => {
  const get = vi.fn<(filialId: number) => Observable<unknown>>();
  const continuar = vi.fn<(filialId: number, id: number) => Observable<unknown>>();
  const calls: unknown[][] = [];
  // Records the name before the arguments, so getTipoEntrega(31, 2001, 8) is kept as ['tipo', 31,
  // 2001, 8]. `void` drops the length that push returns.
  const log =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  // The getToken stub reads this variable when it is called, so assigning to it takes effect
  // without a new injector.
  let token: string;
  let store: Store;
  let facade: CompraEmProcessoFacade;

  // The token is set before the dispatch, so whatever reacts to the action finds it. The
  // customer's record is still unknown afterwards.
  const login = () => {
    token = 'abc';
    store.dispatch(ClienteActions.loginSuccess({ token }));
  };
  // Must follow login(): the token is read at the dispatch, and an empty one would go into the
  // store.
  const clienteChegou = () =>
    store.dispatch(
      ClienteActions.getClienteSuccess({
        cliente: { id: 1 } as Cliente,
        token,
        requestConsultaSms: false,
        validarPin: false,
      }),
    );
  // Spies on the instance of the current injector, so it can be called just after the module is
  // configured. The spy it returns tells how often the customer was asked.
  const answerDialog = (resposta: Resposta) =>
    vi.spyOn(TestBed.inject(DialogService), 'perguntar').mockResolvedValue(resposta);
  // Calls the guard directly with the one route datum set here: true is for a page that needs a
  // purchase, false for a page of the cart that a purchase closes.
  const ask = (compraEmProcesso: boolean) =>
    TestBed.inject(CompraEmProcessoGuard).canActivate({
      data: { compraEmProcesso },
    } as unknown as ActivatedRouteSnapshot);

  beforeEach(() => {
    // This drops return values as well as recorded calls, which is why `get` is given its default
    // answer again below. The list is emptied in place because the log stubs hold on to that same
    // array.
    vi.resetAllMocks();
    calls.length = 0;
    token = '';
    get.mockReturnValue(answer(compra()));
    TestBed.configureTestingModule({
      imports: [CompraEmProcessoProviderModule],
      providers: [
        provideStore({}, { metaReducers: [logoutMetaReducer] }),
        provideState(CLIENTE_KEY, clienteReducer),
        provideEffects(CompraEmProcessoEffects),
        provideRouter([
          {
            path: 'resumo-compra',
            canActivate: [CompraEmProcessoGuard],
            data: { compraEmProcesso: false },
            children: [],
          },
        ]),
        { provide: ENVIRONMENT, useValue: {} },
        { provide: ClienteTokenService, useValue: { getToken: () => token } },
        { provide: FilialFacade, useValue: { filial$: of({ id: 5 }) } },
        { provide: BucketsFacade, useValue: { bucketProduto$: of('P'), bucketS3$: of('S') } },
        {
          provide: CompraApiService,
          useValue: { getCompraEmProcesso: get, continuarComprando: continuar },
        },
        { provide: CompraWSService, useValue: {} },
        {
          provide: MessageService,
          useValue: { openErrorMessage: log('falha'), openInfoMessage: log('aviso') },
        },
        { provide: EnderecoFacade, useValue: { selectEnderecoEntrega: log('endereco') } },
        {
          provide: TipoEntregaFacade,
          useValue: {
            getTipoEntrega: log('tipo'),
            selectHorarioTipoEntrega: log('horario'),
            setFormaEntrega: log('entrega'),
          },
        },
      ],
    });
    // The first inject builds the injector and starts the effects; providers can't be changed
    // after it.
    store = TestBed.inject(Store);
    facade = TestBed.inject(CompraEmProcessoFacade);
  });

  it('is asked for once by its first readers, and again after a reset', async () => {
    login();
    clienteChegou();
    get.mockClear();
    // Whatever the login has read is forgotten here. The mock is cleared before the reset, so a
    // request made by the reset itself, with nobody reading, would show up below.
    facade.resetCompraEmProcesso();
    const { compraEmProcesso$ } = TestBed.inject(CompraEmProcessoProviderFacade);
    expect(await firstValueFrom(compraEmProcesso$)).toBeNull();
    expect(get).not.toHaveBeenCalled();
    expect((await firstValueFrom(facade.compraEmProcesso$))?.id).toBe(70);
    // These two stay subscribed and share the read already made. Because they are still reading,
    // the next reset asks again at once, unlike the first one.
    facade.compraEmProcesso$.subscribe();
    facade.hasPortadorValido$.subscribe();
    expect(get).toHaveBeenCalledOnce();
    facade.resetCompraEmProcesso();
    expect(get).toHaveBeenCalledTimes(2);
  });

  it('comes with its pictures, and restores the choice of delivery in order', async () => {
    login();
    clienteChegou();
    // The fallback makes a null purchase fail at the assertions instead of at the destructuring.
    const { produtos, compra_pagamentos } = (await firstValueFrom(facade.compraEmProcesso$)) ?? {};
    expect(produtos?.[0].imagem).toBe('P/arroz.png');
    expect(compra_pagamentos?.[0].forma_pagamento.logo).toBe('S/files/forma_pagamentos/pix.png');
    // Comparing the whole list checks the order too: the address first, then the types for type
    // 31, address 2001 and 8 items, then the slot, then the form of delivery, which is true for a
    // purchase with retirada false.
    expect(calls).toEqual([
      ['endereco', 2001],
      ['tipo', 31, 2001, 8],
      ['horario', horario],
      ['entrega', true],
    ]);
  });

  it('leaves what was chosen meanwhile when it is read again', () => {
    login();
    clienteChegou();
    // Both records are emptied after the login, so what follows counts just the repeated read.
    calls.length = 0;
    get.mockClear();
    store.dispatch(CompraEmProcessoActions.getCompraEmProcesso());
    expect(get).toHaveBeenCalledOnce();
    // A second restoring would overwrite what the customer has chosen since the first.
    expect(calls).toEqual([]);
  });

  it('keeps routes waiting until the customer who comes in is known', async () => {
    facade.init();
    // Without a token there is no customer to wait for, so the guard answers right away.
    expect(await firstValueFrom(ask(false))).toBe(true);

    login();
    const dialog = answerDialog('nao');
    // Neither of these two is awaited yet: they are meant to hang until the record arrives, and
    // awaiting them here would block the test for good.
    const cart = TestBed.inject(Router).navigateByUrl('/resumo-compra');
    const payment = firstValueFrom(ask(true));
    // Gives pending callbacks a turn, so that a request made too early has a chance to show.
    await Promise.resolve();
    expect(get).not.toHaveBeenCalled();

    clienteChegou();
    // The purchase closes the cart's page and opens the payment. Both guards waited for the same
    // single read, and just the closed page asked the customer something.
    expect([await cart, await payment]).toEqual([false, true]);
    expect(get).toHaveBeenCalledOnce();
    expect(dialog).toHaveBeenCalledOnce();
  });

  it('opens the payment page also where the customer’s record can’t be read', async () => {
    login();
    // The guard must stop waiting on a failure as well. The purchase doesn't depend on the record
    // and is still read.
    store.dispatch(ClienteActions.getClienteFailure({ error: { status: 503, error: null } }));
    expect(await firstValueFrom(ask(true))).toBe(true);
  });

  it('does not open the payment page when it can’t be read', async () => {
    // A read that fails counts as no purchase: pages that need one stay closed, while those of the
    // cart stay open.
    get.mockReturnValue(throwError(() => ({ status: 500 })));
    login();
    clienteChegou();
    expect(await firstValueFrom(ask(true))).toBe(false);
    expect(await firstValueFrom(ask(false))).toBe(true);
  });

  it('of a customer who has gone reaches nobody', async () => {
    // A Subject holds the answer back until the customer has logged out.
    const late = new Subject();
    get.mockReturnValue(late);
    login();
    clienteChegou();
    token = '';
    store.dispatch(ClienteActions.logoutSuccess({}));
    // The answer comes too late. If it got into the store, the next person at this device would
    // see someone else's purchase.
    late.next({ success: true, data: compra() });
    expect(await firstValueFrom(facade.compraEmProcesso$)).toBeNull();
  });

  // The last column is the address last navigated to; undefined means there was no navigation. `as
  // const` keeps the answers as literals, which the dialog's type asks for.
  it.each([
    [false, 'sim', '/pagamento'],
    [true, 'sim', '/pagamento/carteira-digital'],
    [true, 'nao', undefined],
  ] as const)(
    'stops a change of the cart (wallet payment: %s, answer: %s)',
    async (carteira, resposta, target) => {
      const service = TestBed.inject(CompraEmProcessoService);
      const dialog = answerDialog(resposta);
      const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
      // Before a purchase is known, the cart may be changed freely.
      expect(service.podeAlterarCarrinho()).toBe(true);

      get.mockReturnValue(answer(compra(carteira)));
      login();
      clienteChegou();
      expect(service.temCompraEmProcesso).toBe(true);
      // Looking whether there is a purchase asks nothing; the dialog comes with the attempt to
      // change the cart.
      expect(dialog).not.toHaveBeenCalled();

      // The answer is given at once, and the dialog runs beside it. Navigation follows the
      // dialog's promise, hence the extra turn before the address is checked.
      expect(service.podeAlterarCarrinho()).toBe(false);
      await eventually(() => expect(dialog).toHaveBeenCalledOnce());
      await Promise.resolve();
      expect(navigate.mock.calls.at(-1)?.[0]).toBe(target);
    },
  );

  it('ends where it can not go, once the store agrees', async () => {
    login();
    clienteChegou();
    continuar.mockReturnValueOnce(throwError(() => new Refusal({ error: 'Não' })));
    expect(await facade.encerrarCompra()).toBe(false);
    // The store's own words are shown, and the purchase stays, so the second attempt still has
    // something to end.
    expect(calls.at(-1)).toEqual(['falha', 'Não', 2]);
    continuar.mockReturnValue(of({ success: true }));
    expect(await facade.encerrarCompra()).toBe(true);
    // `get` would still answer with purchase 70, so null shows that the end is kept as a known
    // state and not asked about again.
    expect(await firstValueFrom(facade.compraEmProcesso$)).toBeNull();
  });

  it('does not end while a wallet may still pay it, also one begun on another device', async () => {
    // The first read finds nothing. The answer is changed later on, as if another device had begun
    // a purchase in the meantime.
    get.mockReturnValueOnce(answer(null));
    login();
    clienteChegou();
    expect(await firstValueFrom(facade.compraEmProcesso$)).toBeNull();
    get.mockReturnValue(answer(compra(true)));
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    // The store still holds null here, so the wallet can be noticed just by asking the API again
    // before ending.
    expect(await facade.encerrarCompra()).toBe(false);
    expect(continuar).not.toHaveBeenCalled();
    expect(navigate.mock.lastCall?.[0]).toBe('/pagamento/carteira-digital');
    // The purchase found that way has replaced the null in the store.
    expect((await firstValueFrom(facade.compraEmProcesso$))?.id).toBe(70);
  });
});
