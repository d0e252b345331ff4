/*
 * Takes visitors and customers through registration, a forgotten password, a login by code and the
 * approval of new terms, with calls that fail on the way. introduce() expects the postcode to have
 * been given already and stops at the password fields; signUp() puts the postcode before it and
 * the terms after it. The two are apart because the login page also leads to the same form. What
 * may happen just once is counted in the store's log, and codes and links are taken from its
 * messages.
 */
import type { Page } from '@playwright/test';
import { expect, expectNoAxeViolations, type LocalStore, test } from './test';

const next = (page: Page) => page.getByRole('button', { name: 'Avançar' }).click();
/**
 * Fills in the order of the object's keys. The label has to match as a whole: without exact,
 * 'NOME*' would find 'SOBRENOME*' too, and 'SENHA*' would find 'CONFIRMAR SENHA*', and the call
 * would fail on two matches.
 */
const fill = async (page: Page, values: Record<string, string>) => {
  for (const [label, value] of Object.entries(values)) {
    await page.getByRole('textbox', { name: label, exact: true }).fill(value);
  }
};
/**
 * The path may match anywhere in the call's path, so a short one also counts longer paths that
 * contain it.
 */
const count = async (store: LocalStore, path: string) =>
  (await store.log()).filter((call) => call.method === 'POST' && call.path.includes(path)).length;

/** Up to the choice of a password. */
async function introduce(page: Page) {
  // The street comes from the postcode given before. Waiting for it makes sure that the form is
  // there and the lookup has answered before anything else is typed.
  await expect(page.getByLabel('RUA*')).toHaveValue('Rua Vergueiro');
  await fill(page, { 'NÚMERO*': '12', 'APELIDO PARA O ENDEREÇO*': 'Casa' });
  await next(page);
  await page.getByRole('button', { name: 'Pessoa Jurídica' }).click();
  // Fields with a mask take bare digits: 07051990 stands for 07/05/1990.
  await fill(page, {
    'RAZÃO SOCIAL*': 'Prado Ltda',
    'NOME FANTASIA*': 'Pão Quente',
    'CNPJ*': '45997418000153',
    'NOME*': 'Elisa',
    'SOBRENOME*': 'Prado',
    'CPF*': '39053344705',
    'DATA DE NASCIMENTO*': '07051990',
    'E-MAIL*': 'nova@loja.localhost',
    'CELULAR*': '11977776666',
  });
  await expectNoAxeViolations(page);
  await next(page);
  // The first CPF belongs to an existing account, so this press is refused. Just that field is
  // filled again, so the others must have kept their values for the second press to go on.
  await expect(page.getByText('CPF já cadastrado')).toBeVisible();
  await fill(page, { 'CPF*': '12345678909' });
  await next(page);
}

/** Up to the press that creates the account. */
async function signUp(page: Page) {
  await page.goto('/cadastrar');
  await fill(page, { 'CEP*': '04101300' });
  await introduce(page);
  await fill(page, { 'SENHA*': 'segredo', 'CONFIRMAR SENHA*': 'segredo' });
  await next(page);
  await page.getByRole('button', { name: 'Aceitar termos de uso' }).click();
  // Its end is a link.
  await page.getByText('Li e aceito os').click({ position: { x: 5, y: 5 } });
  await next(page);
}

test('makes a customer of a visitor: one account and one code, whatever gets lost', async ({
  page,
  store,
}) => {
  // Fails one call during the sign-up. The retry below has to carry on from there without creating
  // the account again, which the count of '/clientes/add' shows.
  await store.answer({ path: '/cliente/index', status: 503 });
  await signUp(page);
  await page.getByRole('button', { name: 'Recusar' }).click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('+55 (11) XXXXX - 6666')).toBeVisible();
  // The reload drops what the page holds in memory. The step for the code has to come back by
  // itself and must not ask for a second message.
  await page.reload();
  await expect(page.getByText('Seu código é válido por')).toBeVisible();
  expect([await count(store, '/clientes/add'), await count(store, '/solicitar_sms_pin')]).toEqual([
    1, 1,
  ]);

  const [codigo] = await store.messages();
  // The digits are typed without a click on a field, so the first one must have the focus before
  // the typing starts.
  await expect(page.getByLabel('Dígito 1')).toBeFocused();
  await page.keyboard.type(codigo);
  await expectNoAxeViolations(page);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Cadastro realizado com sucesso!')).toBeVisible();
  await page.getByRole('button', { name: 'Começar a comprar' }).click();
  await expect(page).toHaveURL(/\/entrega-retirada\?redirectTo=home$/);
});

test('the browser’s back button closes the terms and keeps what was typed, also in older browsers', async ({
  page,
}) => {
  // Takes the Navigation API away before the page's own scripts run, as in a browser that lacks
  // it. It has to be registered before goto, or the first page would still find it.
  await page.addInitScript(() => Reflect.deleteProperty(window, 'navigation'));
  await page.goto('/login');
  await page.getByRole('button', { name: 'Criar uma conta' }).click();
  await fill(page, { 'Digite seu CEP*': '04101300' });
  await page.getByRole('button', { name: 'Verificar Disponibilidade' }).click();
  // The postcode was given in the login page's dialog, so the form must have taken it over:
  // introduce() waits for the street that belongs to it.
  await introduce(page);
  await fill(page, { 'SENHA*': 'segredo' });
  await page.getByRole('button', { name: 'termos de uso' }).click();
  const terms = page.getByRole('dialog', { name: 'Termo De Uso' });
  await expect(terms).toBeVisible();
  // One step back may take away the dialog and nothing else: the address stays at /cadastrar and
  // the password stays in its field.
  await page.goBack();
  await expect(terms).toHaveCount(0);
  await expect(page).toHaveURL(/\/cadastrar/);
  await expect(page.getByLabel('SENHA*', { exact: true })).toHaveValue('segredo');
});

test('leads who has forgotten the password back in by a link', async ({ page, store }) => {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Esqueceu sua senha' }).click();
  await fill(page, { 'E-mail ou telefone*': '11987654321', 'CPF ou CNPJ*': '39053344705' });
  await expectNoAxeViolations(page);
  await next(page);
  await expect(page.getByText('Clique no link enviado para 11987654321')).toBeVisible();
  await store.answer({ path: '/recuperar-senha', status: 400, body: { message: 'Captcha' } });
  await page.getByRole('button', { name: 'Reenviar e-mail' }).click();
  // The refused resend leads back to the form, which still holds the number, now in its mask:
  // 11987654321 reads (11) 98765-4321.
  await expect(page.getByLabel('E-mail ou telefone*')).toHaveValue('(11) 98765-4321');

  // Just the path of the link is used, so it opens on the address the test runs against, whatever
  // host the message names. The resend was refused, so the link from the first request has to
  // work.
  const { pathname } = new URL((await store.messages())[0]);
  await store.answer({ path: '/redefinir-senha/', status: 503 });
  await page.goto(pathname);
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await fill(page, { 'Nova senha*': 'outrasenha', 'Confirmar nova senha*': 'outrasenha' });
  await next(page);
  await expect(page.getByText('Sua nova senha de acesso foi criada com sucesso.')).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
  // Nobody fills in the login form here: the one call comes from the page itself after the new
  // password was accepted.
  expect(await count(store, '/logar')).toBe(1);
  // The link has done its work, so opening it again has to end in the message that it has expired.
  await page.goto(pathname);
  await expect(page.getByText('O link enviado para o seu e-mail expirou!')).toBeVisible();
});

test('logs in by a code; a refused one opens no entry for it', async ({ page, store }) => {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Número de Celular' }).click();
  await store.answer({ path: '/solicitar_pin_para_login', status: 503 });
  await fill(page, { CPF: '39053344705', 'Número de Celular': '11987654321' });
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.locator('orv-message')).toBeVisible();
  // The request for a code failed, so no field for one may exist. The same button then asks again,
  // and this time the entry opens.
  await expect(page.getByLabel('Dígito 1')).toHaveCount(0);
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByLabel('Dígito 1')).toBeFocused();
  // A wrong code first. The retry has to offer the entry again and accept the code from the
  // store's message.
  await page.keyboard.type('111111');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await page.getByLabel('Dígito 1').click();
  await page.keyboard.type((await store.messages())[0]);
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/\/home$/);
  // The login lies beneath.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('has new terms approved before the shop goes on', async ({ page, store }) => {
  // With pin_ativo off no step for a code comes between the terms and /home. The reset stands
  // before goto so that the page loads with this setting.
  await store.reset({ parametros: { pin_ativo: false } });
  await page.goto('/login');
  await fill(page, { 'Email, CPF ou CNPJ*': 'bruno@loja.localhost', 'Senha*': '123456' });
  await page.getByRole('button', { name: 'Entrar' }).click();
  // After 'Fechar' the terms still stand between the customer and the shop: they have to be
  // accepted, ticked and confirmed before /home appears.
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.getByRole('button', { name: 'Aceitar termos de uso' }).click();
  await page.getByText('Li e aceito os termos de uso').click();
  await expectNoAxeViolations(page);
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page).toHaveURL(/\/home$/);
});
