/*
 * Asks the store back end for a session with a single GET whose expected shape marks `sessao_id`
 * as `NEEDED`; nothing is kept here between calls.
 */
import { inject, Service } from '@angular/core';
import type { Sessao } from '@core/records/filial';
import { NEEDED } from '@core/records/shape';
import { ApiService } from '../clients/api.service';

@Service()
export class SessaoApiService {
  private readonly api = inject(ApiService);

  /** A new one with each call. */
  getSessaoId = () =>
    this.api.get<Sessao>('getSessaoId', '/loja/sessao_cliente', { sessao_id: NEEDED });
}
