/*
 * Takes one purchase through a refused card, a code for free delivery and two changes of delivery,
 * and checks that the discount follows the fee. The browser's clock is under the test's control,
 * which lets a delivery slot run out at once. The total read before the last press must be the one
 * on the finished page.
 */
import type { Page } from '@playwright/test';
import { ANA, BANANA, expect, irAoPagamento, loggedIn, PICANHA, StoredCart, test } from './cart.ts';

/** The slot's time is up, and the customer chooses anew. */
async function trocarEntrega(page: Page, tipo: RegExp) {
  // That is 301 seconds, one more than five minutes. It works only on a page whose clock was
  // installed beforehand.
  await page.clock.fastForward(301_000);
  await page.getByRole('button', { name: 'Selecionar tipo de entrega' }).click();
  await page.getByRole('button', { name: tipo }).click();
  // Takes the first slot that starts on the full hour, such as "às 14:00".
  await page
    .getByRole('button', { name: /às \d\d:00/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
}

test('a code for the delivery covers whichever is chosen, also after a refused card', async ({
  page,
  store,
}) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 2);
  await carrinho.add(BANANA, 3);
  // The clock has to be replaced before the shop loads, or timers already started would go on in
  // real time.
  await page.clock.install();
  await loggedIn(page, store);
  await irAoPagamento(page);
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  const cupons = page.locator('orv-card-cupons-compra');

  await trocarEntrega(page, /^Entrega Econômica/);
  await page.getByRole('button', { name: 'Escolher uma forma de pagamento' }).click();
  await page.getByRole('button', { name: '**** 0002' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await finalizar.click();
  await page.getByRole('combobox').last().click();
  await page.getByRole('option').first().click();
  await page.getByRole('button', { name: 'Confirmar' }).last().click();
  await page.locator('input[autocomplete=cc-csc]').fill('123');
  await page.getByRole('button', { name: 'Confirmar' }).last().click();
  // The refusal leaves the purchase open, and the code is entered on this same purchase
  // afterwards.
  await expect(page.getByText('Pagamento não autorizado')).toBeVisible();

  await cupons.getByText('Selecionar cupom').click();
  await page.getByLabel('Código promocional').fill('FRETEGRATIS');
  await page.getByRole('button', { name: 'Ativar' }).first().click();
  await expect(page.getByText('Desconto de frete foi aplicado')).toBeVisible();
  await page.goBack();
  // The code takes off the fee of the economical delivery chosen above.
  await expect(cupons).toContainText('R$ 4,90');

  await trocarEntrega(page, /^Entrega Agendada/);
  // The code is not entered again: the discount goes from 4,90 to 9,90 with the delivery alone.
  await expect(cupons).toContainText('R$ 9,90');
  await page
    .getByRole('button', { name: /Alterar/ })
    .first()
    .click();
  // Paying at the door replaces the card that was refused, so the next press can go through.
  await page.getByText('Pagar na Entrega').click();
  await page.getByText('Cartão de Débito').click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
  await expect(page.locator('orv-card-pagamento')).toContainText('Cartão de Débito');
  // Kept as text before the purchase ends, to compare with the finished page.
  const total = await page.locator('orv-pagamento .total strong').innerText();
  await finalizar.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(page.locator('orv-card-detalhes-cobranca .total strong').last()).toHaveText(total);
});
