/*
 * Checks the list of offers that grows while it is scrolled, along with its filters and its way
 * back from failures. What is on screen is compared with the queries that `offersAsked` takes from
 * the store's log, so a request too many is noticed as well as a missing one.
 */
import type { Page } from '@playwright/test';
import { expect, expectNoAxeViolations, LocalStore, test } from './test';

/**
 * Pages left behind can stay in the document, hidden; without this condition their tiles would be
 * counted too.
 */
const tiles = (page: Page) => page.locator('.ion-page:not(.ion-page-hidden) orv-card-produto');

const scrollToEnd = (page: Page) =>
  page.getByRole('main').evaluate((main) => main.scrollTo(0, main.scrollHeight));

/** The requests for a page of offers since the last look. */
async function offersAsked(store: LocalStore) {
  // A path that ends in `/produtos/em-oferta?page=2` gives `page=2`. Other calls give undefined,
  // which the filter drops.
  const calls = (await store.log()).map(({ path }) => path.split('/produtos/em-oferta?')[1]);
  return calls.filter(Boolean);
}

test('a kind of offers chosen after scrolling begins a new list, and its order is kept', async ({
  page,
  store,
}) => {
  await page.goto('/ofertas');
  await expect(tiles(page)).toHaveCount(24);
  await scrollToEnd(page);
  await expect(tiles(page)).toHaveCount(48);
  await page.getByRole('button', { name: 'Leve e Pague' }).click();
  await expect(tiles(page)).toHaveCount(15);
  await expect(tiles(page).first()).toBeInViewport();

  await page.getByRole('button', { name: 'Filtros' }).click();
  await page.getByText('Menor Preço').click();
  await expectNoAxeViolations(page);
  await page.getByRole('button', { name: 'Aplicar' }).click();
  await expect(page).toHaveURL(/\/ofertas$/);
  await expect(page.getByRole('button', { name: 'Filtros 1' })).toBeVisible();
  await expect(tiles(page).first()).toContainText('Sabonete');
  // The kind starts again at page 1 although page 2 had been read, and the order is added to the
  // kind without replacing it.
  expect(await offersAsked(store)).toEqual([
    'page=1',
    'page=2',
    'page=1&tipo_oferta=5',
    'page=1&tipo_oferta=5&orderby=produto.preco:asc',
  ]);
  await expectNoAxeViolations(page);
});

test('a page of offers above another leaves the filters of that one alone', async ({
  page,
  store,
}) => {
  await page.goto('/ofertas');
  await page.getByRole('button', { name: 'Atacado' }).click();
  await expect(tiles(page)).toHaveCount(14);
  await tiles(page).getByText('Preço de Atacado').first().click();
  await expect(page.getByRole('heading', { name: 'Preço de Atacado' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Ofertas' })).toBeVisible();
  await expect(tiles(page)).toHaveCount(14);
  // The third is the list read again on the return, still with type 7. It is polled, since tiles
  // already on screen don't prove that this request has been sent.
  const lidas = ['page=1', 'page=1&tipo_oferta=7', 'page=1&tipo_oferta=7'];
  await expect.poll(() => offersAsked(store)).toEqual(lidas);
});

test('an endless list goes on after a failure', async ({ page, store }) => {
  // This path is part of the next one as well. Page 1 fails once and page 2 fails once, which is
  // why each appears twice in the log below.
  await store.answer({ path: 'em-oferta?page=', status: 500 });
  await store.answer({ path: 'em-oferta?page=2', status: 500 });
  await page.goto('/ofertas');
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(tiles(page)).toHaveCount(24);
  await scrollToEnd(page);
  await expect.poll(() => offersAsked(store)).toContain('page=2');
  // It is not asked for again at once.
  await expect(async () => {
    // At the very end another scroll to the end would move nothing, so the wheel goes up a little
    // first.
    await page.mouse.wheel(0, -50);
    await scrollToEnd(page);
    // Counting starts at 0, so this is the 25th tile, the first that page 2 brings.
    await expect(tiles(page).nth(24)).toBeAttached({ timeout: 500 });
  }).toPass();
  // Cut to four, because the repeated scrolling may already have asked for further pages.
  expect((await offersAsked(store)).slice(0, 4)).toEqual(['page=1', 'page=1', 'page=2', 'page=2']);
});

test('filters chosen in a narrow storefront bring the address back to its first page', async ({
  page,
  store,
}) => {
  await page.goto(`${store.web}/ofertas?page=3&utm_source=jornal`);
  await expect(tiles(page)).toHaveCount(24);
  await page.getByRole('button', { name: 'Filtros' }).click();
  await page.getByText('Maior Preço').click();
  await page.getByRole('button', { name: 'Aplicar' }).click();
  await expect(page).toHaveURL(/\/ofertas$/);
  await expect(tiles(page)).toHaveCount(24);
  // Opened at page 3, the list must ask for page 1 once an order is chosen, or the dearest offers
  // would be skipped.
  expect((await offersAsked(store)).at(-1)).toBe('page=1&orderby=produto.preco:desc');
});

test('an offer that only customers get leads to the login first', async ({ page }) => {
  // Nobody is logged in here. `%2F` is an encoded slash, so the login is to lead on to
  // `/oferta/oferta-exclusiva`, a shorter address than the one opened.
  await page.goto('/produtos/ofertas/tags/oferta-exclusiva');
  await expect(page).toHaveURL(/\/login\?redirectTo=%2Foferta%2Foferta-exclusiva$/);
});
