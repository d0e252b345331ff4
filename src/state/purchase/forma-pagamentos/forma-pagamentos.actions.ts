import type { TituloPagamento } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { FormaPagamento, FormasPagamentoResposta } from '@core/records/pagamento';
import { createAction, props } from '@ngrx/store';

export const FormaPagamentosActions = {
  getFormaPagamentos: createAction('[FormasPagamento Page] Get FormaPagamentos'),
  getFormaPagamentosSuccess: createAction(
    '[FormasPagamento/API] Get FormaPagamentos Success',
    props<{ resposta: FormasPagamentoResposta }>(),
  ),
  getFormaPagamentosFailure: createAction(
    '[FormasPagamento/API] Get FormaPagamentos Failure',
    props<{ error: Failure }>(),
  ),

  selectFormaPagamento: createAction(
    '[Select Effects] Select FormaPagamento',
    props<{ formaPagamentoId: number }>(),
  ),
  resetFormaPagamentoSelecionada: createAction('[Reset Effects] reset FormaPagamento selecionada'),
  setValorTroco: createAction(
    '[FormasPagamento/Troco] Definir valor para Troco',
    props<{ valorTroco: number | null }>(),
  ),

  /** Asks which method the card that is being typed belongs to. */
  buscarBandeiraCartao: createAction(
    '[FormasPagamento Page] Buscar Bandeira Cartao',
    props<{ cardNumber: string; tipoCartao: TituloPagamento; makeRequestAgain: boolean }>(),
  ),
  /** Without a method the customer has to choose one. */
  buscarBandeiraCartaoSuccess: createAction(
    '[FormasPagamento/API] Buscar Bandeira Cartao Success',
    props<{ formaPagamento: FormaPagamento | null; permiteSelecaoManual: boolean }>(),
  ),
  /** The branch doesn't take this brand. */
  buscarBandeiraCartaoFailure: createAction('[FormasPagamento/API] Buscar Bandeira Cartao Failure'),
  /** The card is typed no more: an answer on its way counts for nothing. */
  cancelarRequestBuscarBandeiraCartao: createAction(
    '[FormasPagamento Page] Cancelar Request Buscar Bandeira Cartao',
  ),
};
