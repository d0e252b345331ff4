/*
 * Buys two pieces of one product and compares the events in window.dataLayer with the expected
 * sequence. The branch's ga4 setting and the analyticsUrl in config.json have to be in place
 * before the first page loads, so both are set up first.
 */
import {
  ANA,
  expect,
  irAoPagamento,
  loggedIn,
  pagarNaEntrega,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';

test('each step of a purchase is counted, and its order once', async ({ page, store }) => {
  await store.reset({ filial: { ga4: 'G-1' } });
  await page.route('**/config.json', async (route) => {
    const settings = await (await route.fetch()).json();
    await route.fulfill({ json: { ...settings, analyticsUrl: `${store.phone}/contador` } });
  });
  // Entries are command, name and parameters, and those that are not events are left out. A
  // payment type is appended to the name, as in 'add_payment_info Cartão de Débito'; without one
  // the trim leaves plain 'view_cart'.
  const events = () =>
    page.evaluate(() => {
      const { dataLayer = [] } = window as { dataLayer?: [string, string, object][] };
      return dataLayer
        .filter(([command]) => command === 'event')
        .map(([, name, { payment_type = '' }]: [string, string, { payment_type?: string }]) =>
          `${name} ${payment_type}`.trim(),
        );
    });
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
  await loggedIn(page, store);
  await irAoPagamento(page);
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await pagarNaEntrega(page);
  await finalizar.click();
  const numero = page.getByText('Compra Concluída');
  await expect(numero).toBeVisible();
  // Asked repeatedly, since an event may follow the heading. The whole list is compared, so a
  // doubled or misplaced event fails as well.
  await expect
    .poll(events)
    .toEqual([
      'view_cart',
      'begin_checkout',
      'add_shipping_info',
      'add_payment_info Cartão de Débito',
      'purchase',
    ]);

  // The reload starts a new dataLayer. The order is shown again, but must not be counted again.
  await page.reload();
  await expect(numero).toBeVisible();
  expect(await events()).toEqual([]);
});
