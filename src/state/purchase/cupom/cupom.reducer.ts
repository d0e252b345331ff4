/*
 * Keeps the whole coupon list, the spendable list and the selection in one state. The whole list
 * lies at the top level with its status, the spendable one in a nested slice with its own, so
 * loading or failing in one leaves the other as it was. A new spendable list also trims the
 * selection.
 */
import type { Cupom } from '@core/records/cliente';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CupomActions as Actions } from './cupom.actions';

/**
 * Registration and selectors both use this key; they must agree, or the selectors find no state.
 */
export const CUPOM_KEY = 'cupom';

/** All of the customer's coupons. */
export interface CupomState extends SliceState<Cupom[]> {
  /** The coupons that can be used now, as the branch says. */
  disponiveis: SliceState<Cupom[]>;
  /** For the purchase in progress, in the order in which they were chosen. */
  selecionados: Cupom[];
}

const initialState: CupomState = {
  ...pending([]),
  disponiveis: pending([]),
  selecionados: [],
};

/**
 * When spendable coupons arrive, selected ones that are no longer among them drop out and the rest
 * keep their order: a selection of 3, 1, 2 with an answer of 1, 3 becomes 3, 1. A failed read does
 * not trim it. `setCuponsSelecionados` stores what it gets without comparing it with the spendable
 * list.
 */
export const cupomReducer = createReducer(
  initialState,
  on(Actions.getCupons, (state): CupomState => ({ ...state, ...loading })),
  on(Actions.getCuponsSuccess, (state, { meusCupons }): CupomState => ({
    ...state,
    data: meusCupons,
    ...loaded,
  })),
  on(Actions.getCuponsFailure, (state, { error }): CupomState => ({
    ...state,
    ...failed(error),
  })),
  on(Actions.getCuponsDisponiveis, (state): CupomState => ({
    ...state,
    disponiveis: { ...state.disponiveis, ...loading },
  })),
  on(Actions.getCuponsDisponiveisSuccess, (state, { meusCupons }): CupomState => ({
    ...state,
    disponiveis: { data: meusCupons, ...loaded },
    selecionados: state.selecionados.filter(({ id }) =>
      meusCupons.some((cupom) => cupom.id === id),
    ),
  })),
  on(Actions.getCuponsDisponiveisFailure, (state, { error }): CupomState => ({
    ...state,
    disponiveis: { ...state.disponiveis, ...failed(error) },
  })),
  on(Actions.setCuponsSelecionados, (state, { selecionados }): CupomState => ({
    ...state,
    selecionados,
  })),
  on(Actions.removerCupomSelecionado, (state, { cupom }): CupomState => ({
    ...state,
    selecionados: state.selecionados.filter(({ id }) => id !== cupom.id),
  })),
  on(Actions.resetCupons, () => initialState),
);
