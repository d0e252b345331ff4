/*
 * Lets a company change its data on the wide layout and then ask for its account to be deleted.
 * Saving takes two stages: the form's button opens a dialog, and the password given there sends
 * the change. The new name is looked for in the profile before the deletion is asked for.
 */
import { DESKTOP, expect, expectNoAxeViolations, login, test } from './cart.ts';

test.use(DESKTOP);

test('a company changes its data, and stays in its account', async ({ page, store }) => {
  await page.goto(`${store.web}/minha-conta`);
  await login(page, 'mercearia@loja.localhost');
  await expect(page.getByText('11.222.333/0001-81')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-perfil-container');
  await page.getByText('Nunes Comércio de Alimentos Ltda').click();

  const salvar = page.getByRole('button', { name: 'Salvar' });
  await expect(page.getByLabel('CNPJ*')).toBeDisabled();
  // Nothing has been changed yet, so there is nothing to save. The click further down waits until
  // the new values have opened the button.
  await expect(salvar).toBeDisabled();
  await page.getByLabel('NOME FANTASIA*').fill('Empório da Marta');
  await page.getByLabel('DATA DE NASCIMENTO*').fill('07051980');
  await expectNoAxeViolations(page, 'orv-meus-dados-container');
  await salvar.click();
  const modal = page.getByRole('dialog', { name: 'Confirmar as alterações' });
  // An empty password is caught inside the dialog, which stays open for the next try.
  await modal.getByRole('button', { name: 'Validar' }).click();
  await expect(modal.getByText('Por favor, informe a senha')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-modal');
  await modal.getByLabel('Digitar sua senha').fill('123456');
  await modal.getByRole('button', { name: 'Validar' }).click();
  await expect(page).toHaveURL(/\/minha-conta\/perfil$/);
  await expect(page.getByText('Empório da Marta')).toBeVisible();

  await page.getByRole('button', { name: 'Excluir minha conta' }).click();
  await page.getByLabel('OBSERVAÇÃO').fill('Fechamos');
  await page.getByRole('button', { name: 'Enviar Solicitação' }).click();
  await page.getByRole('button', { name: 'Entendi' }).click();
  await expect(page.getByText('Solicitação enviada!')).toBeVisible();
  // The reason stays in its field here, unlike in account-data.spec.ts, where it is emptied after
  // sending.
  await expect(page.getByLabel('OBSERVAÇÃO')).toHaveValue('Fechamos');
  await expect(page.getByRole('button', { name: 'Cancelar' })).toBeHidden();
});
