/*
 * Adds an address through a modal on the wide layout, past a postcode that is not served and a
 * house number that is refused. What was typed has to stay in the modal until the address is
 * accepted and appears in the list.
 */
import { DESKTOP, expect, expectNoAxeViolations, login, test } from './cart.ts';

test.use(DESKTOP);

test('a refused address stays in its modal until the store takes it', async ({ page, store }) => {
  await page.goto(`${store.web}/minha-conta/endereco`);
  await login(page);
  await page.getByRole('button', { name: 'Adicionar endereço' }).click();
  const modal = page.getByRole('dialog', { name: 'Novo Endereço' });
  await modal.getByLabel('CEP*').fill('13010000');
  await expect(modal.getByText('O CEP informado não é atendido')).toBeVisible();
  await modal.getByLabel('CEP*').fill('05407002');
  await expect(modal.getByLabel('RUA*')).toHaveValue('Rua Cardeal Arcoverde');
  // The number 0 is the one that gets refused. Just this field is corrected to 10, so the street
  // and the nickname must have outlived the refusal.
  await modal.getByLabel('NÚMERO*').fill('0');
  await modal.getByLabel('APELIDO PARA O ENDEREÇO*').fill('Avó');
  await expectNoAxeViolations(page, 'orv-modal');

  const salvar = modal.getByRole('button', { name: 'Salvar' });
  await salvar.click();
  await expect(page.getByText('Número não encontrado nesta rua.')).toBeVisible();
  await modal.getByLabel('NÚMERO*').fill('10');
  await salvar.click();
  await expect(modal).toBeHidden();
  await expect(page.getByRole('button', { name: 'Editar o endereço Avó' })).toBeVisible();
  await expectNoAxeViolations(page, 'orv-endereco-container');
});
