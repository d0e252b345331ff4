/*
 * Follows a purchase in the narrow layout from the payment page on: paid at the door, given up by
 * stepping back, or cut off by a login that ends. Each test begins on that page, with two PICANHA
 * and three BANANA in Ana's cart. PEDIDO is the part of the address that marks the sending of an
 * order; it serves to intercept the request, to stage an answer and to find the order in the
 * store's log.
 */
import {
  ANA,
  BANANA,
  expect,
  expectNoAxeViolations,
  irAoPagamento,
  loggedIn,
  pagarNaEntrega,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';
import { insidePhone } from './phone-shell.ts';

const PEDIDO = '/compras/processo/';

test.beforeEach(async ({ page, store }) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 2);
  await carrinho.add(BANANA, 3);
  await loggedIn(page, store);

  await irAoPagamento(page);
});

test('a purchase that is paid at the door becomes one order, even if its answer is lost', async ({
  page,
  store,
}) => {
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await pagarNaEntrega(page);
  await expect(page).toHaveURL(/\/pagamento$/);
  await expect(page.locator('orv-card-pagamento')).toContainText('Cartão de Débito');
  await expectNoAxeViolations(page, 'orv-pagamento');
  const total = await page.locator('orv-pagamento .total strong').innerText();

  // The store receives and handles the order through fetch(), but abort() lets the page see a
  // broken connection. It must find out by itself that the order exists.
  await page.route(`**${PEDIDO}*`, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await finalizar.evaluate((button: HTMLButtonElement) => {
    // Ten clicks in one go inside the page, with no pause in which it could redraw or disable the
    // button. Playwright's own click() would wait between them and hide a double order.
    for (let i = 0; i < 10; i++) button.click();
  });
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  const pedidos = (await store.log()).filter(({ path }) => path.includes(PEDIDO));
  expect(pedidos).toHaveLength(1);
  const { compra_pagamentos: linhas } = pedidos[0].body as { compra_pagamentos: object[] };
  // Turns the shown sum into a number: "R$ 1.234,50" loses everything but digits and comma,
  // becomes "1234,50" and then 1234.5. The order must carry just what the customer saw.
  const valor = Number(total.replace(/[^\d,]/g, '').replace(',', '.'));
  expect(linhas).toEqual([expect.objectContaining({ valor, debito: true })]);
});

test('who steps back from the payment is asked, and has the cart again', async ({
  page,
  store,
}) => {
  const phone = await insidePhone(page);
  // The shell is installed by an init script, which acts on documents loaded from now on. The page
  // is already open, so it needs the reload.
  await page.reload();
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await expect(finalizar).toBeEnabled();
  // Stepping back doesn't leave at once but raises a question; the button named by resposta
  // answers it.
  const voltar = async (resposta: string) => {
    await page.goBack();
    await page.getByRole('button', { name: resposta }).click();
  };
  await voltar('Permanecer e fazer o pagamento');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/\/pagamento$/);
  await finalizar.click();
  await pagarNaEntrega(page);
  await voltar('Sim, desejo voltar!');
  await expect(page).toHaveURL(/\/resumo-compra$/);
  await expect(page.getByRole('button', { name: 'Realizar Pagamento' })).toBeVisible();
  const daAna = await StoredCart.ofCustomer(store, ANA);
  // Giving up the purchase must put the same amounts back into the stored cart, not only into the
  // page.
  expect(await daAna.lines()).toEqual({ [PICANHA]: 2, [BANANA]: 3 });
  await phone.send('App.backButton');
  await expect(page).toHaveURL(/\/carrinho$/);
});

test('whoever’s login ends while the order is on its way hears so, and leaves', async ({
  page,
  store,
}) => {
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await pagarNaEntrega(page);
  // Staged after the way to pay is chosen, so that the order itself is what meets the 401.
  await store.answer({ path: PEDIDO, status: 401 });
  await finalizar.click();
  await expect(page.getByText('Você deve estar logado para acessar.')).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
});
