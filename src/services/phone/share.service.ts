import { DOCUMENT, inject, Service } from '@angular/core';
import type { ShareOptions } from '@capacitor/share';
import { texto } from '@core/html/texto';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { PhonePlugins } from './phone-plugins';

const COPIADO = { type: 'success', icon: 'icon-check' } as const;

@Service()
export class ShareService {
  private readonly isApp = inject(IsApp);
  private readonly document = inject(DOCUMENT);
  private readonly environment = inject(EnvironmentService);
  private readonly dialog = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly sheet = inject(PhonePlugins).share;

  checkIfIsApp() {
    return this.isApp;
  }

  /** Where others find a page of the storefront, also when the branch doesn't say its address. */
  getLink(siteUrl: string | undefined, page: string) {
    const ownSite = this.isApp
      ? `https://${this.environment.getDomainKey()}`
      : this.document.location.origin;
    return `${(siteUrl || ownSite).replace(/\/$/, '')}/${page}`;
  }

  /** Opens the phone's share sheet; the storefront has none. */
  async shareLink(link: ShareOptions) {
    if (!this.isApp) return;
    // Phones report a sheet that was closed without sharing as a failure.
    await this.sheet.share(link).catch(() => undefined);
  }

  /** Puts the text on the clipboard and answers whether it got there. */
  async shareLinkOnDesktop(text: string) {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return false;
    }
  }

  /** Copies a code, and says whether that has worked. */
  async copiarCodigo(codigo: string | null) {
    if (!codigo) return;
    if (await this.shareLinkOnDesktop(codigo)) {
      void this.messageService.openMessage(COPIADO, 'Código copiado!', 0.5);
    } else {
      await this.mostrarParaCopiar('Copiar código', 'o código', codigo);
    }
  }

  /** For what the clipboard has refused. */
  mostrarParaCopiar(title: string, oQue: string, text: string) {
    return this.dialog.perguntar({
      title,
      subTitle: texto`Não foi possível copiar ${oQue}. Copie-o daqui: ${text}`,
      buttonConfirmText: 'Ok',
    });
  }
}
