/*
 * Follows a product that is pressed before a store has been chosen, and checks that it is held
 * back until the choice is made and dropped when there is none. Other tests check that a chosen
 * store lasts through reloads, other tabs and a purchase already begun. What the screen shows is
 * compared with the customer's stored cart. That cart is polled where the write may still be under
 * way, and read just once where nothing may have been written yet.
 */
import {
  ANA,
  BANANA,
  expect,
  informarCep,
  loggedIn,
  login,
  PICANHA,
  retirarEm,
  StoredCart,
  test,
} from './cart.ts';

// The name picks the address of the layout from the store, and the width decides further down
// whether the choice needs a confirmation.
for (const [layout, width] of [
  ['phone', 390],
  ['web', 1280],
] as const) {
  test(`a customer's first product goes in once the store is chosen (${layout})`, async ({
    page,
    store,
  }) => {
    await page.setViewportSize({ width, height: 900 });
    await loggedIn(page, store);
    await page.goto(`${store[layout]}/carrinho`);
    // The button has one label for a first unit and another for more of them; the pattern takes
    // both.
    await page
      .getByRole('button', { name: /(Adicionar|Aumentar.*) Banana Prata/ })
      .first()
      .click();
    await expect(page.getByText('Como deseja receber')).toBeVisible();
    const daAna = await StoredCart.ofCustomer(store, ANA);
    // One reading is enough, as the question is already on the screen: the press has been handled
    // and must not have reached the cart.
    expect(await daAna.lines()).toEqual({});

    // In a wide window the press on an address is all that it takes.
    await page.getByText('Rua Vergueiro').last().click();
    if (width === 390) await page.getByRole('button', { name: 'Confirmar' }).click();
    await expect(page).toHaveURL(/\/carrinho$/);
    await expect(page.locator('orv-card-produto-lista')).toContainText('Banana Prata');
    await expect.poll(() => daAna.lines()).toEqual({ [BANANA]: 1 });
  });
}

test('a customer who chooses no store has nothing added', async ({ page, store }) => {
  await loggedIn(page, store);
  await page.goto('/mais-vendidos');
  const adicionar = page
    .getByRole('button', { name: /(Adicionar|Aumentar.*) Banana Prata/ })
    .first();
  await adicionar.click();
  await expect(page).toHaveURL(/\/entrega-retirada/);
  await page.goBack();
  const spin = page.locator('orv-spin', { has: adicionar });
  // Going back without a choice has to take the quantity off the product again, within a second.
  await expect(spin.locator('output')).toBeHidden({ timeout: 1000 });
  await page
    .getByRole('button', { name: /(Adicionar|Aumentar.*) Leite Integral/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  const daAna = await StoredCart.ofCustomer(store, ANA);
  // Wait for the milk to arrive first. On a cart still empty, the check for the banana below would
  // pass without proving a thing.
  await expect.poll(async () => Object.keys(await daAna.lines())).toHaveLength(1);
  expect(await daAna.lines()).not.toHaveProperty(String(BANANA));
});

test('a compulsory choice of a store leads on to the page that was asked for, once', async ({
  page,
  store,
}) => {
  await store.reset({ parametros: { multiplos_cds: true, selecao_cd_obrigatorio: true } });
  // The second turn starts with the storage cleared, so the question has to come again and lead on
  // just the same with another store.
  for (const loja of ['Jardim das Acácias', 'Centro Express']) {
    await page.goto('/ofertas');
    await expect(page).toHaveURL(/\/entrega-retirada/);
    await informarCep(page, '01002000');
    await retirarEm(page, loja);
    await expect(page).toHaveURL(/\/ofertas$/);
    await page.reload();
    // Right after a reload the address is still the old one. Waiting for a product gives the page
    // time to send the visitor away, if it were going to.
    await expect(page.locator('orv-card-produto').first()).toBeVisible();
    await expect(page).toHaveURL(/\/ofertas$/);
    // Forgets the choice, so that the next turn begins as a first visit.
    await page.evaluate(() => localStorage.clear());
  }
});

test('the store that was chosen is in use after a reload and in the other tabs', async ({
  context,
  page,
  store,
}) => {
  // A page of the same context shares its storage with the first one, as two tabs of one browser
  // do.
  const other = await context.newPage();
  const add = (tab: typeof page, name: string) =>
    tab
      .getByRole('button', { name: new RegExp(`(Adicionar|Aumentar.*) ${name}`) })
      .first()
      .click();
  await page.goto(`${store.web}/mais-vendidos`);
  await other.goto(`${store.web}/mais-vendidos`);
  const leite = other.locator('orv-card-produto').filter({ hasText: 'Leite Integral' });
  // The price before the choice. It has to be on the screen first, or the change to 5,29 further
  // down would prove nothing.
  await expect(leite).toContainText('5,49');
  await add(page, 'Banana Prata');
  await page.goto(`${store.web}/entrega-retirada`);
  await informarCep(page, '01002000');
  await retirarEm(page, 'Centro Express');
  await page.getByRole('button', { name: 'Sim' }).click();
  // This tab was neither reloaded nor touched: the new price has to reach it from the choice made
  // in the other one.
  await expect(leite).toContainText('5,29');
  await add(other, 'Leite Integral');
  await expect(other.getByText('Item adicionado ao carrinho!')).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);

  await page.goto(`${store.web}/carrinho`);
  // One product was pressed before the choice and in this tab, the other after it and in the
  // second tab. Both must be in the same cart.
  for (const name of ['Banana Prata', 'Leite Integral']) {
    await expect(page.locator('orv-card-produto-lista').filter({ hasText: name })).toBeVisible();
  }
  for (const tab of [page, other]) await expect(tab.getByRole('dialog')).toHaveCount(0);
});

test('where visitors have no cart, their first product waits for the store and the login', async ({
  page,
  store,
}) => {
  // Has to come before the page opens, so that the visitor is a stranger without a cart from the
  // first press on.
  await store.reset({ parametros: { permitir_carrinho_anonimo: false } });
  await page.goto('/mais-vendidos');
  await page
    .getByRole('button', { name: /(Adicionar|Aumentar.*) Banana Prata/ })
    .first()
    .click();
  await expect(page).toHaveURL(/\/entrega-retirada/);
  await informarCep(page, '04101300');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  // The store is asked for first and the login second; the product has to outlast both.
  await expect(page).toHaveURL(/\/login$/);
  await login(page);
  await expect(page).not.toHaveURL(/login/);
  await page.getByRole('button', { name: 'Carrinho' }).click();
  await expect(page.locator('orv-card-produto-lista')).toContainText('Banana Prata');
});

test('a restart goes on in the autonomous store where the customer stands', async ({
  page,
  store,
}) => {
  const AUTONOMA = 8;
  // The cart belongs to this one store, and the product is put in before the customer logs in.
  const daAna = await StoredCart.ofCustomer(store, ANA, AUTONOMA);
  await daAna.add(PICANHA);
  await loggedIn(page, store);
  await page.goto('/carrinho');
  // No store is chosen on the screen here, and still the cart of that store has to open.
  await expect(page.locator('orv-card-produto-lista')).toContainText('Picanha Bovina');
  expect(await daAna.lines()).toEqual({ [PICANHA]: 1 });

  // The purchase begun there stands a restart, too.
  await page.getByRole('button', { name: 'Finalizar Compra' }).click();
  await page.getByRole('button', { name: 'Responder Perguntas' }).click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Salvar Respostas' }).click();
  await page.getByRole('button', { name: 'Realizar Pagamento' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
  // Opening an address loads the whole app again, so whatever was only in memory is gone. The
  // payment page below must still find its purchase.
  await page.goto('/');
  await expect(page.locator('orv-card-produto').first()).toContainText('82,68');
  await page.goto('/pagamento');
  await expect(page.getByRole('button', { name: 'Finalizar Compra' })).toBeVisible();
});
