import type { CapacitorConfig } from '@capacitor/cli';
import { existsSync } from 'node:fs';
import { dependencies } from './package.json';

const SETTINGS = 'dist/config.json';
const GOOGLE_FILE = 'android/app/google-services.json';
const PUSH = '@capacitor/push-notifications';

const config: CapacitorConfig = {
  appId: 'br.com.quitandix.loja',
  appName: 'Quitandix',
  webDir: 'dist',
  android: { minWebViewVersion: 119 },
  server: { errorPath: 'webview.html' },
  plugins: { SystemBars: { style: 'LIGHT' } },
};

// eslint-disable-next-line no-console -- `npx cap sync` is run by hand
const warn = (text: string) => console.warn(`[warn] ${text}`);

if (!existsSync(SETTINGS)) warn(`${SETTINGS}, the app's own, is missing: the app won't open.`);

// With this plug-in and without the file the Android app would end as it starts.
if (!existsSync(GOOGLE_FILE)) {
  warn(`${GOOGLE_FILE} is missing: the Android app gets no push notifications.`);
  config.android = {
    ...config.android,
    includePlugins: Object.keys(dependencies).filter((name) => name !== PUSH),
  };
}

export default config;
