/*
 * Checks how the pages of offers turn filters, orders and a change of customer into requests for
 * products. Each test opens a page through `open`, then answers the product and filter services by
 * hand, in the order it wants to examine. The requests recorded as strings show what was asked and
 * when. The pages are driven through their public methods and signals, as their templates are
 * emptied.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, provideRouter } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import type { Filtro } from '@core/records/produto';
import { IsApp } from '@core/settings/tokens';
import { CLIENTE_TOKEN_KEY } from '@core/storage/storage';
import { provideStore } from '@ngrx/store';
import { BannerApiService } from '@services/store/banner-api.service';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { FiltroApiService } from '@services/store/filtro-api.service';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { ProdutosOfertasStore } from '@state/catalogue/produto/produtos-ofertas.store';
import { of } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { OfertaContainerComponent } from './oferta-container.component';
import type { OfertasBaseDirective } from './ofertas-base.directive';
import { OfertasDetalhesContainerComponent } from './ofertas-detalhes-container.component';

const tipos: Filtro = {
  name: 'tipo_oferta',
  label: 'Ofertas',
  type: 'EXTERNAL',
  multiple: false,
  options: [{ label: 'Desconto', value: '1', checked: false }],
};
/**
 * A choice as a click hands it over. Options are marked by comparing `value`, so the label can
 * stay empty.
 */
const opcao = (value: string) => ({ label: '', value, checked: true });

/**
 * Creates a page with the given route parameters and lets it settle, so that its first requests
 * are out when the test goes on. Nothing is answered yet.
 */
async function open<P extends OfertasBaseDirective>(page: Type<P>, params: object) {
  // Products and filters get a server each, so that a test can answer or fail one while the other
  // still waits.
  const loja = openLoja();
  const filtros = openLoja();
  TestBed.configureTestingModule({
    imports: [FiltroStoreModule, BannerStoreModule],
    providers: [
      provideStore(),
      provideRouter([]),
      ...loja.providers,
      { provide: IsApp, useValue: false },
      { provide: ActivatedRoute, useValue: { queryParams: of({}), snapshot: { params } } },
      { provide: BannerApiService, useValue: {} },
      { provide: CampanhaPatrocinadoService, useValue: { impressao: vi.fn() } },
      { provide: FiltroApiService, useValue: { getFiltrosOfertas: filtros.operacao() } },
      {
        provide: ProdutoApiService,
        useValue: {
          getOfertasById: loja.operacao(),
          getOfertasByTag: loja.operacao(),
          getVitrine: loja.operacao(),
        },
      },
    ],
  });
  // Without a template the list and its children are not rendered, and only the page's own logic
  // runs. `templateUrl` has to be cleared, since a component cannot have both.
  TestBed.overrideComponent(page, {
    set: {
      template: '',
      templateUrl: undefined,
      imports: [],
      providers: [PageView, ProdutosOfertasStore],
    },
  });
  const fixture = TestBed.createComponent(page);
  await fixture.whenStable();
  return { loja, filtros, fixture, page: fixture.componentInstance };
}

describe('the products of an offer', () => {
  it('wait for the kinds of offers and are ordered by what they cost in it', async () => {
    const { loja, filtros, fixture, page } = await open(OfertasDetalhesContainerComponent, {
      id: '12',
    });
    // The products are held back until the filters count as loaded; otherwise a first request
    // would go out without the kinds.
    expect(loja.pedidos()).toEqual([]);
    filtros.responder({ filtro: [tipos] });
    await fixture.whenStable();
    page.externalFilterClick(opcao('oferta.preco_oferta:asc'));
    await fixture.whenStable();
    expect(loja.pedidos()).toEqual([
      '1 12 tipo_oferta=0 1',
      '1 12 tipo_oferta=0&orderby=oferta.preco_oferta:asc 1',
    ]);
  });

  it('come without kinds too', async () => {
    const { loja, filtros, fixture } = await open(OfertasDetalhesContainerComponent, { id: '12' });
    filtros.falhar();
    await fixture.whenStable();
    // A failed reading of the filters also ends the wait. The two spaces enclose an empty query
    // string.
    expect(loja.pedidos()).toEqual(['1 12  1']);
  });
});

it('an offer can be ordered, the highlights as such cannot', async () => {
  const oferta = await open(OfertaContainerComponent, { tag: 'leve-3' });
  oferta.loja.responder([{ id: 1, imagem: '', oferta: { nome: 'Leve 3' } }]);
  oferta.filtros.responder({ filtro: [tipos] });
  await oferta.fixture.whenStable();
  expect(oferta.page.title()).toBe('Leve 3');
  // Only the order is left: the kinds are of type EXTERNAL, and this page shows the INTERNAL
  // filters.
  expect(oferta.page.filtros()).toHaveLength(1);
  oferta.page.externalFilterClick(opcao('produto.preco:desc'));
  await oferta.fixture.whenStable();
  // The first request did not wait for the filters, and their arrival caused no second one, since
  // with no kind checked the query stayed empty.
  expect(oferta.loja.pedidos()).toEqual(['1 leve-3 1 ', '1 leve-3 1 orderby=produto.preco:desc']);

  // The second page needs a fresh test module, as one that has already created a component cannot
  // be configured again.
  TestBed.resetTestingModule();
  const { loja, filtros, fixture, page } = await open(OfertaContainerComponent, {});
  loja.responder([{ id: 1, imagem: '', oferta: { nome: 'Preço Bom' } }]);
  filtros.responder({ filtro: [tipos] });
  await fixture.whenStable();
  // The product does bring an offer name, but without a tag in the address it is ignored.
  expect(page.title()).toBe('Destaques');
  expect(page.filtros()).toEqual([]);
  expect(loja.pedidos()).toEqual(['1']);
});

it('a login in another tab brings the offers of that customer, and keeps the choice', async () => {
  const { filtros, page } = await open(OfertasDetalhesContainerComponent, {});
  filtros.responder({ filtro: [tipos] });
  page.externalFilterClick(opcao('1'));
  // Browsers send this event only to the other tabs, so the test dispatches it itself to play the
  // tab where nobody logged in.
  dispatchEvent(new StorageEvent('storage', { key: CLIENTE_TOKEN_KEY }));
  expect(filtros.pedidos()).toHaveLength(2);
  filtros.responder({
    filtro: [{ ...tipos, options: [{ ...tipos.options[0], label: 'Só seu' }] }],
  });
  expect(page.filtros()[0].options).toEqual([
    { label: 'Todos', value: '0', checked: false },
    { label: 'Só seu', value: '1', checked: true },
  ]);
});
