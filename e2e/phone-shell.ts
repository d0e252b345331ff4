/*
 * Builds an imitation of Capacitor's native side in the window, so that the app takes the browser
 * for a phone. Calls to plugins arrive at nativePromise, which records them and answers from a
 * table; listeners arrive at nativeCallback, which keeps them by plugin and event. The returned
 * object reaches into the page from the test, to read the recorded calls or to set off an event.
 * All this state lives in the document, so a full load starts again with no calls, no listeners
 * and an empty keychain.
 */
import type { Page } from '@playwright/test';

/** Puts the page into a phone's shell, as far as the program can tell, before it opens. */
export async function insidePhone(page: Page, platform: 'android' | 'ios' = 'android') {
  // The function is sent to the page as text and sees no variable from outside, which is why
  // platform is handed in as an argument.
  await page.addInitScript((platform) => {
    const listeners: Record<string, ((event: unknown) => void)[]> = {};
    const calls: string[] = [];
    // rtype decides the way a call takes: addListener, as a callback, goes to nativeCallback, and
    // the other methods, as promises, to nativePromise.
    const plugin = (name: string, ...methods: string[]) => ({
      name,
      methods: ['addListener', 'removeListener', ...methods].map((method) => ({
        name: method,
        rtype: method === 'addListener' ? 'callback' : 'promise',
      })),
    });
    /** An iPhone keeps one entry for each user name, and answers with any of them. */
    let keychain: { username: string; password: string }[] = [];
    // Keyed by "Plugin.method". An object is a fixed answer, a function works one out from the
    // call's options, and a method without an entry is answered with an empty object.
    const answers: Record<string, object | ((pair: (typeof keychain)[0]) => object | undefined)> = {
      'BarcodeScanner.checkPermissions': { camera: 'granted' },
      'BarcodeScanner.isSupported': { supported: true },
      'NativeBiometric.deleteCredentials': () => (keychain = []),
      'NativeBiometric.getCredentials': () => keychain[0],
      'NativeBiometric.isAvailable': { isAvailable: platform === 'ios', biometryType: 2 },
      'NativeBiometric.setCredentials': ({ username, password }) =>
        (keychain = [
          ...keychain.filter((pair) => pair.username !== username),
          { username, password },
        ]),
      'Network.getStatus': { connected: true, connectionType: 'wifi' },
      'PushNotifications.checkPermissions': { receive: 'denied' },
    };
    // Capacitor recognises the platform by these objects: androidBridge on Android, the webkit
    // message handler on iOS.
    Object.assign(window, {
      ...(platform === 'ios'
        ? { webkit: { messageHandlers: { bridge: {} } } }
        : { androidBridge: {} }),
      Capacitor: {
        getPlatform: () => platform,
        PluginHeaders: [
          plugin('App', 'exitApp', 'getInfo'),
          plugin('AppUpdate', 'getAppUpdateInfo'),
          plugin(
            'BarcodeScanner',
            'checkPermissions',
            'isSupported',
            'removeAllListeners',
            'startScan',
            'stopScan',
          ),
          plugin(
            'NativeBiometric',
            'deleteCredentials',
            'getCredentials',
            'isAvailable',
            'setCredentials',
            'verifyIdentity',
          ),
          plugin('Network', 'getStatus'),
          plugin('PushNotifications', 'checkPermissions'),
          plugin('SplashScreen', 'hide'),
          plugin('SystemBars', 'setStyle'),
          ...(platform === 'ios' ? [plugin('SwipeBack', 'allow')] : []),
        ],
        // The call is noted before it is answered, so calls also holds those that fail.
        nativePromise: async (name: string, method: string, options: (typeof keychain)[0]) => {
          calls.push(`${name}.${method}`);
          const answer = answers[`${name}.${method}`] ?? {};
          if (typeof answer !== 'function') return answer;
          const found = answer(options);
          // A function that returns nothing means a refusal: asking an empty keychain for
          // credentials rejects. Deleting returns an empty array, which is truthy and so passes.
          // With two users saved one after the other, keychain[0] is still the first of them,
          // unless the app deletes before it saves.
          if (!found) throw new Error('Not found');
          return found;
        },
        nativeCallback: async (
          name: string,
          _method: string,
          { eventName }: { eventName: string },
          listener: (event: unknown) => void,
        ) => {
          // Listeners for the same event add up, and send() calls them in the order they came.
          (listeners[`${name}.${eventName}`] ??= []).push(listener);
        },
      },
      phone: {
        calls,
        // Without a listener nothing happens and no error is raised, so the app must have
        // registered before a test sends the event.
        send: (name: string, event: unknown) => listeners[name]?.forEach((hear) => hear(event)),
      },
    });
  }, platform);

  type Phone = Window & { phone: { calls: string[]; send(name: string, event: unknown): void } };
  return {
    /** What the shell was asked to do. */
    calls: () => page.evaluate(() => (window as unknown as Phone).phone.calls),
    /** Something happens on the phone. */
    send: (name: string, event: unknown = {}) =>
      page.evaluate(([name, event]) => (window as unknown as Phone).phone.send(name, event), [
        name,
        event,
      ] as const),
  };
}
