/*
 * Keeps the branch's billing option with its load status, and next to it the type of document in
 * force. A successful answer settles both at once: a fixed type from the branch replaces an
 * earlier pick, while under AMBOS the pick stays, or the default fills in for a missing one.
 * Asking again or failing leaves the pick as it was.
 */
import { TipoFiscal } from '@core/enums';
import type { OpcaoFaturamento } from '@core/records/pagamento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { OpcaoFaturamentoActions as Actions } from './opcao-faturamento.actions';

export const OPCAO_FATURAMENTO_KEY = 'OpcaoFaturamento';

export interface OpcaoFaturamentoState extends SliceState<OpcaoFaturamento | null> {
  opcaoFaturamentoSelecionada: TipoFiscal | null;
}

const initialState: OpcaoFaturamentoState = { ...pending(null), opcaoFaturamentoSelecionada: null };

/** The branch decides, unless it leaves the choice to the customer. */
const opcaoValida = (opcao: OpcaoFaturamento, escolhida: TipoFiscal | null) =>
  opcao.valorFormaFaturamento === TipoFiscal.AMBOS
    ? (escolhida ?? opcao.valorFaturamentoPadrao)
    : opcao.valorFormaFaturamento;

/**
 * Success builds its state without spreading the old one, so a field added to the slice has to be
 * set there, too.
 */
export const opcaoFaturamentoReducer = createReducer(
  initialState,
  on(Actions.getOpcaoFaturamento, (state): OpcaoFaturamentoState => ({ ...state, ...loading })),
  on(Actions.getOpcaoFaturamentoSuccess, (state, { opcao }): OpcaoFaturamentoState => ({
    data: opcao,
    opcaoFaturamentoSelecionada: opcaoValida(opcao, state.opcaoFaturamentoSelecionada),
    ...loaded,
  })),
  on(Actions.getOpcaoFaturamentoFailure, (state, { error }): OpcaoFaturamentoState => ({
    ...state,
    ...failed(error),
  })),
  on(
    Actions.selectOpcaoFaturamento,
    (state, { opcaoFaturamentoSelecionada }): OpcaoFaturamentoState => ({
      ...state,
      opcaoFaturamentoSelecionada,
    }),
  ),
);
