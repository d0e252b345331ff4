/*
 * Renders the showcase with made-up products and checks what a customer and an advertiser would
 * notice. The table covers how many cards appear and which buttons lead to the rest, on a phone
 * and in a wide window. The last test replaces the browser's observer and beacon, then counts the
 * calls. Both go through show, which sets the inputs and returns a setter for changing them later.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import type { Produto } from '@core/records/produto';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { CarouselProductComponent } from './carousel-product.component';

/**
 * The number serves as both ids and in the description, so products made with different numbers
 * never clash where cards are tracked by id.
 */
const produto = (id: number): Produto => ({
  produto_id: id,
  id,
  descricao: `Café ${id}`,
  imagem: '',
  link: '',
  preco: 10,
  em_oferta: false,
  oferta: null,
  unidade_sigla: 'UN',
  unidade_fracao: null,
  possui_unidade_diferente: false,
  quantidade_unidade_diferente: 1,
  habilitar_seletor_unidade_peso: false,
  seletor_medida_id: 2,
  quantidade_minima: 1,
  quantidade_maxima: 10,
  disponivel: true,
  preco_original: 10,
  exibe_preco_original: false,
  permitir_observacao_na_compra: false,
  bebida_alcoolica: false,
  codigo_barras: '',
  classificacao_mercadologica_id: 1,
  departamento: null,
  colecoes: [],
  anunciado: false,
});

/**
 * The catch-all route lets a pressed link navigate anywhere without an error. The empty object
 * satisfies injection only: a test that changes quantities would need real members on it.
 */
async function show(produtos: Produto[], inputs: Record<string, unknown> = {}) {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', children: [] }]),
      { provide: DestinoDasQuantidades, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(CarouselProductComponent);
  // Waits after setting the inputs, so callers find the new values rendered.
  const set = async (changed: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(changed)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };
  // The given inputs come last and win: a row with isMobile false turns the phone default off.
  await set({ title: 'Cafés', produtos, isMobile: true, ...inputs });
  const host: HTMLElement = fixture.nativeElement;
  return { host, set };
}

// With 25 products and the default limit of 10, 15 are left, hence "mais 15". A limit equal to the
// count leaves none, and a single product gets no button even with showAll.
it.each([
  [25, { showMoreBtnLabel: 'Mais' }, 10, ['mais 15 em Cafés', 'Mais']],
  [25, { showMoreBtnLabel: 'Mais', showAll: true }, 10, ['ver todos em Cafés', 'Mais']],
  [11, { qtdLimit: 11 }, 11, []],
  [1, { showMoreBtnLabel: 'Mais', showAll: true }, 1, []],
  [25, { isMobile: false }, 25, []],
])(
  'of %i products with %o shows %i, and the ways to more %o',
  async (count, inputs, shown, more) => {
    const produtos = Array.from({ length: count }, (_, i) => produto(i + 1));
    const { host } = await show(produtos, inputs);
    const buttons = [...host.querySelectorAll('orv-carousel-header button, .show-more')];
    // Polled, because the cards may still be growing in number when show returns.
    await expect.poll(() => host.querySelectorAll('orv-card-produto')).toHaveLength(shown);
    expect(buttons.map((button) => button.textContent.replace(/\s+/g, ' ').trim())).toEqual(more);
  },
);

/** Until what is in view counts as seen. */
const rest = () => new Promise((resolve) => setTimeout(resolve, 250));

it('tells the advertiser once that a product was seen, and of each press', async () => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(private readonly tell: (entries: { intersectionRatio: number }[]) => void) {}
      /**
       * Reports the element as fully visible the moment it is observed, as there is no layout to
       * scroll.
       */
      observe = () => this.tell([{ intersectionRatio: 1 }]);
      disconnect = () => undefined;
    },
  );
  const sendBeacon = vi.fn();
  vi.stubGlobal('navigator', { ...navigator, sendBeacon });

  const urls_eventos_ads = { url_visualizacao: '/visto', url_click: '/clique' };
  const anunciado = { ...produto(1), anunciado: true, urls_eventos_ads };
  const { host, set } = await show([anunciado, produto(2)], { adsValue: true });
  await rest();
  // The sponsored product stays while the cart and its neighbour change, so a redraw must not
  // count as a second view.
  await set({ produtosNoCarrinho: {}, produtos: [anunciado, produto(3)] });
  await rest();
  expect(sendBeacon.mock.calls).toEqual([['/visto']]);

  // Presses the links of both products, yet one click is expected: product 3 has no advertiser to
  // tell.
  host.querySelectorAll('a').forEach((link) => link.click());
  expect(sendBeacon.mock.calls).toEqual([['/visto'], ['/clique']]);
});
