/*
 * Follows a customer through the page of a placed order: a failed load is tried again, a question
 * is answered, and a new purchase is begun.
 */
import { expect, expectNoAxeViolations, login, test } from './cart.ts';

test('a placed order is shown, asked about and followed by the next one', async ({
  page,
  store,
}) => {
  // The failure is in place before the page opens, so the first read meets it and the retry gets
  // the order.
  await store.answer({ path: '/compra/5000', status: 500 });
  await page.goto('/compra-finalizada/5000');
  await login(page);
  await expect(page.getByText('Não foi possível mostrar a compra n° 5000')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Compra n° 5000')).toBeVisible();

  const resposta = page.getByRole('definition').filter({ hasText: 'Indicação de amigos' });
  await page.getByRole('button', { name: 'Responder' }).click();
  await page.getByText('Indicação de amigos').click();
  await page.getByRole('button', { name: 'Salvar Respostas' }).click();
  await expect(page.getByRole('button', { name: 'Editar respostas' })).toBeVisible();
  await expect(resposta).toBeVisible();
  await expectNoAxeViolations(page);

  // After the reload the answer can no longer come from what the page held in memory.
  await page.reload();
  await expect(resposta).toBeVisible();
  await page.getByRole('button', { name: 'Fazer uma nova compra' }).click();
  await expect(page).toHaveURL(/\/(loja|home)$/);
});
