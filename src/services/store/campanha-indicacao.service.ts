/*
 * Reads the branch's referral campaign and the discounts that come from it. Both requests need the
 * branch alone, without a centre.
 */
import { inject, Service } from '@angular/core';
import type { CampanhaIndicacao, DescontoIndicacao } from '@core/records/cliente';
import type { Json } from '@core/records/comum';
import { ApiService, mapData } from '../clients/api.service';
import { withDates } from '../clients/dates';

@Service()
export class CampanhaIndicacaoService {
  private readonly api = inject(ApiService);

  getCampanhaIndicacao = (filialId: number) =>
    this.api.get<CampanhaIndicacao>(
      'getCampanhaIndicacao',
      this.api.filialUrl(filialId) + '/campanha-indicacoes',
      {},
    );

  /**
   * `validade` and `created` arrive as text, which is what the `Json` type stands for, and are
   * converted for each discount. An empty list stays empty.
   */
  getDescontosIndicacao = (filialId: number) =>
    this.api
      .get<Json<DescontoIndicacao>[]>(
        'getDescontosIndicacao',
        this.api.filialUrl(filialId) + '/campanha-indicacao-descontos',
        [{}],
      )
      .pipe(
        mapData((descontos): DescontoIndicacao[] =>
          descontos.map((desconto) => withDates(desconto, 'validade', 'created')),
        ),
      );
}
