import { InjectionToken } from '@angular/core';
import type { AppPlugin } from '@capacitor/app';
import type { AppLauncherPlugin } from '@capacitor/app-launcher';
import type { BrowserPlugin } from '@capacitor/browser';
import type { SystemBars } from '@capacitor/core';
import type { NetworkPlugin } from '@capacitor/network';
import type { PushNotificationsPlugin } from '@capacitor/push-notifications';
import type { SharePlugin } from '@capacitor/share';
import type { SplashScreenPlugin } from '@capacitor/splash-screen';
import type { BarcodeScannerPlugin } from '@capacitor-mlkit/barcode-scanning';
import type { AppUpdatePlugin } from '@capawesome/capacitor-app-update';
import type { NativeBiometricPlugin } from '@capgo/capacitor-native-biometric';
import { Plataforma } from '@core/enums';
import { browserPlugins } from './browser-plugins';

/** What the phone can do for the program, as far as the program asks for it. */
export interface PhonePlugins {
  platform: Plataforma;
  app: Pick<AppPlugin, 'addListener' | 'exitApp' | 'getInfo'>;
  appLauncher: Pick<AppLauncherPlugin, 'canOpenUrl' | 'openUrl'>;
  appUpdate: Pick<AppUpdatePlugin, 'getAppUpdateInfo' | 'openAppStore'>;
  biometrics: Pick<
    NativeBiometricPlugin,
    'deleteCredentials' | 'getCredentials' | 'isAvailable' | 'setCredentials' | 'verifyIdentity'
  >;
  browser: Pick<BrowserPlugin, 'addListener' | 'close' | 'open' | 'removeAllListeners'>;
  network: Pick<NetworkPlugin, 'addListener' | 'getStatus' | 'removeAllListeners'>;
  push: Pick<
    PushNotificationsPlugin,
    'addListener' | 'checkPermissions' | 'register' | 'requestPermissions'
  >;
  scanner: Pick<
    BarcodeScannerPlugin,
    | 'addListener'
    | 'checkPermissions'
    | 'isSupported'
    | 'openSettings'
    | 'removeAllListeners'
    | 'requestPermissions'
    | 'startScan'
    | 'stopScan'
  >;
  share: Pick<SharePlugin, 'share'>;
  splashScreen: Pick<SplashScreenPlugin, 'hide'>;
  swipeBack: SwipeBackPlugin;
  systemBars: Pick<typeof SystemBars, 'setStyle'>;
}

/** The shop's own, in the shell of those phones where a finger from the left edge leads back. */
export interface SwipeBackPlugin {
  allow(options: { allowed: boolean }): Promise<void>;
}

/** Inside the phone's shell its plug-ins; in a browser answers that say "not available". */
export const PhonePlugins = new InjectionToken<PhonePlugins>('PhonePlugins', {
  factory: () => {
    const platform = shellPlatform();
    return platform ? shellPlugins(platform) : browserPlugins();
  },
});

/** The shell presents itself on the window before the program runs. */
function shellPlatform() {
  const { Capacitor } = window as { Capacitor?: { getPlatform(): string } };
  const platform = Capacitor?.getPlatform();
  return platform === Plataforma.ANDROID || platform === Plataforma.IOS ? platform : undefined;
}

function shellPlugins(platform: Plataforma): PhonePlugins {
  return {
    platform,
    app: late('app'),
    appLauncher: late('appLauncher'),
    appUpdate: late('appUpdate'),
    biometrics: late('biometrics'),
    browser: late('browser'),
    network: late('network'),
    push: late('push'),
    scanner: late('scanner'),
    share: late('share'),
    splashScreen: late('splashScreen'),
    swipeBack: late('swipeBack'),
    systemBars: late('systemBars'),
  };
}

type Methods = Record<string, (...values: unknown[]) => unknown>;

/**
 * Stands for a plug-in whose code arrives with the first call: the storefront never loads it, and
 * the program's start doesn't wait for it.
 */
function late<K extends Exclude<keyof PhonePlugins, 'platform'>>(name: K): PhonePlugins[K] {
  const call =
    (method: string) =>
    async (...values: unknown[]) => {
      const { nativePlugins } = await import('./native-plugins');
      return (nativePlugins[name] as unknown as Methods)[method](...values);
    };
  return new Proxy({} as PhonePlugins[K], { get: (_, method: string) => call(method) });
}
