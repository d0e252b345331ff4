import { inject, Service } from '@angular/core';
import { CLIENTE_TOKEN_KEY } from '@core/storage/storage';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { concatMap, filter, fromEvent, map, merge, Observable, take } from 'rxjs';
import { ClienteFacade } from './cliente.facade';
import { LoginLogoutChannel } from './login-logout-channel';

/** The logout that the customer asks for, and the logins and logouts of the other tabs. */
@Service()
export class AuthService {
  private readonly dialogService = inject(DialogService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly loginLogout = inject(LoginLogoutChannel);
  private readonly tabs = new BroadcastChannel('tabs');

  constructor() {
    merge(messages(this.loginLogout), messages(this.tabs), tokenArrived())
      // A login that follows a logout waits until the logout is over.
      .pipe(concatMap((message) => this.whenIdle().pipe(map(() => message))))
      .subscribe((message) => this.handle(message));
    this.tabs.postMessage('first-tab');
  }

  async logout() {
    const answer = await this.dialogService.perguntar({
      title: 'Deseja mesmo sair?',
      subTitle:
        'Ao sair, sua conta será deslogada do nosso aplicativo e terá que refazer o processo de login. Deseja mesmo sair?',
      buttonConfirmText: 'Não, permanecer logado',
      buttonCancelText: 'Sim, deslogar minha conta',
    });
    if (answer !== 'nao') return;
    this.loginLogout.postMessage('logout');
    this.clienteFacade.logout();
  }

  private handle(message: string) {
    if (message === 'logout') this.clienteFacade.logout();
    if (message === 'first-tab') this.tabs.postMessage('duplicate-tab');
    if (message === 'login' || message === 'duplicate-tab') this.followLogin();
  }

  private followLogin() {
    this.clienteTokenService.reread();
    this.clienteFacade.init();
  }

  private whenIdle() {
    return this.clienteFacade.loading$.pipe(
      filter((loading) => !loading),
      take(1),
    );
  }
}

/** Another tab's token may reach this one after the message that told of it. */
const tokenArrived = () =>
  fromEvent<StorageEvent>(window, 'storage').pipe(
    filter(({ key, newValue }) => key === CLIENTE_TOKEN_KEY && !!newValue),
    map(() => 'login'),
  );

const messages = (channel: BroadcastChannel): Observable<string> =>
  fromEvent<MessageEvent<string>>(channel, 'message').pipe(map(({ data }) => data));
