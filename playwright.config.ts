import { defineConfig, devices } from '@playwright/test';
import type { WorkerFixtures } from './e2e/test.ts';

const phone = { ...devices['Pixel 7'], viewport: { width: 390, height: 844 } };
const desktop = { ...devices['Desktop Chrome'], viewport: { width: 1280, height: 800 } };

export default defineConfig<object, WorkerFixtures>({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  forbidOnly: !!process.env['CI'],
  reporter: 'list',
  use: {
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    trace: 'retain-on-failure',
    // What moves has passing colours and places, and a page that moves out stands beside the next.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: process.env['CHROMIUM'] ?? '/usr/bin/chromium' },
  },
  projects: [
    { name: 'phone', testIgnore: ['**/*.desktop.spec.ts', 'controls/**'], use: phone },
    { name: 'desktop', testMatch: '**/*.desktop.spec.ts', use: desktop },
    // The page of controls is in the development build alone.
    { name: 'controls', testMatch: 'controls/**', use: { ...desktop, build: 'dist-dev' } },
  ],
});
