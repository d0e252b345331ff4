import { inject, Service } from '@angular/core';
import type { Plataforma } from '@core/enums';
import { quietly } from '../clients/http-error.interceptor';
import { errorOrNoSuccess, filial, WsAnswer, WsService } from '../clients/ws.service';

@Service()
export class ClienteWsService {
  private readonly ws = inject(WsService);

  logout = () => this.ws.post('logout', '/loja/clientes/logout', {}).pipe(quietly);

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
