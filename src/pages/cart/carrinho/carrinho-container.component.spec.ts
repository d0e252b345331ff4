/*
 * Tests the cart page's class without its template: where the customer is sent next, when lines
 * and suggestions are read, and how loading and failure are told apart. `open` fakes the shop from
 * a few options and returns the mocks along with the page. The cart is a subject that tests push
 * new states into, and navigation is intercepted, so an address is compared rather than visited.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CacheUtilsService } from '@state/context/aplicativo/cache-utils.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ConferenciaService } from '@state/context/cliente/conferencia.service';
import { DialogService, Resposta } from '@ui/dialog/dialog.service';
import { BehaviorSubject, defer, of, throwError } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { CarrinhoContainerComponent } from './carrinho-container.component';

/**
 * The minimum is the same throughout; the cases vary only quantity and price.
 */
const carrinho = (quantidade: number, preco: number) => ({ quantidade, preco, valor_minimo: 30 });

/**
 * The defaults describe a customer who can go on: logged in, fully registered, with two items in
 * the cart.
 */
function open({
  isLogged = true,
  incompleto = false,
  resposta = 'sim' as Resposta,
  quantidade = 2,
  grupos = [] as object[],
  lendo = false,
  falhou = false,
} = {}) {
  // Serves both `carrinho$` and `carrinhoOuNada$`, so one `next` reaches whoever listens to
  // either.
  const carrinho$ = new BehaviorSubject(carrinho(quantidade, 50));
  const itens = {
    itensDepartamento$: of(grupos),
    loading$: of(false),
    hasError$: of(falhou),
    getItensCarrinho: vi.fn(),
  };
  const favoritos = { getFavoritos: vi.fn() };
  const maisVendidos = { getMaisVendidos: vi.fn() };
  // Wrapped in `defer` below, so it runs again for each subscription and a test can make a single
  // check fail.
  const cadastroCompleto = vi.fn(() => of(!incompleto));
  const perguntar = vi.fn(() => Promise.resolve(resposta));
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      {
        provide: CarrinhoFacade,
        useValue: {
          carrinho$,
          carrinhoOuNada$: carrinho$,
          loading$: of(lendo),
          getCarrinho: vi.fn(),
        },
      },
      { provide: CarrinhoItensFacade, useValue: itens },
      { provide: ClienteFacade, useValue: { isLogged$: of(isLogged), init: vi.fn() } },
      {
        provide: ConferenciaService,
        useValue: { cadastroCompleto$: defer(cadastroCompleto), telefoneValidado$: of(true) },
      },
      { provide: ClienteTokenService, useValue: { getToken: () => isLogged && 'abc' } },
      { provide: AnalyticsFacade, useValue: { visualizaCarrinho: vi.fn() } },
      { provide: CacheUtilsService, useValue: { checkAplicativoFilialCache: vi.fn() } },
      { provide: AtualizarCarrinhoService, useValue: {} },
      { provide: ProdutosIndisponiveisService, useValue: {} },
      { provide: ProdutosFavoritosStore, useValue: favoritos },
      { provide: ProdutosMaisVendidosStore, useValue: maisVendidos },
      { provide: DialogService, useValue: { perguntar } },
    ],
  });
  // With no template and no imports, the child components and their dependencies need no fakes.
  TestBed.overrideComponent(CarrinhoContainerComponent, {
    set: { template: '', imports: [], providers: [PageView] },
  });
  const router = TestBed.inject(Router);
  // The router's `navigate` also goes through `navigateByUrl`, so this one spy catches both.
  // Nothing is really opened, which is why no routes are needed.
  const navigate = vi.spyOn(router, 'navigateByUrl').mockResolvedValue(true);
  const fixture = TestBed.createComponent(CarrinhoContainerComponent);
  return {
    carrinho$,
    cadastroCompleto,
    favoritos,
    fixture,
    itens,
    maisVendidos,
    page: fixture.componentInstance,
    // The last address asked for, as text even if it was a UrlTree; empty when there was no
    // navigation.
    address: () => String(navigate.mock.lastCall?.[0] ?? ''),
  };
}

// Each row gives the validity passed to `continuar`, the state of the shop and the address
// expected. A visitor's address carries the checkout as `redirectTo`, where %2F is an encoded
// slash. An empty address means that the customer stays in the cart.
describe('the way on from the cart', () => {
  it.each([
    ['a cart below the minimum', false, {}, '/loja'],
    [
      'a visitor who wants an account',
      true,
      { isLogged: false },
      '/cadastrar?redirectTo=%2Fresumo-compra',
    ],
    [
      'a visitor who has one',
      true,
      { isLogged: false, resposta: 'nao' },
      '/login?redirectTo=%2Fresumo-compra',
    ],
    ['a half registered customer', true, { incompleto: true }, '/minha-conta/completar-cadastro'],
    ['one who would rather not', true, { incompleto: true, resposta: 'fechou' }, ''],
    ['a customer', true, {}, '/resumo-compra'],
  ] as const)('%s', async (_, isValido, shop, address) => {
    const { page, address: visited } = open(shop);
    await page['continuar'](isValido);
    expect(visited()).toBe(address);
  });

  it('stays when the cart has fallen below the minimum meanwhile, or nothing is known', async () => {
    const { page, carrinho$, cadastroCompleto, address } = open();
    // Only the first press meets this error. The second finds the registration complete again,
    // which leaves the changed cart as the reason to stay.
    cadastroCompleto.mockReturnValueOnce(throwError(() => new Error('offline')));
    await page['continuar'](true);
    carrinho$.next(carrinho(1, 30));
    await page['continuar'](true);
    expect(address()).toBe('');
    // The button must be usable again after both attempts, or the customer could not retry.
    await eventually(() => expect(page['isDesabilitarBtn']()).toBe(false));
  });
});

it('reads the lines of each new cart, and has suggestions once it was empty', async () => {
  const { carrinho$, favoritos, fixture, itens, maisVendidos, page } = open();
  await fixture.whenStable();
  carrinho$.next(carrinho(3, 60));
  // One read for the cart present at the start and one for the cart pushed since.
  expect(itens.getItensCarrinho).toHaveBeenCalledTimes(2);
  expect(page['carrinhoVazio']()).toBe(false);

  carrinho$.next(carrinho(0, 0));
  // The cart is filled again, yet the suggestions were asked for only once and `carrinhoVazio`
  // still holds: having been empty is remembered.
  carrinho$.next(carrinho(1, 5));
  expect(favoritos.getFavoritos).toHaveBeenCalledOnce();
  expect(maisVendidos.getMaisVendidos).toHaveBeenCalledOnce();
  expect(page['carrinhoVazio']()).toBe(true);
});

// The expected pair is `lendoTotal`, then `falhou`. With quantity 0, a read in progress outweighs
// the failure, and without one the failure shows. With quantity 1 there is a cart to show, so the
// same error flag counts as neither.
it.each([
  [
    'the header is still of an empty cart',
    { quantidade: 0, lendo: true, falhou: true },
    [true, false],
  ],
  ['it could not be had', { quantidade: 0, falhou: true }, [false, true]],
  ['a press was refused', { quantidade: 1, falhou: true }, [false, false]],
])('knows whether there is a total: %s', (_, shop, expected) => {
  // One group of lines is present in each row, so only the cart's header and the error flag
  // differ.
  const { page } = open({ grupos: [{}], ...shop });
  expect([page['lendoTotal'](), page['falhou']()]).toEqual(expected);
  // Reloading must not put the page back into its loading state, even in the row where the cart is
  // still being read.
  page['recarregar']();
  expect(page['isLoading']()).toBe(false);
});
