/*
 * Changes a customer's data and asks for a deletion while answers are refused, lost or slow.
 * salvar() takes a save through its password dialog and returns when that has closed, which says
 * nothing yet about the outcome, so its callers look for the message themselves. Failures and
 * delays have to be set up before the press they are meant for.
 */
import type { Page } from '@playwright/test';
import { expect, expectNoAxeViolations, login, test } from './cart.ts';
import { breakNext } from './test.ts';

/**
 * The dialog closes after a wrong password too, so the last wait just keeps the next step from
 * acting while it still covers the form.
 */
async function salvar(page: Page, senha = '123456') {
  await page.getByRole('button', { name: 'Salvar' }).click();
  const modal = page.getByRole('dialog', { name: 'Confirmar as alterações' });
  await modal.getByLabel('Digitar sua senha').fill(senha);
  await modal.getByRole('button', { name: 'Validar' }).click();
  await expect(modal).toBeHidden();
}

test('what a customer changes is kept through a refusal and a lost connection', async ({
  page,
  store,
}) => {
  await page.goto('/minha-conta');
  await login(page);
  await expect(page.getByText('Você possui 2 cupons disponíveis')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-perfil-container');
  await page.getByRole('button', { name: 'Editar dados' }).click();
  await expect(page.getByLabel('CPF*')).toBeDisabled();
  await expectNoAxeViolations(page, 'orv-meus-dados-container');

  const telefone = page.getByLabel('TELEFONE');
  // Five digits are too few, and the form itself says so. The button is pressed directly because
  // salvar() counts on the password dialog.
  await telefone.fill('11222');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByText('Telefone inválido')).toBeVisible();
  await telefone.fill('1122223333');
  // Three tries with one number: a wrong password, a broken connection and a success. The number
  // is not typed again in between, so 1122223333 has to stand in the field as (11) 2222-3333 after
  // both failures.
  await salvar(page, 'errada');
  await expect(page.getByText('Senha incorreta.')).toBeVisible();
  await breakNext(page, '**/clientes/edit/');
  await salvar(page);
  await expect(page.getByText('Erro de conexão')).toBeVisible();
  await expect(telefone).toHaveValue('(11) 2222-3333');
  await salvar(page);
  await expect(page.getByText('Dados salvos com sucesso')).toBeVisible();
  await expect(page).toHaveURL(/\/minha-conta$/);
  await expect(page.getByText('(11) 2222-3333')).toBeVisible();

  await page.getByRole('button', { name: 'Editar dados' }).click();
  // Two seconds leave time to go to another page while the save is under way. Its success still
  // has to be reported there, but must not move the customer away from the page opened since.
  // Until the answer comes, the button is shut against a second save.
  await store.answer({ path: 'clientes/edit', method: 'PUT', delay: 2000 });
  await telefone.fill('1144445555');
  await salvar(page);
  await expect(page.getByRole('button', { name: 'Salvar' })).toBeDisabled();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.getByRole('button', { name: 'Excluir minha conta' }).click();
  await expect(page.getByText('Dados salvos com sucesso')).toBeVisible();
  await expect(page).toHaveURL(/\/excluir-conta$/);
});

test('who has never been asked for a sex saves where the branch hides it', async ({
  page,
  store,
}) => {
  // With exibe_sexo off the customer has no field in which to give the missing value, so the form
  // must not insist on it.
  await store.reset({ filial: { exibe_sexo: false } });
  await page.goto('/minha-conta/dados-cadastrais');
  await login(page, 'elisa@loja.localhost');
  await page.getByLabel('DATA DE NASCIMENTO*').fill('07051990');
  await salvar(page);
  await expect(page.getByText('Dados salvos com sucesso')).toBeVisible();
  await expect(page.getByText('07/05/1990')).toBeVisible();
});

test('an account is to be deleted once, however often that is asked for', async ({ page }) => {
  await page.goto('/minha-conta/excluir-conta');
  await login(page);
  const observacao = page.getByLabel('OBSERVAÇÃO');
  const enviar = page.getByRole('button', { name: 'Enviar Solicitação' });
  await observacao.fill('Mudei de cidade');
  // After a broken connection the page can't tell whether the request got through. It says that it
  // may have, and keeps the reason for a second press.
  await breakNext(page, '**/clientes/solicitacoes/**');
  await enviar.click();
  await expect(page.getByText('a sua solicitação pode ter chegado')).toBeVisible();
  await expect(observacao).toHaveValue('Mudei de cidade');
  await enviar.click();
  await expect(page.getByText('Solicitação enviada!')).toBeVisible();
  await expect(observacao).toHaveValue('');
  await expect(enviar).toBeDisabled();
  await expectNoAxeViolations(page, 'orv-excluir-conta');

  // The reload makes the page forget that it has sent a request, so the button can be pressed
  // again. The earlier request then shows in the answer, and the text stays because nothing new
  // was accepted.
  await page.reload();
  await observacao.fill('De novo');
  await enviar.click();
  await expect(page.getByText('Já existe uma solicitação em andamento.')).toBeVisible();
  await expect(observacao).toHaveValue('De novo');
  await expect(page.getByText('Solicitação enviada!')).toBeHidden();
});
