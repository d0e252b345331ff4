/*
 * Gives services the same set of plugins in a browser as on a phone. Calls with no counterpart
 * there resolve with an empty or negative answer instead of failing, so callers need no branch of
 * their own. Opening a window and following the connection do real work.
 */
import type { ConnectionStatusChangeListener, NetworkPlugin } from '@capacitor/network';
import { Plataforma } from '@core/enums';
import type { PhonePlugins } from './phone-plugins';

const nothing = async () => undefined;
/**
 * Registering succeeds and the handle can be removed as usual, but the listener is never called.
 */
const neverHeard = async () => ({ remove: nothing });

export const noPush: PhonePlugins['push'] = {
  addListener: neverHeard,
  checkPermissions: async () => ({ receive: 'denied' }),
  register: nothing,
  requestPermissions: async () => ({ receive: 'denied' }),
};

/** A browser knows its own connection and opens windows; all else is not available. */
export function browserPlugins(): PhonePlugins {
  return {
    platform: Plataforma.WEB,
    app: {
      addListener: neverHeard,
      exitApp: nothing,
      // An empty build parses to NaN, which is below no minimum, so `AppUpdateService` demands no
      // update.
      getInfo: async () => ({ name: '', id: '', build: '', version: '' }),
    },
    appLauncher: {
      canOpenUrl: async () => ({ value: false }),
      openUrl: async () => ({ completed: false }),
    },
    appUpdate: {
      getAppUpdateInfo: async () => ({
        currentVersionName: '',
        currentVersionCode: '',
        updateAvailability: 0,
      }),
      openAppStore: nothing,
    },
    biometrics: {
      deleteCredentials: nothing,
      getCredentials: async () => ({ username: '', password: '' }),
      // Type 0 is among the kinds without a sensor, so `BiometricsService` also answers false to
      // `isAvailableButNotSet`.
      isAvailable: async () => ({
        isAvailable: false,
        authenticationStrength: 0,
        biometryType: 0,
        deviceIsSecure: false,
        strongBiometryIsAvailable: false,
      }),
      setCredentials: nothing,
      verifyIdentity: nothing,
    },
    browser: {
      addListener: neverHeard,
      close: nothing,
      // The opened page gets no handle on this window. Its closing is not reported either, as
      // `addListener` above never calls back.
      open: async ({ url }) => void window.open(url, '_blank', 'noopener'),
      removeAllListeners: nothing,
    },
    network: browserNetwork(),
    push: noPush,
    scanner: {
      addListener: neverHeard,
      checkPermissions: async () => ({ camera: 'denied' }),
      isSupported: async () => ({ supported: false }),
      openSettings: nothing,
      removeAllListeners: nothing,
      requestPermissions: async () => ({ camera: 'denied' }),
      startScan: nothing,
      stopScan: nothing,
    },
    share: { share: async () => ({}) },
    splashScreen: { hide: nothing },
    swipeBack: { allow: nothing },
    systemBars: { setStyle: nothing },
  };
}

function browserNetwork(): Pick<NetworkPlugin, 'addListener' | 'getStatus' | 'removeAllListeners'> {
  const listeners = new Set<ConnectionStatusChangeListener>();
  // Read anew for each question and each announcement. The browser tells whether there is a
  // connection, not its kind, hence `unknown`.
  const status = () => ({
    connected: navigator.onLine,
    connectionType: navigator.onLine ? ('unknown' as const) : ('none' as const),
  });
  const announce = () => listeners.forEach((listener) => listener(status()));
  // Attached once per set of plugins. Removing listeners only empties the set, so one added
  // afterwards is heard again.
  window.addEventListener('online', announce);
  window.addEventListener('offline', announce);
  return {
    getStatus: async () => status(),
    addListener: async (_event, listener) => {
      // In a set, the same function added twice is called once per change, and either handle
      // removes it.
      listeners.add(listener);
      return { remove: async () => void listeners.delete(listener) };
    },
    removeAllListeners: async () => listeners.clear(),
  };
}
