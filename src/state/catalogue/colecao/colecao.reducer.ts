/*
 * Keeps the collections as NgRx entities next to their load status and the id of the selected one.
 * Requests set the status, answers fill the entities, and a selection changes nothing but its id.
 */
import { describeFailure } from '@core/failures/failure';
import type { Colecao } from '@core/records/produto';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { ColecaoActions, ColecaoId } from './colecao.actions';

export const COLECAO_KEY = 'colecao';

export interface ColecaoState extends EntityState<Colecao>, SliceState<null> {
  /**
   * May name a collection that isn't among the entities, since a new list doesn't clear it.
   */
  colecaoSelecionadaId: ColecaoId | null;
}

export const colecaoAdapter = createEntityAdapter<Colecao>();

const initialState: ColecaoState = colecaoAdapter.getInitialState({
  ...pending(null),
  colecaoSelecionadaId: null,
});

/**
 * A list replaces all entities, also one fetched singly before; a single collection is added or
 * overwrites its own entry. At another centre the collections stay listed, but without products
 * until its answer comes.
 */
export const colecaoReducer = createReducer(
  initialState,
  on(ColecaoActions.getColecoes, ColecaoActions.getColecao, (state) => ({ ...state, ...loading })),
  on(ColecaoActions.getColecoesSuccess, (state, { colecoes }) =>
    colecaoAdapter.setAll(colecoes, { ...state, ...loaded }),
  ),
  on(ColecaoActions.getColecaoSuccess, (state, { colecao }) =>
    colecaoAdapter.setOne(colecao, { ...state, ...loaded }),
  ),
  on(ColecaoActions.getColecoesFailure, (state, { error }) => ({
    ...state,
    ...failed(describeFailure(error)),
  })),
  on(ColecaoActions.selectColecao, (state, { colecaoSelecionadaId }) => ({
    ...state,
    colecaoSelecionadaId,
  })),
  on(ColecaoActions.outroCentro, (state) =>
    colecaoAdapter.map((colecao) => ({ ...colecao, produtos: [] }), { ...state, ...loading }),
  ),
);
