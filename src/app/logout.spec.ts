/*
 * Wraps a small combined reducer in logoutMetaReducer and checks what outlives a logout. The
 * request to log out must change nothing; the reset comes with logoutSuccess.
 */
import { ActionReducerMap, combineReducers } from '@ngrx/store';
import { CARRINHO_KEY } from '@state/cart/carrinho/carrinho.reducer';
import { CLASSIFICACAO_MERCADOLOGICA_KEY } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.reducer';
import { APLICATIVO_KEY } from '@state/context/aplicativo/aplicativo.reducer';
import { BUCKETS_KEY } from '@state/context/buckets/buckets.reducer';
import { CENTRO_DISTRIBUICAO_KEY } from '@state/context/centro-distribuicao/centro-distribuicao.reducer';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { FILIAL_KEY } from '@state/context/filial/filial.reducer';
import { IFRAME_KEY } from '@state/context/iframe/iframe.reducer';
import { INSTITUCIONAL_KEY } from '@state/context/institucional/institucional.reducer';
import { PARAMETROS_KEY } from '@state/context/parametros/parametros.reducer';
import {
  CASHBACK_KEY,
  cashbackInitialState,
  cashbackReducer,
} from '@state/purchase/cashback/cashback.reducer';

/**
 * Slices expected to keep their value. The cart's key is left out on purpose, as the example of
 * one that is reset.
 */
const DA_FILIAL = [
  APLICATIVO_KEY,
  BUCKETS_KEY,
  CENTRO_DISTRIBUICAO_KEY,
  CLASSIFICACAO_MERCADOLOGICA_KEY,
  FILIAL_KEY,
  IFRAME_KEY,
  INSTITUCIONAL_KEY,
  PARAMETROS_KEY,
];

it('a logout resets all slices but the branch’s, and the cashback but for its settings', () => {
  const slices = (names: string[], value: unknown) =>
    Object.fromEntries(names.map((name) => [name, value]));
  // Each plain slice gets a reducer that returns what it is given, or {} when given nothing. So {
  // id: 5 } stays unless the meta-reducer drops the slice, and a dropped one shows up as {}.
  const reducer = logoutMetaReducer(
    combineReducers({
      ...slices([...DA_FILIAL, CARRINHO_KEY], (state: object = {}) => state),
      [CASHBACK_KEY]: cashbackReducer,
    } as ActionReducerMap<Record<string, object>>),
  );
  // These two settings must survive, while the balance of 9 set beside them must go back to its
  // initial value.
  const configs = { valorMinimo: 1, alterarSenhaAtivo: false };
  const state = {
    ...slices([...DA_FILIAL, CARRINHO_KEY], { id: 5 }),
    [CASHBACK_KEY]: { ...cashbackInitialState, ...configs, saldoCashback: 9 },
  };

  expect(reducer(state, ClienteActions.logout({}))).toEqual(state);
  expect(reducer(state, ClienteActions.logoutSuccess({}))).toEqual({
    ...slices(DA_FILIAL, { id: 5 }),
    [CARRINHO_KEY]: {},
    [CASHBACK_KEY]: { ...cashbackInitialState, ...configs },
  });
  // With no state before it there are no settings to carry over, and the cashback must start from
  // its initial state.
  expect(reducer(undefined, ClienteActions.logoutSuccess({}))[CASHBACK_KEY]).toEqual(
    cashbackInitialState,
  );
});
