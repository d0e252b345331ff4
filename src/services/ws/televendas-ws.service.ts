/*
 * Searches customers for a telesales operator and links a customer to a branch. Both requests
 * carry the token that `TelevendasTokenService` holds at the time of the call, so an operator has
 * to have logged in before. Linking answers with a token and an operator record of its own.
 */
import { inject, Service } from '@angular/core';
import {
  ClienteTelevendas,
  type ClientesTelevendasResposta,
  type OperadorTelevendas,
} from '@core/records/atendimento';
import { NEEDED } from '@core/records/shape';
import { map } from 'rxjs';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { bearer } from '../clients/rest-client';
import { errorOrNoSuccess, WsAnswer, WsService } from '../clients/ws.service';
import { TelevendasTokenService } from '../store/televendas-token.service';

/** What a telesales operator asks about customers. */
@Service()
export class TelevendasWsService {
  private readonly ws = inject(WsService);
  /**
   * Just read here: storing the token and record that `vincularFilial` returns is up to the
   * caller.
   */
  private readonly token = inject(TelevendasTokenService);

  /**
   * Refuses by `error` alone, so an answer that lacks `success` still gives its customers;
   * `vincularFilial` is stricter.
   */
  listarClientesTelevendas = (term: string) =>
    this.ws
      .get<ClientesTelevendasResposta & WsAnswer>(
        'listarClientesTelevendas',
        path`/buscas/listar-clientes?term=${term}`,
        { clientes: [ClienteTelevendas] },
        bearer(this.token.getToken()),
      )
      .pipe(
        this.ws.refuseWhen(({ error }) => error),
        quietly,
      );

  /** Makes the customer one of the branch's, `id` being the customer's. */
  vincularFilial = (id: number, filial_id: number) =>
    this.ws
      .post<{ data: OperadorTelevendas } & WsAnswer>(
        'vincularFilial',
        '/clientes/vincular-filial',
        { id, filial_id },
        { data: { token: NEEDED, operador: {} } },
        bearer(this.token.getToken()),
      )
      .pipe(
        this.ws.refuseWhen(errorOrNoSuccess),
        map(({ data }) => data),
      );
}
