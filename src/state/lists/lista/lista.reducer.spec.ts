/*
 * Checks reducer and selectors together by replaying actions and reading the resulting state. The
 * cases cover the status of the collection, late answers around a deletion, and the selection
 * while other lists change.
 */
import type { Lista } from '@core/records/lista';
import { Action } from '@ngrx/store';
import { ListaActions as Actions } from './lista.actions';
import { LISTA_KEY, listaReducer } from './lista.reducer';
import { ListaSelectors as selectors } from './lista.selectors';

const lista = (lista_id: number, nome = '') => ({ lista_id, nome }) as Lista;
const chegam = (...minhasListas: Lista[]) =>
  Actions.loadListaSuccess({ minhasListas, compartilhadas: [] });
/**
 * Starts from the state the reducer gives for undefined and files the result under the feature
 * key, where the selectors look for it.
 */
const depoisDe = (...actions: Action[]) => ({
  [LISTA_KEY]: actions.reduce(listaReducer, listaReducer(undefined, { type: '' })),
});
const falha = { error: { status: 500, error: null } };

it.each([
  ['wait for the first answer', [Actions.loadListas()], 'loading'],
  ['can fail', [Actions.loadListas(), Actions.loadListaFailure(falha)], 'error'],
  [
    'stay on show while they are read again, and when that fails',
    [chegam(lista(1)), Actions.loadListas(), Actions.loadListaFailure(falha)],
    'success',
  ],
])('lists %s', (_, actions, status) => {
  expect(selectors.getStatusListas(depoisDe(...actions))).toBe(status);
});

// The second chegam puts list 1 back after excluirLista removed it; excluirListaSuccess has to
// remove it again, leaving list 2.
it('a deleted list stays away, though an answer from before has brought it back', () => {
  const state = depoisDe(
    chegam(lista(1), lista(2)),
    Actions.excluirLista({ listaId: 1 }),
    chegam(lista(1), lista(2)),
    Actions.excluirListaSuccess({ listaId: 1 }),
  );
  expect(selectors.getListasArray(state)).toEqual([lista(2)]);
});

// Storing list 2 must not move the selection away from list 1.
it('the list on show is the one selected, whichever is read or changed', () => {
  const state = depoisDe(
    chegam(lista(1, 'Feira'), lista(2)),
    Actions.selecionarLista({ listaId: 1 }),
    Actions.getListaSuccess({ lista: lista(2, 'Festa') }),
    Actions.editarListaSuccess({ lista: lista(1, 'Sítio') }),
  );
  expect(selectors.getListaSelecionada(state)?.nome).toBe('Sítio');
});
