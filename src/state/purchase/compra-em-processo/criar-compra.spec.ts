/*
 * Runs both ways around the payment, making a purchase and stepping back from it, through the real
 * store, effects and services. `open` builds the injector with a stubbed API and stubbed facades,
 * and hands out the subjects and mocks by which a test changes the customer's situation before
 * acting. What comes of it is read from the API's mocks, the titles of the dialogs and the
 * addresses visited. A repeated sending, an ending or a redirect seen here is thus the work of the
 * code under test.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { CompraStatus } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Carrinho } from '@core/records/carrinho';
import type { CompraEmProcesso } from '@core/records/compra';
import type { CentroDistribuicao } from '@core/records/filial';
import { Actions, ofType, provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CarrinhoService } from '@services/store/carrinho.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { DialogConfig, DialogService, Resposta } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import {
  BehaviorSubject,
  combineLatest,
  defer,
  firstValueFrom,
  map,
  Observable,
  of,
  Subject,
  throwError,
} from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { PerguntasFacade } from '../perguntas/perguntas.facade';
import { ContinuarComprandoEffects } from './continuar-comprando.effects';
import { CriarCompraEffects } from './criar-compra.effects';
import { CriarCompraService } from './criar-compra.service';
import { SituacaoDaCompraService } from './situacao-da-compra.service';
import { TaxaServicoEffects } from './taxa-servico.effects';

const { AGUARDANDO_ATENDIMENTO, EM_PROCESSO_DE_COMPRA } = CompraStatus;

/**
 * The default value equals the price of the cart below, so compra(70) passes for the purchase just
 * asked for, while compra(60, 35) can be told apart as an earlier one. There is no slot in it,
 * which the comparison lets pass.
 */
const compra = (id: number, valor_inicial = 40) =>
  ({
    id,
    valor_inicial,
    compra_pagamentos: [],
    tipo_entrega: { id: 35 },
  }) as unknown as CompraEmProcesso;
const carrinho = { carrinho_id: 9, quantidade: 3, preco: 40 } as Carrinho;
/**
 * Status 0 is what HttpClient reports when no answer arrived, so it stays open whether the
 * purchase was made.
 */
const semResposta = throwError(() => new HttpErrorResponse({ status: 0 }));
/**
 * A definite no. The outer `error` is the body of the response, the inner one the store's words in
 * it.
 */
const recusa = (error: string) =>
  throwError(() => new HttpErrorResponse({ status: 400, error: { error } }));

/** A customer of the phone who has chosen all that a purchase needs. */
function open() {
  // BehaviorSubjects give the effects' signals a value from the start, and let a test change one
  // condition after the injector is built.
  const cd$ = new BehaviorSubject({ id: 12, loja_autonoma: false } as CentroDistribuicao);
  const endereco$ = new BehaviorSubject<{ id: number } | null>({ id: 2001 });
  // The one slot on offer has the key 'a', the same as the chosen one, so by default the delivery
  // is complete.
  const tipo$ = new BehaviorSubject<object | null>({ id: 31, horarios_formatados: [{ key: 'a' }] });
  const horario$ = new BehaviorSubject<{ key: string } | null>({ key: 'a' });
  const falta$ = new BehaviorSubject(false);
  // A plain Subject replays nothing, so the service has to be listening before it starts the
  // check.
  const conferido$ = new Subject<void>();
  const isDesktop = vi.fn(() => false);
  // The customer says yes by default, so the tests can see which page a dialog leads to.
  const perguntar = vi.fn<(config: DialogConfig) => Promise<Resposta>>().mockResolvedValue('sim');
  // It sits behind `defer`, so it counts sendings, whereas the mock of criarCompra counts calls. A
  // repeat subscribes again to the same observable and shows up just here.
  const responder = vi.fn((): Observable<{ data: CompraEmProcesso }> => of({ data: compra(70) }));
  const api = {
    criarCompra: vi.fn(() => defer(responder)),
    getCompraEmProcesso: vi.fn((): Observable<{ data: CompraEmProcesso } | null> => of(null)),
    repetirCompra: vi.fn(() => of({ data: { carrinho } })),
    continuarComprando: vi.fn(() => of({})),
    getTaxaServico: vi.fn(() => of({ valor_taxa: 2.9, mensagem: '' })),
  };
  const getCarrinho = vi.fn((): Observable<{ data: Carrinho }> => of({ data: carrinho }));
  // Also read through `defer`, so a value set in the middle of a test reaches the next question
  // about the order.
  const verCompra = vi.fn(() =>
    of({ pedido: { id: 70, compra_status_id: EM_PROCESSO_DE_COMPRA as CompraStatus } }),
  );
  const salvarRespostas = vi.fn();
  const setCarrinho = vi.fn();
  // Read by the getToken stub at the time of the call, so emptying it logs the customer out.
  let token = 'abc';
  TestBed.configureTestingModule({
    imports: [CompraEmProcessoProviderModule],
    providers: [
      provideStore(),
      provideEffects(CriarCompraEffects, ContinuarComprandoEffects, TaxaServicoEffects),
      provideRouter([]),
      { provide: CompraApiService, useValue: api },
      { provide: CompraWSService, useValue: { viewCompra: () => defer(verCompra) } },
      { provide: CarrinhoService, useValue: { getCarrinho } },
      { provide: MessageService, useValue: { openInfoMessage: vi.fn() } },
      { provide: ClienteTokenService, useValue: { getToken: () => token } },
      {
        provide: CdFacade,
        useValue: {
          filialECdSelecionado$: combineLatest([of({ id: 5 }), cd$]),
          isLojaAutonoma$: cd$.pipe(map((cd) => cd.loja_autonoma)),
        },
      },
      {
        provide: EnderecoFacade,
        useValue: { enderecoEntrega$: endereco$, semEndereco$: endereco$.pipe(map((e) => !e)) },
      },
      {
        provide: TipoEntregaFacade,
        useValue: { tipoEntregaSelecionado$: tipo$, horarioSelecionado$: horario$ },
      },
      {
        provide: CarrinhoFacade,
        useValue: {
          carrinho$: of(carrinho),
          verificarItens$: conferido$,
          // Reports the end of the check a microtask later, as an answer would come after its
          // request. If the service subscribed after that, it would wait for good.
          verificaItensDesativados: () => queueMicrotask(() => conferido$.next()),
          getCarrinho: vi.fn(),
          setCarrinho,
        },
      },
      {
        provide: CarrinhoItensFacade,
        useValue: { getItensCarrinho: vi.fn(), parado$: of(true) },
      },
      {
        provide: PerguntasFacade,
        useValue: {
          temPerguntaObrigatoriaSemResposta$: falta$,
          salvarRespostas,
          pularPerguntas: vi.fn(),
        },
      },
      { provide: LoadingFacade, useValue: { setLoading: vi.fn(), disableLoading: vi.fn() } },
      { provide: LayoutUtilsService, useValue: { isDesktop } },
      { provide: DialogService, useValue: { perguntar } },
    ],
  });
  const store = TestBed.inject(Store);
  // Nothing is really opened: the spy keeps the addresses and reports success. It has to be in
  // place before a test acts.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  return {
    api,
    cd$,
    endereco$,
    horario$,
    falta$,
    getCarrinho,
    responder,
    isDesktop,
    perguntar,
    salvarRespostas,
    setCarrinho,
    verCompra,
    store,
    service: TestBed.inject(CriarCompraService),
    facade: TestBed.inject(CompraEmProcessoFacade),
    sair: () => (token = ''),
    titulos: () => perguntar.mock.calls.map(([{ title }]) => title),
    // The router may be handed a parsed address instead of a string; String turns it back into
    // text.
    visitadas: () => navigate.mock.calls.map(([page]) => String(page)),
  };
}

it('a press makes one purchase of the cart, and leads to the payment', async () => {
  const shop = open();
  const criada = shop.service.criar();
  // This press comes while the first is still running and must be dropped. The counts below would
  // show a second purchase.
  void shop.service.criar();
  await criada;
  expect(shop.service.isCriando()).toBe(false);
  // The price on screen and the one at the branch are both 40, so a single request for the fee is
  // enough.
  expect(shop.api.getTaxaServico).toHaveBeenCalledExactlyOnceWith(40, 5, 12);
  expect(shop.api.criarCompra).toHaveBeenCalledExactlyOnceWith(5, 12, {
    carrinho_id: 9,
    data_entrega: 'a',
    data_original_entrega: 'a',
    endereco_id: 2001,
    tipo_entrega_id: 31,
    taxa_de_servico: 2.9,
  });
  expect(shop.salvarRespostas).toHaveBeenCalledWith(70);
  expect(shop.visitadas()).toEqual(['/pagamento']);
});

it('the fee is that of the cart as the branch has it now', async () => {
  const shop = open();
  shop.getCarrinho.mockReturnValue(of({ data: { ...carrinho, preco: 90 } }));
  // A fee of a tenth tells which price it was asked for: 4 would belong to the 40 on screen, 9
  // belongs to the 90 at the branch.
  shop.api.getTaxaServico.mockImplementation(((preco: number) =>
    of({ valor_taxa: preco / 10, mensagem: '' })) as never);
  await shop.service.criar();
  expect(shop.api.criarCompra.mock.calls).toEqual([
    [5, 12, expect.objectContaining({ taxa_de_servico: 9 })],
  ]);
});

it.each([true, false])('a press counts until the payment has opened (%s)', async (abre) => {
  const shop = open();
  const guarda$ = new Subject<boolean>();
  const router = TestBed.inject(Router);
  // The guard's answer is held back, so the payment page is neither open nor refused until the
  // test decides.
  router.resetConfig([{ path: 'pagamento', children: [], canActivate: [() => guarda$] }]);
  // Here the router has to navigate for real, so the spy set by `open` is taken off again.
  vi.mocked(router.navigateByUrl).mockRestore();
  await shop.service.criar();
  // The first call has resolved by now, but its navigation is still waiting at the guard, so this
  // press must do nothing.
  void shop.service.criar();
  await eventually(() => expect(guarda$.observed).toBe(true));
  expect(shop.service.isCriando()).toBe(true);
  // Both outcomes have to release the press: opened, the address is /pagamento; refused, it stays
  // / and the customer can try again.
  guarda$.next(abre);
  await eventually(() => expect(shop.service.isCriando()).toBe(false));
  expect(router.url).toBe(abre ? '/pagamento' : '/');
  expect(shop.api.criarCompra).toHaveBeenCalledOnce();
});

it('a visitor logs in first', async () => {
  const shop = open();
  shop.sair();
  await shop.service.criar();
  // The %2F is the encoded address the visitor was on, carried along to return to after the login.
  expect(shop.visitadas()).toEqual(['/login?redirectTo=%2F']);
  expect(shop.api.criarCompra).not.toHaveBeenCalled();
});

type Shop = ReturnType<typeof open>;
// The columns are what is missing, the change that takes it away, the start of the dialog's title
// and the start of the page. In the second row a slot is chosen, 'b', but just 'a' is offered, and
// that counts as none.
it.each<[string, (shop: Shop) => void, string, string]>([
  [
    'a slot',
    ({ horario$ }) => horario$.next(null),
    'Você não escolheu',
    '/entrega-retirada/alterar',
  ],
  [
    'a slot that is offered',
    ({ horario$ }) => horario$.next({ key: 'b' }),
    'Você não escolheu',
    '/entrega-retirada/alterar',
  ],
  [
    'an answer',
    ({ falta$ }) => falta$.next(true),
    'Você deixou de responder',
    '/resumo-compra/perguntas',
  ],
  [
    'an address',
    ({ endereco$ }) => endereco$.next(null),
    'Você ainda não tem um endereço',
    '/minha-conta/endereco',
  ],
])('without %s the customer is led to it, and may press again', async (_, change, titulo, page) => {
  const shop = open();
  // Clearing the address also turns semEndereco$ true, because both streams come from the same
  // subject.
  change(shop);
  await shop.service.criar();
  // The press is over although the purchase was not made, so the button works again once the gap
  // is filled.
  expect(shop.service.isCriando()).toBe(false);
  expect(shop.api.criarCompra).not.toHaveBeenCalled();
  expect(shop.titulos()).toEqual([expect.stringContaining(titulo)]);
  expect(shop.visitadas()).toEqual([expect.stringContaining(page)]);
});

it('a wide window asks the questions later', async () => {
  const shop = open();
  shop.falta$.next(true);
  // The same missing answer leads a phone to the questions first. Here the purchase is made
  // without it.
  shop.isDesktop.mockReturnValue(true);
  await shop.service.criar();
  expect(shop.visitadas()).toEqual(['/pagamento']);
});

/**
 * Its one payment is by wallet, which keeps the purchase from being ended.
 */
const pelaCarteira = {
  ...compra(60),
  compra_pagamentos: [{ id: 7, carteira_digital: true }],
} as CompraEmProcesso;
// The columns are the answer to the first sending, the purchase the branch then has, the number of
// sendings and the page reached. Lost with 70 at a value of 40, the purchase is taken over after
// one sending. Lost with 60 at a value of 35, that one is ended and the cart is sent a second
// time.
it.each<[string, Observable<never>, CompraEmProcesso | null, number, string]>([
  ['lost, made', semResposta, compra(70), 1, '/pagamento'],
  ['lost, not made', semResposta, null, 1, '/home'],
  ['lost, with an earlier one of other goods', semResposta, compra(60, 35), 2, '/pagamento'],
  ['refused for an earlier one', recusa('Já existe'), compra(60), 2, '/pagamento'],
  [
    'refused for one that a wallet may pay',
    recusa('Já existe'),
    pelaCarteira,
    1,
    '/pagamento/carteira-digital',
  ],
  ['refused for another reason', recusa('Em falta'), null, 1, '/home'],
])('a creation that is %s', async (_, resposta, emProcesso, envios, page) => {
  const shop = open();
  // Just the first sending gets this answer; a repeat falls back to the default and makes purchase
  // 70.
  shop.responder.mockReturnValueOnce(resposta);
  shop.api.getCompraEmProcesso.mockReturnValue(of(emProcesso && { data: emProcesso }));
  await shop.service.criar();
  expect(shop.responder).toHaveBeenCalledTimes(envios);
  // An ending goes together with a repeat, and it concerns purchase 60 at branch 5, not the new
  // one.
  expect(shop.api.continuarComprando.mock.calls).toEqual(envios === 2 ? [[5, 60]] : []);
  // The explaining dialog is not awaited by the press, so its navigation may come after `criar`
  // has resolved.
  await eventually(() => expect(shop.visitadas()).toEqual([page]));
});

it('a second refusal is told, and the earlier purchase is gone', async () => {
  const shop = open();
  // The store already knows purchase 60, so it is ended before the first sending and not after a
  // refusal.
  shop.store.dispatch(CompraEmProcessoActions.getCompraEmProcessoSuccess({ compra: compra(60) }));
  shop.responder.mockReturnValue(recusa('Em falta'));
  // Answered once, for the ending. Asked again after the refusal, the branch has no purchase, so
  // the refusal itself is told.
  shop.api.getCompraEmProcesso.mockReturnValueOnce(of({ data: compra(60) }));
  await shop.service.criar();
  expect(shop.api.continuarComprando).toHaveBeenCalledExactlyOnceWith(5, 60);
  expect(shop.titulos()).toEqual(['Não foi possível efetuar a compra']);
  // The earlier purchase is cleared before the new one is sent; otherwise the store would go on
  // showing one that has ended.
  expect(await firstValueFrom(shop.facade.compraEmProcesso$)).toBeNull();
});

it('a refusal is told in the words of the store', async () => {
  const shop = open();
  shop.responder.mockReturnValue(recusa('Valor <abaixo> do mínimo'));
  await shop.service.criar();
  // Escaped, the store's angle brackets stay text.
  expect(shop.perguntar.mock.calls[0][0].subTitle).toBe('Valor &lt;abaixo&gt; do mínimo');
});

// The second value is the id of the cart the branch has: with 9 there is one and nothing may be
// added to it, with 0 it is rebuilt from the purchase.
it.each([
  [false, 9, '/resumo-compra'],
  [true, 0, '/loja'],
])('back from the payment (wide: %s) the cart is there (before: %i)', async (wide, id, page) => {
  const shop = open();
  shop.isDesktop.mockReturnValue(wide);
  shop.getCarrinho.mockReturnValue(of({ data: { ...carrinho, carrinho_id: id } }));
  shop.api.getCompraEmProcesso.mockReturnValueOnce(of({ data: compra(70) }));
  shop.store.dispatch(CompraEmProcessoActions.getCompraEmProcessoSuccess({ compra: compra(70) }));
  expect(await shop.facade.recriarCarrinhoContinuarComprando(70, 5, 12)).toBe(true);
  // Rebuilding a cart that is there would double its goods, so the new cart is set just for the id
  // 0.
  expect(shop.setCarrinho).toHaveBeenCalledTimes(id ? 0 : 1);
  expect(shop.api.continuarComprando).toHaveBeenCalledExactlyOnceWith(5, 70);
  expect(await firstValueFrom(shop.facade.compraEmProcesso$)).toBeNull();
  expect(shop.visitadas()).toEqual([page]);
});

it('a customer whose cart can’t be read stays with the purchase', async () => {
  const shop = open();
  // Whether there is a cart stays unknown, so neither rebuilding nor ending may go ahead. The
  // failure is reported as false, and the customer is not moved from the page.
  shop.getCarrinho.mockReturnValue(semResposta);
  shop.api.getCompraEmProcesso.mockReturnValue(of({ data: compra(70) }));
  expect(await shop.facade.recriarCarrinhoContinuarComprando(70, 5, 12)).toBe(false);
  expect([shop.api.repetirCompra.mock.calls, shop.api.continuarComprando.mock.calls]).toEqual([
    [],
    [],
  ]);
  expect(shop.visitadas()).toEqual([]);
});

it.each<[string, (shop: Shop) => Promise<unknown>]>([
  ['steps back', ({ facade }) => facade.recriarCarrinhoContinuarComprando(70, 5, 12)],
  ['buys again', ({ service }) => service.criar()],
])('an order that may still arrive is not ended by a customer who %s', async (_, agir) => {
  // Just the timers and the date are faked. queueMicrotask stays real, since the check of the
  // items in `open` reports through it.
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'Date'] });
  const shop = open();
  const enviada = vi.fn();
  // Listens before the customer acts, as actions are not replayed to late subscribers.
  TestBed.inject(Actions)
    .pipe(ofType(CompraEmProcessoActions.finalizarCompraSuccess))
    .subscribe(enviada);
  // Marks the sending of purchase 70 as uncertain, so its order may still turn up.
  TestBed.inject(SituacaoDaCompraService).incerta = 70;
  shop.store.dispatch(CompraEmProcessoActions.getCompraEmProcessoSuccess({ compra: compra(70) }));
  shop.api.getCompraEmProcesso.mockReturnValue(of({ data: compra(70) }));
  // Not awaited yet: it can't settle until the faked clock has moved on.
  const fim = agir(shop);
  await vi.advanceTimersByTimeAsync(5000);
  const pedido = { id: 70, compra_status_id: AGUARDANDO_ATENDIMENTO };
  // For the first five seconds the order was still in process; from here on the store has it. The
  // next question has to notice that.
  shop.verCompra.mockReturnValue(of({ pedido }));
  await vi.advanceTimersByTimeAsync(10_000);
  await fim;
  // The order is reported as sent exactly once. Ending it, or making another purchase beside it,
  // would go against an order already received.
  expect(enviada).toHaveBeenCalledOnce();
  expect(shop.api.continuarComprando).not.toHaveBeenCalled();
  expect(shop.api.criarCompra).not.toHaveBeenCalled();
});
