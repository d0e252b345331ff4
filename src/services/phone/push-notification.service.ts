/*
 * Connects the phone's push plug-in with the back end and the router. Once permission is given,
 * the phone reports its address, which is stored and sent to the back end as soon as a branch is
 * known. A notification that arrives or is tapped is turned into a target by `getDestino`, then
 * opened or reported as expired, and marked as read. The stored address is the shared state: it
 * tells a new address from an old one, and the customer's registration and removal read it from
 * there. `initialize` has to run before any event can be heard.
 */
import { inject, Service } from '@angular/core';
import { outputToObservable, toObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import type { PushNotificationSchema, RegistrationError } from '@capacitor/push-notifications';
import { Plataforma } from '@core/enums';
import { Storage } from '@core/storage/storage';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { catchError, EMPTY, filter, mergeMap, Observable, take } from 'rxjs';
import { WsService } from '../clients/ws.service';
import { ClienteTokenService } from '../store/cliente-token.service';
import { ClienteWsService } from '../ws/cliente-ws.service';
import { NotificacaoWsService } from '../ws/notificacao-ws.service';
import { PhonePlugins } from './phone-plugins';
import { DadosNotificacao, getDestino } from './push-targets';

const NOTIFICATION_TOKEN_KEY = 'notification_token';

/** iPhones receive the branch's fields under names that begin with this. */
const IOS_PREFIX = 'gcm.notification.';

/** Messages that the branch sends to the phone. The storefront receives none. */
@Service()
export class PushNotificationService {
  private readonly plugins = inject(PhonePlugins);
  private readonly isIos = this.plugins.platform === Plataforma.IOS;
  /**
   * Anything that isn't an iPhone counts as Android here, a browser included.
   */
  private readonly plataforma = this.isIos ? Plataforma.IOS : Plataforma.ANDROID;
  private readonly storage = inject(Storage);
  private readonly router = inject(Router);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly clienteWsService = inject(ClienteWsService);
  private readonly notificacaoWsService = inject(NotificacaoWsService);
  /** The branch in use, from the time it is known. */
  private readonly filialId$ = toObservable(inject(WsService).filialId).pipe(
    filter((id) => id !== undefined),
  );

  /** Asks for the permission on the first start. */
  async initialize() {
    // The listeners are added before `register` is called, because the address comes back as an
    // event and not as the answer of that call.
    const { push } = this.plugins;
    void push.addListener('registration', ({ value }) => this.onRegistration(value));
    void push.addListener('registrationError', (error) => this.onRegistrationError(error));
    void push.addListener('pushNotificationReceived', (notification) =>
      this.onReceived(notification),
    );
    void push.addListener('pushNotificationActionPerformed', ({ notification }) =>
      this.onTapped(notification),
    );
    let { receive } = await push.checkPermissions();
    // Only an undecided phone shows the question. After an earlier refusal nothing is asked and
    // `register` is skipped, so no address arrives. The outer parentheses are needed, as a
    // statement that begins with a brace would be read as a block.
    if (receive === 'prompt') ({ receive } = await push.requestPermissions());
    if (receive === 'granted') await push.register();
  }

  /** The phone receives the customer's messages from now on. */
  registrarDispositivo() {
    this.sendToken((token, filialId) =>
      this.clienteWsService.registrarDispositivo(token, this.plataforma, filialId),
    );
  }

  /**
   * The stored address stays, so a later `registrarDispositivo` can send it again without a new
   * event from the phone.
   */
  removerDispositivo() {
    this.sendToken((token, filialId) => this.clienteWsService.removerDispositivo(token, filialId));
  }

  /**
   * The customer's token is looked up at each call, so the choice follows a login or logout in
   * between.
   */
  setNotificationRead(id: number) {
    return this.clienteTokenService.getToken()
      ? this.notificacaoWsService.setNotificationReadByClient(id)
      : this.notificacaoWsService.setNotificationRead(id);
  }

  /** Opens what the notification is about, or says that it is over. */
  performAction(dados: DadosNotificacao) {
    // `page` counts only for "push_transacional": with page "Receita" the model becomes "Receita".
    // Without a page the model stays "push_transacional", which has no target, and nothing opens.
    const model = (dados.model === 'push_transacional' && dados.page) || dados.model;
    const destino = model && getDestino(model, dados);
    // An unknown model, or one that lacks its id, ends here without a dialog. Only a target marked
    // `expirado` gets one.
    if (!destino) return;
    const { base, id, slug, expirado } = destino;
    if (expirado) {
      void this.dialogService.perguntar({
        title: `${model} Indisponível`,
        subTitle: `Infelizmente a notificação para ess${model === 'Produto' ? 'e' : 'a'} ${model} está expirada!`,
      });
    } else {
      // The router throws on an undefined segment, so missing parts are dropped: id 5 with slug
      // "arroz" gives /produto/5/arroz, and a cart gives its base alone. A base with a slash
      // inside works because the router splits the first segment.
      void this.router.navigate([`/${base}`, id, slug].filter(Boolean));
    }
  }

  private getNotificationToken() {
    return this.storage.getItem(NOTIFICATION_TOKEN_KEY);
  }

  private saveNotificationToken(token: string) {
    this.storage.setItem(NOTIFICATION_TOKEN_KEY, token);
  }

  /** Each branch that the program works with hears of a new address of the phone. */
  private onRegistration(token: string) {
    if (token === this.getNotificationToken()) return;
    // There is no `take(1)`, so the subscription lives on and tells every later branch too. The
    // failure is caught inside `mergeMap`; caught outside, one failed request would end the stream
    // for the branches after it.
    this.filialId$
      .pipe(
        mergeMap((filialId) =>
          ignoringFailure(this.notificacaoWsService.saveToken(token, this.plataforma, filialId)),
        ),
      )
      .subscribe();
    // Has to come before `registrarDispositivo`, which reads the address from the storage and
    // would otherwise find none or the previous one.
    this.saveNotificationToken(token);
    if (this.clienteTokenService.getToken()) this.registrarDispositivo();
  }

  private onRegistrationError(error: RegistrationError) {
    // eslint-disable-next-line no-console -- the only trace of a phone that can't be reached
    console.error(`Error ao registrar: ${JSON.stringify(error)}`);
  }

  /** While the app is open, Android leaves it to the app to show the notification. */
  private async onReceived({ title, data }: PushNotificationSchema) {
    // Without data there is nothing to open or to mark. Past this line the phone isn't an iPhone,
    // so the field names need no conversion below.
    if (!data || this.isIos) return;
    const toast = await this.messageService.openInfoMessage(
      title || 'Você recebeu uma nova notificação',
      2,
    );
    // Without a toast the customer has seen nothing, so the notification isn't marked as read.
    if (!toast) return;
    toast.setInput('isPressable', true);
    outputToObservable(toast.instance.messageClick)
      .pipe(take(1))
      .subscribe(() => this.performAction(data));
    // Showing the toast is enough for the read mark; a press on it only opens the target.
    this.markAsRead(data);
  }

  private onTapped(notification?: PushNotificationSchema) {
    if (!notification?.data) return;
    // Must precede both steps below, since on an iPhone neither `model` nor `id` would be found
    // under its plain name.
    const dados = this.withPlainNames(notification.data);
    this.performAction(dados);
    this.markAsRead(dados);
  }

  private markAsRead({ id }: DadosNotificacao) {
    // The id may be text, so "4" becomes 4. A notification without one is left unmarked.
    if (id) ignoringFailure(this.setNotificationRead(Number(id))).subscribe();
  }

  /**
   * "gcm.notification.model" becomes "model", and a name without the prefix stays as it is.
   */
  private withPlainNames(data: Record<string, string>): DadosNotificacao {
    if (!this.isIos) return data;
    return Object.fromEntries(
      Object.entries(data).map(([name, value]) => [name.replace(IOS_PREFIX, ''), value]),
    );
  }

  /**
   * Does nothing until the phone has an address. The address is read now, but the request may
   * wait: it goes out with the branch in use or, if none is known yet, with the first one.
   * `take(1)` keeps a later change of branch from sending it again.
   */
  private sendToken(send: (token: string, filialId: number) => Observable<unknown>) {
    const token = this.getNotificationToken();
    if (!token) return;
    this.filialId$
      .pipe(
        take(1),
        mergeMap((filialId) => ignoringFailure(send(token, filialId))),
      )
      .subscribe();
  }
}

/** Nobody waits for the answer, and a failure has shown its message already. */
const ignoringFailure = <T>(request$: Observable<T>) => request$.pipe(catchError(() => EMPTY));
