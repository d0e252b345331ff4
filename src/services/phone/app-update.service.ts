import { inject, Service } from '@angular/core';
import { Plataforma } from '@core/enums';
import type { Aplicativo } from '@core/records/aplicativo';
import { DialogService } from '@ui/dialog/dialog.service';
import { BehaviorSubject } from 'rxjs';
import { PhonePlugins } from './phone-plugins';

const UPDATE_AVAILABLE = 2;

const APPLE_DEEPLINK = 'itms-apps://itunes.apple.com';
const APPLE_STORE_PATH = 'app/id';

/** Makes customers with an outdated app fetch the new one. */
@Service()
export class AppUpdateService {
  private readonly plugins = inject(PhonePlugins);
  private readonly dialogService = inject(DialogService);
  private readonly demanded = new BehaviorSubject(false);
  private dialogIsOpen = false;

  /** Whether an update was demanded, also for those who ask later. */
  readonly openDialog$ = this.demanded.asObservable();

  openDialog() {
    this.demanded.next(true);
  }

  /** The lowest build that may still be used. */
  getVersaoMinimaPlataforma({ versao_min_android, versao_min_ios }: Aplicativo) {
    const { platform } = this.plugins;
    if (platform === Plataforma.ANDROID) return versao_min_android;
    return platform === Plataforma.IOS ? versao_min_ios : undefined;
  }

  /** The installed build is below the minimum, and the app store has a newer one to offer. */
  async possuiVersaoObrigatoriaDisponivel(versaoMinima: number) {
    try {
      const { updateAvailability } = await this.plugins.appUpdate.getAppUpdateInfo({
        country: 'BR',
      });
      const { build } = await this.plugins.app.getInfo();
      return updateAvailability === UPDATE_AVAILABLE && parseInt(build, 10) < versaoMinima;
    } catch {
      return false;
    }
  }

  /** Only an update ends this dialog, so it stays away where its button could open no store. */
  showUpdateDialog(appleId?: string) {
    if (this.dialogIsOpen || (this.isIos() && !appleId)) return;
    this.dialogIsOpen = true;
    this.dialogService.openDialog({
      open: true,
      disabled: true,
      showCloseButton: false,
      title: 'Nova versão do App',
      subTitle:
        'Está disponível uma atualização para a versão mais recente do aplicativo. Essa versão irá lhe proporcionar uma melhor experiência em suas compras!',
      buttonConfirmText: 'Atualizar aplicativo',
    });
    this.dialogService.dialogClick.subscribe(() => void this.abrirLoja(appleId));
  }

  async abrirLoja(appleId?: string) {
    if (!this.isIos()) return this.plugins.appUpdate.openAppStore();
    const { appLauncher } = this.plugins;
    const { value } = await appLauncher.canOpenUrl({ url: APPLE_DEEPLINK });
    if (!value || !appleId) return;
    await appLauncher.openUrl({ url: `${APPLE_DEEPLINK}/${APPLE_STORE_PATH}${appleId}` });
  }

  private isIos() {
    return this.plugins.platform === Plataforma.IOS;
  }
}
