/*
 * Sets up the app once it runs in the phone's shell. The system bars follow the theme from
 * construction on, by an effect; the rest waits for `start`, which registers the listeners, hides
 * the splash screen and asks for the store's configuration without awaiting any of it.
 */
import { effect, inject, Service } from '@angular/core';
import type { SystemBarsStyle } from '@capacitor/core';
import { Platform } from '@ionic/angular/common';
import { AppUpdateService } from '@services/phone/app-update.service';
import { BackButtonService } from '@services/phone/back-button.service';
import { IframeService } from '@services/phone/iframe.service';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { PushNotificationService } from '@services/phone/push-notification.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { AplicativoFacade } from '@state/context/aplicativo/aplicativo.facade';
import { ThemeService } from '@ui/theme/theme.service';
import { combineLatest } from 'rxjs';
import { DeepLinkService } from './deep-link.service';

/** What the program does inside the phone's shell alone; browsers never load it. */
@Service()
export class PhoneStartupService {
  private readonly plugins = inject(PhonePlugins);
  private readonly platform = inject(Platform);
  private readonly themeService = inject(ThemeService);
  private readonly deepLinkService = inject(DeepLinkService);
  private readonly backButtonService = inject(BackButtonService);
  private readonly pushNotificationService = inject(PushNotificationService);
  private readonly appUpdateService = inject(AppUpdateService);
  private readonly iframeService = inject(IframeService);
  private readonly aplicativoFacade = inject(AplicativoFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);

  constructor() {
    // Made in the constructor because `effect` needs an injection context; it runs again when a
    // signal read on the way changes.
    effect(() => this.dressSystemBars());
  }

  /**
   * To be called once: the subscriptions made here are not kept, and a second call would add
   * another set.
   */
  start() {
    this.deepLinkService.listen();
    void this.plugins.splashScreen.hide();
    // The page kit would step back on its own.
    this.platform.backButton.subscribeWithPriority(0, () => undefined);
    this.backButtonService.registerListener();
    void this.pushNotificationService.initialize();
    this.demandUpdate();
    this.readCartAfterBrowser();
  }

  /** Clock and battery stand on the theme's ground, whatever the phone's own mode. */
  private dressSystemBars() {
    // An empty colour falls back to white too, not just a missing one.
    const ground = this.themeService.theme.color.appBackground.main || '#FFFFFF';
    const isLight = this.themeService.contrastColor(ground) === '#000000';
    // LIGHT names the ground and not the symbols, which turn dark on it. The cast spares a runtime
    // import of the enum, which is here as a type alone.
    const style = (isLight ? 'LIGHT' : 'DARK') as SystemBarsStyle;
    void this.plugins.systemBars.setStyle({ style });
  }

  private demandUpdate() {
    this.aplicativoFacade.getStoreConfig();
    combineLatest([this.aplicativoFacade.aplicativo$, this.appUpdateService.openDialog$]).subscribe(
      ([aplicativo, demanded]) => {
        // Either may come first: a demand without `store_config` waits for the emission that
        // brings it.
        if (demanded && aplicativo?.store_config) {
          this.appUpdateService.showUpdateDialog(aplicativo.store_config.apple_id);
        }
      },
    );
  }

  /** A page in the browser over the app may have changed it. */
  private readCartAfterBrowser() {
    this.iframeService.closed$.subscribe(() => {
      // The cart and its items are kept apart, so both are read again.
      this.carrinhoFacade.getCarrinho();
      this.carrinhoItensFacade.getItensCarrinho();
    });
  }
}
