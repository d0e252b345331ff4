import type { Page } from '@playwright/test';
import {
  ANA,
  irAoPagamento,
  loggedIn,
  login,
  pagarNaEntrega,
  PICANHA,
  revisar,
  StoredCart,
} from './cart.ts';
import { expect, type LocalStore, test, untilComplete } from './test.ts';

const PROGRAM = /\.js$/;
const PEDIDO = '/compras/processo/';

async function asAna(page: Page, store: LocalStore) {
  await loggedIn(page, store);
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
}

/** The files of the program on screen are gone; the next document comes with the new one. */
async function release(page: Page) {
  let isOld = true;
  await page.route(PROGRAM, (route) => (isOld ? route.fulfill({ status: 404 }) : route.continue()));
  await page.route('/', async (route) => {
    if (route.request().isNavigationRequest()) return route.continue();
    const start = await route.fetch();
    const body = (await start.text()).replace(/main-\w+\.js/, 'main-NEXT.js');
    return route.fulfill({ response: start, body });
  });
  page.on('request', (request) => (isOld &&= !request.isNavigationRequest()));
}

test('after a new release, whoever presses "Entrar" is let in, and to the page asked for', async ({
  page,
}) => {
  await page.goto('/login?redirectTo=/minha-conta/endereco');
  await untilComplete(page);
  await release(page);
  await login(page);
  await expect(page).toHaveURL(/\/minha-conta\/endereco/);
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
});

test('after a new release, "Realizar Pagamento" leads to the payment', async ({ page, store }) => {
  await asAna(page, store);
  await page.goto('/carrinho');
  await revisar(page);
  await release(page);
  await page.getByRole('button', { name: 'Realizar Pagamento' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
  await expect(page.getByRole('button', { name: 'Finalizar Compra' })).toBeVisible();
});

test('the confirmation of an order comes although the connection is lost', async ({
  page,
  context,
  store,
}) => {
  await asAna(page, store);
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await irAoPagamento(page);
  await finalizar.click();
  await pagarNaEntrega(page);
  await page.route(`**${PEDIDO}*`, async (route) => {
    const response = await route.fetch();
    await context.setOffline(true);
    await route.fulfill({ response });
  });
  await finalizar.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await context.setOffline(false);
  await expect(page.getByText('Compra Concluída')).toBeVisible();
});

test('a page whose code can’t be had opens by itself once the connection is back', async ({
  page,
}) => {
  await page.goto('/menu');
  await untilComplete(page);
  const lost = [PROGRAM, '/'] as const;
  for (const file of lost) await page.route(file, (route) => route.abort());
  await page.getByRole('button', { name: 'Departamentos' }).last().click();
  await expect(page.getByText('Não foi possível abrir a página')).toBeVisible();
  await expect(page).toHaveURL(/\/menu/);
  for (const file of lost) await page.unroute(file);
  await expect(page).toHaveURL(/\/departamentos/);
});
