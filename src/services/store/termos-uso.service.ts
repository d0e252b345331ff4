/*
 * Fetches a branch's current terms of use, asks whether their approval is pending and sends the
 * approval. The two questions go by branch, the approval by the id of the terms.
 */
import { inject, Service } from '@angular/core';
import type { TermosUso } from '@core/records/atendimento';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class TermosUsoService {
  private readonly api = inject(ApiService);

  getTermosUso = (filialId: number) =>
    this.api.get<TermosUso>(
      'getTermosUso',
      this.api.filialUrl(filialId) + '/termos_uso/vigente',
      {},
    );

  /** Whether the customer has yet to approve the current terms. */
  getAprovacaoPendente = (filialId: number) =>
    this.api.get<boolean>(
      'getAprovacaoPendente',
      this.api.filialUrl(filialId) + '/termos_uso/aprovacao_pendente',
      false,
    );

  /**
   * Neither branch nor body is sent: the id in the path alone says which terms are approved.
   */
  aprovarTermosUso = (termosUsoId: number) =>
    this.api.post('aprovarTermosUso', path`/loja/termos_uso/${termosUsoId}/aprovar`);
}
