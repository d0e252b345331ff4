import { inject, Service } from '@angular/core';
import type { ShareOptions } from '@capacitor/share';
import { IsApp } from '@core/settings/tokens';
import { PhonePlugins } from './phone-plugins';

@Service()
export class ShareService {
  private readonly isApp = inject(IsApp);
  private readonly sheet = inject(PhonePlugins).share;

  checkIfIsApp() {
    return this.isApp;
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
}
