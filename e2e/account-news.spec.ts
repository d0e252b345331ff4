/*
 * Opens notifications while calls fail, then looks at rewards and coupons without a running
 * campaign. Whether a notification has been read is told by its accessible name, which begins with
 * 'Não lida' until the receipt has been accepted.
 */
import { expect, expectNoAxeViolations, login, test } from './cart.ts';

test('a notification opens though its receipt is refused, and is read the next time', async ({
  page,
  store,
}) => {
  await store.answer({ path: '/loja/notificacoes', method: 'GET', status: 500 });
  await page.goto('/notifications');
  await login(page, 'elisa@loja.localhost');
  await expect(page.getByText('Não foi possível carregar as suas notificações.')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  const pizza = page.getByRole('button', { name: 'Noite da pizza' });
  await expect(pizza).toHaveAccessibleName(/^Não lida/);
  await expectNoAxeViolations(page, 'orv-notificacoes-container');

  // The receipt of this opening is refused, so the page opens but the notification has to stay
  // unread. Opening it again sends another receipt, and the name then begins with its title,
  // 'Noite'.
  await store.answer({ path: 'set_notification_read', status: 500 });
  await pizza.click();
  await expect(page).toHaveURL(/\/produto\/\d+\/combo-orv$/);
  await page.goBack();
  await expect(pizza).toHaveAccessibleName(/^Não lida/);
  await pizza.click();
  await expect(page).toHaveURL(/\/produto\//);
  await page.goBack();
  await expect(pizza).toHaveAccessibleName(/^Noite/);

  await page.getByRole('button', { name: 'Seu carrinho está esperando' }).click();
  await expect(page).toHaveURL(/\/carrinho$/);
});

test('rewards for friends outlive the campaign; coupons say when they end', async ({
  page,
  store,
}) => {
  await store.reset({ campanha: { titulo: '' } });
  await page.goto('/convide-amigos');
  await login(page);
  await expect(page.getByText('No momento não temos nenhuma campanha')).toBeVisible();
  await expect(page.getByText('Bruno fez a primeira compra')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-convide-amigos-container');

  await page.goto('/minha-conta/cupons-de-credito');
  // An expired coupon is not dropped from the list: it is one of the four and carries the mark
  // 'Expirado'.
  await expect(page.locator('orv-cupom')).toHaveCount(4);
  await expect(page.getByText('Expirado')).toHaveCount(1);
  await expectNoAxeViolations(page, 'orv-cupons-container');
});
