import { App } from '@capacitor/app';
import { AppLauncher } from '@capacitor/app-launcher';
import { Browser } from '@capacitor/browser';
import { Capacitor, registerPlugin, SystemBars } from '@capacitor/core';
import { Network } from '@capacitor/network';
import { PushNotifications } from '@capacitor/push-notifications';
import { Share } from '@capacitor/share';
import { SplashScreen } from '@capacitor/splash-screen';
import { BarcodeScanner } from '@capacitor-mlkit/barcode-scanning';
import { AppUpdate } from '@capawesome/capacitor-app-update';
import { NativeBiometric } from '@capgo/capacitor-native-biometric';
import { noPush } from './browser-plugins';
import type { PhonePlugins, SwipeBackPlugin } from './phone-plugins';

/** Never answer a promise with one of these: they take its `then` for a call to the phone. */
export const nativePlugins: Omit<PhonePlugins, 'platform'> = {
  app: App,
  appLauncher: AppLauncher,
  appUpdate: AppUpdate,
  biometrics: NativeBiometric,
  browser: Browser,
  network: Network,
  // An Android app that was built without the store's Google file has none.
  push: Capacitor.isPluginAvailable('PushNotifications') ? PushNotifications : noPush,
  scanner: BarcodeScanner,
  share: Share,
  splashScreen: SplashScreen,
  swipeBack: registerPlugin<SwipeBackPlugin>('SwipeBack'),
  systemBars: SystemBars,
};
