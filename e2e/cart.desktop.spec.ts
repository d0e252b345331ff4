/*
 * Checks the cart in a wide window: the summary beside a long list, and the choice between two
 * carts after a login. The visitor's cart and the customer's stored one are separate, and both are
 * read at the end to see which was kept. The checks for accessibility and covered parts run on the
 * loaded page, before anything is removed.
 */
import {
  ANA,
  BANANA,
  DESKTOP,
  expect,
  expectNoAxeViolations,
  expectNothingCovered,
  IOGURTE,
  login,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';

test.use(DESKTOP);

test('in a wide window the summary stays beside the list', async ({ page, cart, store }) => {
  // Seven lines make the list long, so that scrolling to the last one would carry away a summary
  // that does not stay put.
  for (const id of [BANANA, PICANHA, IOGURTE, 3102, 5101, 1113, 1201]) await cart.add(id);
  await page.goto(`${store.web}/carrinho`);
  const way = page.getByRole('button', { name: 'Finalizar Compra' });
  await page.locator('orv-card-produto-lista').last().scrollIntoViewIfNeeded();
  await expect(way).toBeInViewport();
  await expectNoAxeViolations(page, 'orv-carrinho-container');

  await page.getByRole('button', { name: 'Limpar' }).click();
  await page.getByRole('button', { name: 'Limpar carrinho' }).click();
  await expect(page.getByText('Navegue pelo nosso site')).toBeVisible();
  await expect.poll(() => cart.lines()).toEqual({});
});

test("of two carts the customer keeps one, can't leave before, and then goes on to buy", async ({
  page,
  cart,
  store,
}) => {
  const antigo = await StoredCart.ofCustomer(store, ANA);
  await antigo.add(IOGURTE, 4);
  await cart.add(PICANHA);
  await page.goto(`${store.web}/carrinho`);
  await page.getByRole('button', { name: 'Finalizar Compra' }).click();
  await page.getByRole('button', { name: 'Fazer login' }).click();
  await login(page);
  await page.getByRole('button', { name: 'Ver itens do carrinho antigo' }).click();

  await expect(page.getByText('Iogurte Grego')).toBeVisible();
  // Counts products and not units: the old cart holds four yogurts on one line.
  await expect(page.getByText('1 produtos')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-carrinho-antigo-container');
  await expectNothingCovered(page.locator('orv-card-produto-lista-wide'));
  // Going back opens the question instead of leaving. Escape closes it, and the customer has to be
  // on the same page still.
  await page.goBack();
  await expect(page.getByText('Você precisa decidir sobre seu carrinho')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page).toHaveURL(/carrinho-antigo$/);

  // The exact match minds capitals, which tells this button from "Manter carrinho" in the dialog
  // it opens.
  await page.getByRole('button', { name: 'Manter Carrinho', exact: true }).click();
  await page.getByRole('dialog', { name: 'Atenção!' }).getByText('Manter carrinho').click();
  await expect(page).toHaveURL(/\/resumo-compra$/);
  // The old cart was kept with its four units, and the visitor's was emptied rather than merged
  // into it.
  expect(await antigo.lines()).toEqual({ [IOGURTE]: 4 });
  expect(await cart.lines()).toEqual({});
});
