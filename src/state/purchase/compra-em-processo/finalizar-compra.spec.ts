/*
 * Runs the sending and the closing effects together against a branch played by a few counters and
 * fake timers. Each test lists in `viagens` how its requests fare, presses the button through
 * `apertar`, and then compares the requests sent, the orders that arrived, the messages shown and
 * the page reached. The router and the state of the purchase are real, while the cart and the
 * other facades do nothing.
 */
import { TestBed } from '@angular/core/testing';
import { NavigationStart, provideRouter, Router } from '@angular/router';
import { CompraStatus } from '@core/enums';
import { Failure, Refusal } from '@core/failures/failure';
import type {
  CompraEmProcesso,
  FinalizarCompraPayload,
  PedidoFinalizado,
} from '@core/records/compra';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { CompraApiService } from '@services/store/compra-api.service';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { ParametrosStoreModule } from '@state/context/parametros/parametros-store.module';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { MessageService } from '@ui/message/message.service';
import {
  defer,
  filter,
  firstValueFrom,
  map,
  Observable,
  of,
  switchMap,
  take,
  throwError,
  timer,
} from 'rxjs';
import { CupomFacade } from '../cupom/cupom.facade';
import { DescontoFacade } from '../desconto/desconto.facade';
import { FormaPagamentosFacade } from '../forma-pagamentos/forma-pagamentos.facade';
import { PerguntasFacade } from '../perguntas/perguntas.facade';
import { FimDaCompraEffects } from './fim-da-compra.effects';
import { FinalizarCompraEffects } from './finalizar-compra.effects';

const { AGUARDANDO_ATENDIMENTO, EM_PROCESSO_DE_COMPRA } = CompraStatus;
/**
 * One online payment, so that a refusal of it counts as an attempt.
 */
const payload = {
  id: 70,
  compra_pagamentos: [{ valor: 80, online: true }],
} as FinalizarCompraPayload;
/**
 * Status 0 is what Angular's HTTP client reports when no response came. As a plain object it is no
 * `Refusal`.
 */
const semConexao: Failure = { status: 0, error: null };

/** What becomes of one request, and after how many seconds the branch has done it. */
type Viagem =
  'respondida' | 'recusada' | 'ocupada' | 'perdida' | 'sem resposta' | 'demorada' | number;

describe('an order', () => {
  /** What the branch has got. */
  let pedidos: number;
  // Requests made, whether or not they reached the branch; `pedidos` counts those that did.
  let envios: number;
  // Taken from the front, one for each request.
  let viagens: Viagem[];
  /** What another device has made of the purchase. */
  let compra_status_id: CompraStatus;
  /** So many questions about the order are lost, too. */
  let surda: number;
  let mensagens: string[];
  // Of the four resets that follow a change of purchase, this is the one watched.
  const resetCupons = vi.fn();

  // Once an order has arrived its status wins over `compra_status_id`, whatever another device has
  // done.
  const pedido = (): PedidoFinalizado => ({
    id: 70,
    compra_status_id: pedidos ? AGUARDANDO_ATENDIMENTO : compra_status_id,
    efetuar_pagamento: false,
  });
  const finalizarCompra = () => {
    envios++;
    return timer(100).pipe(switchMap(() => responder(viagens.shift())));
  };
  // What the branch does and what the customer hears are kept apart: `pedidos` can rise while the
  // result is an error. With `viagens` used up, `viagem` is undefined and behaves like 'sem
  // resposta': the order arrives, its answer does not.
  const responder = (viagem?: Viagem): Observable<unknown> => {
    if (viagem === 'recusada') return throwError(() => new Refusal({ message: 'Não autorizado' }));
    if (viagem === 'ocupada') return throwError(() => ({ status: 429, error: null }));
    // The number is in seconds: 5 fails at once, and the order turns up five seconds later.
    if (typeof viagem === 'number') timer(viagem * 1000).subscribe(() => pedidos++);
    else if (viagem !== 'perdida') pedidos++;
    // Some banks take their time.
    if (viagem === 'demorada') return timer(75_000).pipe(map(() => ({ pedido: pedido() })));
    // 'perdida', 'sem resposta' and the numbers all look the same to the sender; asking the branch
    // is what tells them apart.
    return viagem === 'respondida' ? of({ pedido: pedido() }) : throwError(() => semConexao);
  };
  // `defer` counts `surda` down at each subscription, so a repeated question gets a fresh result:
  // with 1, the first is lost and the second answered.
  const viewCompra = () =>
    defer(() => (surda-- > 0 ? throwError(() => semConexao) : of({ pedido: pedido() })));

  beforeEach(() => {
    // Comes before anything is created, so that the waits of the effects run on the fake clock,
    // too.
    vi.useFakeTimers();
    [pedidos, envios, surda, mensagens] = [0, 0, 0, []];
    compra_status_id = EM_PROCESSO_DE_COMPRA;
    // Any property read from it is a function that returns undefined, which is enough for facades
    // that are merely called.
    const nada = new Proxy({}, { get: () => () => undefined });
    TestBed.configureTestingModule({
      imports: [CompraEmProcessoProviderModule, ParametrosStoreModule],
      providers: [
        provideStore(),
        provideEffects(FinalizarCompraEffects, FimDaCompraEffects),
        provideRouter(
          ['carrinho', 'compra-finalizada/:id'].map((path) => ({ path, children: [] })),
        ),
        { provide: CompraWSService, useValue: { finalizarCompra, viewCompra } },
        { provide: CompraApiService, useValue: { getCompraEmProcesso: () => of(null) } },
        { provide: CupomFacade, useValue: { resetCupons } },
        {
          provide: MessageService,
          useValue: {
            openErrorMessage: (texto: string) => mensagens.push(texto),
            openInfoMessage: (texto: string) => mensagens.push(texto),
          },
        },
        ...[
          CarrinhoFacade,
          CarrinhoItensFacade,
          DescontoFacade,
          FormaPagamentosFacade,
          PerguntasFacade,
          TipoEntregaFacade,
        ].map((provide) => ({ provide, useValue: nada })),
      ],
    });
  });

  // All presses fall in the same moment, before any answer. The 90 seconds then outlast the
  // slowest one, 'demorada', which comes after 75 seconds and the first 100 milliseconds.
  async function apertar(vezes = 1) {
    const facade = TestBed.inject(CompraEmProcessoFacade);
    for (let i = 0; i < vezes; i++) void facade.finalizarCompra(5, payload);
    await vi.advanceTimersByTimeAsync(90_000);
  }

  it.each<[string, Viagem]>([
    ['that is answered', 'respondida'],
    ['whose answer is lost', 'sem resposta'],
    ['that arrives late, without an answer', 5],
    ['that takes more than a minute', 'demorada'],
  ])('%s is sent once, however often it is pressed', async (_, viagem) => {
    // The second entry is a spare: a request sent twice would succeed, and show as 2 in `envios`
    // and `pedidos`.
    viagens = [viagem, 'respondida'];
    await apertar(10);
    expect([envios, pedidos, mensagens]).toEqual([1, 1, []]);
    expect(TestBed.inject(Router).url).toBe('/compra-finalizada/70');
  });

  it('is shown to a customer who steps back again and again while its page opens', async () => {
    viagens = ['respondida'];
    const router = TestBed.inject(Router);
    // Each of the first three starts of the page is overtaken by a navigation to the cart. The
    // fourth is left alone, well within the ten attempts of `abrir`.
    router.events
      .pipe(
        filter((event) => event instanceof NavigationStart && event.url.includes('finalizada')),
        take(3),
      )
      .subscribe(() => void router.navigateByUrl('/carrinho'));
    await apertar();
    expect(router.url).toBe('/compra-finalizada/70');
  });

  it('that got lost is told, and sent with the next press', async () => {
    viagens = ['perdida', 'respondida'];
    await apertar();
    expect([envios, mensagens.length]).toEqual([1, 1]);
    await apertar();
    // The second press sends again, since nothing had arrived, and adds no message to the one
    // already told.
    expect([envios, pedidos, mensagens.length]).toEqual([2, 1, 1]);
  });

  it.each<[string, Viagem, number]>([
    ['of which nobody could tell', 'sem resposta', 1],
    ['that arrives after its failure was told', 30, 0],
  ])('%s is asked about before it is sent again', async (_, viagem, perguntasPerdidas) => {
    // If the second press sent without asking, it would take 'respondida' and bring both counts to
    // 2.
    viagens = [viagem, 'respondida'];
    surda = perguntasPerdidas;
    await apertar();
    expect(mensagens).toHaveLength(1);
    await apertar();
    // By the second press the order has arrived, even the one 30 seconds late, because the first
    // `apertar` lets 90 seconds pass.
    expect([envios, pedidos]).toEqual([1, 1]);
    expect(TestBed.inject(Router).url).toBe('/compra-finalizada/70');
  });

  it.each([
    ['cancelled', CompraStatus.CANCELADA, '/carrinho', /^Esta compra foi cancelada/],
    ['sent', AGUARDANDO_ATENDIMENTO, '/compra-finalizada/70', undefined],
    ['left alone', EM_PROCESSO_DE_COMPRA, '/', /^Não autorizado/],
  ])('refused for a purchase that another device has %s', async (_, status, page, mensagem) => {
    compra_status_id = status;
    viagens = ['recusada'];
    await apertar();
    expect(TestBed.inject(Router).url).toBe(page);
    // At most one message: where the purchase turns out cancelled or sent, the refusal itself is
    // not told.
    expect(mensagens).toEqual(mensagem ? [expect.stringMatching(mensagem)] : []);
  });

  it('leaves nothing to the next one, also where its purchase has ended elsewhere', () => {
    const store = TestBed.inject(Store);
    const compra = { id: 70 } as CompraEmProcesso;
    store.dispatch(CompraEmProcessoActions.criarCompraSuccess({ compra, id: 70 }));
    // Going from no purchase to 70 is a beginning, so nothing is cleared yet.
    expect(resetCupons).not.toHaveBeenCalled();
    // The id goes without any of the closing actions, and the clearing has to follow from that
    // alone.
    store.dispatch(CompraEmProcessoActions.getCompraEmProcessoEmpty());
    expect(resetCupons).toHaveBeenCalledOnce();
  });

  it('that is refused is told in the store’s words, and counts until one is accepted', async () => {
    viagens = ['recusada', 'recusada', 'ocupada', 'perdida'];
    for (let i = 0; i < 4; i++) await apertar();
    expect(mensagens.slice(0, 2)).toEqual(['Não autorizado', 'Não autorizado']);
    const { tentativasRealizadas$ } = TestBed.inject(ParametrosFacade);
    // Four failures, yet 2: the busy branch and the lost request are no `Refusal`, so their
    // payments are not passed on and not counted.
    expect(await firstValueFrom(tentativasRealizadas$)).toBe(2);
    viagens = ['respondida'];
    await apertar();
    expect(await firstValueFrom(tentativasRealizadas$)).toBe(0);
  });
});
