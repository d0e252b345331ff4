/*
 * Drives the order state through its facade, with the store and the cart and order modules in
 * place and a fake API behind them. Requests stay pending until a test answers or fails them,
 * which lets it choose the order in which answers arrive. The tests then compare the values of the
 * facade's streams and the list of requests sent. abrir has to run first in each test, as it sets
 * up the providers and lets customer 1 in.
 */
import { TestBed } from '@angular/core/testing';
import { CompraStatus, CompraTipo } from '@core/enums';
import type { Compra } from '@core/records/compra';
import { provideStore } from '@ngrx/store';
import { CompraApiService } from '@services/store/compra-api.service';
import { CartStateModule } from '@state/cart/cart-state.module';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import { BehaviorSubject, firstValueFrom, Observable } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { CompraStoreModule } from './compra-store.module';
import { CompraFacade } from './compra.facade';

const { COMPRAS, TROCA } = CompraTipo;
const { EM_ENTREGA, ENTREGUE, EM_PROCESSO_DE_COMPRA } = CompraStatus;

/**
 * The few fields these tests need. dados is spread last, so it can override the status or the
 * products.
 */
const compra = (id: number, tipo_compra: CompraTipo = COMPRAS, dados: Partial<Compra> = {}) => ({
  id,
  tipo_compra,
  compra_status_id: EM_ENTREGA,
  produtos: [{ imagem: 'a.png' }],
  compra_pagamentos: [],
  ...dados,
});

/**
 * Sets up one test: the branch is a subject so that it can change midway, and the spies record
 * what leaves the order state.
 */
function abrir() {
  const loja = openLoja();
  const filialId$ = new BehaviorSubject(5);
  const getCompraEmProcesso = vi.fn();
  const openSuccessMessage = vi.fn();
  // Requests made through any of these names end up in one common list, so their position there
  // tells which came first.
  const api = [
    'getCompras',
    'getComprasEmAberto',
    'getTrocaDevolucao',
    'getComprasTrocasDevolucao',
    'getCompra',
    'getPerguntasCompraComResposta',
    'cancelarCompra',
  ].map((nome) => [nome, loja.operacao()]);
  TestBed.configureTestingModule({
    imports: [CartStateModule, CompraStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      { provide: FilialFacade, useValue: { filialId$ } },
      { provide: CompraEmProcessoFacade, useValue: { getCompraEmProcesso } },
      { provide: MessageService, useValue: { openSuccessMessage } },
      { provide: CompraApiService, useValue: Object.fromEntries(api) },
    ],
  });
  loja.entrar(1);
  const facade = TestBed.inject(CompraFacade);
  // Takes the current value of a list and reduces it to ids, so that content and sequence are
  // checked at once.
  const ids = async (compras$: Observable<Compra[]>) =>
    (await firstValueFrom(compras$)).map(({ id }) => id);
  // Answers the latest request unless an index is given. There are always three pages in total,
  // which makes page 3 the last.
  const pagina = (page: number, compras: object[], pedido = loja.pedidos().length - 1) =>
    loja.responder(compras, { paginator: { page, total_pages: 3 } }, loja.pedido(pedido));
  return { ...loja, facade, filialId$, getCompraEmProcesso, openSuccessMessage, ids, pagina };
}

describe('orders', () => {
  // The second answer with exchanges lacks 8 and so removes it, while the normal orders stay. The
  // later list of normal orders leaves exchange 9 alone in the same way.
  it('each list replaces its own kind alone', async () => {
    const { facade, ids, pagina, responder } = abrir();
    facade.getTrocaDevolucao();
    responder([compra(8, TROCA), compra(9, TROCA)]);
    facade.getCompras();
    pagina(1, [compra(3), compra(2, COMPRAS, { compra_status_id: ENTREGUE })]);
    facade.getTrocaDevolucao();
    responder([compra(9, TROCA)]);
    expect(await ids(facade.trocaDevolucao$)).toEqual([9]);
    facade.getCompras();
    pagina(1, [compra(4), compra(3), compra(2, COMPRAS, { compra_status_id: ENTREGUE })]);
    expect(await ids(facade.compras$)).toEqual([4, 3, 2]);
    expect(await ids(facade.comprasEmAberto$)).toEqual([4, 3]);
    // Sorted by id across both kinds, which puts exchange 9 before the orders.
    expect(await ids(facade.comprasTrocasDevolucao$)).toEqual([9, 4, 3, 2]);
    // The answer said a.png, so the path has been given its prefix on the way to the store.
    expect((await firstValueFrom(facade.compras$))[0].produtos[0].imagem).toBe('p:/a.png');
  });

  it('an order that is no longer open is read again', async () => {
    const { facade, ids, responder, pedidos } = abrir();
    facade.getComprasEmAberto();
    responder([compra(2), compra(1)]);
    facade.getComprasEmAberto();
    responder([compra(2)]);
    // Order 1 was in the first open list but not in the second. Merging alone would leave it open
    // in the store, so a third request reads it by id and brings its new status.
    expect(pedidos()).toEqual(['', '', '1']);
    responder(compra(1, COMPRAS, { compra_status_id: ENTREGUE }));
    expect(await ids(facade.comprasEmAberto$)).toEqual([2]);
  });

  // A call to nextPage sends nothing before the first list has been asked for, while page 1 is
  // pending, or while page 2 is.
  it('further pages come one at a time, and again after a failure', async () => {
    vi.useFakeTimers();
    const { facade, ids, pagina, pedidos, falhar } = abrir();
    facade.nextPage();
    facade.getCompras();
    facade.nextPage();
    pagina(1, [compra(5)]);
    facade.nextPage();
    facade.nextPage();
    expect(pedidos()).toEqual(['1', '2']);
    falhar();
    facade.nextPage();
    // Straight after the failure nextPage sends nothing; once the clock has moved on by 1000 ms it
    // asks for page 2 again.
    expect(pedidos()).toHaveLength(2);
    expect(await ids(facade.compras$)).toEqual([5]);
    vi.advanceTimersByTime(1000);
    facade.nextPage();
    pagina(2, [compra(4)]);
    // Both are read again, in their place.
    facade.getCompras();
    // Requests are counted from 0: after '1', '2' and the repeated '2', the two pages read again
    // have the indexes 3 and 4.
    pagina(1, [compra(5)], 3);
    pagina(2, [compra(4)], 4);
    facade.nextPage();
    pagina(3, [compra(3)]);
    facade.nextPage();
    // The last nextPage adds nothing, because page 3 of 3 has been read.
    expect(pedidos()).toEqual(['1', '2', '2', '1', '2', '3']);
    expect(await ids(facade.compras$)).toEqual([5, 4, 3]);
  });

  it('lists follow the branch, and end with the customer', () => {
    const { facade, filialId$, pedidos, isAberto, sair, entrar } = abrir();
    facade.getCompras();
    facade.getTrocaDevolucao();
    filialId$.next(6);
    // The change of branch drops the two pending requests and sends both again, which makes four:
    // 0 is closed and 2 is open.
    expect([pedidos().length, isAberto(0), isAberto(2)]).toEqual([4, false, true]);
    sair();
    entrar(2);
    filialId$.next(7);
    // Still four: customer 2 has asked for no list, so branch 7 sends nothing, and the requests of
    // customer 1 are closed.
    expect([pedidos().length, isAberto(2), isAberto(3)]).toEqual([4, false, false]);
  });

  it('another order has other questions', async () => {
    const { facade, falhar, responder, pedido } = abrir();
    const perguntas = () => firstValueFrom(facade.perguntas$);
    const falharam = () => firstValueFrom(facade.perguntasFalharam$);
    const resposta = { cliente_pergunta_id: 1, resposta: 'Sim' };
    facade.selectCompra(1);
    facade.getPerguntasCompraComResposta(1);
    responder([{ id: 1, cliente_pergunta_resposta: resposta }]);
    expect(await firstValueFrom(facade.temRespostas$)).toBe(true);
    // Selecting the same order again must not empty its questions.
    facade.selectCompra(1);
    expect(await perguntas()).toHaveLength(1);
    facade.getPerguntasCompraComResposta(1);
    facade.selectCompra(2);
    // Request 1 asked for the questions of order 1. Its answer comes when order 2 is selected, and
    // must not show up there.
    responder([{ id: 1 }], {}, pedido(1));
    expect(await perguntas()).toBeNull();

    facade.getPerguntasCompraComResposta(2);
    falhar();
    expect(await falharam()).toBe(true);
    facade.getPerguntasCompraComResposta(2);
    // Asking again takes the failure back before any answer has come.
    expect(await falharam()).toBe(false);
  });

  it('tells of an order that could not be read, whatever else has come', async () => {
    const { facade, falhar, responder } = abrir();
    const falhou = () => firstValueFrom(facade.compraFalhou$);
    facade.selectCompra(1);
    facade.getCompra(1);
    falhar();
    facade.getPerguntasCompraComResposta(1);
    responder([]);
    // The answer with the questions has set the shared status to loaded. The failure is still told
    // because the id of the failed order is kept apart from that status.
    expect(await falhou()).toBe(true);
    facade.getCompra(1);
    expect(await falhou()).toBe(false);
    responder(compra(1));
    facade.getCompra(1);
    falhar();
    // Order 1 is held from the earlier answer, so a failed second read leaves something to show
    // and does not count as a failure.
    expect([await falhou(), (await firstValueFrom(facade.compra$))?.id]).toEqual([false, 1]);
  });

  // The second number says how often the purchase in process is read over both attempts, the
  // failed and the accepted one together.
  it.each([
    [EM_PROCESSO_DE_COMPRA, 1],
    [EM_ENTREGA, 0],
  ])(
    'an order of status %i is read again, whatever becomes of its cancellation',
    (status, vezes) => {
      const { facade, responder, falhar, pedidos, getCompraEmProcesso, openSuccessMessage } =
        abrir();
      facade.cancelarCompra(1, status, 'Mudei de ideia');
      falhar();
      // The failed cancellation is followed by a read of order 1, and no success message appears.
      expect([pedidos(), openSuccessMessage.mock.calls]).toEqual([['1 Mudei de ideia', '1'], []]);
      facade.cancelarCompra(1, status, 'Mudei de ideia');
      responder('Cancelada!');
      expect(pedidos().at(-1)).toBe('1');
      expect(openSuccessMessage).toHaveBeenCalledWith('Cancelada!', 2);
      expect(getCompraEmProcesso).toHaveBeenCalledTimes(vezes);
    },
  );

  // Product 2 has a department but is a gift, and product 4 has none: they form the groups Brinde
  // and Combos, ahead of the rest. Limpeza is missing because its only product was the gift.
  it('shows what was bought by department, gifts and combos first', async () => {
    const { facade, responder } = abrir();
    const produto = (produto_id: number, descricao?: string, brinde = false) => ({
      produto_id,
      brinde,
      departamento: descricao ? { descricao } : null,
    });
    const produtos = [
      produto(1, 'Bebidas'),
      produto(2, 'Limpeza', true),
      produto(3, 'Padaria'),
      produto(4),
      produto(5, 'Bebidas'),
    ] as Compra['produtos'];
    facade.selectCompra(1);
    facade.getCompra(1);
    responder(compra(1, COMPRAS, { produtos }));
    const grupos = await firstValueFrom(facade.produtosCompraSelecionada$);
    expect(
      grupos.map(({ departamento, produtos }) => [departamento, ...produtos.map((p) => p.item_id)]),
    ).toEqual([
      ['Brinde', 2],
      ['Combos', 4],
      ['Bebidas', 1, 5],
      ['Padaria', 3],
    ]);
  });
});
