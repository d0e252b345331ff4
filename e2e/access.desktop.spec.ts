/*
 * Logs in a customer who has terms to approve and checks that the dialog outlasts Escape and a
 * refused approval, and goes once a second one gets through. The page named in redirectTo has to
 * be there at the end, so the login and the dialog must not lose it.
 */
import { DESKTOP, expect, expectNoAxeViolations, test } from './test';

test.use(DESKTOP);

test('new terms stay over the page until their approval has arrived', async ({ page, store }) => {
  await page.goto(`${store.web}/login?redirectTo=/validar-telefone`);
  await page.getByLabel('Email, CPF ou CNPJ').fill('bruno@loja.localhost');
  await page.getByLabel('Senha*').fill('123456');
  await page.getByRole('button', { name: 'Entrar' }).click();

  const terms = page.getByRole('dialog', { name: 'Termos de uso' });
  await terms.getByText('Li e aceito os termos de uso').click();
  await expectNoAxeViolations(page, '[role=dialog]');
  await page.keyboard.press('Escape');
  // Has to be set before the press it is meant for; it is used up by that one, so the second press
  // succeeds.
  await store.answer({ path: '/termos_uso/4/aprovar', status: 503 });
  await terms.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.locator('orv-message')).toBeVisible();
  await expect(terms).toBeVisible();
  await terms.getByRole('button', { name: 'Confirmar' }).click();
  await expect(terms).toBeHidden();
  await expect(page).toHaveURL(/\/validar-telefone$/);
  await expectNoAxeViolations(page);
});
