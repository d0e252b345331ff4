/*
 * Keeps the payment methods of the purchase together with the customer's choice: the method's id,
 * the number of parts, the cash for change and what is known of a typed card. A new answer
 * replaces the methods but keeps the choice if it is still offered. A recognised card chooses its
 * method by itself unless the customer may choose by hand. Resetting the choice or the purchase
 * leaves the loaded methods in place, and so does a failed reading.
 */
import { MomentoPagamento } from '@core/enums';
import type { FormaPagamento, FormasPagamentoResposta } from '@core/records/pagamento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { FormaPagamentosActions as Actions } from './forma-pagamentos.actions';

export const FORMA_PAGAMENTOS_KEY = 'FormaPagamentos';

export interface FormaPagamentosState extends SliceState<FormasPagamentoResposta | null> {
  /**
   * Just the id: the method itself is looked up among those on offer, so it can't differ from the
   * latest answer.
   */
  formaPagamentoSelecionadaId: number | null;
  /** In how many parts the chosen method is paid. */
  parcelas: number;
  /**
   * What the customer hands over in cash: 0 until that is known, null without any change, whatever
   * the purchase will cost.
   */
  valorTroco: number | null;
  /** Nobody can tell the brand of the typed card: the customer says it. */
  permiteSelecaoManual: boolean;
  bandeiraNaoAtendida: boolean;
}

/**
 * What belongs to one choice and goes with it. A field added here is reset whenever another method
 * is chosen.
 */
const semEscolha = { formaPagamentoSelecionadaId: null, parcelas: 1, valorTroco: 0 } as const;
const semBandeira = { permiteSelecaoManual: false, bandeiraNaoAtendida: false } as const;

const initialState: FormaPagamentosState = { ...pending(null), ...semEscolha, ...semBandeira };

/** All that can be chosen. Online methods can't be while they are blocked for the purchase. */
export const formasOferecidas = (resposta: FormasPagamentoResposta | null): FormaPagamento[] => {
  // Nothing can be chosen before the first answer.
  if (!resposta) return [];
  const { formas_pagamento, pagamentos_online, pagamentos_na_entrega, remover_prepagos } = resposta;
  // A group that is switched off adds nothing, while the plain list counts in any case.
  const grupos = [pagamentos_online, pagamentos_na_entrega].filter(({ ativo }) => ativo);
  // The block is applied after joining, so it covers the plain list too. With a prepaid method 10
  // and a method 1 paid on delivery, a blocked purchase is left with 1.
  return [
    ...formas_pagamento,
    ...grupos.flatMap(({ tipos }) => tipos.flatMap(({ disponiveis }) => disponiveis)),
  ].filter(({ pagamento }) => !remover_prepagos || pagamento !== MomentoPagamento.PRE_PAGO);
};

/**
 * Choosing the same method again returns the same state and keeps parts and change. With method 10
 * in 3 parts, choosing 10 keeps the 3, while choosing 1 goes back to 1 part and 0 for change. The
 * id has to follow `semEscolha`, which would otherwise set it to null.
 */
const escolher = (state: FormaPagamentosState, id: number | null): FormaPagamentosState =>
  id === state.formaPagamentoSelecionadaId
    ? state
    : { ...state, ...semEscolha, formaPagamentoSelecionadaId: id };

export const formaPagamentosReducer = createReducer(
  initialState,
  on(Actions.getFormaPagamentos, (state): FormaPagamentosState => ({ ...state, ...loading })),
  on(Actions.getFormaPagamentosSuccess, (state, { resposta }): FormaPagamentosState => {
    const id = state.formaPagamentoSelecionadaId;
    // Judged by the new answer, since the old one may offer methods that are now gone or blocked.
    // With no choice made, nothing matches and null stays null.
    const continua = formasOferecidas(resposta).some((forma) => forma.id === id);
    return { ...escolher(state, continua ? id : null), data: resposta, ...loaded };
  }),
  on(Actions.getFormaPagamentosFailure, (state, { error }): FormaPagamentosState => ({
    ...state,
    ...failed(error),
  })),

  on(Actions.selectFormaPagamento, (state, { formaPagamentoId }) =>
    escolher(state, formaPagamentoId),
  ),
  on(
    Actions.resetFormaPagamentoSelecionada,
    CompraEmProcessoActions.resetCompraEmProcesso,
    (state): FormaPagamentosState => ({ ...state, ...semEscolha, ...semBandeira }),
  ),
  on(Actions.setValorTroco, (state, { valorTroco }): FormaPagamentosState => ({
    ...state,
    valorTroco,
  })),
  on(CompraEmProcessoActions.updateParcelas, (state, { parcelas }): FormaPagamentosState => ({
    ...state,
    parcelas,
  })),

  on(
    Actions.buscarBandeiraCartaoSuccess,
    (state, { formaPagamento, permiteSelecaoManual }): FormaPagamentosState => ({
      ...(formaPagamento && !permiteSelecaoManual ? escolher(state, formaPagamento.id) : state),
      permiteSelecaoManual,
      bandeiraNaoAtendida: false,
    }),
  ),
  on(Actions.buscarBandeiraCartaoFailure, (state): FormaPagamentosState => ({
    ...state,
    bandeiraNaoAtendida: true,
  })),
  on(Actions.cancelarRequestBuscarBandeiraCartao, (state): FormaPagamentosState => ({
    ...state,
    ...semBandeira,
  })),
);
