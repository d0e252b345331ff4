/*
 * Tests the two ways to partners' pages against a fake shop server: the list in the global store,
 * which keeps its pages through a failure, and the single page in IframeStore, which is emptied
 * before each request. Requests stay open until the test answers or fails them, so the order of
 * events is set by hand.
 */
import { TestBed } from '@angular/core/testing';
import type { InjecaoIframe } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { IframesApiService } from '@services/store/iframes-api.service';
import { openLoja } from '../../../testing/loja-server';
import { IframeStoreModule } from './iframe-store.module';
import { IframeFacade } from './iframe.facade';
import { IframeStore } from './iframe.store';

const pagina = (id: number, icone_botao?: string) =>
  ({ id, url: `https://parceiro/${id}`, icone_botao }) as InjecaoIframe;

describe("the partners' pages", () => {
  let loja: ReturnType<typeof openLoja>;

  beforeEach(() => {
    loja = openLoja();
    TestBed.configureTestingModule({
      imports: [IframeStoreModule],
      providers: [
        ...loja.providers,
        provideStore(),
        IframeStore,
        {
          provide: IframesApiService,
          useValue: { getAll: loja.operacao(), getIframeById: loja.operacao() },
        },
      ],
    });
  });

  it('follow the centre once asked for, and stay when they can’t be read anew', () => {
    const facade = TestBed.inject(IframeFacade);
    let icones: unknown;
    facade.iframes$.subscribe((iframes) => (icones = iframes.map((i) => i.icone_botao)));
    loja.selecionar(2);
    // Choosing a centre asks for nothing until the facade has been called.
    expect(loja.pedidos()).toEqual([]);

    facade.getIframes();
    loja.selecionar(3);
    // The change of centre repeats the request by itself and closes the one for centre 2.
    expect(loja.pedidos()).toEqual(['2 A', '3 A']);
    expect(loja.isAberto(0)).toBe(false);
    loja.responder([pagina(1, 'logo.png'), pagina(2, '0'), pagina(3)]);
    // One page for each case: a picture, the "0" and no value.
    expect(icones).toEqual(['s:/files/injecao_iframes/logo.png', '', '']);

    facade.getIframes('S');
    loja.falhar();
    // The three pages read before outlast the failed request.
    expect(icones).toHaveLength(3);
    facade.getIframes();
    // The effect still answers after a failure: 2 A, 3 A, the one for S and this last one make
    // four.
    expect(loja.pedidos()).toHaveLength(4);
  });

  it('are never shown in the place of another', () => {
    const store = TestBed.inject(IframeStore);
    const telas: unknown[] = [];
    store.slide$.subscribe((slide) => telas.push(slide?.id));
    store.getIframeById({ iframeId: 7 });
    loja.responder(pagina(7));
    store.getIframeById({ iframeId: 8 });
    loja.falhar();
    store.getIframeById({ iframeId: 9 });
    loja.responder(pagina(9));
    // Emptying for 8 gives the second undefined; the failure and the emptying for 9 leave the
    // slide null, so they add no entry.
    expect(telas).toEqual([undefined, 7, undefined, 9]);
  });
});
