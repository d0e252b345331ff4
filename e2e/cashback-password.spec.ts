/*
 * Changes an account's password, then pages through a cashback statement and changes the password
 * that belongs to it, while calls to the store fail or take long. A fault or delay is arranged
 * before the click that is to meet it, since it must be in place when the request leaves. The
 * checks afterwards ask that what was typed or loaded is still there and that going on needs no
 * fresh start.
 */
import { expect, expectNoAxeViolations, login, test } from './cart.ts';
import { breakNext } from './test.ts';

const MARTA = 'mercearia@loja.localhost';

test('a password is changed once, though its answer is lost', async ({ page }) => {
  await page.goto('/minha-conta/alterar-senha');
  await login(page);
  const validar = page.getByRole('button', { name: 'Validar Senha' });
  // Labels match by substring and regardless of case unless exact, so without it this would also
  // find "NOVA SENHA*" and "CONFIRMAR SENHA*".
  const atual = page.getByLabel('SENHA*', { exact: true });
  await validar.click();
  await expect(page.getByText('Por favor, informe a senha atual.')).toBeVisible();
  await atual.fill('errada');
  await validar.click();
  await expect(page.getByText('Senha atual incorreta')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-alterar-senha-container');

  await atual.fill('123456');
  await breakNext(page, '**/logar');
  await validar.click();
  const semConexao = page.getByText('Erro de conexão');
  await expect(semConexao).toBeVisible();
  // A failed connection must not be shown as a wrong password, so the earlier message has to be
  // gone.
  await expect(page.getByText('Senha atual incorreta')).toBeHidden();
  // The same message is awaited again further down. Were it still showing from this failure, that
  // later check would pass without a second one.
  await expect(semConexao).toBeHidden();
  await validar.click();

  const nova = page.getByLabel('NOVA SENHA*');
  await nova.fill('segredo');
  await page.getByLabel('CONFIRMAR SENHA*').fill('segredo');
  await breakNext(page, '**/clientes/alterar-senha', true);
  const confirmar = page.getByRole('button', { name: 'Confirmar' });
  await confirmar.click();
  await expect(semConexao).toBeVisible();
  // The new password is still in its field, so the second click can confirm it without retyping.
  await expect(nova).toHaveValue('segredo');
  await confirmar.click();
  await expect(page.getByText('Senha alterada com sucesso!')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar', exact: true }).click();
  await expect(page).not.toHaveURL(/alterar-senha/);
});

test('a cashback statement keeps what it has, and its password page waits for the partner', async ({
  page,
  store,
}) => {
  await page.goto('/cashback');
  await login(page, MARTA);
  const linhas = page.getByRole('listitem').filter({ hasText: 'NSU' });
  const mais = page.getByRole('button', { name: 'Mais movimentações' });
  await expect(linhas).toHaveCount(10);
  await expectNoAxeViolations(page, 'orv-extrato-cashback-container');
  await store.answer({ path: 'cashback/extrato', status: 503 });
  await mais.click();
  await expect(page.getByText('Erro desconhecido.')).toBeVisible();
  // The failed click still takes the list from 10 lines to 13, and the balance stays on the page.
  await expect(linhas).toHaveCount(13);
  await expect(page.getByText('R$ 1.182,83')).toBeVisible();
  await mais.click();
  await expect(linhas).toHaveCount(16);
  const pedidos = (await store.log()).filter(({ path }) => path.includes('extrato'));
  // The last two statement requests have the same path: the click after the failure repeats the
  // request and skips no part of the statement.
  expect(pedidos.map(({ path }) => path).at(-1)).toBe(pedidos.at(-2)?.path);
  await mais.click();
  await expect(mais).toBeHidden();

  await page.getByRole('button', { name: 'Alterar Senha' }).click();
  // Exact, because "Confirmar nova senha*" contains this label too.
  const nova = page.getByLabel('Nova senha*', { exact: true });
  const alterar = page.getByRole('button', { name: 'Alterar Senha', exact: true });
  const digitar = async (senha: string) => {
    await nova.fill(senha);
    await page.getByLabel('Confirmar nova senha*').fill(senha);
    await alterar.click();
  };
  await digitar('111111');
  await expect(page.getByText('Escolha uma senha mais difícil')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-alterar-senha-cashback-container');

  // The delay holds the answer back long enough to see the button disabled and to leave for the
  // search. The success message must then appear there, and the late answer must not lead away
  // from it.
  await store.answer({ path: 'cashback/alterar-senha', delay: 1500 });
  await digitar('270914');
  await expect(alterar).toBeDisabled();
  await page.getByRole('button', { name: 'Buscar' }).click();
  await expect(page.getByText('Senha alterada com sucesso!')).toBeVisible();
  await expect(page).toHaveURL(/\/busca/);
});
