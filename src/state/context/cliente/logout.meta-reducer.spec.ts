/*
 * Checks the meta-reducer around slices whose reducers return the state they get, so that whatever
 * changes is the wrapper's doing.
 */
import { combineReducers } from '@ngrx/store';
import { ClienteActions } from './cliente.actions';
import { logoutMetaReducer } from './logout.meta-reducer';

it('a logout resets all slices but the branch’s, and the cashback but for its settings', () => {
  const initial = { valorMinimo: 0.01, alterarSenhaAtivo: true, saldoCashback: 0 };
  const reducer = logoutMetaReducer(
    combineReducers({
      filial: (state: object = {}) => state,
      carrinho: (state: object = {}) => state,
      cashback: (state: object = initial) => state,
    }),
  );
  // Each value differs from its initial one, which shows what was kept: the balance falls from 9
  // to 0, while the minimum stays at 1.
  const cashback = { valorMinimo: 1, alterarSenhaAtivo: false, saldoCashback: 9 };
  const state = { filial: { id: 5 }, carrinho: { preco: 3 }, cashback };

  expect(reducer(state, ClienteActions.logout({}))).toEqual(state);
  expect(reducer(state, ClienteActions.logoutSuccess({}))).toEqual({
    filial: { id: 5 },
    carrinho: {},
    cashback: { ...cashback, saldoCashback: 0 },
  });
  // Without a previous state there is nothing to keep, and the defaults stand.
  expect(reducer(undefined, ClienteActions.logoutSuccess({})).cashback).toEqual(initial);
});
