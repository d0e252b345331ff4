/*
 * Tests the page of one collection on the real banner, collection and filter state modules, with
 * the API services replaced by stubs. The helper abrir builds the page around a subject that plays
 * the part of the address: the mocked navigate writes to it, so a change of page comes back to the
 * component as query params. The child components are cut out of the template, which lets the
 * tests read what is bound to the bare orv-listagem element.
 */
import { CUSTOM_ELEMENTS_SCHEMA, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Params, provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { provideStore } from '@ngrx/store';
import { BannerApiService } from '@services/store/banner-api.service';
import { ColecaoApiService } from '@services/store/colecao-api.service';
import { FiltroApiService } from '@services/store/filtro-api.service';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { ColecaoStateModule } from '@state/catalogue/colecao/colecao-state.module';
import { ColecaoFacade } from '@state/catalogue/colecao/colecao.facade';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { BehaviorSubject, of } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { ColecaoContainerComponent } from './colecao-container.component';

/**
 * Its value is what a request carries after "orderby=", as the first test expects.
 */
const PRECO = { label: 'Menor Preço', value: 'produto.preco:asc', checked: true };

/** The page of collection 7 in a wide window. */
function abrir(query: Params = {}) {
  const loja = openLoja();
  const isMobile = signal(false);
  const queryParams = new BehaviorSubject(query);
  const getColecao = vi.fn((id: number) =>
    of({ data: { id, descricao: `Coleção ${id}`, produtos: [] } }),
  );
  const getBanners = vi.fn(() => of({ slides: [], configuracoes: {} }));
  TestBed.configureTestingModule({
    imports: [BannerStoreModule, ColecaoStateModule, FiltroStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      provideRouter([]),
      { provide: ActivatedRoute, useValue: { queryParams, snapshot: { params: { id: '7' } } } },
      { provide: LayoutUtilsService, useValue: { isMobile, isDesktop$: of(true) } },
      { provide: ProdutoFacade, useValue: { enviaImpressao: vi.fn() } },
      { provide: BannerApiService, useValue: { getPorLocalizacao: getBanners } },
      { provide: ColecaoApiService, useValue: { getColecao } },
      { provide: FiltroApiService, useValue: { getFiltrosColecao: () => of({ data: [] }) } },
      { provide: ProdutoApiService, useValue: { getColecoes: loja.operacao() } },
    ],
  }).overrideComponent(ColecaoContainerComponent, {
    set: { imports: [], schemas: [CUSTOM_ELEMENTS_SCHEMA] },
  });
  // The address tells the page of its change.
  const navigate = vi
    .spyOn(TestBed.inject(Router), 'navigate')
    .mockImplementation(async (_, extras) => {
      // The params given replace the old ones whole, without merging, and a navigation that names
      // none leaves an empty address.
      queryParams.next(extras?.queryParams ?? {});
      return true;
    });
  // Created only after the spy is in place, so that a navigation during construction is caught as
  // well.
  const fixture = TestBed.createComponent(ColecaoContainerComponent);
  return {
    ...loja,
    isMobile,
    page: fixture.componentInstance,
    host: fixture.nativeElement as HTMLElement,
    listagem: fixture.nativeElement.querySelector('orv-listagem'),
    pronta: () => fixture.whenStable(),
    getBanners,
    getColecao,
    navigate,
  };
}

it('begins at the page of its address, and a new order at the first one', async () => {
  const { page, listagem, pronta, pedidos, responder, navigate } = abrir({ page: '3' });
  const paginator = { page: 3, total_pages: 4, items_per_page: 1, total_items: 4 };
  await pronta();
  responder([{ id: 1 }], { paginator });
  page.goToPage(4);
  await pronta();
  responder([{ id: 2 }], { paginator: { ...paginator, page: 4 } });
  // After the leading 1, a request names the collection, the filter and the page. The order by
  // description is there without anyone having chosen it.
  expect(pedidos()).toEqual([3, 4].map((n) => `1 7 orderby=produto.descricao:asc ${n}`));

  page.externalFilterClick(PRECO);
  await pronta();
  expect(pedidos().slice(2)).toEqual(['1 7 orderby=produto.preco:asc 1']);
  // The router leaves a null query param out of the address, so the first page has no number
  // there.
  expect(navigate.mock.lastCall?.[1]?.queryParams).toEqual({ page: null });

  // What the new order doesn't bring can't be taken for its products.
  responder([{ id: 3 }]);
  await pronta();
  expect(listagem.lista.produtos()).toHaveLength(1);
  // No answer is given after this change, so the list has to be empty and may not go on showing
  // product 3.
  page.externalFilterClick({ ...PRECO, checked: false });
  await pronta();
  expect(listagem.lista.produtos()).toHaveLength(0);
});

it('begins again when the window becomes narrow: what lies before a page can be seen then', async () => {
  const { isMobile, listagem, pronta, pedidos, responder, navigate } = abrir({ page: '3' });
  await pronta();
  responder([{ id: 1 }], {
    paginator: { page: 3, total_pages: 4, items_per_page: 1, total_items: 4 },
  });
  isMobile.set(true);
  await pronta();
  expect(listagem.isSite).toBe(false);
  // The last character of a request is its page, which works for pages of one digit.
  expect(pedidos().map((pedido) => pedido.at(-1))).toEqual(['3', '1']);
  expect(navigate.mock.lastCall?.[1]?.queryParams).toEqual({ page: null });
});

it('is itself again when the customer returns from another collection', async () => {
  const { host, listagem, pronta, getBanners, getColecao } = abrir();
  const colecoes = TestBed.inject(ColecaoFacade);
  // Leaves the page and enters it again through Ionic's lifecycle events, fired by hand on the
  // host. The component stays the same instance throughout.
  const voltar = async () => {
    host.dispatchEvent(new Event('ionViewWillLeave'));
    await pronta();
    host.dispatchEvent(new Event('ionViewWillEnter'));
    await pronta();
  };
  await pronta();
  // Puts another collection in the selected place of the shared state, as its own page would.
  colecoes.selectColecao(8);
  await voltar();
  expect(listagem.title).toBe('Coleção 7');
  // One call for the opening and one for the return.
  expect(getColecao).toHaveBeenCalledTimes(2);
  expect(getBanners).toHaveBeenCalledTimes(2);
});
