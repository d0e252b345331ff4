/*
 * Keeps a list of filters for each kind of listing, the key of the active one and a single load
 * status for them all. Requests and failures touch only the status, so the filters already shown
 * stay usable meanwhile. An answer replaces the list of its own listing, in some cases after
 * taking over the choices made there.
 */
import type { PaginaFiltro } from '@core/enums';
import { describeFailure } from '@core/failures/failure';
import type { Filtro } from '@core/records/produto';
import { createReducer, on } from '@ngrx/store';
import { failed, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { FiltroActions as Actions } from './filtro.actions';
import { comEscolhas } from './filtros';

export const FILTRO_KEY = 'filtro';

/** The kinds of listing whose filters are kept; of the last two no page makes the key active. */
type ListaFiltros = PaginaFiltro | 'filtroFavoritos' | 'filtroMinhasListas';

export type FiltroState = SliceState<
  Record<ListaFiltros, Filtro[]> & {
    /** The listing whose filters the filter screen shows. */
    filtroAtivo: PaginaFiltro | null;
  }
>;

/**
 * Every list starts empty instead of null, so readers need no check before the first answer.
 */
const initialState: FiltroState = pending({
  filtroAtivo: null,
  filtroClassificacaoMercadologica: [],
  filtrosBusca: [],
  filtroFavoritos: [],
  filtrosColecao: [],
  filtroMinhasListas: [],
  filtrosOfertas: [],
});

/**
 * Copies the state and its `data` but keeps the lists that don't change, on whose references the
 * memoised selectors depend.
 */
const changed = (state: FiltroState, change: Partial<FiltroState['data']>): FiltroState => ({
  ...state,
  data: { ...state.data, ...change },
});

/**
 * Makes the handler for an answer. `juntar` gets the received list and the one it replaces; by
 * default the received one simply wins. The status has to come after the spread, which still
 * carries the old one.
 */
const received =
  (lista: ListaFiltros, juntar = (recebidos: Filtro[], _atuais: Filtro[]) => recebidos) =>
  (state: FiltroState, { filtros }: { filtros: Filtro[] }): FiltroState => ({
    ...changed(state, { [lista]: juntar(filtros, state.data[lista]) }),
    status: LoadStatus.SUCCESS,
  });

/**
 * The values of `PaginaFiltro` are themselves keys of `data`, so a page's key can be written to
 * directly. `comEscolhas` is used where the choices live in the current list. A search doesn't
 * need it, as its choices travel in the request's text.
 */
export const filtroReducer = createReducer(
  initialState,
  on(Actions.abrirFiltro, Actions.setFiltroAtivo, (state, { paginaFiltro }) =>
    changed(state, { filtroAtivo: paginaFiltro }),
  ),
  on(Actions.aplicarFiltro, (state, { filtros, paginaFiltro }) =>
    changed(state, { [paginaFiltro]: filtros }),
  ),
  on(
    Actions.getFiltroDepartamento,
    Actions.getFiltroSecao,
    Actions.getFiltroFavoritos,
    Actions.getFiltrosBusca,
    Actions.getFiltrosColecao,
    Actions.getFiltrosMinhasListas,
    Actions.getFiltrosOfertas,
    (state): FiltroState => ({ ...state, status: LoadStatus.LOADING }),
  ),
  on(
    Actions.getFiltroDepartamentoSuccess,
    Actions.getFiltroSecaoSuccess,
    received('filtroClassificacaoMercadologica', comEscolhas),
  ),
  on(Actions.getFiltroFavoritosSuccess, received('filtroFavoritos')),
  on(Actions.getFiltrosBuscaSuccess, received('filtrosBusca')),
  // The options narrow with every choice, which must not go with them.
  on(Actions.getFiltrosColecaoSuccess, received('filtrosColecao', comEscolhas)),
  on(Actions.getFiltrosMinhasListasSuccess, received('filtroMinhasListas')),
  on(Actions.getFiltrosOfertasSuccess, received('filtrosOfertas')),
  on(
    Actions.getFiltroDepartamentoFailure,
    Actions.getFiltroSecaoFailure,
    Actions.getFiltroFavoritosFailure,
    Actions.getFiltrosBuscaFailure,
    Actions.getFiltrosColecaoFailure,
    Actions.getFiltrosMinhasListasFailure,
    Actions.getFiltrosOfertasFailure,
    (state, { error }): FiltroState => ({
      ...state,
      ...failed(describeFailure(error)),
    }),
  ),
);
