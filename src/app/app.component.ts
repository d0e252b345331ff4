import { Component, inject } from '@angular/core';
import { NavigationEnd, Router, RouterOutlet } from '@angular/router';
import { Plataforma } from '@core/enums';
import { NavController, Platform } from '@ionic/angular/common';
import { AppUpdateService } from '@services/phone/app-update.service';
import { BackButtonService } from '@services/phone/back-button.service';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { PushNotificationService } from '@services/phone/push-notification.service';
import { AplicativoFacade } from '@state/aplicativo/aplicativo.facade';
import { CdFacade } from '@state/centro-distribuicao/cd.facade';
import { ClassificacaoMercadologicaFacade } from '@state/classificacao-mercadologica/classificacao-mercadologica.facade';
import { AuthService } from '@state/cliente/auth.service';
import { MigrarCdService } from '@state/selecao-cd/migrar-cd.service';
import { combineLatest, filter } from 'rxjs';
import { DeepLinkService } from './startup/deep-link.service';
import { openSomething } from './startup/first-navigation';

/** The root of all screens, there before the first of them opens. */
@Component({ selector: 'orv-root', imports: [RouterOutlet], template: '<router-outlet />' })
export class AppComponent {
  private readonly router = inject(Router);
  private readonly plugins = inject(PhonePlugins);
  private readonly navController = inject(NavController);
  private readonly aplicativoFacade = inject(AplicativoFacade);
  private readonly appUpdateService = inject(AppUpdateService);
  private readonly pushNotificationService = inject(PushNotificationService);

  constructor() {
    inject(DeepLinkService).listen();
    void this.plugins.splashScreen.hide();
    openSomething(this.router);
    this.rebuildStackAtHome();
    // The page kit would step back on its own.
    inject(Platform).backButton.subscribeWithPriority(0, () => undefined);
    inject(BackButtonService).registerListener();
    inject(AuthService);
    inject(ClassificacaoMercadologicaFacade).loadArvore();
    if (this.plugins.platform !== Plataforma.WEB) this.startPhone();
    inject(CdFacade).getCentroDistribuicaoRetirada();
    inject(MigrarCdService).selecionarCdViaParametro();
  }

  /** The store's home is the bottom of the page stack. */
  private rebuildStackAtHome() {
    this.router.events
      .pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe(({ url }) => {
        if (url.includes('loja')) this.navController.setDirection('root', true);
      });
  }

  private startPhone() {
    void this.pushNotificationService.initialize();
    this.aplicativoFacade.getStoreConfig();
    combineLatest([this.aplicativoFacade.aplicativo$, this.appUpdateService.openDialog$]).subscribe(
      ([aplicativo, demanded]) => {
        if (demanded && aplicativo?.store_config) {
          this.appUpdateService.showUpdateDialog(aplicativo.store_config.apple_id);
        }
      },
    );
  }
}
