import { existsSync } from 'node:fs';
import { devices, expect, type Page, type Route, test as base } from '@playwright/test';
import axe from 'axe-core';
import { startStore } from '../scripts/local-store.js';

// The device whole would name its browser too, and get workers of its own for that.
const { userAgent, deviceScaleFactor, isMobile, hasTouch } = devices['Desktop Chrome'];
const viewport = { width: 1280, height: 800 };
const screen = { width: 1920, height: 1080 };

/** For `test.use`: a wide window with a mouse. Without it tests have a phone's. */
export const DESKTOP = { viewport, screen, userAgent, deviceScaleFactor, isMobile, hasTouch };

/** The page of controls is in the development build alone. */
export const CONTROLS = { ...DESKTOP, build: 'dist-dev' };

/** The local store of one worker, with its switches. */
export class LocalStore {
  readonly phone: string;
  readonly web: string;

  constructor(port: number) {
    this.phone = `http://localhost:${port}`;
    this.web = `http://loja.localhost:${port}`;
  }

  /** Back to the seed; `parameters` are laid over the branch's own. */
  reset = (parameters?: object) => this.call('POST', 'reset', parameters);

  /** Answers the next calls whose path contains `path` with this status, body and delay. */
  answer = (planned: {
    path: string;
    method?: string;
    status?: number;
    body?: unknown;
    delay?: number;
    times?: number;
  }) => this.call('POST', 'answer', planned);

  /** From now on the services leave out fields, others for each seed; 0 ends it. */
  holes = (seed: number) => this.call('POST', 'holes', { seed });

  /** From now on names and lists are long, and digits come as numbers. */
  plenty = () => this.call('POST', 'plenty');

  log = async (): Promise<{ method: string; path: string; body: unknown }[]> =>
    (await this.call('GET', 'log')).json();

  /** What the store has sent by e-mail and text message. */
  messages = async (): Promise<string[]> => (await this.call('GET', 'messages')).json();

  private call(method: string, name: string, body?: object) {
    return fetch(`${this.phone}/_test/${name}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
  }
}

export interface Options {
  /** Which build the store serves. */
  build: string;
}

interface Fixtures extends Options {
  store: LocalStore;
}

interface WorkerFixtures {
  storeOf: (build: string) => Promise<LocalStore>;
}

/** Tests of the built program. Each worker has stores of its own, each test a fresh one. */
export const test = base.extend<Fixtures, WorkerFixtures>({
  build: ['dist', { option: true }],

  storeOf: [
    async ({}, use) => {
      const started: Partial<Record<string, ReturnType<typeof startStore>>> = {};
      await use(async (build) => {
        if (!existsSync(build)) {
          throw new Error(
            `There is no ${build} yet: "npm test -- e2e ui" makes it, and runs e2e/ui.`,
          );
        }
        started[build] ??= startStore({ ...process.env, STORE_STATIC: build });
        return new LocalStore((await started[build]).port);
      });
      for (const store of Object.values(started)) (await store)?.server.kill();
    },
    { scope: 'worker' },
  ],

  store: async ({ storeOf, build }, use) => {
    const store = await storeOf(build);
    await store.reset();
    await use(store);
  },

  context: async ({ context }, use) => {
    await use(context);
    // A call that a test still has on its way is nobody's failure.
    for (const page of context.pages()) await page.unrouteAll({ behavior: 'ignoreErrors' });
  },

  baseURL: async ({ store }, use) => {
    await use(store.phone);
  },
});

/** Goes to an address without loading the shop anew. The page before is built again on the way back. */
export async function openWithin(page: Page, path: string) {
  await page.evaluate((path) => {
    history.pushState({}, '', path);
    dispatchEvent(new PopStateEvent('popstate', { state: {} }));
  }, path);
}

/** Answers the next call of this address in place of the store. */
export async function interceptNext(
  page: Page,
  url: Parameters<Page['route']>[0],
  act: (route: Route) => Promise<void>,
) {
  let isOver = false;
  // The route stays: while the browser drops one, a call that begins just then may never be sent.
  await page.route(url, (route) => {
    if (isOver) return route.fallback();
    isOver = true;
    return act(route);
  });
}

/** The connection breaks on the next call of this address, before or after the store has heard it. */
export const breakNext = (page: Page, url: Parameters<Page['route']>[0], isHeard = false) =>
  interceptNext(page, url, async (route) => {
    if (isHeard) await route.fetch();
    await route.abort();
  });

/** Until all is there that the page fetches ahead: on a busy machine the network also rests between two files. */
export async function untilComplete(page: Page) {
  await page.waitForFunction(() => {
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const program = files.filter(({ name }) => name.endsWith('.js'));
    return performance.now() - Math.max(...program.map(({ responseEnd }) => responseEnd)) > 2000;
  });
}

/** Partners' pages within the shop are checked as well. */
const CHECKER = `${axe.source}; axe.configure({ allowedOrigins: ['<unsafe_all_origins>'] });`;

/** A document keeps the checker, which takes longer to start than to check. */
export async function addChecker(page: Page) {
  for (const frame of page.frames()) {
    if (!(await frame.evaluate(() => 'axe' in window))) await frame.evaluate(CHECKER);
  }
}

/** Polls: the page before may still be on its way out. */
export async function expectNoAxeViolations(page: Page, selector = 'html') {
  await expect(async () => {
    await addChecker(page);
    const violations = await page.evaluate(async (selector) => {
      const { violations } = await axe.run(selector, { resultTypes: ['violations'] });
      return violations.map(({ id, nodes }) => [id, nodes.map((node) => node.html)]);
    }, selector);
    expect(violations).toEqual([]);
  }).toPass({ timeout: 30_000 });
}

export { expect };
