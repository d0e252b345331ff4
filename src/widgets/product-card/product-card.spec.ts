/*
 * Renders the tile, the row and the combo card with real templates and compares their texts and
 * events with what is expected. The create helper sets the inputs, runs change detection and
 * collects the change events; the small Page component serves where a card has to disappear from a
 * living parent. Time is faked, because a press on a spinner is told only after a pause.
 * Quantities go to a stub destination that allows each press.
 */
import { Component, signal, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { SeletorDePeso, TipoOferta } from '@core/enums';
import type { Oferta } from '@core/records/produto';
import { eventoSemInclusao } from '@state/cart/carrinho-itens/mudanca';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import type { CardProdutoBaseDirective } from './card-produto-base.directive';
import { CardProdutoComboComponent } from './card-produto-combo.component';
import { CardProdutoListaComponent } from './card-produto-lista.component';
import { CardProdutoComponent } from './card-produto.component';
import type { ProdutoCard, ProdutoChangedEvent } from './produto-changed-event';

/**
 * The base for nearly all cases, which spread it and override what they are about. It has no
 * item_id, quantity or note, so such values in a result come from the case itself.
 */
const cafe = {
  produto_id: 77,
  descricao: 'Café Torrado 500g',
  preco: 20,
  disponivel: true,
  unidade_sigla: 'UN',
  colecoes: [],
} as unknown as ProdutoCard;
/**
 * A cart with a single line, keyed by the product's id 77. Its item_id differs from that id, so a
 * test can tell which of the two was used.
 */
const noCarrinho = (fields: object): ProdutosNoCarrinho => ({
  77: { item_id: 812, quantidade: 2, observacao: '', seletor_medida_id: 2, ...fields },
});

/**
 * A parent that can drop its card while it goes on living itself, listening through its template
 * as a real page does.
 */
@Component({
  imports: [CardProdutoComponent],
  template: `
    @if (isShown()) {
      <orv-card-produto [produto]="produto" (produtoChanged)="events.push($event)" />
    }
  `,
})
class Page {
  readonly isShown = signal(true);
  readonly produto = cafe;
  readonly events: ProdutoChangedEvent[] = [];
}

describe('product cards', () => {
  beforeEach(() => {
    // Must come before any card is created, so that the timers started by a press are the fake
    // ones.
    vi.useFakeTimers();
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: DestinoDasQuantidades, useValue: { podeAlterar: () => true } },
      ],
    });
  });

  // Change detection runs before the subscription, so events collected here come from what a test
  // does afterwards, not from the first rendering.
  function create<C extends CardProdutoBaseDirective>(type: Type<C>, inputs: object) {
    const fixture = TestBed.createComponent(type);
    // Going through setInput makes signal inputs update as they would from a parent's template.
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    fixture.detectChanges();
    const element: HTMLElement = fixture.nativeElement;
    const events: ProdutoChangedEvent[] = [];
    fixture.componentInstance.produtoChanged.subscribe((event) => events.push(event));
    // Prices are formatted with no-break spaces; they become plain ones, so that expectations can
    // be typed normally.
    return { fixture, element, events, text: () => element.textContent.replaceAll('\u00a0', ' ') };
  }

  // The order in which line and note are looked up: the product's own value first, then the
  // cart's, then a fallback. Without a line the product's id 77 stands in for the line's; with one
  // it is 812, unless the product brings its own 5. The note 'Em grãos' likewise wins over the
  // empty one in the cart.
  it.each([
    [cafe, {}, 77, ''],
    [cafe, noCarrinho({ observacao: 'Moído' }), 812, 'Moído'],
    [{ ...cafe, observacao: 'Em grãos' }, noCarrinho({}), 812, 'Em grãos'],
    [{ ...cafe, item_id: 5 }, noCarrinho({}), 5, ''],
  ])('tells the line and the note of %j with %j: %i, "%s"', (produto, carrinho, id, observacao) => {
    const { element, events } = create(CardProdutoComponent, {
      produto,
      produtosNoCarrinho: carrinho,
    });
    element.querySelector<HTMLElement>('.plus')?.click();
    // Lets the spinner's pause run out; before that no event has been told.
    vi.advanceTimersByTime(300);
    expect(events[0].produto).toMatchObject({ produto_id: 77, item_id: id, observacao });
  });

  it('counts a product as the cart does', () => {
    const produto = {
      ...cafe,
      possui_unidade_diferente: true,
      habilitar_seletor_unidade_peso: true,
      quantidade_unidade_diferente: 0.25,
      unidade_sigla: 'KG',
      seletor_medida_id: SeletorDePeso.UNIDADE,
    };
    // The cart says weight while the product says piece. The cart wins, so its 2 pieces of 0.25 kg
    // show as 500g.
    const produtosNoCarrinho = noCarrinho({ seletor_medida_id: SeletorDePeso.PESO });
    const { element } = create(CardProdutoComponent, { produto, produtosNoCarrinho });
    expect(element.querySelector('output')?.textContent).toBe('500g');
  });

  it('still tells the page of a press when the page drops the card', () => {
    const fixture = TestBed.createComponent(Page);
    fixture.detectChanges();
    // No time passes after this press, so it is still waiting in the spinner when the card is
    // dropped.
    fixture.nativeElement.querySelector('.plus').click();
    fixture.componentInstance.isShown.set(false);
    fixture.detectChanges();
    // The spinner tells what is pending while it is being destroyed, and the parent's listener
    // still has to be connected at that moment.
    expect(fixture.componentInstance.events.map(({ quantity }) => quantity)).toEqual([1]);
  });

  it.each([
    ['/home', 1],
    ['/mais-vendidos', 0],
  ])('on %s a sponsored product reports %i click', (url, expected) => {
    // Set before the card is created, so that it meets this address from its very start.
    vi.spyOn(TestBed.inject(Router), 'url', 'get').mockReturnValue(url);
    const produto = { ...cafe, anunciado: true, urls_eventos_ads: {} };
    const { fixture, element } = create(CardProdutoComponent, { produto, disableClick: true });
    const reports = vi.fn();
    fixture.componentInstance.getClickAds.subscribe(reports);
    element.querySelector<HTMLElement>('.name')?.click();
    expect(reports).toHaveBeenCalledTimes(expected);
    // The label and the report go together: where the page shows no sponsored products, a press on
    // the tile counts as an ordinary one.
    expect(element.textContent.includes('Patrocinado')).toBe(!!expected);
  });

  it('offers to tell when a sold out product is back, whatever its offer says', () => {
    const oferta = { nome: 'Preço Bom' } as Oferta;
    const produto = { ...cafe, disponivel: false, em_oferta: true, oferta };
    const { fixture, text } = create(CardProdutoComponent, { produto });
    // The pattern is anchored at both ends, so a price, an offer's name or a spinner would make it
    // fail.
    expect(text()).toMatch(
      /^Produto indisponível\s*Café Torrado 500g\s*Avise-me quando chegar\s*$/,
    );
    fixture.componentRef.setInput('showUnavailableMessage', true);
    fixture.detectChanges();
    expect(text()).toContain('Te avisaremos assim que o produto estiver disponível');
  });

  // From 10 to 7.50 is 25% off, for at least 3 pieces. The rows below play with whether that
  // minimum is reached.
  const desconto = {
    tipo_oferta_id: TipoOferta.PRODUTO_COM_DESCONTO,
    preco_antigo: 10,
    preco_oferta: 7.5,
    quantidade_minima: 3,
  } as Oferta;
  // The wholesale kind, whose lower price starts at 6 pieces.
  const atacado = {
    ...desconto,
    tipo_oferta_id: TipoOferta.OFERTA_ATACAREJO,
    faixas_precos: [{ quantidade: 6 }],
  } as Oferta;

  // Each row gives a line, further inputs and the texts expected in the order of the page. The
  // mixed case has two pieces at 10 and a third at 7.50: 27.50 in all, 9.17 on average, hence
  // 8.33% off. A part of a combo counts the offer's minimum instead of a quantity, so 3 × 7.50
  // gives 22.50. A weight is the count times the unit, 3 × 0.25 kg = 750g.
  it.each<[string, object, object, string[]]>([
    ['a plain line', { quantidade: 2 }, {}, ['R$ 20,00 | un', 'R$ 40,00']],
    [
      'an offer',
      { quantidade: 2, preco: 7.5, em_oferta: true, oferta: desconto },
      {},
      ['-25%', 'R$ 10,00 | un', 'R$ 7,50 | un', 'R$ 15,00'],
    ],
    [
      'an offer without a price to compare',
      { quantidade: 1, em_oferta: true, oferta: { ...desconto, preco_antigo: 0 } },
      {},
      ['R$ 20,00 | un', 'R$ 20,00'],
    ],
    [
      'an offer that needs more of it',
      { quantidade: 1, preco: 10, em_oferta: false, oferta: desconto },
      {},
      ['R$ 10,00 | un', 'R$ 10,00'],
    ],
    [
      'an offer that the last one gets',
      { quantidade: 3, preco: 27.5 / 3, em_oferta: true, oferta: desconto },
      {},
      ['-8,33%', 'R$ 10,00 | un', 'R$ 9,17 | un', 'R$ 27,50'],
    ],
    [
      'a line of an order that had a discount',
      { quantidade: 2, preco: 16.9, preco_antigo: 20, em_oferta: false, oferta: null },
      {},
      ['R$ 20,00 | un', 'R$ 16,90 | un', 'R$ 33,80'],
    ],
    [
      'a wholesale offer not yet reached',
      { quantidade: 4, em_oferta: true, oferta: atacado },
      {},
      ['R$ 20,00 | un', 'R$ 80,00'],
    ],
    [
      'a wholesale offer',
      { quantidade: 6, preco: 16, preco_base: 20, em_oferta: true, oferta: atacado },
      {},
      ['-20%', 'R$ 20,00 | un', 'R$ 16,00 | un', 'R$ 96,00'],
    ],
    ['a gift', { quantidade: 1, brinde: true }, {}, ['Brinde']],
    [
      'a part of a combo',
      { oferta: desconto },
      { isCombo: true, showTag: false },
      ['3 unidades', 'R$ 10,00 | un', 'R$ 22,50'],
    ],
    [
      'a weight without a spinner',
      { quantidade: 3, unidade_sigla: 'KG', quantidade_unidade_diferente: 0.25 },
      { showSpin: false, showUnidade: true },
      ['R$ 20,00 | kg', 'R$ 60,00', '750g'],
    ],
  ])('a row shows %s', (_, line, inputs, expected) => {
    const { element } = create(CardProdutoListaComponent, {
      produto: { ...cafe, ...line },
      ...inputs,
    });
    // The selector returns matches in document order, so the comparison also fixes which price
    // stands first.
    const texts = [...element.querySelectorAll('orv-tag, .prices > *, .quantity > span')].map(
      ({ textContent }) => textContent.replaceAll('\u00a0', ' ').trim(),
    );
    expect(texts).toEqual(expected);
  });

  // Two combos at 36.50 make 73.00; in the form of a page the total is that of a single one.
  it.each([
    [false, 'Total: R$ 73,00'],
    [true, 'Total: R$ 36,50'],
  ])('of two combos in the cart, with the form of a page %s, tells %s', (showResume, expected) => {
    const combo = { oferta_id: 501, quantidade: 2, preco_oferta: 36.5, produtos: [] };
    const { fixture } = create(CardProdutoComboComponent, { combo, showResume });
    const text = fixture.nativeElement.querySelector('.summary').textContent;
    expect(text.replace(/\s+/g, ' ')).toContain(expected);
  });

  it('changes the note of one product of a combo and keeps the others', () => {
    const produtos = [3, 7].map((produto_id) => ({ ...cafe, produto_id }));
    const combo = { oferta_id: 501, nome: 'Café da Manhã', produtos, quantidade_itens: 2 };
    // The cart keeps one note for the whole combo: JSON text with an entry for each product id.
    const combosNoCarrinho = {
      501: { item_id: 9, quantidade: 2, observacao: '{"3":"Moído","7":""}', seletor_medida_id: 2 },
    };
    const { fixture, events } = create(CardProdutoComboComponent, { combo, combosNoCarrinho });
    const event = eventoSemInclusao('changeObservacao');
    // The quantity 0 and the item_id 7 belong to the product inside the combo. Neither may reach
    // the event for the cart, where 0 would remove the line.
    fixture.componentInstance['handleProdutoAlterado']({
      event,
      quantity: 0,
      produto: { produto_id: 7, item_id: 7, observacao: 'Em grãos' },
    });
    // The event speaks for the combo's line: its quantity 2 and item_id 9 come from the cart, and
    // only the entry for product 7 has changed.
    expect(events).toMatchObject([
      {
        quantity: 2,
        produto: { oferta_id: 501, item_id: 9, observacao: { 3: 'Moído', 7: 'Em grãos' } },
      },
    ]);
    // Checked apart, because toMatchObject ignores properties that it was not told about.
    expect(events[0].produto.produto_id).toBeUndefined();
  });
});
