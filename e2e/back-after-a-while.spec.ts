/*
 * Checks what a page shows when the customer returns to it after the data behind it has changed.
 * comeBackAfter() moves the page's clock forward and announces a change of visibility, so no real
 * time has to pass; the change in the store or in its answers is prepared before that call. After
 * a login and after a purchase, the return is made with the browser's back button instead.
 */
import type { Page } from '@playwright/test';
import { comeBackAfter } from './away.ts';
import { ANA, DESKTOP, expect, loggedIn, login, PICANHA, StoredCart, test } from './cart.ts';
import { StoredLists } from './lists.ts';
import { inView } from './search.ts';

const LISTA = 6001;

test('one more of a shared list is one more than the others have left in it', async ({
  page,
  store,
}) => {
  const lists = await StoredLists.ofCustomer(page, store, ANA);
  await page.goto(`/minhas-listas/detalhes/${LISTA}`);
  await page.getByRole('button', { name: 'Ver itens' }).click();
  // Name and quantity of the first item are read from the store, so the test does not depend on
  // which goods the list holds.
  const [nome, antes] = Object.entries(await lists.items(LISTA))[0];
  const tile = inView(page).locator('orv-card-produto').filter({ hasText: nome });
  await expect(tile.getByRole('status')).toHaveText(String(antes));
  // The list is changed by product number, which is taken from the tile's link: in /produto/2402
  // it is 2402.
  const href = await tile.locator('a.name').getAttribute('href');
  // Somebody else sets the quantity to 4 while the page still shows the old one. One more has to
  // make 5, on the tile and in the store, and not the old number plus one.
  await lists.set(LISTA, Number(/produto\/(\d+)/.exec(href ?? '')?.[1]), 4);

  await comeBackAfter(page, 1);
  await tile.getByRole('button', { name: `Aumentar a quantidade de ${nome}` }).click();
  await expect(tile.getByRole('status')).toHaveText('5');
  // The tile may show the new quantity before the store has it, so the store is asked until it
  // does.
  await expect.poll(async () => (await lists.items(LISTA))[nome]).toBe(5);
});

test('after a login a page shows what the customer pays', async ({ page }) => {
  await page.goto('/produto/2402');
  // The same place is read twice: 47,96 for a visitor and 33,96 for this customer.
  const preco = inView(page).locator('orv-compra-produto .linha').first();
  await expect(preco).toContainText('47,96');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Já tenho uma conta' }).click();
  await login(page);
  await expect(page).toHaveURL(/home/);
  // Two steps back lead from the home page to the product seen before the login. It must not come
  // back with the visitor's price.
  await page.goBack();
  await page.goBack();
  await expect(preco).toContainText('33,96');
});

test('what another device has changed is not put back', async ({ page, store }) => {
  const token = await loggedIn(page, store);
  await page.goto('/minha-conta/dados-cadastrais');
  const telefone = page.getByLabel('TELEFONE');
  // Makes sure that the number is not there from the start, or the check at the end would prove
  // nothing.
  await expect(telefone).not.toHaveValue('(11) 2222-3333');
  await page.getByLabel('SOBRENOME*').fill('Lima');
  // Goes past the page with the same customer's token, as another device would. It changes the
  // telephone alone and leaves the page unaware of it.
  await fetch(`${store.phone}/api-admin/v1/org/194/loja/clientes/edit`, {
    method: 'PUT',
    headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({ telefone_fixo: '1122223333', password: '123456' }),
  });
  await comeBackAfter(page, 1);
  // The untouched field takes the store's new value, while the surname, typed but not saved,
  // stays. Refreshing the whole form would lose 'Lima'; keeping all of it would show the old
  // telephone.
  await expect(telefone).toHaveValue('(11) 2222-3333');
  await expect(page.getByLabel('SOBRENOME*')).toHaveValue('Lima');
});

test.describe(() => {
  test.use(DESKTOP);

  /** The first one of tomorrow. */
  async function escolherHorario(page: Page) {
    await page.getByRole('button', { name: 'Ver mais entregas' }).click();
    await page.getByRole('button', { name: /^Entrega Econômica/ }).click();
    await page.getByRole('combobox', { name: 'Dias e horários disponíveis' }).click();
    await page.getByRole('option', { name: 'Amanhã' }).click();
  }

  test('bought goods are not offered for payment again', async ({ page, store }) => {
    const cart = await StoredCart.ofCustomer(store, ANA);
    await cart.add(PICANHA);
    await loggedIn(page, store);
    await page.goto(`${store.web}/resumo-compra`);
    await page.getByRole('button', { name: 'Finalizar Compra' }).click();
    await escolherHorario(page);
    await page.getByRole('button', { name: 'Ir para pagamento' }).click();
    await expect(page).toHaveURL(/\/pagamento$/);
    await page.getByRole('button', { name: '**** 4242' }).click();
    await page.getByLabel('CVV*').fill('123');
    await page.getByRole('button', { name: 'Concluir Compra' }).click();
    await page.getByText('Trocar por um similar').click();
    await page.getByRole('button', { name: 'Responder' }).click();
    await expect(page.getByText('Compra concluída com sucesso!')).toBeVisible();
    // Back from a finished purchase must not end at /pagamento, where the same goods could be paid
    // for once more.
    await page.goBack();
    await expect(page).toHaveURL(/\/(loja|home)$/);
  });

  test('a slot that has passed is dropped, with a word', async ({ page, store }) => {
    const cart = await StoredCart.ofCustomer(store, ANA);
    await cart.add(PICANHA);
    await loggedIn(page, store);
    await page.goto(`${store.web}/entrega-retirada`);
    await escolherHorario(page);
    // Set up after the choice has been made, since choosing needs the full list of times.
    await page.route('**/calcular_frete/**', async (route) => {
      const response = await route.fetch();
      const { data, ...resposta } = await response.json();
      // Leaves the last time of each kind of delivery: of three, the third. The first one of
      // tomorrow, chosen above, is then no longer among them. A kind without a list of times stays
      // without one.
      for (const tipo of data) tipo.horarios_formatados = tipo.horarios_formatados?.slice(-1);
      await route.fulfill({ json: { ...resposta, data } });
    });
    await comeBackAfter(page, 20);
    await expect(page.getByText('O horário escolhido não está mais disponível.')).toBeVisible();
  });
});
