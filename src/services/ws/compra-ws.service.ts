/*
 * Sends an order, asks whether its payment has arrived, cancels that payment and fetches the order
 * again. Nothing here polls: repeating `verificarPagamentoDigital` is up to the caller. The
 * methods differ in what they refuse, some looking at `error` alone and others using
 * `errorOrNoSuccess`.
 */
import { inject, Service } from '@angular/core';
import type {
  FinalizarCompraPayload,
  FinalizarCompraResposta,
  PedidoFinalizado,
} from '@core/records/compra';
import { NEEDED } from '@core/records/shape';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { WAITS_FOR_BANKS } from '../clients/rest-client';
import { errorOrNoSuccess, filial, WsAnswer, WsService } from '../clients/ws.service';

/** Sends the order and follows its payment by digital wallet; `id` is the payment's. */
@Service()
export class CompraWSService {
  private readonly ws = inject(WsService);

  /**
   * The two sets of options are merged key by key at the top level, so a key in both would be
   * taken whole from `WAITS_FOR_BANKS`. An answer is refused by its `error` alone; a missing
   * `success` doesn't refuse it.
   */
  finalizarCompra = (filialId: number, payload: FinalizarCompraPayload) =>
    this.ws
      .post<FinalizarCompraResposta>(
        'finalizarCompra',
        path`/loja/compras/processo/${filialId}`,
        payload,
        {},
        { ...filial(filialId), ...WAITS_FOR_BANKS },
      )
      .pipe(
        this.ws.refuseWhen(({ error }) => error),
        quietly,
      );

  /**
   * A lack of success is a refusal here, while in `verificarPagamentoDigital` it just means
   * waiting, so the two checks can't be swapped. The order's id goes into both the path and the
   * body.
   */
  cancelarPagamentoDigital = (filialId: number, compraId: number, id: number) =>
    this.ws
      .post<WsAnswer>(
        'cancelarPagamentoDigital',
        path`/loja/compras/cancelar-pagamento/${filialId}/${compraId}`,
        { compra_id: compraId, id },
        {},
        filial(filialId),
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);

  /** `success` false says that the payment has yet to arrive. */
  verificarPagamentoDigital = (filialId: number, compraId: number, id: number) =>
    this.ws
      .post<WsAnswer>(
        'verificarPagamentoDigital',
        path`/loja/compras/verificar-pagamento/${filialId}/${compraId}`,
        { compra_id: compraId, id },
        {},
        filial(filialId),
      )
      .pipe(
        this.ws.refuseWhen(({ error }) => error),
        quietly,
      );

  /**
   * The order's `id` is the one field that the shape names, as `NEEDED`.
   */
  viewCompra = (filialId: number, compraId: number) =>
    this.ws
      .get<WsAnswer & { pedido: PedidoFinalizado }>(
        'viewCompra',
        path`/loja/compras/view/${filialId}/${compraId}`,
        { pedido: { id: NEEDED } },
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);
}
