/*
 * Keeps the recipes that were read apart from the list that shows them: the entities hold the
 * records, and listadas holds the ids in order. Page 1 starts the list afresh and later pages are
 * added to it. A recipe that is read by itself changes the entities and comFalha, but neither the
 * list nor its status.
 */
import { describeFailure } from '@core/failures/failure';
import type { Paginator } from '@core/records/comum';
import type { Receita } from '@core/records/lista';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { ReceitasActions as Actions } from './receitas.actions';

export const RECEITAS_KEY = 'receitas';

/** All recipes that have been read; the status is that of the list. */
export interface ReceitasState extends SliceState<EntityState<Receita>> {
  /** The ids of the recipes that are listed, in the list's order. */
  listadas: number[];
  pagina: Pick<Paginator, 'page' | 'total_pages'>;
  /** Recipes that could not be read. */
  comFalha: readonly number[];
}

const adapter = createEntityAdapter<Receita>();

/**
 * Page 0 of 1 means that nothing has been read yet and that there is still a page to ask for.
 */
const initialState: ReceitasState = {
  ...pending(adapter.getInitialState()),
  listadas: [],
  pagina: { page: 0, total_pages: 1 },
  comFalha: [],
};

/**
 * A list that is already shown keeps its status while it is read again, so a failure then changes
 * nothing. pedePagina does set loading, which is why a failed further page is reported.
 */
export const receitasReducer = createReducer(
  initialState,
  // What is shown counts until the answer.
  on(Actions.getReceitas, (state): ReceitasState =>
    state.status === LoadStatus.SUCCESS ? state : { ...state, ...loading },
  ),
  on(Actions.pedePagina, (state): ReceitasState => ({ ...state, ...loading })),
  on(Actions.getReceitasSuccess, (state, { receitas, pagina }): ReceitasState => {
    const ids = receitas.map(({ id }) => id);
    // Page 1 drops the old order, and a later page follows what is there. The Set removes recipes
    // that moved between pages: 1 2 followed by 2 3 gives 1 2 3.
    const antes = pagina.page > 1 ? state.listadas : [];
    return {
      ...state,
      ...loaded,
      data: adapter.upsertMany(receitas, state.data),
      listadas: [...new Set([...antes, ...ids])],
      pagina,
    };
  }),
  on(Actions.getReceitasFailure, (state, { error }): ReceitasState =>
    state.status === LoadStatus.SUCCESS ? state : { ...state, ...failed(describeFailure(error)) },
  ),

  on(Actions.getReceita, (state, { receitaId }): ReceitasState => ({
    ...state,
    comFalha: state.comFalha.filter((id) => id !== receitaId),
  })),
  on(Actions.getReceitaSuccess, (state, { receita }): ReceitasState => ({
    ...state,
    data: adapter.upsertOne(receita, state.data),
  })),
  on(Actions.getReceitaFailure, (state, { receitaId }): ReceitasState => ({
    ...state,
    comFalha: [...state.comFalha, receitaId],
  })),
);
