/*
 * Defines the events for reading discounts, with or without a purchase, and for checking a
 * promotional code. Each read ends in its own success or failure, so the two kinds can be told
 * apart. A code check has more outcomes, since a code may act on the purchase or on the delivery
 * fee.
 */
import type { Failure } from '@core/failures/failure';
import type { Desconto } from '@core/records/pagamento';
import { createAction, props } from '@ngrx/store';

const failure = props<{ error: Failure }>();
const descontos = props<{ descontos: Desconto[] }>();

/**
 * An invalid code is an answer, whereas `validarCodigoFailure` means that no usable answer came.
 * NgRx tells actions apart by their type strings, and those of the two read failures differ in a
 * single letter, so they must be kept distinct.
 */
export const DescontoActions = {
  /** The discounts of the branch, before there is a purchase. */
  getDescontos: createAction('[Descontos/Page] Get Descontos'),
  getDescontosSuccess: createAction('[Descontos/WS] Get Desconto Success', descontos),
  getDescontosFailure: createAction('[Descontos/WS] Get Desconto Failure', failure),

  getDescontosCompra: createAction(
    '[Descontos/WS] Get Descontos compra',
    props<{ compraId: number }>(),
  ),
  getDescontosCompraSuccess: createAction('[Descontos/WS] Get Descontos compra Success', descontos),
  getDescontosCompraFailure: createAction('[Descontos/WS] Get Descontos Failure', failure),

  validarCodigo: createAction('[Descontos/WS] Get Validar Codigo', props<{ codigo: string }>()),
  validarCodigoValido: createAction(
    '[Descontos/WS] Get Validar Codigo Success Codigo Valido',
    props<{ codigo: string; descontosValidados: Desconto[] }>(),
  ),
  /** No code is in force after that. */
  validarCodigoInvalido: createAction('[Descontos/WS] Get Validar Codigo Success Codigo Invalido'),
  validarCodigoFreteValido: createAction(
    '[Descontos/WS] Get Validar Codigo Frete Success Codigo Valido',
    props<{ codigo: string; descontosValidados: Desconto[]; descontoFrete: number }>(),
  ),
  validarCodigoFailure: createAction('[Descontos/WS] Get Validar Codigo Failure', failure),
  removerCodigo: createAction('[Descontos/WS] Get Remover Codigo', props<{ codigo: string }>()),

  resetDescontos: createAction('[Descontos/WS] limpar state de Descontos'),
};
