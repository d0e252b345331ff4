import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { isEnderecoWeb } from '@core/navigation/endereco-externo';
import { loginPage } from '@core/navigation/login-page';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { Subject } from 'rxjs';
import { ClienteTokenService } from '../store/cliente-token.service';
import { PhonePlugins } from './phone-plugins';

export interface IframeOptions {
  /** Counts for embedded pages alone. */
  isLoginRequired?: boolean;
  /** The page is one that the branch has embedded, and is shown inside the shop. */
  iframeId?: number;
  navigateHomeOnClose?: boolean;
}

/** Opens pages from outside the shop: embedded in a screen, or in a browser over the app. */
@Service()
export class IframeService {
  private readonly browser = inject(PhonePlugins).browser;
  private readonly router = inject(Router);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly closed = new Subject<void>();

  /** The browser over the app was closed; the page in it may have changed the cart. */
  readonly closed$ = this.closed.asObservable();

  /** Where closing the browser leads. A link that opens another screen meanwhile sets it false. */
  navigateHome = false;

  async open(
    url: string,
    { isLoginRequired = false, iframeId, navigateHomeOnClose = true }: IframeOptions = {},
  ) {
    if (!iframeId) {
      if (!isEnderecoWeb(url)) {
        return this.messageService.openErrorMessage('Falha ao carregar iframe', 1.5);
      }
      this.navigateHome = navigateHomeOnClose;
      await this.browser.removeAllListeners();
      await this.browser.addListener('browserFinished', () => this.onClosed());
      await this.browser.open({ url });
    } else if (isLoginRequired && !this.clienteTokenService.getToken()) {
      await this.askForLogin(`iframe/${iframeId}`);
    } else {
      await this.router.navigate(['/iframe', iframeId]);
    }
  }

  async close() {
    await this.browser.removeAllListeners();
    this.closed.next();
    // An iPhone calls it a failure when none is open.
    await this.browser.close().catch(() => undefined);
  }

  private onClosed() {
    if (this.navigateHome) void this.router.navigateByUrl('/');
    this.navigateHome = false;
    this.closed.next();
  }

  private async askForLogin(redirectTo: string) {
    const answer = await this.dialogService.perguntar({
      title: 'Você precisa estar logado',
      subTitle: 'Por favor, faça login com o seu usuário para entrar nessa tela.',
      buttonConfirmText: 'Ok',
    });
    if (answer === 'sim') await this.router.navigateByUrl(loginPage(this.router, redirectTo));
  }
}
