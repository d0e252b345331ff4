/*
 * Drives the recipe pages in a browser and checks the result both on screen and in the customer's
 * stored cart. The first test goes from the list to a recipe and on to the cart, then through
 * recipes that have nothing for sale or need products replaced. The second breaks the request that
 * puts the ingredients into the cart, in two ways. Failures are ordered before the step that meets
 * them. Locators look for their element anew on every use, so one such as dialog serves several
 * pages.
 */
import { ANA, loggedIn, StoredCart } from './cart.ts';
import { breakNext, expect, expectNoAxeViolations, test } from './test.ts';

/** Each customer may have three. */
const MEL = 4410;

test('a recipe is found, looked at, and bought as a whole', async ({ page, store }) => {
  await loggedIn(page, store);
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(1101);
  await cart.add(MEL);

  // Ordered before the list opens, so that scrolling on to the second page fails and the retry
  // button has to bring it.
  await store.answer({ path: 'receitas?page=2', status: 500 });
  await page.goto('/receitas');
  const cards = page.locator('orv-receita-card');
  await expect(cards).toHaveCount(8);
  await expectNoAxeViolations(page);
  // The wheel turns where the pointer is, so the pointer must stand over the list first.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 3000);
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  // One turn of the wheel may come before the list has grown, so the block scrolls again until 11
  // cards have joined the first 8.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(cards).toHaveCount(19, { timeout: 500 });
  }).toPass();

  await page.getByRole('link', { name: /Macarronada/ }).click();
  await expect(page.getByRole('heading', { name: 'Modo de Preparo' })).toBeVisible();
  await expectNoAxeViolations(page);
  await page.getByRole('button', { name: 'Comprar todos ingredientes' }).click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('Ingredientes adicionados ao carrinho!');
  // The quantity from before must still be 1; toMatchObject lets the cart hold further lines.
  expect(await cart.lines()).toMatchObject({ 1101: 1 });
  await dialog.getByRole('button', { name: 'Finalizar compra' }).click();
  await expect(page).toHaveURL(/\/carrinho$/);

  // Nothing of it is for sale.
  await page.goto('/receita/7005');
  await expect(page.getByRole('heading', { name: 'Modo de Preparo' })).toBeVisible();
  await expect(page.getByRole('button', { name: /ngredientes/ })).toHaveCount(0);

  await store.answer({ path: 'receitas/7006', status: 500 });
  await page.goto('/receita/7006/bacalhau');
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await page.getByRole('button', { name: 'Lista de Ingredientes' }).click();
  const ingredients = page.locator('orv-ingredientes-receitas-container');
  await ingredients.getByRole('button', { name: 'Comprar todos ingredientes' }).click();
  await expect(page).toHaveURL(/substituir-produto/);

  // Of the honey one is in the cart, and two take the place of the fish.
  await page.getByRole('button', { name: 'Substituir produtos' }).click();
  const busca = page.getByRole('textbox', { name: 'Procure por outro produto' });
  const mel = page.locator('orv-card-produto-substituir').filter({ hasText: 'Mel Silvestre' });
  const mais = mel.getByRole('button', { name: /^(Adicionar|Aumentar)/ });
  await busca.fill('Mel Silvestre');
  await mais.click();
  await expect(mel.getByLabel('Quantidade do produto')).toHaveText('2');
  // One in the cart and two chosen here make 3, the limit, so the button refuses more.
  await expect(mais).toHaveAttribute('aria-disabled', 'true');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await busca.fill('Mel Silvestre');
  await expect(mel).toContainText('Limite atingido');
  for (const passo of ['2 de 3', '3 de 3']) {
    await expect(page.getByText(passo)).toBeVisible();
    await page.getByRole('button', { name: 'Pular' }).click();
  }
  await expect(dialog).toContainText('Ingredientes adicionados ao carrinho!');
  expect(await cart.lines()).toMatchObject({ [MEL]: 3 });
});

test('what a recipe has put into the cart is told as it stands after a lost answer', async ({
  page,
  store,
}) => {
  await loggedIn(page, store);
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(MEL);
  const lose = (isHeard: boolean) => breakNext(page, '**/incluir_lista_ingredientes', isHeard);
  const comprar = page.getByRole('button', { name: 'Comprar todos ingredientes' });
  const dialog = page.getByRole('dialog');

  await lose(false);
  await page.goto('/receita/7002/receita');
  await comprar.click();
  await expect(page.getByRole('alert').filter({ hasText: 'tentar novamente' })).toBeVisible();
  await page.getByRole('button', { name: 'Lista de Ingredientes' }).click();
  await page.getByRole('button', { name: /Aumentar.* Cenoura/ }).click();
  // Honey and carrot are the two lines: nothing else of the recipe was stored.
  await expect.poll(async () => Object.keys(await cart.lines())).toHaveLength(2);
  // Without this wait the check for a hidden dialog could pass before a late answer opens one.
  await page.waitForLoadState('networkidle');
  await expect(dialog).toBeHidden();

  // This time the purchase counts although its answer is lost: the page goes on to the three
  // products to replace, and going back tells of success.
  await lose(true);
  await page.goto('/receita/7006/bacalhau');
  await comprar.click();
  await expect(page).toHaveURL(/substituir-produto/);
  await expect(page.locator('orv-card-produto-substituir')).toHaveCount(3);
  await page.goBack();
  await expect(dialog).toContainText('Ingredientes adicionados ao carrinho!');
});
