/*
 * Gives the listings, the side panel and the filter screen one place to read and change filters.
 * Methods dispatch actions; the answers come back through the streams, one for each kind of
 * listing and one that follows whichever listing is active. A page therefore makes its listing
 * active, asks for its filters and later applies the choices, all under the same key.
 */
import { inject, Service } from '@angular/core';
import { FilterType, PaginaFiltro } from '@core/enums';
import type { Filtro } from '@core/records/produto';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { FiltroActions } from './filtro.actions';
import { FILTRO_KEY, FiltroState } from './filtro.reducer';
import { textoDosFiltros } from './filtros';

const selectors = new BaseSelectors<FiltroState>(FILTRO_KEY);
/**
 * Emits only when its own list is replaced, as the reducer keeps the other lists' references.
 */
const getLista = <K extends keyof FiltroState['data']>(key: K) =>
  createSelector(selectors.getData(), (data) => data[key]);

/**
 * One shared array: a new one each time would make the stream emit while nothing is active.
 */
const SEM_FILTROS: Filtro[] = [];
/**
 * The active listing is stored as a key of `data`, so `filtrosBusca` leads straight to that list.
 */
const getFiltroAtivo = createSelector(selectors.getData(), (data) =>
  data.filtroAtivo ? data[data.filtroAtivo] : SEM_FILTROS,
);

/**
 * Pairs of label and value. The value joins a field and a direction: `produto.preco:desc` puts the
 * highest price first.
 */
const ORDENACOES = [
  ['Maior Preço', 'produto.preco:desc'],
  ['Menor Preço', 'produto.preco:asc'],
  ['Mais Vendidos', 'produto.quantidade_vendida:desc'],
  ['A - Z', 'produto.descricao:asc'],
  ['Z - A', 'produto.descricao:desc'],
];

/** The filters of the listings, shared between them, the side panel and the filter screen. */
@Service()
export class FiltroFacade {
  private readonly store = inject(Store);

  readonly filtroAtivoPagina$ = this.store.select(getLista('filtroAtivo'));
  /** Empty while no listing has made its filters active. */
  readonly filtroAtivo$ = this.store.select(getFiltroAtivo);
  /**
   * Holds the filters of a department or of a section, whichever was asked for last.
   */
  readonly filtroClassificacaoMercadologica$ = this.store.select(
    getLista('filtroClassificacaoMercadologica'),
  );
  readonly filtrosBusca$ = this.store.select(getLista('filtrosBusca'));
  readonly filtroColecao$ = this.store.select(getLista('filtrosColecao'));
  readonly filtroFavoritos$ = this.store.select(getLista('filtroFavoritos'));
  readonly filtroMinhasListas$ = this.store.select(getLista('filtroMinhasListas'));
  readonly filtrosOfertas$ = this.store.select(getLista('filtrosOfertas'));
  /**
   * One status serves all listings, so a request for one also changes what the others see here and
   * in `loaded$`.
   */
  readonly error$ = this.store.select(selectors.getError());
  readonly loaded$ = this.store.select(selectors.isLoaded());

  /** With nothing chosen: a listing marks its own copy. */
  readonly filtroOrdenacao: Readonly<Filtro> = {
    label: 'Ordenar por:',
    name: 'orderby',
    type: FilterType.INTERNAL,
    multiple: false,
    options: ORDENACOES.map(([label, value]) => ({ label, value, checked: false })),
  };

  /**
   * Makes the listing active and goes to the filter screen.
   */
  abrirFiltro(paginaFiltro: PaginaFiltro) {
    this.store.dispatch(FiltroActions.abrirFiltro({ paginaFiltro }));
  }

  /**
   * Makes the listing active without leaving the page.
   */
  setFiltroAtivo(paginaFiltro: PaginaFiltro) {
    this.store.dispatch(FiltroActions.setFiltroAtivo({ paginaFiltro }));
  }

  /**
   * Replaces the listing's whole list, so the unchanged filters have to be passed too. It asks the
   * service for nothing and doesn't make the listing active.
   */
  aplicarFiltro(filtros: readonly Filtro[], paginaFiltro: PaginaFiltro) {
    this.store.dispatch(FiltroActions.aplicarFiltro({ filtros: [...filtros], paginaFiltro }));
  }

  getFiltroApiDepartamento(cmId: number, filtrosLocais: Filtro[]) {
    this.store.dispatch(FiltroActions.getFiltroDepartamento({ cmId, filtrosLocais }));
  }

  getFiltroApiSecao(cmId: number, filtrosLocais: Filtro[]) {
    this.store.dispatch(FiltroActions.getFiltroSecao({ cmId, filtrosLocais }));
  }

  /** `filtros` are those that came with the search; without them they are asked for. */
  getFiltroBusca(buscaId: number, filtrosLocais: string, filtros?: Filtro[]) {
    this.store.dispatch(FiltroActions.getFiltrosBusca({ buscaId, filtrosLocais, filtros }));
  }

  getFiltroApiFavoritos() {
    this.store.dispatch(FiltroActions.getFiltroFavoritos());
  }

  /**
   * The chosen options go along as text, because the service narrows the filters by them.
   */
  getFiltroColecao(colecaoId: number, filtrosLocais: string) {
    this.store.dispatch(FiltroActions.getFiltrosColecao({ colecaoId, filtrosLocais }));
  }

  getFiltroMinhasLista(listaId: number) {
    this.store.dispatch(FiltroActions.getFiltrosMinhasListas({ listaId }));
  }

  getFiltrosOfertas() {
    this.store.dispatch(FiltroActions.getFiltrosOfertas());
  }

  /** The chosen options as text for a listing's request. */
  getQueryParams(filtros: readonly Filtro[]) {
    // Marked options only: `marca` with the options 1 and 12, of which 12 is checked, gives
    // `marca=12`.
    return textoDosFiltros(filtros);
  }
}
