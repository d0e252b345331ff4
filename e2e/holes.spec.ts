import type { Page } from '@playwright/test';
import { ANA, IOGURTE, PICANHA, StoredCart, tokenOf } from './cart';
import { everyPage } from './route-walk';
import { expect, type LocalStore, test } from './test';

const OUTRO_CENTRO = 7;

/*
 * Answers of real back ends lack fields now and then. Each page of the route table opens here while
 * some are missing at random: what is absent takes away only what it would show.
 */

test.use({ build: 'dist-dev' });

/** `HOLES=20 playwright test holes` tries that many. */
const SEEDS = Number(process.env['HOLES'] ?? 1);

/** Goes on to the other pages. */
const softly = expect.configure({ soft: true });

/** Logs Ana in, and takes fields out of all that the services answer. */
async function enterWithHoles(page: Page, store: LocalStore, seed: number) {
  const token = await tokenOf(store, ANA);
  await page.addInitScript((token) => {
    // A partner's page within the shop has no storage.
    if (self === top) localStorage['cliente-token'] = token;
  }, token);
  await store.holes(seed);
}

/** The program's errors from now on, each with the page on which it came up. */
function watch(page: Page) {
  const errors: string[] = [];
  const add = (text = '') => errors.push(`${new URL(page.url()).pathname}: ${text}`);
  page.on('pageerror', ({ stack }) => add(stack));
  page.on('console', (message) => {
    if (message.text().startsWith('ERROR')) add(message.text());
  });
  return errors;
}

/** What is wrong with the page on screen; nothing to say counts, and so does a lasting placeholder. */
const findFault = () => {
  const pages = document.querySelectorAll<HTMLElement>('.ion-page:not(.ion-page-hidden)');
  const page = [...pages].at(-1) ?? document.querySelector<HTMLElement>('orv-root')!;
  // A tab may load what it shows when it is opened.
  const placeholders = page.querySelectorAll('orv-base-skeleton:not(orv-tab[inert] *)');
  const isWaiting = [...placeholders].some((placeholder) => {
    const { top, bottom } = placeholder.getBoundingClientRect();
    return placeholder.checkVisibility() && top < innerHeight && bottom > 0;
  });
  if (isWaiting) return 'still loading';
  // Whoever came by a link has no other way.
  const waysOn = document.querySelectorAll(
    'orv-navigation-bar, [aria-label=Voltar], [aria-label=Fechar], a[href^="/"]',
  );
  const leadsOn = (way: Element) =>
    way.checkVisibility() && way.getAttribute('href') !== location.pathname;
  if (![...waysOn].some(leadsOn)) return 'no way on';
  // The text of a partner or of the back office is no text of the page's own.
  if (!page.innerText.trim() && !page.querySelector('iframe, orv-html')) return 'blank';
  return /.{0,80}(undefined|\bnull\b|NaN|Invalid Date).{0,20}/.exec(page.outerHTML)?.[0] ?? '';
};

/** So many pages are looked at that longer pauses between the looks would add up. */
const expectWhole = (page: Page, message: string) =>
  softly.poll(() => page.evaluate(findFault), { message, intervals: [100] }).toBe('');

const WINDOWS = [
  ['phone', 390],
  ['web', 390],
  ['web', 1280],
] as const;

for (const [device, width] of WINDOWS) {
  for (let seed = 1; seed <= SEEDS; seed++) {
    test(`every page opens while fields are missing (${device}, ${width}, ${seed})`, async ({
      page,
      store,
    }) => {
      test.slow();
      await page.setViewportSize({ width, height: 800 });
      const cart = await StoredCart.ofCustomer(store, ANA);
      await cart.add(PICANHA, 2);
      await enterWithHoles(page, store, seed);
      const errors = watch(page);

      for (const inPurchase of [false, true]) {
        if (inPurchase) {
          await store.holes(0);
          await cart.buy();
          await store.holes(seed);
        }
        await page.goto(store[device]);
        for await (const address of everyPage(page, inPurchase)) {
          await expectWhole(page, address);
          for (const tab of await page.getByRole('tab').all()) {
            // A question may lie over the page.
            await tab.dispatchEvent('click');
            await expectWhole(page, `${address}, tab`);
          }
        }
      }
      expect(errors).toEqual([]);
    });
  }
}

test('a cart at another store is shown while fields are missing', async ({ page, store }) => {
  const cart = await StoredCart.ofCustomer(store, ANA, OUTRO_CENTRO);
  await cart.add(IOGURTE);
  await cart.add(PICANHA);
  // This seed leaves some of its lines.
  await enterWithHoles(page, store, 3);
  const errors = watch(page);
  await page.goto('/');
  await page.getByRole('button', { name: 'Ver itens do carrinho' }).click();
  await expect(page).toHaveURL(/\/carrinho-antigo$/);
  await expect.poll(() => page.evaluate(findFault)).toBe('');
  expect(errors).toEqual([]);
});
