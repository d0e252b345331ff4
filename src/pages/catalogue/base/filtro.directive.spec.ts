/*
 * Tests how the base listing directive turns filters and an order into the text of a request, and
 * how pages of one kind share one place in the state. The router and the filter store are real,
 * but ActivatedRoute is a stub: paths come from navigations, query parameters from a subject.
 * Pages are created by hand, not by the router, so an earlier one lives on while the address names
 * a later one. Calls to the facade stand in for the filter screen.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, provideRouter, Router } from '@angular/router';
import { PaginaFiltro } from '@core/enums';
import { PageView } from '@core/navigation/page-view';
import type { Filtro } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { FiltroApiService } from '@services/store/filtro-api.service';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { BehaviorSubject } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { FiltroDirective } from './filtro.directive';

@Component({ template: '', providers: [PageView] })
class ListagemPage extends FiltroDirective {
  /**
   * Assigned once the base constructor is done, so setFiltros, which reads it, has to run after
   * that.
   */
  protected override readonly pagina = PaginaFiltro.colecao;
  readonly paginas: number[] = [];

  constructor() {
    super();
    this.pagina$.subscribe((pagina) => this.paginas.push(pagina));
  }

  /**
   * Widens the protected method so that a test can call it.
   */
  override abrirFiltro(pagina: PaginaFiltro) {
    super.abrirFiltro(pagina);
  }
}

/**
 * Two options, 1 and 2, of which the arguments are checked: marca(2) checks the second, marca()
 * neither.
 */
const marca = (...escolhidas: number[]): Filtro => ({
  name: 'marca',
  label: 'Marcas',
  type: 'INTERNAL',
  multiple: true,
  options: [1, 2].map((value) => ({ label: '', value, checked: escolhidas.includes(value) })),
});
const A_Z = 'orderby=produto.descricao:asc';

async function openShop() {
  const loja = openLoja();
  const queryParams = new BehaviorSubject({});
  TestBed.configureTestingModule({
    imports: [FiltroStoreModule],
    providers: [
      provideStore(),
      provideRouter([{ path: '**', component: ListagemPage }]),
      ...loja.providers,
      { provide: ActivatedRoute, useValue: { queryParams } },
      { provide: FiltroApiService, useValue: {} },
    ],
  });
  const ir = (endereco: string) => TestBed.inject(Router).navigateByUrl(endereco);
  return {
    loja,
    ir,
    queryParams,
    facade: TestBed.inject(FiltroFacade),
    // Navigates before creating the page, because the page remembers the path of the moment it is
    // constructed and later compares the address with it.
    async abrirPagina(endereco: string) {
      await ir(endereco);
      const page = TestBed.createComponent(ListagemPage).componentInstance;
      page.setFiltros();
      return page;
    },
  };
}

describe('a listing with filters and an order', () => {
  const opcao = (value: string, checked = true) => ({ label: '', value, checked });

  it.each([
    ['begins by name', [], undefined, A_Z],
    ['by price', [], opcao('produto.preco:asc'), 'orderby=produto.preco:asc'],
    ['without an order', [], opcao('produto.preco:asc', false), ''],
    ['the order comes last', [marca(1, 2)], undefined, `marca=1,2&${A_Z}`],
  ])('%s', async (_, filtros, ordem, texto) => {
    const { abrirPagina, facade } = await openShop();
    const page = await abrirPagina('/a');
    // The facade's own order filter is passed too, but the page drops it and appends its own. That
    // is why the length below is the number of filters plus one.
    facade.aplicarFiltro([facade.filtroOrdenacao, ...filtros], PaginaFiltro.colecao);
    if (ordem) page.externalFilterClick(ordem);
    expect(page.filtroQueryParam$.value).toBe(texto);
    expect(page.filtrosAndOrdenacao$.value).toHaveLength(filtros.length + 1);
  });

  it('takes a press above the list for an order only where it is one', async () => {
    const { abrirPagina, facade } = await openShop();
    const page = await abrirPagina('/a');
    // Shares its name with the internal filter, yet a press changes this one alone: checking 1
    // gives 1,2 here and unchecking 2 leaves 1, while the internal filter stays at 1.
    const acima: Filtro = { ...marca(2), type: 'EXTERNAL' };
    facade.aplicarFiltro([marca(1), acima], PaginaFiltro.colecao);
    const press = (value: number, checked: boolean) => {
      page.externalFilterClick({ label: '', value, checked });
      return page.filtroQueryParam$.value;
    };
    expect(press(1, true)).toBe(`marca=1&marca=1,2&${A_Z}`);
    expect(press(2, false)).toBe(`marca=1&marca=1&${A_Z}`);
  });

  it('keeps its filters while a page of its kind is above it', async () => {
    const { abrirPagina, facade, ir } = await openShop();
    const debaixo = await abrirPagina('/a');
    facade.aplicarFiltro([marca(1)], PaginaFiltro.colecao);
    const textos: string[] = [];
    debaixo.filtroQueryParam$.subscribe((texto) => textos.push(texto));

    const emCima = await abrirPagina('/b');
    expect(emCima.filtroQueryParam$.value).toBe(A_Z);
    facade.aplicarFiltro([marca(2)], PaginaFiltro.colecao);
    await ir('/a');
    // Coming back puts marca(1) into the state again; the page's result equals the last one, so
    // nothing more is emitted.
    expect(textos).toEqual([`marca=1&${A_Z}`]);
    expect(emCima.filtroQueryParam$.value).toBe(`marca=2&${A_Z}`);

    // Marks the page as having opened the filter screen, so on return it takes what the state
    // holds instead of restoring marca(1).
    debaixo.abrirFiltro(PaginaFiltro.colecao);
    await ir('/filtro');
    facade.aplicarFiltro([marca(1, 2)], PaginaFiltro.colecao);
    await ir('/a');
    expect(textos).toEqual([`marca=1&${A_Z}`, `marca=1,2&${A_Z}`]);
  });

  it('takes the filters of another store that was selected meanwhile', async () => {
    const { abrirPagina, facade, ir, loja } = await openShop();
    const page = await abrirPagina('/a');
    facade.aplicarFiltro([marca(1)], PaginaFiltro.colecao);
    await ir('/b');
    // The page remembers the centre its filters came from. After this change it no longer matches,
    // so marca(1) is not put back and the unchecked filter from the state stands.
    loja.selecionar(2);
    facade.aplicarFiltro([marca()], PaginaFiltro.colecao);
    await ir('/a');
    expect(page.filtroQueryParam$.value).toBe(A_Z);
  });

  it('shows the page of its address, and the first for any nonsense', async () => {
    const { abrirPagina, queryParams } = await openShop();
    const { paginas } = await abrirPagina('/a');
    // The initial empty parameters give 1. The second 3 is dropped as a repeat, 0 becomes 1, the
    // next three are 1 again and dropped, then come 12 and, for the missing number, 1.
    for (const page of ['3', '3', '0', '-2', '2.5', 'dois', '12', undefined]) {
      queryParams.next({ page, utm_source: 'jornal' });
    }
    expect(paginas).toEqual([1, 3, 1, 12, 1]);
  });
});
