/*
 * Desktop tests of a cart that has more than one source: a visitor's cart that meets the
 * customer's stored one at login, and two tabs that change the same cart. Carts are prepared
 * through StoredCart or the cart fixture, the page then acts on them, and both the screen and the
 * store are checked. The stored lines are compared as a whole map from product to quantity, so a
 * leftover product fails a test just as a wrong amount does.
 */
import {
  ANA,
  BANANA,
  DESKTOP,
  expect,
  IOGURTE,
  loggedIn,
  login,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';
import { breakNext } from './test.ts';

test.use(DESKTOP);

const FRALDINHA = 2107;
const PERGUNTA = 'Identificamos que já havia um carrinho';

test('of two carts one tab asks, once, even if it is loaded anew meanwhile', async ({
  context,
  page,
  cart,
  store,
}) => {
  const daAna = await StoredCart.ofCustomer(store, ANA);
  await daAna.add(IOGURTE, 4);
  await cart.add(PICANHA);
  await page.goto(`${store.web}/carrinho`);
  await expect(page.getByText('Picanha Bovina').first()).toBeVisible();
  const other = await context.newPage();
  await other.goto(`${store.web}/carrinho`);
  await expect(other.getByText('Picanha Bovina').first()).toBeVisible();

  await page.goto(`${store.web}/login`);
  await login(page);
  await expect(page.getByText(PERGUNTA)).toBeVisible();
  // This tab has not been reloaded since the login in the other one, so the yogurt has to reach it
  // by itself. The reload then checks that the question, still open in the first tab, is not asked
  // here as well.
  await other.bringToFront();
  await expect(other.getByText('Iogurte Grego').first()).toBeVisible();
  await other.reload();
  await expect(other.getByText('Iogurte Grego').first()).toBeVisible();
  await expect(other.getByText(PERGUNTA)).toBeHidden();

  await page.bringToFront();
  // The unanswered question has to survive a reload of the tab that asked it. The answer drops the
  // four stored yogurts and leaves the visitor's single PICANHA.
  await page.reload();
  await page.getByRole('button', { name: 'Excluir' }).click();
  await expect.poll(() => daAna.lines()).toEqual({ [PICANHA]: 1 });
  await page.reload();
  // A check for something hidden passes at once on a page that is still empty, so a product has to
  // be on screen first.
  await expect(page.locator('orv-card-produto').first()).toBeVisible();
  await expect(page.getByText(PERGUNTA)).toBeHidden();
  await other.bringToFront();
  await expect(other.getByText('Picanha Bovina').first()).toBeVisible();
});

for (const answer of ['heard', 'lost']) {
  test(`a visitor’s cart takes the place of a purchase in progress, and is bought (${answer})`, async ({
    page,
    cart,
    store,
  }) => {
    const daAna = await StoredCart.ofCustomer(store, ANA);
    await daAna.add(FRALDINHA, 2);
    await daAna.buy();
    await cart.add(PICANHA, 2);
    await page.goto(`${store.web}/login?redirectTo=/resumo-compra`);
    await login(page);
    // It is set after the login and just before the press, so that it meets the request which the
    // press sends. Both runs share the checks below: the two FRALDINHA must be gone and two
    // PICANHA stored, whether or not the answer arrived.
    if (answer === 'lost') await breakNext(page, '**/sincroniza_carrinho_sessao_cliente', true);
    await page.getByRole('button', { name: 'Excluir' }).click();
    await expect(page).toHaveURL(/\/resumo-compra$/);
    await expect(page.getByRole('link', { name: 'Picanha Bovina' }).first()).toBeVisible();
    await expect(page.getByText('Compra não finalizada')).toBeHidden();
    expect(await daAna.lines()).toEqual({ [PICANHA]: 2 });
  });
}

test('a customer whose record comes late keeps the cart that is being paid', async ({
  page,
  store,
}) => {
  const daAna = await StoredCart.ofCustomer(store, ANA);
  await daAna.add(PICANHA, 2);
  await daAna.buy();
  await loggedIn(page, store);
  await store.answer({ path: '/loja/cliente/index', status: 503 });
  await page.goto(`${store.web}/minha-conta`);
  await expect(page.getByText('Ana Souza').first()).toBeVisible();
  // A late question would come after the last requests. Without this wait the check for its
  // absence could pass too early.
  await page.waitForLoadState('networkidle');
  await expect(page.getByText(PERGUNTA)).toBeHidden();
  expect(await daAna.lines()).toEqual({ [PICANHA]: 2 });
});

test('two tabs fill one cart in turn, each before it has read what the other has put in', async ({
  context,
  page,
  cart,
  store,
}) => {
  await cart.add(BANANA, 2);
  const tabs = [page, await context.newPage()];
  const mais = { name: /(Adicionar|Aumentar.*) Banana Prata/ };
  for (const tab of tabs) {
    await tab.goto(`${store.web}/carrinho`);
    await expect(tab.getByRole('button', mais)).toBeVisible();
  }
  // The delay begins only when both tabs show their button. From then on a full read of the cart
  // takes at least 700 ms, so a tab may be pressed while it still shows an old amount.
  await store.answer({ path: '/carrinhos/itens-completo', delay: 700, times: 99 });
  // The tabs take turns as 0, 1, 0, 1, 0, 1, three presses each. With the 2 at the start this
  // makes 8; a press that counted from an outdated amount would end lower.
  for (let i = 0; i < 6; i++) {
    const tab = tabs[i % 2];
    await tab.bringToFront();
    // The wait starts before the click, as a quick answer could otherwise be over before anyone
    // listens for it.
    const resposta = tab.waitForResponse(/atualizar_item/);
    await tab.getByRole('button', mais).click();
    await resposta;
  }
  expect(await cart.lines()).toEqual({ [BANANA]: 8 });
  for (const tab of tabs) {
    await tab.bringToFront();
    await expect(tab.locator('orv-spin output')).toHaveText('8');
    await expect(tab.locator('orv-resume')).toContainText('8 itens');
  }
});
