/*
 * Covers the contact form, the partner pages shown in a frame, and the contact details of the
 * store. The form's tests fill it as a visitor or a customer, then compare the body that the store
 * logged with what was typed or is known from the account. Other tests make single calls fail or
 * wait, and use the browser's history to check which pages may be returned to.
 */
import type { Page } from '@playwright/test';
import { BANANA, expect, expectNoAxeViolations, login, StoredCart, test } from './cart.ts';
import { breakNext, type LocalStore, openWithin } from './test.ts';

const ENVIADA = 'Sua mensagem foi enviada com sucesso!';
const MARTA = 'mercearia@loja.localhost';
const enviar = (page: Page) => page.getByRole('button', { name: 'Enviar' }).click();

/**
 * Opens the list first, since its options are looked up on the whole page. The first match is
 * taken where a text or pattern fits several options.
 */
async function escolher(page: Page, campo: string, opcao: string | RegExp) {
  await page.getByRole('combobox', { name: campo }).click();
  await page.getByRole('option', { name: opcao }).first().click();
}

/**
 * Messages that reached the store, in the order of its log. The tests rely on that order when they
 * pick one by its index.
 */
const mensagens = async (store: LocalStore) =>
  (await store.log()).filter(({ path }) => path.endsWith('/painel-mensagens/add'));

test('what a visitor has written stays until the store has taken it', async ({ page, store }) => {
  await store.answer({ path: '/assuntos/listagem', status: 500 });
  await page.goto('/fale-conosco');
  await expectNoAxeViolations(page, 'orv-fale-conosco');
  await page.getByRole('tab', { name: 'Mensagem' }).click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await enviar(page);
  // Subject, name, email and text are required. The telephone is not, so four messages are
  // expected and not five.
  await expect(page.getByText('Campo obrigatório')).toHaveCount(4);
  await expectNoAxeViolations(page, 'orv-fale-conosco');

  await escolher(page, 'Assunto*', 'Trabalhe conosco');
  await page.getByLabel('Nome*').fill('Rui');
  await page.getByLabel('E-mail*').fill('rui@exemplo.com');
  await page.getByLabel('Telefone').fill('11912345678');
  const texto = page.getByLabel('Explique mais sobre o motivo do contato*');
  await texto.fill('Faltou o troco.');
  // Changing the tab and coming back must not empty the form; the text is compared further down,
  // after the failed sending.
  await page.getByRole('tab', { name: 'Contato' }).click();
  await page.getByRole('tab', { name: 'Mensagem' }).click();
  await enviar(page);
  await expect(page.getByText('Envie o seu currículo pela página de vagas.')).toBeVisible();

  await escolher(page, 'Assunto*', 'Entregas');
  await breakNext(page, '**/painel-mensagens/add');
  await enviar(page);
  await expect(page.getByText('a sua mensagem pode ter chegado')).toBeVisible();
  await expect(texto).toHaveValue('Faltou o troco.');

  // Half a second is enough to catch the button disabled, which keeps an impatient second click
  // from sending the message twice.
  await store.answer({ path: '/painel-mensagens/add', delay: 500 });
  await enviar(page);
  await expect(page.getByRole('button', { name: 'Enviar' })).toBeDisabled();
  await expect(page.getByText(ENVIADA)).toBeVisible();
  // Of the four presses of the button in this test, only two are in the log: one is skipped here,
  // the other is the accepted message. Anything in the rest would be a message sent too often.
  const [, ultima, ...mais] = await mensagens(store);
  expect(mais).toEqual([]);
  expect(ultima.body).toEqual({
    assunto_id: 2,
    mensagem: 'Faltou o troco.',
    compra_id: null,
    nome: 'Rui',
    email: 'rui@exemplo.com',
    telefone: '11912345678',
    realizado: 'C',
    tipo_painel_mensagem_id: 1,
  });
  // The text is cleared only now, after the success; it was still there after the broken attempt.
  await expect(texto).toHaveValue('');
  await page.getByRole('button', { name: 'Entendi! Voltar para a loja' }).click();
  await expect(page).toHaveURL(/\/loja$/);
});

test('a customer may name one of their orders, also one that is over', async ({ page, store }) => {
  await page.goto('/login?redirectTo=/fale-conosco');
  await login(page);
  await page.getByRole('tab', { name: 'Mensagem' }).click();
  await escolher(page, 'Assunto*', 'Entregas');
  await page.getByLabel('Observações*').fill('Chegou tarde.');
  // Order number, date and amount make up the option's text. The leading ^ keeps 4998 from
  // matching inside another number or amount.
  await escolher(page, 'Vinculada à Compra', /^4998 - \d\d\/\d\d\/\d{4} - R\$/);
  await enviar(page);
  await expect(page.getByText(ENVIADA)).toBeVisible();
  // No name was typed: "Ana" comes from the account.
  expect((await mensagens(store))[0].body).toMatchObject({ compra_id: 4998, nome: 'Ana' });

  // The login token is kept in localStorage, so clearing it logs Ana out before the next login.
  await page.evaluate(() => localStorage.clear());
  await page.goto('/login?redirectTo=/fale-conosco');
  await login(page, MARTA);
  await page.getByRole('tab', { name: 'Mensagem' }).click();
  await escolher(page, 'Assunto*', 'Elogios');
  // Checked once the subject has been chosen, when the form is known to be there. On a page still
  // loading, a count of zero would prove nothing.
  await expect(page.getByRole('combobox', { name: 'Vinculada à Compra' })).toHaveCount(0);
  await page.getByLabel('Observações*').fill('Gostei.');
  await enviar(page);
  await expect(page.getByText(ENVIADA)).toBeVisible();
  expect((await mensagens(store))[1].body).toMatchObject({ compra_id: null, email: MARTA });
});

test("a partner's page opens after the login, and gives the cart back", async ({ page, store }) => {
  // Gives the history an entry to come back to.
  await page.goto('/ofertas');
  await expect(page.getByRole('heading', { name: 'Ofertas' })).toBeVisible();
  await openWithin(page, '/iframe/2');
  await login(page);
  await expect(page).toHaveURL(/\/iframe\/2$/);
  const titulo = page.frameLocator('iframe').getByRole('heading', { name: 'Clube de ofertas' });
  await expect(titulo).toBeVisible();

  const cart = await StoredCart.ofCustomer(store, 'ana@loja.localhost');
  // Filled through the store, behind the page's back, so the 3 on the cart button can appear only
  // if the shop reads the cart again on return.
  await cart.add(BANANA, 3);
  // A single step back goes from the partner's page to the offers, so the login page in between
  // must not remain in the history.
  await page.goBack();
  await expect(page).toHaveURL(/\/ofertas$/);
  await expect(page.getByRole('button', { name: 'Carrinho' })).toContainText('3');

  await page.goto('/iframe/2');
  await expect(titulo).toBeVisible();
});

test("a partner's page without an address leads to the start", async ({ page }) => {
  await page.goto('/ofertas');
  await page.goto('/iframe/4');
  await expect(page.getByText('Falha ao carregar iframe')).toBeVisible();
  // Accepts the bare root as well as /home. Going back must then reach the offers and not the
  // failed page, which would only fail again.
  await expect(page).toHaveURL(/:\d+\/(home)?$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/ofertas$/);
});

test("the contacts are the centre's, and the branch's own where there is no centre", async ({
  page,
  store,
}) => {
  const centro = { path: '/loja/centros_distribuicoes/' };
  const email = page.locator('#orv-contato-card-email');
  await store.answer({ ...centro, delay: 1000 });
  await page.goto('/fale-conosco');
  await email.waitFor();
  // Read once, without the retries of toContainText: the first address shown must already be the
  // centre's. A retrying check would overlook the branch's address flashing up during the delay.
  expect(await email.innerText()).toContain('atendimento@loja.localhost');

  // The failure is repeated so that a second attempt by the page doesn't get the centre's contacts
  // after all.
  await store.answer({ ...centro, status: 500, times: 9 });
  await page.reload();
  await expect(email).toContainText('sac@loja.localhost');
});
