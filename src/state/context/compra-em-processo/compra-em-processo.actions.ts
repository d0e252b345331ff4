/*
 * Defines the NgRx actions by which a purchase in progress is created, loaded, changed, paid and
 * ended. The facade dispatches the commands, and their outcomes come back as actions of their own:
 * a success, a failure or, for creating and loading, an Empty that is neither. For several
 * commands the facade's `ask` is given the command together with the success that answers it, so
 * the two have to stay a pair. The text in each `createAction` is the action's type, by which NgRx
 * tells actions apart, and must therefore be unique in the store.
 */
import type { Failure } from '@core/failures/failure';
import type {
  CompraEmProcesso,
  FinalizarCompraPayload,
  PagamentoPayload,
  PedidoFinalizado,
  Portador,
  TaxaServico,
} from '@core/records/compra';
import { createAction, props } from '@ngrx/store';

/**
 * For failures that bring nothing but the error. `finalizarCompraFailure` declares its own props,
 * since the facade's `compraRecusada$` takes the presence of `compra_pagamentos` as the sign that
 * the branch refused the order.
 */
const failure = props<{ error: Failure }>();
/**
 * The whole purchase, not a part of it. `criarCompraSuccess` declares its own props because it
 * brings an `id` besides.
 */
const compra = props<{ compra: CompraEmProcesso }>();
/**
 * Shared by the command that recreates the cart and by its success, so that whoever handles the
 * success knows purchase, branch and centre without having seen the command.
 */
const compraNaLoja = props<{ compraId: number; filialId: number; cdId: number }>();
/**
 * Points to one payment of one purchase at a branch. Cancelling and verifying both need all three
 * ids, but their successes don't return them all: a cancellation brings only a message, a
 * verification also `success` and `compraId`.
 */
const pagamentoDigital = props<{ filialId: number; compraId: number; compraPagamentoId: number }>();

/**
 * Some outcomes aren't where their names suggest. `encerrarCompra` has no success of its own: the
 * facade waits for `getCompraEmProcessoEmpty`, which also says that there was no purchase to load.
 * `verificarPagamentoDigitalSuccess` means that an answer came, and with `success: false` the
 * wallet hasn't paid; `pagamentoDigitalEfetuado` is what announces the payment. `setPortador`
 * without a `portador` forgets the card.
 */
export const CompraEmProcessoActions = {
  criarCompra: createAction('[Compra/Page] Criar compra'),
  criarCompraSuccess: createAction(
    '[Compras/API] Criar Compra Success',
    props<{ compra: CompraEmProcesso; id: number }>(),
  ),
  criarCompraFailure: createAction('[Compras/API] Criar Compra Failure', failure),
  /** Something is missing that the customer has to choose or answer first. */
  criarCompraEmpty: createAction('[CompraEmProcesso/API] Criar Compra Empty'),

  getCompraEmProcesso: createAction('[CompraEmProcesso/Pages] Get Compra Em Processo'),
  getCompraEmProcessoSuccess: createAction(
    '[CompraEmProcesso/API] Get Compra Em Processo Success',
    compra,
  ),
  /** There is none. */
  getCompraEmProcessoEmpty: createAction('[CompraEmProcesso/API] Get Compra Em Processo Empty'),
  getCompraEmProcessoFailure: createAction(
    '[CompraEmProcesso/API] Get Compra Em Processo Failure',
    failure,
  ),
  selectTipoEntrega: createAction('[CompraEmProcesso/API] Select Tipo Entrega', compra),
  resetCompraEmProcesso: createAction('[CompraEmProcesso/API] Reset Compra Em Processo '),

  /** The purchase can't go where the customer wants it now. */
  encerrarCompra: createAction('[CompraEmProcesso/Pages] Encerrar Compra'),

  setPortador: createAction(
    '[CompraEmProcesso/Pages] set Portador Compra Em Processo',
    props<{ portador?: Portador }>(),
  ),
  updateParcelas: createAction(
    '[CompraEmProcesso/Pages] Update Parcelas Compra Em Processo',
    props<{ parcelas: number }>(),
  ),
  updateCvv: createAction(
    '[CompraEmProcesso/Pages] Update CVV Compra Em Processo',
    props<{ cvv: string }>(),
  ),
  setCashbackSuccess: createAction(
    '[CompraEmProcesso/API] Set Cashback Compra Em Processo Success',
    props<{ valorCashback: number }>(),
  ),

  getTaxaServico: createAction(
    '[CD/API] Busca a taxa de serviço',
    props<{ valorInicial?: number }>(),
  ),
  getTaxaServicoSuccess: createAction(
    '[CD/API] Sucesso Na busca da taxa de serviço',
    props<{ taxaServico: TaxaServico }>(),
  ),
  getTaxaServicoFailure: createAction('[CD/API] Erro na busca da taxa de serviço', failure),

  recriarCarrinhoContinuarComprando: createAction(
    '[CompraEmProcesso/Page] Recriar carrinho e continuar comprando',
    compraNaLoja,
  ),
  continuarComprandoSuccess: createAction(
    '[CompraEmProcesso/API] Continuar Comprando Success',
    compraNaLoja,
  ),
  continuarComprandoFailure: createAction(
    '[CompraEmProcesso/API] Continuar Comprando Failure',
    failure,
  ),

  finalizarCompra: createAction(
    '[CompraEmProcesso/Pages] Finalizar Compra Em Processo',
    props<{ filialId: number; payload: FinalizarCompraPayload }>(),
  ),
  finalizarCompraSuccess: createAction(
    '[CompraEmProcesso/API] Finalizar Compra Em Processo Success',
    props<{ pedido: PedidoFinalizado; current_date?: string; id: number }>(),
  ),
  /** With the payments that were sent when the order service said no. */
  finalizarCompraFailure: createAction(
    '[CompraEmProcesso/API] Finalizar Compra Em Processo Failure',
    props<{ error: Failure; compra_pagamentos?: PagamentoPayload[] }>(),
  ),

  /** Another device has cancelled it, or put another one in its place. */
  compraCancelada: createAction('[CompraEmProcesso/API] Compra Cancelada'),

  cancelarPagamentoDigital: createAction(
    '[CompraEmProcesso/Pages] Cancelar Pagamento Digital',
    pagamentoDigital,
  ),
  cancelarPagamentoDigitalSuccess: createAction(
    '[CompraEmProcesso/API] Cancelar Pagamento Digital Success',
    props<{ message: string }>(),
  ),
  cancelarPagamentoDigitalFailure: createAction(
    '[CompraEmProcesso/API] Cancelar Pagamento Digital Failure',
    failure,
  ),
  verificarPagamentoDigital: createAction(
    '[CompraEmProcesso/Pages] Verificar Pagamento Digital',
    pagamentoDigital,
  ),
  verificarPagamentoDigitalSuccess: createAction(
    '[CompraEmProcesso/API] Verificar Pagamento Digital Success',
    props<{ message: string; success: boolean; compraId: number }>(),
  ),
  verificarPagamentoDigitalFailure: createAction(
    '[CompraEmProcesso/API] Verificar Pagamento Digital Failure',
    failure,
  ),
  pagamentoDigitalEfetuado: createAction(
    '[CompraEmProcesso/API] Pagamento Digital Efetuado',
    props<{ compraId: number }>(),
  ),

  getCompraView: createAction(
    '[CompraEmProcesso/API] Get Compra View',
    props<{ compraId: number }>(),
  ),
  getCompraViewSuccess: createAction(
    '[CompraEmProcesso/API] Get Compra View Success',
    props<{ compra: Pick<PedidoFinalizado, 'id' | 'adwords'> }>(),
  ),
  getCompraViewFailure: createAction('[CompraEmProcesso/API] Get Compra View Failure', failure),
};
