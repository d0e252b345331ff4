/*
 * Keeps the list of saved cards together with its load status.
 */
import type { CartaoSalvo } from '@core/records/pagamento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CartaoActions as Actions } from './cartao.actions';

export const CARTAO_KEY = 'cartao';

export type CartaoState = SliceState<CartaoSalvo[]>;

/**
 * Loading and failure leave the cards in place, so a failed deletion loses nothing. A successful
 * one filters by id: 4 and 7 without 7 leaves 4, and an unknown id removes nothing.
 */
export const cartaoReducer = createReducer(
  pending<CartaoSalvo[]>([]),
  on(Actions.getCartoes, Actions.deletarCartao, (state): CartaoState => ({ ...state, ...loading })),
  on(Actions.getCartoesSuccess, (_, { cartoes }): CartaoState => ({ data: cartoes, ...loaded })),
  on(Actions.deletarCartaoSuccess, ({ data }, { id }): CartaoState => ({
    data: data.filter((cartao) => cartao.id !== id),
    ...loaded,
  })),
  on(Actions.getCartoesFailure, Actions.deletarCartaoFailure, (state, { error }): CartaoState => ({
    ...state,
    ...failed(error),
  })),
);
