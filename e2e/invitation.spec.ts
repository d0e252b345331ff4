/*
 * Follows an invitation from its link to the shared list, in the app and in the storefront. Both
 * tests open the link first and log in on the way, so the invitation has to outlast the login.
 * Both end at list 6004, though under different addresses. The app's test also goes through an
 * answer that fails and an invitation that no longer holds.
 */
import { login } from './cart.ts';
import { expect, expectNoAxeViolations, test } from './test.ts';

test('who is invited to a list joins it, in the app after the login', async ({ page, store }) => {
  await page.goto('/compartilhar-lista/festa-da-lia');
  await login(page);
  const join = page.getByRole('button', { name: 'Participar da Lista' });
  await expect(join).toBeVisible();
  await expectNoAxeViolations(page);

  // Without an answer the invitation stands.
  await store.answer({ path: 'aceitar_convite', status: 500 });
  await join.click();
  // The failed try must leave the button usable; the second press then gets the usual answer.
  await expect(join).toBeEnabled();
  await join.click();
  await expect(page.getByText('Convite aceito com sucesso!')).toBeVisible();
  await page.getByRole('button', { name: 'Acessar Lista' }).click();
  await expect(page).toHaveURL(/\/minhas-listas\/detalhes\/6004$/);

  await page.goto('/compartilhar-lista/ninguem');
  // It goes away by itself.
  await expect(page.getByText('Este convite não vale mais.')).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
});

test('the storefront shows an invitation over its home', async ({ page, store }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto(`${store.web}/compartilhar-lista/festa-da-lia`);
  await expect(page.getByText('Convite para lista compartilhada')).toBeVisible();
  await login(page);
  // After the login the invitation is looked for as a dialog, and the buttons are searched within
  // it, apart from those of the home beneath.
  const invitation = page.getByRole('dialog', { name: 'Convite de Lista' });
  await expect(invitation).toContainText('Bruno Lima');
  await expectNoAxeViolations(page);
  await invitation.getByRole('button', { name: 'Aceitar' }).click();
  await invitation.getByRole('button', { name: 'Acessar Lista' }).click();
  await expect(page).toHaveURL(/\/minha-conta\/minhas-listas\/detalhes\/6004$/);
});
