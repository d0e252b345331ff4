/*
 * Checks the course of an exchange or return through the facade, with the state module in place
 * and the shop's answers given by hand. Each test reads purchase 70, mostly confirms it, and then
 * compares the state, the messages and the requests sent. Router, dialog and messages are replaced
 * by spies, so what the customer sees and where they are led can be read from the calls.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { PedidoTrocaDevolucao } from '@core/records/compra';
import { provideStore } from '@ngrx/store';
import { TextoWsService } from '@services/ws/texto-ws.service';
import { TrocaDevolucaoService } from '@services/ws/troca-devolucao.service';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { combineLatest, firstValueFrom, of } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { openLoja } from '../../../testing/loja-server';
import { TrocaDevolucaoStoreModule } from './troca-devolucao-store.module';
import { TrocaDevolucaoFacade } from './troca-devolucao.facade';

/**
 * Has the same ending as the path the effects look for, so the mocked url decides whether a
 * purchase counts as on screen.
 */
const PAGINA = '/minha-conta/pedidos/solicitar-troca-ou-devolucao/';

/** A customer on the page of purchase 70. */
function open() {
  const loja = openLoja();
  // The customer agrees at once, so an accepted request shown in the dialog goes on to the
  // history.
  const perguntar = vi.fn().mockResolvedValue('sim');
  const [sucesso, erro] = [vi.fn(), vi.fn()];
  TestBed.configureTestingModule({
    imports: [TrocaDevolucaoStoreModule],
    providers: [
      provideStore({}, { metaReducers: [logoutMetaReducer] }),
      provideRouter([]),
      loja.providers,
      { provide: FilialFacade, useValue: { filialId$: of(5) } },
      {
        provide: TrocaDevolucaoService,
        useValue: { getDetalhesDaCompra: loja.operacao(), confirmaTrocaDevolucao: loja.operacao() },
      },
      { provide: TextoWsService, useValue: {} },
      { provide: DialogService, useValue: { perguntar } },
      {
        provide: MessageService,
        useValue: { openSuccessMessage: sucesso, openErrorMessage: erro },
      },
    ],
  });
  const router = TestBed.inject(Router);
  const navigate = vi.spyOn(router, 'navigateByUrl').mockResolvedValue(true);
  // Navigation is mocked and leaves the url as it is, so a test moves the customer by changing
  // this value.
  const url = vi.spyOn(router, 'url', 'get').mockReturnValue(`${PAGINA}70`);
  const facade = TestBed.inject(TrocaDevolucaoFacade);
  loja.entrar(1);
  return {
    ...loja,
    facade,
    perguntar,
    navigate,
    url,
    sucesso,
    erro,
    // Answers the latest request unless another is given, which lets a purchase arrive late.
    chegar: (id: number, pedido = loja.pedido(loja.pedidos().length - 1)) =>
      loja.responder(undefined, { id, produtos: [{ imagem: 'a.png' }] }, pedido),
    // parent_id is enough here, as the effect groups by it and the answers are matched with it.
    confirmar: () => facade.confirmaTrocaDevolucao({ parent_id: 70 } as PedidoTrocaDevolucao),
    situacao: async () => {
      const { loading$, hasError$, isFinished$, compra$ } = facade;
      const [compra, ...estados] = await firstValueFrom(
        combineLatest([compra$, loading$, hasError$, isFinished$]),
      );
      // Gives the id and the names of the flags that are set: [70, 'loading'], or [71, ''] when
      // none is. The names have to follow the sequence of the streams above.
      return [compra?.id, ['loading', 'failed', 'finished'].filter((_, i) => estados[i]).join()];
    },
  };
}

it('holds no purchase but the one asked for last', async () => {
  const shop = open();
  shop.facade.getCompra(70);
  shop.chegar(70);
  expect((await firstValueFrom(shop.facade.compra$))?.produtos[0].imagem).toBe('a.png');
  shop.facade.getCompra(71);
  // Purchase 70 is gone as soon as 71 is asked for, and the failure does not bring it back.
  expect(await shop.situacao()).toEqual([undefined, 'loading']);
  shop.falhar();
  expect(await shop.situacao()).toEqual([undefined, 'failed']);

  shop.facade.getCompra(72);
  // Index 2 is the request for 72, after those for 70 and 71. Answered once 73 has been asked for,
  // it changes nothing.
  const tardia = shop.pedido(2);
  shop.facade.getCompra(73);
  shop.chegar(72, tardia);
  expect(await shop.situacao()).toEqual([undefined, 'loading']);
  shop.sair();
  // The request for 73 was still pending and is closed when the customer leaves.
  expect(shop.isAberto(3)).toBe(false);
});

// The last row has no type at all and is still worded as an exchange.
it.each([
  ['D', 'Solicitação de devolução enviada'],
  ['T', 'Solicitação de troca enviada'],
  [undefined, 'Solicitação de troca enviada'],
])('an accepted request (%s) leads to the history in the page’s place', async (tipo, title) => {
  const shop = open();
  shop.facade.getCompra(70);
  shop.chegar(70);
  shop.confirmar();
  shop.confirmar();
  // The read and one confirmation: the second was dropped while the first was pending.
  expect(shop.pedidos()).toHaveLength(2);
  expect(await shop.situacao()).toEqual([70, 'loading']);
  shop.responder(undefined, { pedido: { tipo_compra: tipo } });
  expect(await shop.situacao()).toEqual([70, 'finished']);
  expect(shop.perguntar).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title }));
  // The navigation follows the awaited answer of the dialog, so the check has to wait for it.
  await eventually(() =>
    expect(shop.navigate).toHaveBeenCalledWith('/minha-conta/historico-de-compras', {
      replaceUrl: true,
    }),
  );
  expect(sessionStorage.getItem('historico-de-compras-tab')).toBe('tab-trocas-e-devolucoes');
});

it('a late answer neither ends the next request nor leads anybody away', async () => {
  const shop = open();
  shop.facade.getCompra(70);
  shop.chegar(70);
  shop.confirmar();
  // Kept now, because the read of 71 is about to become the latest request.
  const envio = shop.pedido(1);
  shop.url.mockReturnValue(`${PAGINA}71`);
  shop.facade.getCompra(71);
  shop.chegar(71);
  shop.responder(undefined, { pedido: {} }, envio);
  // Purchase 71 stays as it was loaded, neither finished nor failed, since the answer names 70.
  expect(await shop.situacao()).toEqual([71, '']);
  // The customer is on another page by now and gets the message in place of the dialog.
  expect(shop.sucesso).toHaveBeenCalledOnce();
  expect(shop.perguntar).not.toHaveBeenCalled();
});

// The second column names the method that ends the request; as const keeps it a literal, so it can
// be used as a key of shop.
it.each([
  ['a refusal', 'falhar', /^Não foi possível$/],
  ['no answer', 'semResposta', /aba Trocas e Devoluções/],
] as const)('after %s the customer knows what to do, and can', async (_, falha, motivo) => {
  const shop = open();
  shop.facade.getCompra(70);
  shop.chegar(70);
  shop.confirmar();
  shop[falha]();
  expect(await shop.situacao()).toEqual([70, 'failed']);
  expect(shop.erro).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(motivo));
  shop.confirmar();
  // The read, the failed confirmation and the new one: a failure frees the purchase for another
  // attempt.
  expect(shop.pedidos()).toHaveLength(3);
});
