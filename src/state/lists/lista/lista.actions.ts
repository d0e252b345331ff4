/*
 * Defines the messages between pages, effects and reducer for reading, selecting and changing
 * shopping lists. Requests that reach the server have a success and a failure action, while
 * selecting and clearing the selection are settled in the reducer alone.
 */
import type { Failure } from '@core/failures/failure';
import type { Lista } from '@core/records/lista';
import { createAction, props } from '@ngrx/store';

/**
 * Enough where the error alone matters; getListaFailure also names its list, because the reducer
 * marks that list as failed.
 */
const failure = props<{ error: Failure }>();
const daLista = props<{ lista: Lista }>();
const comId = props<{ listaId: number }>();

/**
 * Reducer and effects match on the type strings, so no two may be equal. excluirListaSuccess
 * repeats the listaId so that the list can be removed once more and its page left.
 */
export const ListaActions = {
  loadListas: createAction('[Lista/Page] Get Listas'),
  loadListaSuccess: createAction(
    '[Lista/Page] Load Lista Success',
    props<{ minhasListas: Lista[]; compartilhadas: Lista[] }>(),
  ),
  loadListaFailure: createAction('[Lista/Page] Load Lista Failure', failure),

  criarLista: createAction('[Lista/Page] Criar Lista', props<{ novaLista: Pick<Lista, 'nome'> }>()),
  criarListaSuccess: createAction('[Lista/Page] Criar Lista Success', daLista),
  criarListaFailure: createAction('[Lista/Page] Criar Lista Failure', failure),

  getLista: createAction('[Lista/Page] Get Lista', comId),
  getListaSuccess: createAction('[Lista/API] Get Lista Success', daLista),
  getListaFailure: createAction(
    '[Lista/API] Get Lista Failure',
    props<{ listaId: number; error: Failure }>(),
  ),

  selecionarLista: createAction('[Lista/Page] Selecioanr Lista', comId),
  limparListaSelecionada: createAction('[Lista/Page] Limpar Lista Selecionada'),

  editarLista: createAction('[Lista/Page] Editar Lista', daLista),
  editarListaSuccess: createAction('[Lista/Page] Editar Lista Success', daLista),
  editarListaFailure: createAction('[Lista/Page] Editar Lista Failure', failure),

  excluirLista: createAction('[Lista/Page] Excluir Lista', comId),
  excluirListaSuccess: createAction('[Lista/Page] Excluir Lista Success', comId),
  excluirListaFailure: createAction('[Lista/Page] Excluir Lista Failure', failure),
};
