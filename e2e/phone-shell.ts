import type { Page } from '@playwright/test';

/** Puts the page into a phone's shell, as far as the program can tell, before it opens. */
export async function insidePhone(page: Page) {
  await page.addInitScript(() => {
    const listeners: Record<string, ((event: unknown) => void)[]> = {};
    const calls: string[] = [];
    const plugin = (name: string, ...methods: string[]) => ({
      name,
      methods: ['addListener', 'removeListener', ...methods].map((method) => ({
        name: method,
        rtype: method === 'addListener' ? 'callback' : 'promise',
      })),
    });
    const answers: Record<string, object> = {
      'BarcodeScanner.checkPermissions': { camera: 'granted' },
      'BarcodeScanner.isSupported': { supported: true },
      'Network.getStatus': { connected: true, connectionType: 'wifi' },
      'PushNotifications.checkPermissions': { receive: 'denied' },
    };
    Object.assign(window, {
      androidBridge: {},
      Capacitor: {
        getPlatform: () => 'android',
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
          plugin('Network', 'getStatus'),
          plugin('PushNotifications', 'checkPermissions'),
          plugin('SplashScreen', 'hide'),
        ],
        nativePromise: async (name: string, method: string) => {
          calls.push(`${name}.${method}`);
          return answers[`${name}.${method}`] ?? {};
        },
        nativeCallback: async (
          name: string,
          _method: string,
          { eventName }: { eventName: string },
          listener: (event: unknown) => void,
        ) => {
          (listeners[`${name}.${eventName}`] ??= []).push(listener);
        },
      },
      phone: {
        calls,
        send: (name: string, event: unknown) => listeners[name]?.forEach((hear) => hear(event)),
      },
    });
  });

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
