/*
 * Tests that a listing whose query stands in the address makes one request for each change of it.
 * BuscaPage feeds the term of the address to seguirConsulta, and its store passes term and page to
 * a fake operation, whose calls the test reads back as texts. The router here renders the page, so
 * navigations drive it as they would in the running program.
 */
import { Component, inject, InjectionToken, Service } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { PageView } from '@core/navigation/page-view';
import { provideStore } from '@ngrx/store';
import { FiltroApiService } from '@services/store/filtro-api.service';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { ProdutosPaginadosStore } from '@state/catalogue/produto/produtos-paginados.store';
import { map } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { PaginaFiltravelDirective } from './pagina-filtravel.directive';

const OPERACAO = new InjectionToken<ReturnType<ReturnType<typeof openLoja>['operacao']>>('');

@Service({ autoProvided: false })
class BuscaStore extends ProdutosPaginadosStore {
  private readonly operacao = inject(OPERACAO);
  readonly buscar = this.lista<{ termo: string }>((loja, { termo }, page) =>
    this.operacao(...loja, termo, page),
  );
}

/** A search, whose address names the word. */
@Component({ template: '', providers: [BuscaStore, PageView] })
class BuscaPage extends PaginaFiltravelDirective {
  private readonly store = inject(BuscaStore);
  /**
   * Makes goToPage merge the page number into the address, so the term stays beside it, and lets a
   * changed term begin at the page the address names.
   */
  protected override readonly consultaNoEndereco = true;

  constructor() {
    super();
    this.seguirConsulta({
      store: this.store,
      isSite: () => true,
      consulta$: this.route.queryParams.pipe(map(({ termo }) => termo)),
      listar: (termo) => this.store.buscar({ termo }),
    });
  }
}

async function abrir(endereco: string) {
  const loja = openLoja();
  TestBed.configureTestingModule({
    imports: [FiltroStoreModule],
    providers: [
      provideStore(),
      provideRouter([{ path: 'busca', component: BuscaPage }]),
      ...loja.providers,
      { provide: OPERACAO, useValue: loja.operacao() },
      { provide: FiltroApiService, useValue: {} },
      { provide: ProdutoFacade, useValue: { enviaImpressao: vi.fn() } },
    ],
  });
  const harness = await RouterTestingHarness.create();
  const page = await harness.navigateByUrl(endereco, BuscaPage);
  // The list reacts in scheduled steps after a navigation, so requests are counted once these have
  // run.
  const pronta = () => harness.fixture.whenStable();
  // One item on each page, so the five pages hold five items in total.
  const pagina = (page: number, total_pages = 5) => ({
    paginator: { page, total_pages, items_per_page: 1, total_items: total_pages },
  });
  return { ...loja, page, pagina, pronta, router: TestBed.inject(Router) };
}

it('asks once for what the address names, and finds its page again on the way back', async () => {
  const { page, pagina, pronta, pedidos, responder, router } = await abrir('/busca?termo=mel');
  responder([{ id: 1 }], pagina(1));
  page.goToPage(3);
  await pronta();
  expect(router.url).toBe('/busca?termo=mel&page=3');
  responder([{ id: 3 }], pagina(3));

  await router.navigateByUrl('/busca?termo=sal');
  await pronta();
  // Same route with other parameters, so the page instance is kept. The term changes back from sal
  // to mel, and the store is reset straight to page 3: one request, without first asking for page
  // 1.
  await router.navigateByUrl('/busca?termo=mel&page=3');
  await pronta();
  expect(pedidos()).toEqual(['1 mel 1', '1 mel 3', '1 sal 1', '1 mel 3']);
});
