/*
 * Drives the desktop pages where address, store, type and time of a delivery are chosen, either on
 * one page or in a dialog. Carts are filled directly in the store and the login is planted before
 * the first page opens, except where postcode, chooser or login are themselves under test. The
 * checks are about what survives: a choice after a refusal, a product waiting for a login, or
 * neither when the customer walks away.
 */
import {
  ANA,
  DESKTOP,
  expect,
  expectNoAxeViolations,
  informarCep,
  loggedIn,
  login,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';
import { openWithin } from './test.ts';

test.use(DESKTOP);

test('one page holds all about the delivery, and a refused purchase keeps it', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA);
  // Registers a script that runs when a page loads, so it has to come before goto.
  await loggedIn(page, store);
  await page.goto(`${store.web}/entrega-retirada`);
  await page.getByRole('button', { name: 'Ver mais entregas' }).click();
  await page.getByRole('button', { name: /^Entrega Econômica/ }).click();
  await page.getByRole('combobox', { name: 'Dias e horários disponíveis' }).click();
  await page.getByRole('option', { name: 'Amanhã' }).click();
  await expectNoAxeViolations(page, 'orv-entrega-retirada-container');

  const error = { message: 'O horário acabou de esgotar.' };
  // Only the first attempt is refused. The second press reaches the payment with nothing chosen
  // again, which shows that the type and the time were kept.
  await store.answer({ path: 'compras/add', status: 400, body: { error } });
  await page.getByRole('button', { name: 'Ir para pagamento' }).click();
  await expect(page.getByText(error.message)).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Ir para pagamento' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
});

test('only what holds has types, a fee and slots; a new address is picked at once', async ({
  page,
  store,
}) => {
  // The cart lies at centre 7, not at the default 12, and must match the centre that the next line
  // marks as confirmed.
  await (await StoredCart.ofCustomer(store, ANA, 7)).add(PICANHA);
  // Maps branch 5 to centre 7. The script runs on every load, and ??= sets the value only when it
  // is missing, so a centre chosen later isn't overwritten by a reload.
  await page.addInitScript(() => (localStorage['centros-confirmados'] ??= '{"5":7}'));
  await loggedIn(page, store);
  await page.goto(`${store.web}/entrega-retirada`);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  const proposta = page.getByRole('dialog').getByText('é a loja Jardim das Acácias');
  await expect(proposta).toBeVisible();
  await press('Cancelar');
  await expect(proposta).toBeHidden();
  // Cancelling the proposal doesn't settle it: going to the payment has to bring it up again.
  await press('Ir para pagamento');
  await expect(proposta).toBeVisible();
  await press('Sim');

  const tipo = page.getByRole('button', { name: /^Entrega Agendada/ });
  const horario = page.getByRole('combobox', { name: 'Dias e horários disponíveis' });
  await tipo.click();
  await horario.click();
  await page
    .getByRole('option', { name: /^Amanhã/ })
    .first()
    .click();
  await press('Ver mais endereços salvos');
  // For this address no store is settled yet, only offered. Types and fee belong to a store, so
  // those of the previous address must disappear.
  await press(/^Trabalho/);
  await expect(page.getByText('Centro Express')).toBeVisible();
  await expect(tipo).toBeHidden();
  await expect(page.getByText('R$ 9,90')).toBeHidden();
  // Back at the first address, its slot is still chosen and needn't be picked again.
  await press(/^Casa/);
  await expect(horario).toHaveValue(/^Amanhã/);

  await press('Novo endereço');
  await page.getByLabel('CEP*').fill('04101300');
  // Waits until the postcode lookup has filled in the street, so that its late answer can't
  // interfere with the fields typed next.
  await expect(page.getByLabel('RUA*')).toHaveValue('Rua Vergueiro');
  await page.getByLabel('NÚMERO*').fill('12');
  await page.getByLabel('APELIDO PARA O ENDEREÇO*').fill('Vizinha');
  await press('Salvar');
  await expect(page.getByText('Você fez a troca do endereço')).toBeVisible();
  await press('Sim');
  // Nobody clicked the new address; its pressed state shows that saving it also selected it.
  await expect(page.getByRole('button', { name: /^Vizinha/, pressed: true })).toBeVisible();
});

test('a visitor says where to and from which store before anything else', async ({
  page,
  store,
}) => {
  // The parameters must be set before the first page opens. They make the store offer several
  // centres and demand a choice among them.
  await store.reset({ parametros: { multiplos_cds: true, selecao_cd_obrigatorio: true } });
  await page.goto(store.web);
  await informarCep(page, '01310100');
  const escolha = page.getByRole('dialog', { name: 'Entrega e retirada' });
  await expect(escolha.getByText('Centro Express')).toBeVisible();
  await expectNoAxeViolations(page, '[role=dialog]');
  await escolha.getByText('Centro Express').click();
  await expect(escolha).toBeHidden();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Ofertas que valem a visita' })).toBeVisible();
  // A field that hasn't appeared yet counts as hidden too, so the heading is awaited first. The
  // postcode and the store survive the reload.
  await expect(page.getByLabel('Digite seu CEP*')).toBeHidden();
});

test('what is given in the chooser’s place brings it back, and the product waits', async ({
  page,
  store,
}) => {
  // Without anonymous carts the visitor has to log in before the product can be added.
  await store.reset({ parametros: { permitir_carrinho_anonimo: false } });
  await page.goto(`${store.web}/loja`);
  await page.getByRole('button', { name: 'Adicionar Picanha Bovina' }).first().click();
  const escolha = page.getByRole('dialog', { name: 'Entrega e retirada' });
  await escolha.getByRole('button', { name: 'Informe seu cep' }).click();
  await expect(page.getByLabel('Digite seu CEP*')).toBeVisible();
  // Giving up the postcode leads back to the chooser, from where it can be asked for again.
  await page.keyboard.press('Escape');
  await escolha.getByRole('button', { name: 'Informe seu cep' }).click();
  await informarCep(page, '01310100');
  await escolha.getByText('Centro Express').click();
  await expect(page).toHaveURL(/\/login$/);
  await login(page);
  // Centro Express is centre 7. The default centre would give a different cart, in which the
  // product would never appear.
  const daAna = await StoredCart.ofCustomer(store, ANA, 7);
  await expect.poll(() => daAna.lines()).toEqual({ [PICANHA]: 1 });
});

test('who leaves the page of the chooser gives the product up', async ({ page, store }) => {
  await page.goto(`${store.web}/login`);
  await login(page);
  // Wait for the login to finish: opening the next page too early could cut it off before the
  // token is kept.
  await expect(page).not.toHaveURL(/login/);
  await page.goto(`${store.web}/loja`);
  await page.getByRole('button', { name: 'Adicionar Picanha Bovina' }).first().click();
  const escolha = page.getByRole('dialog', { name: 'Entrega e retirada' });
  await escolha.getByRole('button', { name: 'Adicionar novo endereço' }).click();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await expect(escolha).toBeVisible();
  await openWithin(page, '/ofertas');
  await expect(escolha).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Ofertas' }).first()).toBeVisible();
  // The log holds no attempt to add anything, so the product was dropped and not merely hidden.
  // This test must not fill a cart through StoredCart, whose add() calls the same path.
  expect((await store.log()).filter(({ path }) => path.includes('atualizar_item'))).toEqual([]);
});
