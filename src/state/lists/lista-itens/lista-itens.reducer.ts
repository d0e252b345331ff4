import type { SeletorDePeso } from '@core/enums';
import { getFailureMessage } from '@core/failures/failure';
import type { Paginator } from '@core/records/comum';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { ListaItensActions as Actions, ProdutoDaLista } from './lista-itens.actions';

export const LISTA_ITENS_KEY = 'lista-itens';

export interface Desejada {
  quantidade: number;
  seletor_medida_id: SeletorDePeso;
}

/** The items of one list, page by page. */
export interface ListaItensState extends SliceState<EntityState<ProdutoDaLista>> {
  /** Whose items these are; 0 for those of all departments. */
  listaId: number | null;
  departamentoId: number;
  paginator: Pick<Paginator, 'page' | 'total_pages'>;
  /** A product has left the list: the back end's pages have moved up since the latest was read. */
  deslocada: boolean;
  /** What the customer has chosen and the back end hasn't confirmed yet, by product. */
  desejadas: Readonly<Record<number, Desejada | undefined>>;
}

const adapter = createEntityAdapter<ProdutoDaLista>({ selectId: ({ produto_id }) => produto_id });
export const { selectAll } = adapter.getSelectors();

const initialState: ListaItensState = {
  ...pending(adapter.getInitialState()),
  listaId: null,
  departamentoId: 0,
  paginator: { page: 1, total_pages: 1 },
  deslocada: false,
  desejadas: {},
};

const semDesejada = ({ desejadas }: ListaItensState, produtoId: number) =>
  Object.fromEntries(Object.entries(desejadas).filter(([id]) => Number(id) !== produtoId));

export const listaItensReducer = createReducer(
  initialState,
  on(Actions.resetItensMinhaLista, () => initialState),
  on(Actions.getItensLista, (state, { listaId, departamentoId }): ListaItensState => {
    const isMesma = state.listaId === listaId && state.departamentoId === departamentoId;
    return { ...(isMesma ? state : initialState), ...loading, listaId, departamentoId };
  }),
  on(Actions.pedePagina, (state): ListaItensState => ({ ...state, ...loading })),
  on(Actions.getItensListaSuccess, (state, { itens, paginator }): ListaItensState => ({
    ...state,
    ...loaded,
    data: adapter.setAll(itens, state.data),
    paginator,
    deslocada: false,
  })),
  on(Actions.nextPageSuccess, (state, { itens, paginator }): ListaItensState => ({
    ...state,
    ...loaded,
    data: adapter.addMany(itens, state.data),
    paginator,
    deslocada: false,
  })),

  on(
    Actions.editItemLista,
    (state, { listaId, produto_id, quantidade, seletor_medida_id }): ListaItensState =>
      state.listaId === listaId
        ? {
            ...state,
            desejadas: { ...state.desejadas, [produto_id]: { quantidade, seletor_medida_id } },
          }
        : state,
  ),
  on(Actions.editItemListaSuccess, (state, { listaId, produto }): ListaItensState => {
    if (state.listaId !== listaId) return state;
    const { produto_id, quantidade } = produto;
    const isUltima = state.desejadas[produto_id]?.quantidade === quantidade;
    return {
      ...state,
      data: adapter.upsertOne(produto, state.data),
      desejadas: isUltima ? semDesejada(state, produto_id) : state.desejadas,
    };
  }),
  on(Actions.editItemListaDeleteSuccess, (state, { listaId, produto_id }): ListaItensState =>
    state.listaId === listaId
      ? { ...state, data: adapter.removeOne(produto_id, state.data), deslocada: true }
      : state,
  ),
  on(Actions.editItemListaFailure, (state, { listaId, produto_id }): ListaItensState =>
    state.listaId === listaId ? { ...state, desejadas: semDesejada(state, produto_id) } : state,
  ),

  on(
    Actions.getItensListaFailure,
    Actions.nextPageFailure,
    (state, { error }): ListaItensState => ({ ...state, ...failed(getFailureMessage(error)) }),
  ),
);
