/*
 * Names the steps of reading a purchase's loyalty discounts: a request with the purchase's id, an
 * answer with the discounts or the failure, and a reset without data. The effects dispatch them
 * and the reducer turns them into state.
 */
import type { Failure } from '@core/failures/failure';
import type { DescontoFidelidade } from '@core/records/pagamento';
import { createAction, props } from '@ngrx/store';

export const FidelidadeActions = {
  getDescontosFidelidadeCompra: createAction(
    '[Descontos Fidelidade/WS] Get descontos de fidelidade compra',
    props<{ compraId: number }>(),
  ),
  getDescontosFidelidadeCompraSuccess: createAction(
    '[Descontos Fidelidade/WS] Get descontos de fidelidade compra Success',
    props<{ descontoFidelidade: DescontoFidelidade }>(),
  ),
  getDescontosFidelidadeCompraFailure: createAction(
    '[Descontos Fidelidade/WS] Get descontos de fidelidade compra Failure',
    props<{ error: Failure }>(),
  ),
  resetDescontosFidelidadeCompra: createAction(
    '[Descontos Fidelidade/WS] reset descontos de fidelidade compra',
  ),
};
