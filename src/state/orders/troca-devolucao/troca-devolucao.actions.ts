/*
 * Defines the messages for reading a purchase and for asking to exchange or return its products.
 * The facade dispatches the two requests, the effects answer each with a success or a failure, and
 * the reducer turns them all into data and status.
 */
import type { Failure } from '@core/failures/failure';
import type { Compra, PedidoTrocaDevolucao } from '@core/records/compra';
import { createAction, props } from '@ngrx/store';
import type { PedidoAceito } from '@services/ws/troca-devolucao.service';

/**
 * Reducers and effects recognise an action by its type text, so each of these texts has to stay
 * unique.
 */
export const TrocaDevolucaoActions = {
  getCompra: createAction('[TrocaDevolucao Page] Get Compra', props<{ compraId: number }>()),
  getCompraSuccess: createAction(
    '[TrocaDevolucao/API] Get Compra Success',
    props<{ compra: Compra }>(),
  ),
  getCompraFailure: createAction(
    '[TrocaDevolucao/API] Get Compra Failure',
    props<{ error: Failure }>(),
  ),

  /** Their answers name the purchase: by then another one may be on screen. */
  confirmaTrocaDevolucao: createAction(
    '[TrocaDevolucao Page] confirma troca devolução',
    props<{ payload: PedidoTrocaDevolucao }>(),
  ),
  confirmaTrocaDevolucaoSuccess: createAction(
    '[TrocaDevolucao/API] confirma troca devolução Success',
    props<{ pedido: PedidoAceito; compraId: number }>(),
  ),
  confirmaTrocaDevolucaoFailure: createAction(
    '[TrocaDevolucao/API] confirma troca devolução Failure',
    props<{ error: Failure; compraId: number }>(),
  ),
};
