import { inject, Service } from '@angular/core';
import { CompraStatus } from '@core/enums';
import { Failure, isDesconhecido } from '@core/failures/failure';
import type { PedidoFinalizado } from '@core/records/compra';
import { CompraApiService } from '@services/store/compra-api.service';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { catchError, map, Observable, of, switchMap, timer } from 'rxjs';
import { PedidoPendenteService } from './pedido-pendente.service';

/** The order, also one whose payment by wallet is still due, or why there is none. */
export type SituacaoDaCompra = PedidoFinalizado | 'em processo' | 'cancelada';

/** So long a request without an answer may still be at work. */
const TEMPO_DO_PEDIDO = 10_000;

/** What has become of a purchase: another device, or a request without an answer, may have ended it. */
@Service()
export class SituacaoDaCompraService {
  private readonly ws = inject(CompraWSService);
  private readonly api = inject(CompraApiService);

  /** The purchase of which nobody knows whether it was sent: at first that of the last start. */
  incerta: number | null = inject(PedidoPendenteService).compraId;

  consultar(filialId: number, compraId: number): Observable<SituacaoDaCompra> {
    return this.ws.viewCompra(filialId, compraId).pipe(
      map(({ pedido }) => situacaoDe(pedido)),
      catchError((failure: Failure) => {
        if (!isDesconhecido(failure)) throw failure;
        return this.api
          .getCompraEmProcesso(filialId)
          .pipe(map((resposta) => (resposta?.data.id === compraId ? 'em processo' : 'cancelada')));
      }),
    );
  }

  /**
   * To be asked before a purchase is sent again, or ended. While its order may still be at work, a no
   * counts if it is the same later.
   */
  esclarecer(filialId: number, compraId: number): Observable<SituacaoDaCompra> {
    if (this.incerta !== compraId) return of('em processo');
    const consulta$ = this.consultar(filialId, compraId);
    return consulta$.pipe(
      switchMap((situacao) =>
        situacao === 'em processo'
          ? timer(TEMPO_DO_PEDIDO).pipe(switchMap(() => consulta$))
          : of(situacao),
      ),
    );
  }
}

export function situacaoDe(pedido: PedidoFinalizado): SituacaoDaCompra {
  const { compra_status_id, efetuar_pagamento } = pedido;
  if (compra_status_id === CompraStatus.CANCELADA) return 'cancelada';
  const isEmProcesso = compra_status_id === CompraStatus.EM_PROCESSO_DE_COMPRA;
  return isEmProcesso && !efetuar_pagamento ? 'em processo' : pedido;
}
