import { defineConfig, devices } from '@playwright/test';
import type { Options } from './e2e/test.ts';
import { findChromium } from './scripts/chromium.js';

export default defineConfig<Options>({
  testDir: 'e2e',
  fullyParallel: true,
  // Each is several processes: with more of them all take longer.
  workers: '65%',
  // For a machine that is busy with other things; a quiet one never waits so long.
  timeout: 300_000,
  expect: { timeout: 30_000 },
  forbidOnly: !!process.env['CI'],
  reporter: 'list',
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    // Whoever waits for what can't be pressed hears what it is.
    actionTimeout: 30_000,
    // What moves has passing colours and places, and a page that moves out stands beside the next.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: {
      executablePath: await findChromium(),
      // Every core has a browser already: further threads of each would only cost time.
      args: ['--js-flags=--single-threaded'],
    },
  },
});
