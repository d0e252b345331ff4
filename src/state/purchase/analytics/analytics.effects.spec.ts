/*
 * Runs the real analytics effects against a store in TestBed and checks which events reach the tag
 * service. The cart, the category tree and the payment methods come from fixed streams, while the
 * fake gtag collects whatever goes out into one array. A case acts through the analytics facade or
 * dispatches a shop action, and then the array is compared whole, so an extra, missing or
 * misplaced event fails it. The fixtures for cart and order are paired with the items that they
 * should turn into.
 */
import { TestBed } from '@angular/core/testing';
import type { Carrinho, CarrinhoItem } from '@core/records/carrinho';
import type { Cliente } from '@core/records/cliente';
import type { Compra, CompraEmProcesso } from '@core/records/compra';
import type { Produto } from '@core/records/produto';
import { IsApp } from '@core/settings/tokens';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { AnalyticsTagService } from '@services/analytics/analytics-tag.service';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { BehaviorSubject, of, Subject } from 'rxjs';
import { FormaPagamentosFacade } from '../forma-pagamentos/forma-pagamentos.facade';
import { AnalyticsEffects } from './analytics.effects';

/**
 * The third decimal exercises the rounding: 2.505 goes out as 2.5, and 2.505 times 3 as 7.51,
 * because binary floating point holds both just under the half cent. There is no department, so
 * the category has to come from the tree, by id 10.
 */
const arroz = {
  produto_id: 1,
  descricao: 'Arroz',
  preco: 2.505,
  quantidade: 3,
  classificacao_mercadologica_id: 10,
} as CarrinhoItem;
/**
 * The offer price wins over preco: 7.99 is sent, with 10 - 7.99 = 2.01 as the discount. The
 * department stands on the line itself, so the tree isn't needed.
 */
const cafe = {
  produto_id: 2,
  descricao: 'Café',
  preco: 10,
  quantidade: 1,
  oferta: { tipo_oferta_id: 1, preco_oferta: 7.99, preco_antigo: 10 },
  departamento: { id: 3, descricao: 'Mercearia' },
} as CarrinhoItem;
/**
 * It has no price or name of its own, so whatever is reported for it must come from the products
 * inside.
 */
const combo = { combo: { produtos: [arroz, cafe] } } as unknown as CarrinhoItem;
/**
 * 7.515 for one line and 7.99 for the other make 15.505, which tells a rounded total, 15.51, from
 * an untouched one.
 */
const carrinho = { preco: 15.505, itens: [arroz, cafe] };

const arrozItem = {
  item_id: 1,
  item_name: 'Arroz',
  price: 2.5,
  quantity: 3,
  discount: 0,
  item_category: 'Grãos',
};
const cafeItem = {
  item_id: 2,
  item_name: 'Café',
  price: 7.99,
  quantity: 1,
  discount: 2.01,
  item_category: 'Mercearia',
};

/**
 * Serves both as the purchase in progress and as the finished order. The initial and final values
 * differ so that a case shows which one an event takes: 20.333 goes out as 20.33 for delivery and
 * purchase, 25.999 as 26 for payment.
 */
const compra = {
  id: 77,
  valor_inicial: 20.333,
  valor_final: 25.999,
  frete: 5,
  tipo_entrega: { horario_selecionado: { key: 'manha' } },
  produtos: [{ produto_id: 1, descricao: 'Arroz', preco_venda: 2.505, quantidade: 3 }],
} as unknown as CompraEmProcesso & Compra;
/**
 * Items of an order carry no discount, and the category is empty because the product has no
 * department; the tree isn't consulted for orders.
 */
const pedidoItem = {
  item_id: 1,
  item_name: 'Arroz',
  price: 2.5,
  quantity: 3,
  item_category: '',
};

describe('analytics', () => {
  let events: unknown[];
  let facade: AnalyticsFacade;
  let store: Store;
  // Shared with the cases so that they can push another cart after the effects have subscribed.
  let carrinho$: Subject<typeof carrinho>;

  beforeEach(() => {
    events = [];
    // Holds a cart from the start, so the signals in the effects have a value as soon as they are
    // created.
    carrinho$ = new BehaviorSubject(carrinho);
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        provideEffects(AnalyticsEffects),
        { provide: IsApp, useValue: true },
        { provide: CarrinhoFacade, useValue: { carrinho$ } },
        {
          provide: ClassificacaoMercadologicaFacade,
          useValue: {
            arvore$: of([{ classificacao_mercadologica_id: 10, descricao: 'Grãos' }]),
          },
        },
        {
          provide: FormaPagamentosFacade,
          useValue: { formaPagamentos$: of([{ id: 4, descricao: 'Pix' }]) },
        },
        {
          provide: AnalyticsTagService,
          useValue: {
            // Takes the application name out of the parameters and puts it first, so that the
            // expected values needn't repeat it.
            gtag: (_: string, name: string, { aplicacao, ...values }: Record<string, unknown>) =>
              events.push([aplicacao, name, values]),
          },
        },
      ],
    });
    // The first injection builds the injector, which starts the effects, so they are listening
    // before a case acts.
    facade = TestBed.inject(AnalyticsFacade);
    store = TestBed.inject(Store);
  });

  const BRL = { currency: 'BRL' };

  // Each row has a title, an act and the expected events in their order. The act is a function
  // because the table is built before beforeEach has assigned facade and store.
  it.each<[string, () => void, [string, object][]]>([
    [
      'seeing the cart',
      () => facade.visualizaCarrinho(),
      [['view_cart', { ...BRL, value: 15.51, items: [arrozItem, cafeItem] }]],
    ],
    [
      'going to the checkout',
      () => facade.iniciarCheckout(),
      [['begin_checkout', { ...BRL, value: 15.505, items: [arrozItem, cafeItem] }]],
    ],
    [
      'adding a product',
      () => facade.addToCarrinho(arroz),
      [['add_to_cart', { ...BRL, value: 7.51, items: [arrozItem] }]],
    ],
    [
      'removing a combo',
      () => facade.removerDoCarrinho([combo]),
      [
        ['remove_from_cart', { ...BRL, value: 7.51, items: [arrozItem] }],
        ['remove_from_cart', { ...BRL, value: 7.99, items: [cafeItem] }],
      ],
    ],
    [
      'choosing the delivery',
      () => facade.addEntregaInfo(compra),
      [
        [
          'add_shipping_info',
          { ...BRL, value: 20.33, shipping_tier: 'manha', items: [pedidoItem] },
        ],
      ],
    ],
    [
      'choosing the payment',
      () => facade.addPagamentoInfo(4, compra),
      [['add_payment_info', { ...BRL, value: 26, payment_type: 'Pix', items: [pedidoItem] }]],
    ],
    [
      'buying',
      () => facade.pagamento(compra),
      [
        [
          'purchase',
          { ...BRL, value: 20.33, shipping: 5, transaction_id: '77', items: [pedidoItem] },
        ],
      ],
    ],
    [
      'wishing',
      () => facade.addMinhaLista(cafe as Produto),
      [
        [
          'add_to_wishlist',
          {
            ...BRL,
            value: 10,
            items: [{ item_id: 2, item_name: 'Café', price: 10, quantity: 1 }],
          },
        ],
      ],
    ],
    [
      'looking at a product',
      () => facade.visualizarItem(cafe as Produto),
      [
        [
          'view_item',
          {
            ...BRL,
            value: 10,
            items: [{ item_id: 2, item_name: 'Café', price: 7.99, discount: 2.01, quantity: 1 }],
          },
        ],
      ],
    ],
    ['searching', () => facade.buscarItem(' pão '), [['search', { search_term: ' pão ' }]]],
    ['searching for nothing', () => facade.buscarItem('  '), []],
    [
      'signing up',
      () => store.dispatch(ClienteActions.addClienteSuccess({ cliente: {} as Cliente, token: '' })),
      [['sign_up', { method: 'App' }]],
    ],
    [
      'logging in',
      () => store.dispatch(ClienteActions.loginSuccess({ token: '' })),
      [['login', { method: 'App' }]],
    ],
    [
      'repeating an order',
      () =>
        store.dispatch(
          CarrinhoActions.getCarrinhoSuccess({ carrinho: carrinho as Carrinho, enviaGa4: true }),
        ),
      [
        ['add_to_cart', { ...BRL, value: 7.51, items: [arrozItem] }],
        ['add_to_cart', { ...BRL, value: 7.99, items: [cafeItem] }],
      ],
    ],
    [
      'reading the cart',
      () => store.dispatch(CarrinhoActions.getCarrinhoSuccess({ carrinho: carrinho as Carrinho })),
      [],
    ],
    [
      'emptying the cart, which is empty by then',
      () => {
        // The order matters: the cart is already empty when the success arrives, so the two
        // expected events can come only from the last cart that had lines.
        carrinho$.next({ preco: 0, itens: [] });
        store.dispatch(CarrinhoActions.removeCarrinhoSuccess());
      },
      [
        ['remove_from_cart', { ...BRL, value: 7.51, items: [arrozItem] }],
        ['remove_from_cart', { ...BRL, value: 7.99, items: [cafeItem] }],
      ],
    ],
  ])('reports %s', (_, act, expected) => {
    act();
    // IsApp is provided as true, hence App in front of each event. An empty expectation proves
    // that nothing was sent.
    expect(events).toEqual(expected.map((event) => ['App', ...event]));
  });

  it('says nothing of an empty cart', () => {
    // An empty cart is still an object; it is the number of its lines that silences both events.
    carrinho$.next({ preco: 0, itens: [] });
    facade.visualizaCarrinho();
    facade.iniciarCheckout();
    expect(events).toEqual([]);
  });

  it('tells the advertising pixel of an order, where the page has one', () => {
    const fbq = vi.fn();
    // The effects already exist by now, so this passes only if the pixel function is looked up
    // when the payment is reported.
    vi.stubGlobal('fbq', fbq);
    facade.pagamento(compra);
    // The pixel gets the initial value as it is, while the purchase event has it rounded to 20.33.
    expect(fbq).toHaveBeenCalledWith('track', 'Purchase', { currency: 'BRL', value: 20.333 });
  });
});
