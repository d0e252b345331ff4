/*
 * Checks how the shop copes when files of its program are gone, out of reach or replaced by a
 * newer release. Routes play the host: they refuse scripts, abort requests or change the name of
 * the main file in what the program reads. Several of these routes share flags with a listener for
 * navigation requests, so that the host's behaviour changes when a new document is asked for. Most
 * tests let a page finish loading first and lay the routes afterwards, so that only later requests
 * are hit.
 */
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
import {
  expect,
  expectNoAxeViolations,
  interceptNext,
  type LocalStore,
  test,
  untilComplete,
} from './test.ts';

const PROGRAM = /\.js$/;
const FIRST_FILE = /\/main-[\w-]+\.js$/;
/** Each gives the document. */
const ADDRESSES = /:\d+\/(?!api-admin|apps|ws)[^.]*$/;
const PEDIDO = '/compras/processo/';

async function asAna(page: Page, store: LocalStore) {
  await loggedIn(page, store);
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
}

/** The files of the program on screen are gone; the next document comes with the new one. */
async function release(page: Page) {
  let isOld = true;
  // Reads the flag at each request, so the same route refuses scripts before the next document and
  // lets them through after it.
  await page.route(PROGRAM, (route) => (isOld ? route.fulfill({ status: 404 }) : route.continue()));
  await nameNextProgram(page);
  // `&&=` can only turn the flag off: the first navigation request ends the old release, and
  // nothing brings it back.
  page.on('request', (request) => (isOld &&= !request.isNavigationRequest()));
}

/** What the program reads of the host names the new release; the tab itself still gets the former. */
async function nameNextProgram(page: Page) {
  // `:4200/menu` matches the pattern, `:4200/main-AB.js` doesn't because of its dot. So this route
  // and the one for `PROGRAM` never claim the same request.
  await page.route(ADDRESSES, async (route) => {
    // The tab's own document passes unchanged and names files that exist; only a fetch of the same
    // address by the program sees the new name.
    if (route.request().isNavigationRequest()) return route.continue();
    const start = await route.fetch();
    const body = (await start.text()).replace(/main-[\w-]+\.js/, 'main-NEXT.js');
    return route.fulfill({ response: start, body });
  });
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
  // Done before the release, so that the code for the payment is what has to be fetched
  // afterwards.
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
  // The order reaches the back end through `route.fetch`. The connection is cut before the answer
  // is handed on, so the program learns of its success but can load nothing more from then on.
  await page.route(`**${PEDIDO}*`, async (route) => {
    const response = await route.fetch();
    await context.setOffline(true);
    await route.fulfill({ response });
  });
  await finalizar.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  // Comes after the check of the address, which therefore has to change while the page is offline.
  await context.setOffline(false);
  await expect(page.getByText('Compra Concluída')).toBeVisible();
});

test('a page whose code can’t be had opens by itself once the connection is back', async ({
  page,
}) => {
  await page.goto('/menu');
  await untilComplete(page);
  // With the addresses aborted too, the program can't find out whether there is a newer release.
  const lost = [PROGRAM, ADDRESSES];
  for (const file of lost) await page.route(file, (route) => route.abort());
  await page.getByRole('button', { name: 'Departamentos' }).last().click();
  await expect(page.getByText('Não foi possível abrir a página')).toBeVisible();
  await expect(page).toHaveURL(/\/menu/);
  for (const file of lost) await page.unroute(file);
  await expect(page).toHaveURL(/\/departamentos/);
});

test('a release that the host sends later than it names it is followed then, and not before', async ({
  page,
}) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'sessionStorage', {
      // Reading the storage throws, so nothing can be remembered there from one document to the
      // next.
      get: () => {
        throw new Error('refused');
      },
    }),
  );
  await page.goto('/menu');
  await untilComplete(page);
  // Collects the scripts asked for before the first new document. They stay refused after it as
  // well, until `isSent` is set, as if the host were still sending the old release.
  const gone = new Set<string>();
  let opened = 0;
  let isSent = false;
  await page.route(PROGRAM, (route) => {
    const url = route.request().url();
    if (!opened) gone.add(url);
    return gone.has(url) ? route.fulfill({ status: 404 }) : route.continue();
  });
  await nameNextProgram(page);
  page.on('request', (request) => {
    if (!request.isNavigationRequest()) return;
    // Starts from zero, because the listener is added after the first `goto`; only documents
    // opened later count.
    opened++;
    if (isSent) gone.clear();
  });

  const departamentos = page.getByRole('button', { name: 'Departamentos' }).last();
  const failure = page.getByText('Não foi possível abrir a página');
  await departamentos.click();
  await expect(failure).toBeVisible();
  await expect(failure).toBeHidden();
  await departamentos.click();
  await expect(failure).toBeVisible();
  // Two presses have failed by now, but the document was opened anew only once: the second failure
  // must not lead to another reload.
  expect(opened).toBe(1);

  isSent = true;
  // Lets the page take itself for just over a minute old without waiting. It has to come after
  // `isSent`, so that the next document finds its scripts again.
  await page.evaluate(() => (performance.now = () => 60_001));
  await departamentos.click();
  await expect(page).toHaveURL(/\/departamentos/);
  await expect(failure).toBeHidden();
  expect(opened).toBe(2);
});

for (const [file, answer] of [
  [FIRST_FILE, { status: 404 }],
  ['**/config.json', { status: 503, json: {} }],
  ['**/config.json', { body: '<!doctype html>' }],
] as const) {
  // The last of the three answers has the status 200, which `fulfill` gives by default, but brings
  // HTML where JSON is expected. A good status alone must not be enough.
  test(`the shop opens although ${file} was lost once: ${JSON.stringify(answer)}`, async ({
    page,
  }) => {
    await interceptNext(page, file, (route) => route.fulfill(answer));
    await page.goto('/ofertas');
    await expect(page.locator('orv-card-produto').first()).toBeVisible();
  });

  test(`the shop says that it can’t open without ${file}: ${JSON.stringify(answer)}`, async ({
    page,
  }) => {
    let opened = 0;
    page.on('request', (request) => (opened += Number(request.isNavigationRequest())));
    await page.route(file, (route) => route.fulfill(answer));
    await page.goto('/ofertas');
    const again = page.getByRole('button', { name: 'Tentar novamente' });
    await expect(again).toBeVisible();
    await expectNoAxeViolations(page);
    // The first opening and one more are allowed; a page that kept reloading itself would go
    // beyond that.
    expect(opened).toBeLessThan(3);
    await page.unroute(file);
    await again.click();
    await expect(page.locator('orv-card-produto').first()).toBeVisible();
  });
}
