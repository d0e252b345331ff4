/*
 * Tests the order summary with the real stores and with fakes around them: requests are answered
 * by hand through the loja helper, in the order the page makes them. Each test opens the page for
 * order 70 through abrir, then lets a request succeed or fail and looks at what reaches the child
 * elements, analytics or the page itself. The sequence of responder and falhar calls therefore has
 * to follow the page's own: the order, the questions, then the answers.
 */
import { CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, provideRouter } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Pergunta } from '@core/records/entrega';
import { provideStore } from '@ngrx/store';
import { CompraApiService } from '@services/store/compra-api.service';
import { PerguntasApiService } from '@services/store/perguntas-api.service';
import { AcoesCompraService } from '@pages/orders/acoes/acoes-compra.service';
import { CartStateModule } from '@state/cart/cart-state.module';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { CompraStoreModule } from '@state/orders/compra/compra-store.module';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { PedidoPendenteService } from '@state/purchase/compra-em-processo/pedido-pendente.service';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { BehaviorSubject, of } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { CompraResumoFinalContainerComponent } from './compra-resumo-final-container.component';

const compra = (id: number) => ({ id, produtos: [], compra_pagamentos: [] });
const pergunta = { id: 3, insercao: 'resumo' } as Pergunta;
/**
 * The type keeps a browser from running the script, so the tests can count the element without
 * loading anything.
 */
const google_adwords = '<script type="none" src="conversion.js"></script>';

/** The summary of order 70. */
function abrir({ isDesktop = true, fromCache = false } = {}) {
  const loja = openLoja();
  const pagamento = vi.fn();
  // Starts as null, not known yet, which is what makes the page ask for the state on a desktop.
  const gAdWords$ = new BehaviorSubject<boolean | null>(null);
  const getcompraView = vi.fn();
  const getPerguntas = loja.operacao();
  // The last part empties the component's imports: its children remain plain elements whose inputs
  // can be read as properties and whose outputs can be played with DOM events. The custom elements
  // schema is what lets Angular accept such tags. The route parameter is text, as in a real route.
  TestBed.configureTestingModule({
    imports: [CartStateModule, CompraStoreModule, PerguntasStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      provideRouter([]),
      { provide: ActivatedRoute, useValue: { snapshot: { params: { compra: '70' } } } },
      { provide: LayoutUtilsService, useValue: { isDesktop: () => isDesktop } },
      {
        provide: FilialFacade,
        useValue: { filial$: of({ id: 5, google_adwords, fromCache }), filialId$: of(5) },
      },
      { provide: AcoesCompraService, useValue: {} },
      { provide: AnalyticsFacade, useValue: { pagamento } },
      { provide: CompraEmProcessoFacade, useValue: { gAdWords$, getcompraView } },
      {
        provide: CompraApiService,
        useValue: {
          getCompra: loja.operacao(),
          getPerguntasCompraComResposta: loja.operacao(),
        },
      },
      {
        provide: PerguntasApiService,
        useValue: { getPerguntas, salvarRespostas: loja.operacao() },
      },
    ],
  }).overrideComponent(CompraResumoFinalContainerComponent, {
    set: { imports: [], schemas: [CUSTOM_ELEMENTS_SCHEMA] },
  });
  const fixture = TestBed.createComponent(CompraResumoFinalContainerComponent);
  const host: HTMLElement = fixture.nativeElement;
  // Saving answers scrolls the page to the top, which the test replaces with a mock.
  host.scrollTo = vi.fn();
  return {
    ...loja,
    pagamento,
    // Notes an order as sent from this device, the condition for reporting its payment.
    enviarDaqui: (compraId: number) => TestBed.inject(PedidoPendenteService).anotar(compraId),
    gAdWords$,
    getcompraView,
    host,
    /** An element of the page, which has its inputs as properties. */
    ver: async (selector: string) => {
      // Waits for pending rendering, so the properties read are those of the latest state.
      await fixture.whenStable();
      return host.querySelector<HTMLElement & Record<string, unknown>>(selector);
    },
  };
}

it('an order that can not be shown is named, and reported once when it arrives', async () => {
  const { ver, falhar, responder, pagamento, enviarDaqui } = abrir();
  // Has to come before the order arrives, as the page compares the note with the first arrival
  // only.
  enviarDaqui(70);
  falhar();
  const falha = await ver('orv-falha');
  expect(falha?.['texto']).toContain('compra n° 70');
  expect(pagamento).not.toHaveBeenCalled();

  falha?.dispatchEvent(new Event('repetirClick'));
  responder(compra(70));
  expect((await ver('orv-compra-desktop'))?.['compra']).toMatchObject({ id: 70 });

  // Fetching order 70 again must not report it twice, and selecting order 71 elsewhere must not
  // replace what this page shows.
  const facade = TestBed.inject(CompraFacade);
  facade.getCompra(70);
  responder(compra(70));
  facade.selectCompra(71);
  facade.getCompra(71);
  responder(compra(71));
  expect((await ver('orv-compra-desktop'))?.['compra']).toMatchObject({ id: 70 });
  expect(pagamento).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 70 }));
});

it('an order that was reported before, or sent elsewhere, is only shown', async () => {
  const { ver, responder, pagamento, enviarDaqui } = abrir();
  // The note names 71 while the page shows 70, so nothing is reported.
  enviarDaqui(71);
  responder(compra(70));
  expect((await ver('orv-compra-desktop'))?.['compra']).toMatchObject({ id: 70 });
  expect(pagamento).not.toHaveBeenCalled();
});

it('answers count once the store has them', async () => {
  const { ver, falhar, responder, pedidos, pedido } = abrir();
  responder(compra(70));
  responder([pergunta]);
  // Once the questions are there, the latest request is the one for the answers of order 70.
  expect(pedidos().at(-1)).toBe('70');
  responder([pergunta]);
  const view = await ver('orv-compra-desktop');
  expect(view?.['perguntas']).toHaveLength(1);

  // The event itself serves as the answers, keyed by question: the entry 3 with 'Amigos' is
  // expected in the request as cliente_pergunta_id 3 for order 70.
  const responderPerguntas = () =>
    view?.dispatchEvent(Object.assign(new Event('responderPerguntas'), { 3: 'Amigos' }));
  responderPerguntas();
  expect(pedido(pedidos().length - 1).argumentos[1]).toEqual([
    { cliente_pergunta_id: 3, resposta: 'Amigos', compra_id: 70 },
  ]);
  // The save fails, so the answers do not count yet; the second attempt succeeds and they do.
  falhar();
  expect((await ver('orv-compra-desktop'))?.['temRespostas']).toBe(false);
  responderPerguntas();
  responder(true);
  expect((await ver('orv-compra-desktop'))?.['temRespostas']).toBe(true);
});

// One case adds the script. The others each change one thing that prevents it: the order was
// counted already, the window is not a desktop, or the branch record comes from the cache.
it.each([
  { isDesktop: true, jaContada: false, vezes: 1 },
  { isDesktop: true, jaContada: true, vezes: 0 },
  { isDesktop: false, jaContada: false, vezes: 0 },
  { isDesktop: true, jaContada: false, fromCache: true, vezes: 0 },
])('the campaigns hear of a new order on the desktop: %o', ({ jaContada, vezes, ...situacao }) => {
  const { isDesktop } = situacao;
  const { host, gAdWords$, getcompraView } = abrir(situacao);
  // On a desktop the initial null leads to one request for order 70; elsewhere the counting never
  // starts.
  expect(getcompraView.mock.calls).toEqual(isDesktop ? [[70]] : []);
  gAdWords$.next(jaContada);
  // Emitting the same value again shows that the script is added once, not once per emission.
  gAdWords$.next(jaContada);
  expect(host.querySelectorAll('script[src="conversion_async.js"]')).toHaveLength(vezes);
});
