/*
 * Looks up discounts and freight discounts by whichever criteria the caller has, and gives the
 * answer's `frete_descontos` the name `descontosFrete` on the way out.
 */
import { inject, Service } from '@angular/core';
import { Desconto, type DescontosResposta } from '@core/records/pagamento';
import { map } from 'rxjs';
import { path } from '../clients/path';
import { WsService } from '../clients/ws.service';

/**
 * Each criterion is optional. Null, undefined, 0 and empty text all count as not given and stay
 * out of the address.
 */
interface ConsultaDescontos {
  compraId?: number | null;
  formaPagamentoId?: number | null;
  codigo?: string | null;
  filialId?: number | null;
}

@Service()
export class DescontoWsService {
  private readonly ws = inject(WsService);

  /**
   * The address already has its `?`, so each criterion can start with `&`, whichever comes first.
   * With `compraId` 5 and `codigo` 'ABC' it ends in `index?/&compra_id=5&codigo=ABC`.
   */
  getDescontos = ({ compraId, formaPagamentoId, codigo, filialId }: ConsultaDescontos) =>
    this.ws
      .get<{
        descontos: DescontosResposta['descontos'];
        frete_descontos: DescontosResposta['descontosFrete'];
      }>(
        'getDescontos',
        '/loja/descontos/index?/' +
          (compraId ? path`&compra_id=${compraId}` : '') +
          (formaPagamentoId ? path`&forma_pagamento_ids[]=${formaPagamentoId}` : '') +
          (codigo ? path`&codigo=${codigo}` : '') +
          (filialId ? path`&filial_id=${filialId}` : ''),
        { descontos: { descontos: [Desconto] }, frete_descontos: { descontos: [Desconto] } },
      )
      .pipe(
        map(({ descontos, frete_descontos }): DescontosResposta => ({
          descontos,
          descontosFrete: frete_descontos,
        })),
      );
}
