/*
 * Checks that the payment page holds its layout while the cashback and the cards, each delayed by
 * three seconds, are still on their way.
 */
import { ANA, expect, loggedIn, PICANHA, StoredCart, test } from './cart.ts';

test('what arrives late while paying pushes nothing from under the finger', async ({
  page,
  store,
}) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 2);
  await carrinho.buy();
  await loggedIn(page, store);
  await store.answer({ path: '/cashback/', delay: 3000 });
  await store.answer({ path: '/cartoes/', delay: 3000 });
  await page.goto('/pagamento');
  const cupons = page.getByText('Cupons de Desconto');
  await expect(cupons).toBeVisible();
  // A heading without a box gives NaN, and NaN is never less than 1, so its disappearance fails
  // the comparison below instead of slipping through.
  const altura = async () => (await cupons.boundingBox())?.y ?? NaN;
  const antes = await altura();
  await expect(page.getByText('Saldo Cashback')).toBeVisible();
  expect(Math.abs((await altura()) - antes)).toBeLessThan(1);
  await page.getByText('Escolher uma forma de pagamento').click();
  await expect(page.getByText('PIX')).toBeVisible();
  expect(await page.getByText('**** 4242').isVisible()).toBe(true);
});
