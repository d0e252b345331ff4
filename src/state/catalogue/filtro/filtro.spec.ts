/*
 * Checks the filters from the facade down to the reducer, with a simulated shop that answers,
 * fails, changes centre and lets customers in and out. The tests follow which requests are made,
 * closed or repeated, and what the active listing then shows. A last group feeds each success
 * straight to the reducer.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { PaginaFiltro } from '@core/enums';
import type { Filtro } from '@core/records/produto';
import { Action, provideStore } from '@ngrx/store';
import { FiltroApiService } from '@services/store/filtro-api.service';
import { openLoja } from '../../../testing/loja-server';
import { FiltroStoreModule } from './filtro-store.module';
import { FiltroActions } from './filtro.actions';
import { FiltroFacade } from './filtro.facade';
import { filtroReducer } from './filtro.reducer';

/**
 * Nothing is checked at first, so a marked option in a result was marked by the code under test.
 */
const filtro = (name: string, ...values: number[]): Filtro => ({
  name,
  label: name,
  type: 'INTERNAL',
  multiple: true,
  options: values.map((value) => ({ value, label: '', checked: false })),
});
const nomes = (filtros: Filtro[]) => filtros.map(({ name }) => name).join();

describe('the filters of the listings', () => {
  const navigateByUrl = vi.fn();
  let loja: ReturnType<typeof openLoja>;
  let facade: FiltroFacade;
  let ativos: Filtro[];

  beforeEach(() => {
    loja = openLoja();
    // One operation for all methods, so their requests are numbered together from 0.
    const operacao = loja.operacao();
    TestBed.configureTestingModule({
      imports: [FiltroStoreModule],
      providers: [
        ...loja.providers,
        provideStore(),
        { provide: Router, useValue: { navigateByUrl } },
        {
          provide: FiltroApiService,
          useValue: {
            getFiltroApiDepartamento: operacao,
            getFiltroApiSecao: operacao,
            getFiltroApiFavoritos: operacao,
            getFiltrosBusca: operacao,
          },
        },
      ],
    });
    facade = TestBed.inject(FiltroFacade);
    facade.filtroAtivo$.subscribe((filtros) => (ativos = filtros));
  });

  it('are the page’s own before the service’s, follow the shop and outlive a failure', () => {
    facade.setFiltroAtivo(PaginaFiltro.classificacaoMercadologica);
    // The page's own filters are `secoes` and the sort order.
    facade.getFiltroApiDepartamento(12, [filtro('secoes'), facade.filtroOrdenacao]);
    loja.responder({ filtro: [filtro('marca')] });
    expect(nomes(ativos)).toBe('secoes,orderby,marca');
    loja.selecionar(2);
    loja.falhar();
    // The renewal for centre 2 failed, and the earlier list is still there.
    expect(nomes(ativos)).toBe('secoes,orderby,marca');
    // The centre, then the department: both requests are for 12.
    expect(loja.pedidos()).toEqual(['1 12', '2 12']);
  });

  it('of a section take the place of its department’s', () => {
    facade.getFiltroApiDepartamento(1, []);
    facade.getFiltroApiSecao(12, []);
    // The department's request was still open; the section's closes it.
    expect(loja.isAberto(0)).toBe(false);
    loja.selecionar(2);
    // Only the section is asked for again at centre 2.
    expect(loja.pedidos()).toEqual(['1 1', '1 12', '2 12']);
  });

  it('of a customer’s favourites are forgotten with the customer', () => {
    loja.entrar(7);
    facade.getFiltroApiFavoritos();
    loja.responder({ filtro: [] });
    loja.selecionar(2);
    loja.sair();
    // The renewal for centre 2 was open when the customer left.
    expect(loja.isAberto(1)).toBe(false);
    loja.selecionar(3);
    loja.entrar(8);
    // Neither centre 3 nor customer 8 brings the request back; it takes a new call.
    expect(loja.pedidos()).toEqual(['1', '2']);
    facade.getFiltroApiFavoritos();
    expect(loja.pedidos()).toEqual(['1', '2', '3']);
  });

  it('of a search come with its answer, or are asked for', () => {
    // Also makes the search active, so `ativos` shows its filters from here on.
    facade.abrirFiltro(PaginaFiltro.busca);
    expect(navigateByUrl).toHaveBeenCalledWith('/filtro');
    facade.getFiltroBusca(3, 'marca=12', [filtro('marca', 1, 12)]);
    expect(loja.pedidos()).toEqual([]);
    // The text marked option 12 but not option 1, and comes back the same from the marked filters.
    expect(facade.getQueryParams(ativos)).toBe('marca=12');
    facade.getFiltroBusca(3, 'marca=12');
    // A bare list this time, without the `filtro` around it that the other listings have.
    loja.responder([filtro('secao')]);
    expect(nomes(ativos)).toBe('secao');
  });
});

/**
 * Taken from the actions themselves, so a new success is covered without a change here.
 */
const respostas = Object.values(FiltroActions)
  .map(({ type }) => type)
  .filter((type) => type.endsWith('Success'));

it.each(respostas)('a reducer takes the filters of "%s"', (type) => {
  const filtros = [filtro('marca', 12)];
  // Without a state the reducer starts from its initial one. The type doesn't tell which list is
  // meant, so it's enough that one of them holds the filters.
  const { data } = filtroReducer(undefined, { type, filtros } as Action);
  expect(Object.values(data)).toContainEqual(filtros);
});
