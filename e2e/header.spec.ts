/*
 * Checks the storefront's header on wide and narrow windows: its search field, its link to the
 * login, the place of delivery and its tabs. It also checks when the header gives way, in the
 * checkout and on narrow pages with a bar of their own. Steps back through the history matter
 * throughout, since the header has to follow the page shown and not just the last one opened.
 */
import type { Page } from '@playwright/test';
import { ANA, loggedIn, PICANHA, StoredCart } from './cart.ts';
import { field } from './search.ts';
import { DESKTOP, expect, openWithin, test } from './test.ts';

/**
 * Without exact, the name would match any region whose name merely contains "loja".
 */
const header = (page: Page) => page.getByRole('region', { name: 'Loja', exact: true });

test.use(DESKTOP);

test('the header finds products, leads to the login and back, and asks where they go', async ({
  page,
  store,
}) => {
  await page.goto(`${store.web}/sobre`);
  // Typed key by key, as a customer would, so that a search reacting to single keys would have its
  // chance to start.
  await field(page).pressSequentially('leite');
  // A search that began by itself would have begun by now.
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/sobre$/);
  await field(page).press('Enter');
  await expect(page).toHaveURL(/\/busca\?termo=leite$/);
  await expect(page.getByRole('heading', { name: 'Busca por "leite"' })).toBeVisible();
  // On the results page no Enter is needed: a changed field alone changes the address.
  await field(page).fill('carne');
  await expect(page).toHaveURL(/termo=carne$/);

  await header(page).getByRole('link', { name: 'Entrar' }).click();
  await expect(page).toHaveURL(/\/login\?redirectTo=.*busca/);
  await expect(field(page)).toHaveValue('');
  await page.goBack();
  // The login page shows an empty field, so the term has to be restored when the customer returns
  // to the results.
  await expect(field(page)).toHaveValue('carne');

  await header(page).getByRole('button', { name: 'Retirar na Loja: Jardim das Acácias' }).click();
  await expect(page.getByRole('dialog', { name: 'Entrega e retirada' })).toBeVisible();
});

test('whoever has no address yet, or whose addresses can’t be read, chooses a place there', async ({
  page,
  store,
}) => {
  await loggedIn(page, store, 'caio@loja.localhost');
  // A locator is looked up anew at each use, so this one also serves the second customer below.
  const escolher = header(page).getByRole('button', { name: 'Entregar no endereço: Escolher' });
  await page.goto(`${store.web}/sobre`);
  await escolher.click();
  await page.getByRole('button', { name: 'Retirar na Loja' }).click();
  await page.getByRole('dialog').getByText('Jardim das Acácias').click();
  await expect(header(page).getByRole('button', { name: 'Retirar na Loja: Jardim' })).toBeVisible();

  await loggedIn(page, store);
  // Nine failures, so that repeated requests for the addresses fail too. The header must then
  // offer the choice as if there were none.
  await store.answer({ path: 'getEnderecosEntrega', status: 500, times: 9 });
  await page.goto(`${store.web}/sobre`);
  await expect(escolher).toBeVisible();
});

test('the steps of the checkout take its place, also for who steps back to them', async ({
  page,
  store,
}) => {
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(PICANHA);
  await loggedIn(page, store);
  await page.goto(`${store.web}/entrega-retirada?isFromResumoCompra=true`);
  await expect(page.getByRole('listitem').filter({ hasText: 'Pagamento' })).toBeVisible();
  await expect(header(page)).toBeHidden();
  await openWithin(page, '/sobre');
  await expect(header(page)).toBeVisible();
  await page.goBack();
  // Coming back has to hide the header just as the first arrival did.
  await expect(header(page)).toBeHidden();
});

test('a narrow page fills what the header leaves, or all where it has a bar of its own', async ({
  page,
  store,
}) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await loggedIn(page, store);
  await page.goto(`${store.web}/filtro`);
  await expect(header(page)).toBeVisible();
  // A ratio of 1 asks for the whole button: a page as tall as the window, placed below the header,
  // would push it out at the bottom.
  await expect(page.getByRole('button', { name: 'Aplicar' })).toBeInViewport({ ratio: 1 });
  await openWithin(page, '/compra-finalizada/5000');
  await expect(header(page)).toBeHidden();
  const bar = page.locator('orv-compra-resumo-final-container');
  // Without a box the value is undefined and the poll goes on. Zero means that the bar starts at
  // the very top, with no room kept for the header.
  await expect.poll(async () => (await bar.boundingBox())?.y).toBe(0);
});

test('a tab leads from a page of its own to the first of them', async ({ page, store }) => {
  // Opened directly, so there is no list of departments in the history for the tab to return to.
  await page.goto(`${store.web}/departamentos/hortifruti`);
  await header(page).getByRole('button', { name: 'Departamentos' }).click();
  await expect(page.getByRole('heading', { name: 'Departamentos' })).toBeVisible();
});
