import { getFailureMessage } from '@core/failures/failure';
import type { Cupom } from '@core/records/cliente';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CupomActions as Actions } from './cupom.actions';

export const CUPOM_KEY = 'cupom';

export interface CupomState extends SliceState<Cupom[]> {
  /** For the purchase in progress, in the order in which they were chosen. */
  selecionados: Cupom[];
}

const initialState: CupomState = { ...pending([]), selecionados: [] };

export const cupomReducer = createReducer(
  initialState,
  on(Actions.getCupons, Actions.getCuponsDisponiveis, (state): CupomState => ({
    ...state,
    data: [],
    ...loading,
  })),
  on(
    Actions.getCuponsSuccess,
    Actions.getCuponsDisponiveisSuccess,
    (state, { meusCupons }): CupomState => ({ ...state, data: meusCupons, ...loaded }),
  ),
  on(
    Actions.getCuponsFailure,
    Actions.getCuponsDisponiveisFailure,
    (state, { error }): CupomState => ({ ...state, ...failed(getFailureMessage(error)) }),
  ),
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
