/*
 * Logs a telesales operator in, then lists branches for that operator and logs in as a customer.
 * `logar` goes out without operator headers, since its answer is what brings the token; the other
 * two requests take theirs from `TelevendasTokenService`. Nothing here stores an answer, so the
 * caller has to hand the operator's token to that service before making those two requests.
 */
import { inject, Service } from '@angular/core';
import { FilialTelevendas, type OperadorTelevendas } from '@core/records/atendimento';
import { NEEDED } from '@core/records/shape';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';
import { bearer } from '../clients/rest-client';
import { TelevendasTokenService } from './televendas-token.service';

/** What a telesales operator does before buying for a customer. */
@Service()
export class TelevendasApiService {
  private readonly api = inject(ApiService);
  private readonly token = inject(TelevendasTokenService);

  /**
   * Built anew whenever a request method is called, not when its observable is subscribed to, so a
   * changed token counts from the next call on.
   */
  getHeaders = () => bearer(this.token.getToken()).headers;

  logar = (id: string, password: string) =>
    this.api.postData<OperadorTelevendas>(
      'logar',
      '/loja/televendas/operador/logar',
      {
        id,
        password,
      },
      { token: NEEDED, operador: {} },
    );

  /** The answer is the token with which the operator acts as the customer. */
  logarTelevendas = (clienteId: number, filialId: number) =>
    this.api.postData<string>(
      'logarTelevendas',
      path`/loja/televendas/operador/filial/${filialId}/cliente/logar`,
      { cliente_id: String(clienteId) },
      NEEDED,
      { headers: this.getHeaders() },
    );

  getFilialTelevendas = () =>
    this.api.get<FilialTelevendas[]>(
      'getFilialTelevendas',
      '/loja/televendas/filiais',
      [FilialTelevendas],
      { headers: this.getHeaders() },
    );
}
