import { inject, Service } from '@angular/core';
import type { Sessao } from '@core/records/filial';
import { ApiService } from '../clients/api.service';

@Service()
export class SessaoApiService {
  private readonly api = inject(ApiService);

  /** A new one with each call. */
  getSessaoId = () => this.api.get<Sessao>('getSessaoId', '/loja/sessao_cliente');
}
