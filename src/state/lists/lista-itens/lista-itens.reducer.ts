import { describeFailure } from '@core/failures/failure';
import type { Paginator } from '@core/records/comum';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import {
  AlteracaoNaLista,
  ListaItensActions as Actions,
  ProdutoDaLista,
} from './lista-itens.actions';

export const LISTA_ITENS_KEY = 'lista-itens';

type Desejadas = Readonly<Record<number, Desejada | undefined>>;

/** `pedida`: the change as the customer made it, where the list turned out to hold another quantity. */
interface Desejada extends AlteracaoNaLista {
  pedida?: AlteracaoNaLista;
}

/** The items of one list, page by page. */
export interface ListaItensState extends SliceState<EntityState<ProdutoDaLista>> {
  /** Whose items these are; 0 for those of all departments. */
  listaId: number | null;
  departamentoId: number;
  /** Of the latest page held. */
  paginator: Pick<Paginator, 'page' | 'total_pages'>;
  /** A product has left the list: the back end's pages have moved up since one was asked for. */
  deslocada: boolean;
  /** What the customer has chosen and the back end hasn't confirmed yet, by product. */
  desejadas: Desejadas;
  /** While the list is read: what was chosen before. What is chosen meanwhile waits for the answer. */
  antesDaLeitura: Desejadas | null;
}

const adapter = createEntityAdapter<ProdutoDaLista>({ selectId: ({ produto_id }) => produto_id });
export const { selectAll } = adapter.getSelectors();

const initialState: ListaItensState = {
  ...pending(adapter.getInitialState()),
  listaId: null,
  departamentoId: 0,
  paginator: { page: 0, total_pages: 1 },
  deslocada: false,
  desejadas: {},
  antesDaLeitura: null,
};

/** "One more" than the customer saw becomes one more than there is now. */
function sobreOsItens(
  { data, desejadas, antesDaLeitura }: ListaItensState,
  itens: ProdutoDaLista[],
) {
  const atuais = new Map(itens.map((item) => [item.produto_id, item]));
  return Object.fromEntries(
    Object.entries(desejadas).map(([id, desejada]) => {
      const produtoId = Number(id);
      if (!desejada?.quantidade || antesDaLeitura?.[produtoId]) return [id, desejada];
      const vista = data.entities[produtoId]?.quantidade ?? 0;
      const atual = atuais.get(produtoId)?.quantidade ?? 0;
      const quantidade = Math.max(0, desejada.quantidade + atual - vista);
      return [id, { ...desejada, quantidade, pedida: desejada }];
    }),
  );
}

/** What the customer has chosen since stays. */
const semDesejada = ({ desejadas }: ListaItensState, alteracao: AlteracaoNaLista) =>
  Object.fromEntries(Object.entries(desejadas).filter(([, outra]) => outra !== alteracao));

export const listaItensReducer = createReducer(
  initialState,
  on(Actions.resetItensMinhaLista, () => initialState),
  on(Actions.getItensLista, (state, { listaId, departamentoId }): ListaItensState => {
    const { desejadas } = state.listaId === listaId ? state : initialState;
    const isMesma = state.listaId === listaId && state.departamentoId === departamentoId;
    const { antesDaLeitura, ...antes } = isMesma ? state : initialState;
    return {
      ...antes,
      // What is shown counts until the answer.
      ...(antes.status === LoadStatus.SUCCESS ? {} : loading),
      listaId,
      departamentoId,
      desejadas,
      antesDaLeitura: antesDaLeitura ?? desejadas,
    };
  }),
  on(Actions.pedePagina, (state): ListaItensState => ({ ...state, ...loading, deslocada: false })),
  on(Actions.getItensListaSuccess, (state, { itens, paginator }): ListaItensState => ({
    ...state,
    ...loaded,
    data: adapter.setAll(itens, state.data),
    paginator,
    deslocada: false,
    desejadas: sobreOsItens(state, itens),
    antesDaLeitura: null,
  })),
  on(Actions.nextPageSuccess, (state, { itens, paginator }): ListaItensState => ({
    ...state,
    ...loaded,
    data: adapter.addMany(itens, state.data),
    // Where products have left meanwhile, this page may lack some: it doesn't count as read.
    paginator: state.deslocada ? state.paginator : paginator,
  })),

  on(Actions.editItemLista, (state, { alteracao }): ListaItensState =>
    state.listaId === alteracao.listaId
      ? { ...state, desejadas: { ...state.desejadas, [alteracao.produto_id]: alteracao } }
      : state,
  ),
  on(Actions.editItemListaSuccess, (state, { alteracao, produto }): ListaItensState => {
    if (state.listaId !== alteracao.listaId) return state;
    // It may belong to another department than the one that has been chosen since.
    const isDaqui = !state.departamentoId || produto.produto_id in state.data.entities;
    return {
      ...state,
      data: isDaqui ? adapter.upsertOne(produto, state.data) : state.data,
      desejadas: semDesejada(state, alteracao),
    };
  }),
  on(Actions.editItemListaDeleteSuccess, (state, { listaId, produto_id }): ListaItensState =>
    state.listaId === listaId
      ? { ...state, data: adapter.removeOne(produto_id, state.data), deslocada: true }
      : state,
  ),
  on(Actions.editItemListaFailure, (state, { alteracao }): ListaItensState =>
    state.listaId === alteracao.listaId
      ? { ...state, desejadas: semDesejada(state, alteracao) }
      : state,
  ),

  on(
    Actions.getItensListaFailure,
    Actions.nextPageFailure,
    (state, { error }): ListaItensState => ({
      ...state,
      ...failed(describeFailure(error)),
      antesDaLeitura: null,
    }),
  ),
  // Products may have left before it was asked for.
  on(Actions.nextPageFailure, (state): ListaItensState => ({ ...state, deslocada: true })),
);
