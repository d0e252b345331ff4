/*
 * Tries postcodes as a visitor, then takes one address through adding, changing and deleting as a
 * customer, with answers that are lost, refused or late. In the second test the button 'Alterar
 * Sítio' is the measure: there is one after adding and none after deleting. Its steps build on one
 * another, so their order matters.
 */
import { expect, expectNoAxeViolations, login, test } from './cart.ts';
import { breakNext } from './test.ts';

test('a visitor gives a postcode, and another one until it is served', async ({ page, store }) => {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Criar uma conta' }).click();
  const cep = page.getByLabel('Digite seu CEP*');
  const verificar = page.getByRole('button', { name: 'Verificar Disponibilidade' });
  // Three postcodes get three different messages: 9999 is too short, 99999999 is complete but not
  // served, and 04101300 meets a failed lookup, which must not be taken for a place that is not
  // served. The last one stays in the field, so a second press is enough.
  await cep.fill('9999');
  await verificar.click();
  await expect(page.getByText('CEP inválido')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-modal');

  await cep.fill('99999999');
  await verificar.click();
  await expect(page.getByText('Ainda não atendemos no seu CEP')).toBeVisible();
  await page.getByRole('button', { name: 'Informar outro CEP' }).click();

  await store.answer({ path: 'consultar/cep', status: 500 });
  await cep.fill('04101300');
  await verificar.click();
  await expect(page.getByText('Não conseguimos verificar o CEP')).toBeVisible();
  await verificar.click();
  await expect(page).toHaveURL(/\/cadastrar$/);
});

test('an address is added once although its answer is lost, then changed and deleted', async ({
  page,
  store,
}) => {
  await page.goto('/minha-conta');
  await login(page);
  await page.getByRole('button', { name: 'Adicionar novo endereço' }).click();
  await page.getByLabel('CEP*').fill('02900000');
  await expect(page.getByLabel('CIDADE*')).toHaveValue('São Paulo');
  // This postcode is waited for with its town alone; the street and the district are typed by
  // hand.
  await page.getByLabel('RUA*').fill('Rua da Feira');
  await page.getByLabel('NÚMERO*').fill('12');
  await page.getByLabel('BAIRRO*').fill('Centro');
  await page.getByLabel('APELIDO PARA O ENDEREÇO*').fill('Sítio');
  await expectNoAxeViolations(page, 'orv-endereco-container');

  const salvar = page.getByRole('button', { name: 'Salvar' });
  // The address arrives at the store but the answer does not come back. One press still has to end
  // in success, and the single button below shows that the address was not added twice.
  await breakNext(page, '**/enderecos/adicionar', true);
  await salvar.click();
  await expect(page.getByText('Endereço cadastrado com sucesso')).toBeVisible();
  const alterar = page.getByRole('button', { name: 'Alterar Sítio' });
  await expect(alterar).toHaveCount(1);
  /** Two of these pages on screen would have the same fields: the one before has to be gone. */
  const abrir = async () => {
    await expect(page.getByRole('heading', { name: /(Novo|Editar) Endereço/ })).toHaveCount(0);
    await alterar.click();
  };

  await abrir();
  await page.getByLabel('NÚMERO*').fill('0');
  await salvar.click();
  await expect(page.getByText('Número não encontrado nesta rua.')).toBeVisible();
  await page.getByLabel('NÚMERO*').fill('14');
  await salvar.click();
  await expect(page.getByText('Rua da Feira, 14')).toBeVisible();

  await abrir();
  // The second of delay keeps the deletion under way long enough to see that the address can't be
  // saved meanwhile.
  await store.answer({ path: 'enderecos/', method: 'DELETE', delay: 1000 });
  await page.getByRole('button', { name: 'Excluir endereço' }).click();
  await page.getByRole('button', { name: 'Sim' }).click();
  await expect(salvar).toBeDisabled();
  await expect(page.getByText('Endereço removido')).toBeVisible();
  await expect(page).toHaveURL(/\/minha-conta$/);
  await expect(alterar).toHaveCount(0);
});
