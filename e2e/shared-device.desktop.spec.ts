/*
 * Checks what tabs and devices that share a customer or a browser see of each other. The first
 * three tests open two tabs in one context, where localStorage is common to both, change the login
 * in one and expect the other to follow without a reload. The last two use a single tab: one meets
 * a cart that was changed elsewhere, the other starts with stored values that can't be used. Texts
 * are looked for in the whole document, because a hidden page could still hold the data of the
 * customer before.
 */
import type { Page } from '@playwright/test';
import { ANA, BANANA, DESKTOP, login, StoredCart } from './cart.ts';
import { expect, test } from './test.ts';

test.use(DESKTOP);

const MERCEARIA = 'mercearia@loja.localhost';

const keys = (page: Page) => page.evaluate(() => Object.keys(localStorage));
/** Also what no one sees: pages beneath the one on screen. */
const document = (page: Page) => page.locator('body').evaluate((body) => body.textContent);

test('a tab that shows one customer puts it all away before it serves the next', async ({
  context,
  store,
}) => {
  const [first, second] = [await context.newPage(), await context.newPage()];
  await first.goto(`${store.web}/login`);
  // Opened before the first tab logs in, so that this one still has a login form for the next
  // customer.
  await second.goto(`${store.web}/login`);
  await login(first);
  await expect(first).toHaveURL(/\/home$/);
  await first.goto(`${store.web}/minha-conta/endereco`);
  await expect(first.getByRole('main').getByText('Avenida Paulista')).toBeVisible();

  await login(second, MERCEARIA);
  await first.bringToFront();
  // Nothing is clicked in this tab: it has to leave the address page by itself once the other
  // customer is in.
  await expect(first).toHaveURL(/\/home$/);
  await expect.poll(() => document(first)).not.toMatch(/Avenida Paulista|Ana Souza/);
  await first.goto(`${store.web}/minha-conta`);
  await expect(first.getByText('Marta Nunes').first()).toBeVisible();
});

test('a logout leaves nothing of the customer, and the next visitor’s cart stays', async ({
  context,
  store,
}) => {
  const [first, second] = [await context.newPage(), await context.newPage()];
  await first.goto(`${store.web}/login`);
  await login(first);
  await expect(first).toHaveURL(/\/home$/);
  await second.goto(`${store.web}/minha-conta/dados-cadastrais`);
  // The second tab must show the customer's data before the logout, or its later absence would
  // prove nothing.
  await expect(second.getByLabel('CPF')).toHaveValue(/^390/);
  await first.goto(`${store.web}/minha-conta`);
  await expect(first.getByText('390.533.447-05').first()).toBeVisible();

  // The login is over before the service has said so, and the first session can't be had.
  await store.answer({ path: '/clientes/logout', delay: 30_000 });
  // With the logout held back for 30 seconds and the session refused, the checks below pass only
  // if the tabs clear themselves without waiting for either.
  await store.answer({ path: '/loja/sessao_cliente', status: 503 });
  // Pages out of view don't draw.
  await first.bringToFront();
  await first.getByRole('button', { name: 'Sair' }).click();
  await first.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
  for (const page of [first, second]) {
    await page.bringToFront();
    await expect(page).toHaveURL(/\/home$/);
    await expect.poll(() => document(page)).not.toContain('390.533');
  }
  // Passes when no key contains cliente-token or preferencias; other keys may stay.
  expect(await keys(first)).not.toEqual(
    expect.arrayContaining([expect.stringMatching('cliente-token|preferencias')]),
  );

  await second
    .getByRole('button', { name: /(Adicionar|Aumentar.*) Picanha Bovina/ })
    .first()
    .click();
  await expect(second.getByText('Item adicionado ao carrinho!')).toBeVisible();
  // The product was added in the second tab, and the first must find it too: both belong to the
  // same visitor.
  for (const page of [first, second]) {
    await page.goto(`${store.web}/carrinho`);
    await expect(page.getByRole('link', { name: 'Picanha Bovina' }).first()).toBeVisible();
  }
});

test('an operator’s session ends in all tabs', async ({ context, store }) => {
  const [first, second] = [await context.newPage(), await context.newPage()];
  await first.goto(`${store.web}/televendas?id=operador&token=123456`);
  await expect(first).toHaveURL(/\/home$/);
  await second.goto(`${store.web}/menu`);
  await expect(second.getByRole('button', { name: 'Selecionar Cliente' })).toBeVisible();
  await first.goto(`${store.web}/menu`);
  await first.getByRole('button', { name: 'Encerrar Sessão' }).click();
  await second.bringToFront();
  // The session was ended in the other tab; this one goes home without a click.
  await expect(second).toHaveURL(/\/home$/);
  await second.goto(`${store.web}/menu`);
  await expect(second.getByRole('button', { name: 'Já tenho uma conta' })).toBeVisible();
  await expect(second.getByRole('button', { name: 'Selecionar Cliente' })).toBeHidden();
});

test('whoever comes back adds to what another device has put in', async ({ page, store }) => {
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(BANANA, 2);
  await page.goto(`${store.web}/login?redirectTo=/carrinho`);
  await login(page);
  const mais = page.getByRole('button', { name: /(Adicionar|Aumentar.*) Banana Prata/ });
  await expect(mais).toBeVisible();
  await cart.add(BANANA, 9);
  // The clock is taken over after the page has loaded its cart with 2 bananas. An hour then passes
  // at once, and the event tells the page that it is being looked at again.
  await page.clock.install();
  await page.clock.fastForward('01:00:00');
  // Written as window.document because document is the name of the helper above.
  await page.evaluate(() => dispatchEvent.call(window.document, new Event('visibilitychange')));
  await mais.click();
  // The click has to count from what the other device stored: from the 2 that the page loaded
  // first it would lead to 3.
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 10 });
});

test('a damaged login counts as none', async ({ page, store }) => {
  // The script runs before those of the page on every load. The values break in different ways: a
  // header can't carry the first two, with a character beyond Latin-1 and a line break, and
  // JSON.parse throws on the third.
  await page.addInitScript(() => {
    localStorage['cliente-token'] = 'zerstört\u{1F95A}';
    localStorage['orv-token'] = 'a\nb';
    localStorage['preferencias'] = '{"clienteId":';
  });
  await page.goto(`${store.web}/`);
  await expect(page.locator('orv-card-produto').first()).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
});
