/*
 * Asks which ways of paying the checkout offers for a branch, a cd and a delivery type. The
 * delivery type is part of the address, so another one needs another request.
 */
import { inject, Service } from '@angular/core';
import { FormasPagamentoResposta } from '@core/records/pagamento';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class FormaPagamentosApiService {
  private readonly api = inject(ApiService);

  getFormaPagamentos = (filialId: number, cdId: number, tipoEntregaId: number) =>
    this.api.get<FormasPagamentoResposta>(
      'getFormaPagamentos',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/compras/checkout/forma_pagamentos/tipo_entrega/${tipoEntregaId}`,
      FormasPagamentoResposta,
    );
}
