/*
 * Ends a customer's login and registers or removes a device for push notifications. `logout` gets
 * the token as an argument and sends it as its own bearer, so the caller decides which login ends.
 * The two device calls go by `registrationId`, pass the branch and check the answer's body before
 * `quietly`.
 */
import { inject, Service } from '@angular/core';
import type { Plataforma } from '@core/enums';
import { quietly } from '../clients/http-error.interceptor';
import { bearer } from '../clients/rest-client';
import { errorOrNoSuccess, filial, WsAnswer, WsService } from '../clients/ws.service';

@Service()
export class ClienteWsService {
  private readonly ws = inject(WsService);

  /** Ends the login that the token stands for. */
  logout = (token: string) =>
    this.ws
      .post<unknown>('logout', '/loja/clientes/logout', {}, undefined, bearer(token))
      .pipe(quietly);

  /** The device receives the customer's push notifications until it is removed. */
  registrarDispositivo = (registrationId: string, plataforma: Plataforma, filialId: number) =>
    this.ws
      .post<WsAnswer>(
        'registrarDispositivo',
        '/loja/clientes/registrar-dispositivo',
        { registrationId, plataforma },
        {},
        filial(filialId),
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);

  /**
   * Takes the `registrationId` that was registered, so the caller must still have it; the platform
   * isn't sent.
   */
  removerDispositivo = (registrationId: string, filialId: number) =>
    this.ws
      .post<WsAnswer>(
        'removerDispositivo',
        '/loja/clientes/remover-dispositivo',
        { registrationId },
        {},
        filial(filialId),
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);
}
