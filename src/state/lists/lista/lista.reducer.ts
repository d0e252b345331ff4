import { describeFailure } from '@core/failures/failure';
import type { Lista } from '@core/records/lista';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { ListaActions as Actions } from './lista.actions';

export const LISTA_KEY = 'lista';

/** The status is that of the latest request of all. */
export interface ListaState extends SliceState<{
  listas: EntityState<Lista>;
  /** The list on show. */
  listaSelecionadaId: number | null;
}> {
  /** Of the collection as a whole. Once it has come, it stays on show while it is read again. */
  statusListas: LoadStatus;
  /** The latest list that could not be read. */
  listaComFalhaId: number | null;
}

const adapter = createEntityAdapter<Lista>({ selectId: ({ lista_id }) => lista_id });
export const { selectAll } = adapter.getSelectors();

const initialState: ListaState = {
  ...pending({ listas: adapter.getInitialState(), listaSelecionadaId: null }),
  statusListas: LoadStatus.PENDING,
  listaComFalhaId: null,
};

const comListas = (state: ListaState, listas: EntityState<Lista>): ListaState => ({
  ...state,
  ...loaded,
  data: { ...state.data, listas },
});

const comStatusListas = (state: ListaState, status: LoadStatus): ListaState => ({
  ...state,
  statusListas: state.statusListas === LoadStatus.SUCCESS ? state.statusListas : status,
});

const selecionar = (state: ListaState, listaSelecionadaId: number | null): ListaState =>
  state.data.listaSelecionadaId === listaSelecionadaId
    ? state
    : { ...state, data: { ...state.data, listaSelecionadaId } };

export const listaReducer = createReducer(
  initialState,
  on(Actions.loadListas, (state) => comStatusListas({ ...state, ...loading }, LoadStatus.LOADING)),
  on(Actions.criarLista, Actions.editarLista, (state): ListaState => ({ ...state, ...loading })),
  on(Actions.getLista, (state): ListaState => ({ ...state, ...loading, listaComFalhaId: null })),

  on(Actions.loadListaSuccess, (state, { minhasListas, compartilhadas }): ListaState => ({
    ...comListas(state, adapter.setAll([...minhasListas, ...compartilhadas], state.data.listas)),
    statusListas: LoadStatus.SUCCESS,
  })),
  // The list on show stays the page's own choice, whichever list is read or changed meanwhile.
  on(
    Actions.criarListaSuccess,
    Actions.editarListaSuccess,
    Actions.getListaSuccess,
    (state, { lista }) => comListas(state, adapter.upsertOne(lista, state.data.listas)),
  ),

  on(Actions.selecionarLista, (state, { listaId }) => selecionar(state, listaId)),
  on(Actions.limparListaSelecionada, (state) => selecionar(state, null)),
  // Lists that were on their way meanwhile have brought it back.
  on(Actions.excluirLista, Actions.excluirListaSuccess, (state, { listaId }) =>
    comListas(state, adapter.removeOne(listaId, state.data.listas)),
  ),

  on(
    Actions.loadListaFailure,
    Actions.criarListaFailure,
    Actions.editarListaFailure,
    Actions.getListaFailure,
    Actions.excluirListaFailure,
    (state, { error }): ListaState => ({ ...state, ...failed(describeFailure(error)) }),
  ),
  on(Actions.loadListaFailure, (state) => comStatusListas(state, LoadStatus.ERROR)),
  on(Actions.getListaFailure, (state, { listaId }): ListaState => ({
    ...state,
    listaComFalhaId: listaId,
  })),
);
