/*
 * Holds the message about copying the invitation code against the clipboard itself, once with a
 * copy that works and once with one that fails. The second test follows the number of unread
 * notifications shown in the menu of the account.
 */
import { DESKTOP, expect, expectNoAxeViolations, login, test } from './cart.ts';

test.use(DESKTOP);

test('the storefront copies the code for friends at every width, and says so if it is true', async ({
  page,
  store,
  context,
}) => {
  await page.goto(`${store.web}/convide-amigos`);
  await login(page);
  const compartilhar = page.getByRole('button', { name: 'Compartilhar' });
  await expect(page.getByRole('button', { name: 'AMIGO1001' })).toBeVisible();
  await expectNoAxeViolations(page, 'orv-convide-amigos-container');

  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // The clipboard is emptied in each round, or the code from 1280 would still be there at 390 and
  // hide a failed copy. The wait for the message to go does the same for the text: a leftover one
  // would satisfy the next check at once.
  for (const width of [1280, 390]) {
    await page.setViewportSize({ width, height: 800 });
    await page.evaluate(() => navigator.clipboard.writeText(''));
    await compartilhar.click();
    await expect(page.getByText('Código copiado!')).toBeVisible();
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('AMIGO1001');
    await expect(page.getByText('Código copiado!')).toBeHidden();
  }

  // Replaces writeText in the page by one that rejects. The message then has to contain the code,
  // so that it can still be copied by hand.
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error())));
  await compartilhar.click();
  await expect(page.getByText(/Não foi possível copiar o código.*AMIGO1001/)).toBeVisible();
  await expect(page.getByText('Código copiado!')).toBeHidden();
});

test('the frame counts the notifications that are still to be read', async ({ page, store }) => {
  await page.goto(`${store.web}/notifications`);
  await login(page);
  const linha = page.getByRole('button', { name: /^Notificações/ });
  await expect(linha).toHaveText(/2/);
  await page.getByRole('button', { name: 'Feira fresquinha' }).click();
  await expect(page).toHaveURL(/\/ofertas-detalhes\/12$/);
  await page.goBack();
  // Opening one of the two unread notifications has to lower the number from 2 to 1 by the time
  // the customer is back.
  await expect(linha).toHaveText(/1/);
});
