/*
 * Slows down, fails or outlives the calls a customer's login depends on, and checks that the shop
 * still leads on. Where an answer must be late or broken, the test plans it through `store.answer`
 * before the step that makes the call, then acts on the page and looks at what shows in the
 * meantime. Two tests instead read the store's log through `checks`, to count what was asked
 * before the review.
 */
import { ANA, expect, loggedIn, login, PICANHA, StoredCart, test } from './cart.ts';
import { DESKTOP, type LocalStore, openWithin } from './test.ts';

test('a login that has expired is told of wherever the shop opens, and nothing lies over the cart’s button', async ({
  page,
}) => {
  // The script runs again on each load in this tab, but the session flag lets it plant the stale
  // token once. If the shop throws the token away, a later load doesn't bring it back.
  await page.addInitScript(() => {
    if (!sessionStorage['opened']) localStorage['cliente-token'] = 'velho';
    sessionStorage['opened'] = 'yes';
  });
  await page.goto('/carrinho');
  await expect(page.getByText('Você deve estar logado para acessar.')).toBeVisible();
  // The notice that the record is missing comes after a while.
  await page.waitForTimeout(7000);
  // An absent text passes this check at once, so without the wait above it would prove nothing.
  await expect(page.getByText('Não conseguimos carregar as informações.')).toBeHidden();
});

test('a customer whose record can’t be read goes on to buy', async ({ page, store }) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
  // Fifty failures outlast repeated tries, so the record stays unreadable for the whole test.
  await store.answer({ path: '/cliente/index', status: 500, times: 50 });
  await loggedIn(page, store);
  await page.goto('/carrinho');
  await expect(page.getByText('Não conseguimos carregar as informações.')).toBeVisible();
  const comprar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  // Refuses what something else lies over.
  await comprar.click({ trial: true });
  // A trial press checks that the button can be reached but doesn't press it, so the page is still
  // the cart here.
  await page.getByRole('navigation').getByRole('button', { name: 'Menu' }).click({ trial: true });
});

test('a login holds its press until the next page is there', async ({ page, store }) => {
  await store.answer({ path: '/clientes/otp', delay: 4000, times: 5 });
  await page.goto('/login?redirectTo=/minha-conta');
  // Listens before the login starts; set up afterwards, it could miss the answer.
  const hasAnswered = page.waitForResponse(/\/cliente\/index$/);
  await login(page);
  await hasAnswered;
  await page.waitForTimeout(500);
  await expect(page.getByRole('button', { name: 'Entrando…' })).toBeDisabled();
  await expect(page).toHaveURL(/\/minha-conta/);
});

/** What a customer is checked for before the review, as often as it was asked. */
const checks = async (store: LocalStore) =>
  (await store.log()).flatMap(({ path }) => /otp$|cadastro_incompleto$/.exec(path)?.[0] ?? []);

test('a login on the way to buy asks once whether the telephone is known', async ({
  page,
  store,
  cart,
}) => {
  await cart.add(PICANHA, 2);
  await page.goto('/login?redirectTo=/resumo-compra');
  await login(page);
  await expect(page.getByRole('button', { name: 'Escolher e Agendar Entrega' })).toBeVisible();
  expect(await checks(store)).toEqual(['otp']);
});

test.describe('in a wide window', () => {
  test.use(DESKTOP);

  test('the cart leads on after one check of each kind', async ({ page, store }) => {
    await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
    await loggedIn(page, store);
    await page.goto(`${store.web}/carrinho`);
    await page.getByRole('button', { name: 'Finalizar Compra' }).click();
    await expect(page).toHaveURL(/\/resumo-compra/);
    // The two checks may be logged in either order, hence the sort. A repeated one still fails, as
    // the list would have three entries.
    expect((await checks(store)).sort()).toEqual(['cadastro_incompleto', 'otp']);
  });
});

test('a press that leads on shows a sign until the next page is there', async ({ page, store }) => {
  await loggedIn(page, store);
  await page.goto('/menu');
  // Planned after the menu has opened, so that the delay is there for the press.
  await store.answer({ path: '/clientes/otp', delay: 3000 });
  const sign = page.getByText('Carregando', { exact: true });
  await page.getByRole('button', { name: 'Meu Perfil' }).click();
  await expect(sign).toBeVisible();
  await expect(page).toHaveURL(/\/minha-conta/);
  await expect(sign).toBeHidden();
});

test('the menu is a customer’s before it is known whose', async ({ page, store }) => {
  await loggedIn(page, store);
  await store.answer({ path: '/cliente/index', delay: 4000, times: 5 });
  await page.goto('/menu');
  await expect(page.getByRole('button', { name: 'Meu Perfil' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Ana' })).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Ana' })).toBeVisible();
});

test('a late login calls nobody back who has gone on', async ({ page, store }) => {
  await store.answer({ path: '/loja/logar', delay: 3000 });
  await page.goto('/menu');
  // Stays within the same document, so going back doesn't cut off the login still on its way.
  await openWithin(page, '/login');
  const hasAnswered = page.waitForResponse(/\/cliente\/index$/);
  await login(page);
  await page.goBack();
  await hasAnswered;
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/\/menu/);
});

for (const [form, address] of [
  ['a new address', '/minha-conta/endereco'],
  ['the sign-up', '/cadastrar'],
]) {
  test(`${form} keeps what is typed while its postcode is looked up`, async ({ page, store }) => {
    if (address !== '/cadastrar') await loggedIn(page, store);
    await store.answer({ path: 'consultar/cep/05001000', delay: 2000 });
    await page.goto(address);
    await page.getByLabel('CEP*').fill('05001000');
    await expect(page.getByText('buscando o endereço…')).toBeVisible();
    const bairro = page.getByLabel('BAIRRO*');
    // Typed while the lookup is held for two seconds. The city's value then shows that the answer
    // has arrived, and the rest is added to the "J": an answer that overwrote the field would
    // spoil "Jardim Azul".
    await bairro.pressSequentially('J');
    await expect(page.getByLabel('CIDADE*')).toHaveValue('São Paulo');
    await bairro.pressSequentially('ardim Azul');
    await expect(bairro).toHaveValue('Jardim Azul');
    await expect(page.getByText('buscando o endereço…')).toBeHidden();
  });
}
