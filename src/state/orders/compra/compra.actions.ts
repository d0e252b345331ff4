/*
 * Defines the actions through which orders, their questions, cancellations and repeats pass
 * between facade, effects and store. A request is dispatched first, and its success or failure
 * follows from the effects. Two actions stand outside this pattern: select marks the order on
 * show, and pedePagina reports that a further page is being requested. Some successes start more
 * work: a finished cancellation, for instance, has the order read again, whether it succeeded or
 * failed.
 */
import type { CompraStatus } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { Compra } from '@core/records/compra';
import type { Paginator } from '@core/records/comum';
import type { Pergunta } from '@core/records/entrega';
import { createAction, props } from '@ngrx/store';

/**
 * Enough where the reader needn't know which order failed; getCompraFailure and
 * cancelarCompraFailure carry the id as well.
 */
const failure = props<{ error: Failure }>();
const daCompra = props<{ compraId: number }>();
/**
 * For lists that come without pages. The effects build these three successes through one shared
 * method that knows just this payload, so a further field here would have to be supplied there
 * too.
 */
const recebidas = props<{ compras: Compra[] }>();

/**
 * NgRx tells actions apart by their type string, so each must stay unique, also between names as
 * close as "Get Compras Em Aberto" and "Get Pedidos em Aberto". The status given to cancelarCompra
 * travels on to its success, where it decides whether the purchase in process is read again. A
 * select with null leaves no order chosen, and it also ends a pending read of questions.
 */
export const CompraActions = {
  select: createAction(
    '[Select Effects] Select Compra',
    props<{ compraSelecionadaId: number | null }>(),
  ),

  getCompras: createAction('[Compras/API] Get Compras'),
  /** Without a paginator it is all there is. */
  getComprasSuccess: createAction(
    '[Compras/API] Get Compras Success',
    props<{ compras: Compra[]; paginator: Paginator | null }>(),
  ),
  getComprasFailure: createAction('[Compras/API] Get Compras Failure', failure),
  nextPage: createAction('[Compras/API] Next Page Compra'),
  /** The request for a further page leaves. */
  pedePagina: createAction('[Compras/API] Pede Página de Compras'),

  getComprasEmAberto: createAction('[Compras/API] Get Compras Em Aberto'),
  getComprasEmAbertoSuccess: createAction('[Compras/API] Get Compras Em Aberto Success', recebidas),
  getComprasEmAbertoFailure: createAction('[Compras/API] Get Compras Em Aberto Failure', failure),

  getTrocaDevolucao: createAction('[TrocaDevolucaos/API] Get Troca e Devoluções'),
  getTrocaDevolucaoSuccess: createAction(
    '[TrocaDevolucaos/API] Get Troca e Devoluções Success',
    recebidas,
  ),
  getTrocaDevolucaoFailure: createAction(
    '[TrocaDevolucaos/API] Get Troca e Devoluções Failure',
    failure,
  ),

  getComprasTrocasDevolucao: createAction('[Compras/API] Get Pedidos em Aberto'),
  getComprasTrocasDevolucaoSuccess: createAction(
    '[Compras/API] Get Pedidos em Aberto Success',
    recebidas,
  ),
  getComprasTrocasDevolucaoFailure: createAction(
    '[Compras/API] Get Pedidos em Aberto Failure',
    failure,
  ),

  getPrazoTrocaDevolucao: createAction('[Compras/API] Get Prazo Troca Devolucao'),
  getPrazoTrocaDevolucaoSuccess: createAction(
    '[TrocaDevolucaos/API] Get Prazo Troca Devolucao Success',
    props<{ prazoTroca: number; prazoDevolucao: number }>(),
  ),
  getPrazoTrocaDevolucaoFailure: createAction(
    '[Compras/API] Get Prazo Troca Devolucao Failure',
    failure,
  ),

  getCompra: createAction('[Compras/API] Get Compra', daCompra),
  getCompraSuccess: createAction('[Compras/API] Get Compra Success', props<{ compra: Compra }>()),
  getCompraFailure: createAction(
    '[Compras/API] Get Compra Failure',
    props<{ compraId: number; error: Failure }>(),
  ),

  getPerguntasCompraComResposta: createAction(
    '[Compras/API] Get Perguntas Compra Com Resposta',
    daCompra,
  ),
  getPerguntasCompraComRespostaSuccess: createAction(
    '[Compras/API] Get Perguntas Compra Success Com Resposta',
    props<{ perguntas: Pergunta[] }>(),
  ),
  getPerguntasCompraComRespostaFailure: createAction(
    '[Compras/API] Get Perguntas Compra Failure Com Resposta',
    failure,
  ),

  cancelarCompra: createAction(
    '[Compra/Page] Cancelar compra',
    props<{ compraId: number; compra_status_id: CompraStatus; observacao: string }>(),
  ),
  /** `compra_status_id` is the status that the order had. */
  cancelarCompraSuccess: createAction(
    '[Compras/API] Cancelar Compra Success',
    props<{ compraId: number; compra_status_id: CompraStatus }>(),
  ),
  cancelarCompraFailure: createAction(
    '[Compras/API] Cancelar Compra Failure',
    props<{ compraId: number; error: Failure }>(),
  ),

  repetirCompra: createAction('[Compras/Page] Repetir Compra', daCompra),
  repetirCompraSuccess: createAction('[Compras/API] Repetir Compra Success'),
  repetirCompraFailure: createAction('[Compras/API] Repetir Compra Failure', failure),
};
