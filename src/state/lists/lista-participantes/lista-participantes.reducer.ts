/*
 * Keeps the participants of one list at a time, with the status of their request.
 */
import { describeFailure } from '@core/failures/failure';
import type { ListaParticipante } from '@core/records/lista';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { ListaParticipantesActions as Actions } from './lista-participantes.actions';

export const LISTA_PARTICIPANTES_KEY = 'lista-participantes';

export interface ListaParticipantesState extends SliceState<ListaParticipante[]> {
  /** Whose participants these are. */
  listaId: number | null;
}

/**
 * A null listaId equals no number, so the first request also starts from here.
 */
const initialState: ListaParticipantesState = { ...pending([]), listaId: null };

/**
 * Asking again for the same list keeps its participants while they load. Going from list 7 to list
 * 8 starts from initialState, so 7's participants are not shown as 8's.
 */
export const listaParticipantesReducer = createReducer(
  initialState,
  on(Actions.getParticipantes, (state, { listaId }): ListaParticipantesState => ({
    ...(state.listaId === listaId ? state : initialState),
    ...loading,
    listaId,
  })),
  on(Actions.getParticipantesSuccess, (state, { itens }): ListaParticipantesState => ({
    ...state,
    ...loaded,
    data: itens,
  })),
  on(Actions.getParticipantesFailure, (state, { error }): ListaParticipantesState => ({
    ...state,
    ...failed(describeFailure(error)),
  })),
);
