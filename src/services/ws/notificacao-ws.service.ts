/*
 * Fetches a branch's notifications, saves the device's push token and marks notifications as read.
 * The list passes through `withDates` before callers see it, as JSON has no dates of its own. The
 * three posts check the answer's body with `errorOrNoSuccess` and then go through `quietly`.
 */
import { inject, Service } from '@angular/core';
import type { Plataforma } from '@core/enums';
import { Notificacao } from '@core/records/atendimento';
import type { Json } from '@core/records/comum';
import { map } from 'rxjs';
import { withDates } from '../clients/dates';
import { quietly } from '../clients/http-error.interceptor';
import { errorOrNoSuccess, filial, WsAnswer, WsService } from '../clients/ws.service';

@Service()
export class NotificacaoWsService {
  private readonly ws = inject(WsService);

  /**
   * Just the four fields named to `withDates` are converted; a further date field of `Notificacao`
   * has to be named there as well, or it stays as it came. The spread keeps whatever else the
   * answer holds next to the list.
   */
  getNotificacoes = (filialId: number) =>
    this.ws
      .get<{ notificacoes: Json<Notificacao>[] }>(
        'getNotificacoes',
        '/loja/notificacoes',
        { notificacoes: [Notificacao] },
        filial(filialId),
      )
      .pipe(
        map((answer) => ({
          ...answer,
          notificacoes: answer.notificacoes.map((notificacao): Notificacao =>
            withDates(notificacao, 'created', 'modified', 'data_envio', 'data_final'),
          ),
        })),
      );

  /** The device's address for push notifications. */
  saveToken = (token: string, platform: Plataforma, filialId: number) =>
    this.ws
      .post<WsAnswer>(
        'saveToken',
        '/loja/notificacoes/save_token',
        { token, platform },
        {},
        filial(filialId),
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);

  /**
   * Goes by the notification's id alone, without the branch that the other calls above pass.
   */
  setNotificationRead = (notificationId: number) =>
    this.ws
      .post<WsAnswer>(
        'setNotificationRead',
        '/loja/notificacoes/set_notification_read',
        {
          notificationId,
        },
        {},
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);

  /**
   * Body and checks are those of `setNotificationRead`; the endpoint and the request's name
   * differ.
   */
  setNotificationReadByClient = (notificationId: number) =>
    this.ws
      .post<WsAnswer>(
        'setNotificationReadByClient',
        '/loja/notificacoes/set_notification_read_by_client',
        { notificationId },
        {},
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);
}
