/*
 * Closes the app in the middle of a purchase and opens it again, to see that it finds its way
 * back. enviarPedido takes Ana up to the sent order and hands back her authorization for direct
 * calls to the store. chamadas filters the store's log by path; the tests poll it to know that a
 * request has really arrived before they leave the page.
 */
import type { Page } from '@playwright/test';
import { ANA, expect, irAoPagamento, loggedIn, PICANHA, StoredCart, test } from './cart.ts';
import { insidePhone } from './phone-shell.ts';
import type { LocalStore } from './test.ts';

/** In the app, up to the order. */
async function enviarPedido(page: Page, store: LocalStore, forma: string) {
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
  const token = await loggedIn(page, store);
  await insidePhone(page);
  await irAoPagamento(page);
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await page.getByRole('button', { name: 'Escolher Forma de Pagamento' }).click();
  // Only PIX lies under the online payments here; another value, such as "Cartão de Débito", is
  // looked for among those paid at the door.
  await page.getByText(forma === 'PIX' ? 'Pagar Online' : 'Pagar na Entrega').click();
  await page.getByText(forma).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await finalizar.click();
  return { Authorization: `Bearer ${token}` };
}

const chamadas = async (store: LocalStore, path: string) =>
  (await store.log()).filter((call) => call.path.includes(path));

test('an app that ended while a wallet was to pay goes on there, and tells once that it has', async ({
  page,
  store,
}) => {
  const headers = await enviarPedido(page, store, 'PIX');
  await expect(page).toHaveURL(/\/carteira-digital$/);
  // The app must have asked for the payment's state at least once before it is closed, as the test
  // takes the address of that call from the log further down.
  await expect.poll(() => chamadas(store, '/verificar-pagamento/')).not.toEqual([]);
  await page.goto('/');
  await expect(page).toHaveURL(/\/carteira-digital$/);

  // With the app gone, nothing but the test asks about the payment. It repeats the app's own
  // logged call until the store reports success, so the app can learn of it only when it opens
  // again.
  await page.goto('about:blank');
  const [{ path }] = await chamadas(store, '/verificar-pagamento/');
  await expect(async () => {
    const resposta = await fetch(store.phone + path, { method: 'POST', headers });
    expect(await resposta.json()).toMatchObject({ success: true });
  }).toPass();
  await page.goto('/');
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(page.getByText('Compra Concluída')).toBeVisible();

  // Counted before the next start. The same number afterwards means that the finished purchase was
  // not fetched, and so not announced, a second time.
  const consultas = await chamadas(store, '/compras/view/');
  await page.goto('/');
  await expect.poll(() => chamadas(store, '/compra-em-processo')).not.toEqual([]);
  // Gives a late request the time to show up in the log before the count is compared.
  await page.waitForLoadState('networkidle');
  await expect(page).toHaveURL(/\/home$/);
  expect(await chamadas(store, '/compras/view/')).toHaveLength(consultas.length);
});

test('an app that ended while an order was on its way shows the order', async ({ page, store }) => {
  // Passes the order to the store but never answers the page, which is left waiting as if the app
  // had been closed at that moment.
  await page.route('**/compras/processo/*', async (route) => {
    await route.fetch();
  });
  await enviarPedido(page, store, 'Cartão de Débito');
  // Leaving earlier could cut the request off before the store has the order.
  await expect.poll(() => chamadas(store, '/compras/processo/')).toHaveLength(1);
  await page.goto('/');
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
});
