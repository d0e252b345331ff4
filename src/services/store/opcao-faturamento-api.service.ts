/*
 * Asks at checkout how a purchase can be billed for a branch and a cd. OpcaoFaturamento is a type
 * only; the {} names none of its fields.
 */
import { inject, Service } from '@angular/core';
import type { OpcaoFaturamento } from '@core/records/pagamento';
import { ApiService } from '../clients/api.service';

/** Receipt or invoice. */
@Service()
export class OpcaoFaturamentoApiService {
  private readonly api = inject(ApiService);

  getOpcaoFaturamento = (filialId: number, cdId: number) =>
    this.api.get<OpcaoFaturamento>(
      'getOpcaoFaturamento',
      this.api.filialAndCdUrl(filialId, cdId) + '/compras/checkout/forma_faturamento',
      {},
    );
}
