/*
 * Presses, empties and reloads the cart as an impatient customer would, and compares the screen
 * with the stored cart. The screen shows a new quantity before the store has answered, so many
 * tests slow down or refuse an answer to look at the time in between. Such an answer has to be set
 * up before the press it is meant for. Stored lines are mostly polled, because they may change
 * later than the screen.
 */
import type { Page } from '@playwright/test';
import {
  ANA,
  BANANA,
  expect,
  expectNoAxeViolations,
  expectNothingCovered,
  IOGURTE,
  login,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';

const line = (page: Page, name: string) =>
  page.locator('orv-card-produto-lista').filter({ hasText: name });
const quantity = (page: Page, name: string) => line(page, name).getByRole('status');
/**
 * Finds the button by either of its labels, so it works for a first unit and for more.
 */
const more = (page: Page, name: string) =>
  line(page, name).getByRole('button', { name: new RegExp(`(Adicionar|Aumentar.*) ${name}`) });

test('quick presses on two products arrive, whatever the answers take', async ({
  page,
  cart,
  store,
}) => {
  await cart.add(BANANA);
  await cart.add(IOGURTE);
  await page.goto('/carrinho');
  // Only the first answer is slow. Later ones may overtake it, and when it comes at last it must
  // not bring an old quantity back.
  await store.answer({ path: 'atualizar_item', delay: 1500, times: 1 });

  for (let i = 0; i < 4; i++) {
    await more(page, 'Banana Prata').click();
    await more(page, 'Iogurte Grego').click();
  }
  // One unit was there and four presses were made, so each product shows 5 without waiting for the
  // slow answer.
  await expect(quantity(page, 'Banana Prata')).toHaveText('5');
  await expect(quantity(page, 'Iogurte Grego')).toHaveText('5');
  // Long enough for the presses to settle, yet shorter than the 1500 ms of the held answer.
  await page.waitForTimeout(500);
  // The first answer is still on its way.
  await more(page, 'Banana Prata').click();

  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 6, [IOGURTE]: 5 });
  // 6 bananas and 5 yogurts: the summary counts units.
  await expect(page.locator('orv-resume')).toContainText('11 itens');
  await expect(quantity(page, 'Banana Prata')).toHaveText('6');
});

test('a refused press shows what the cart holds, and the next one counts from there', async ({
  page,
  cart,
  store,
}) => {
  await cart.add(BANANA, 2);
  await page.goto('/carrinho');
  // The delay leaves a second in which the refused quantity can be seen before it is taken back.
  await store.answer({
    path: 'atualizar_item',
    status: 400,
    body: { message: 'Produto em falta', error: 'Produto em falta' },
    delay: 1000,
  });
  await more(page, 'Banana Prata').click();
  await expect(quantity(page, 'Banana Prata')).toHaveText('3');
  await expect(page.getByText('Produto em falta')).toBeVisible();
  await expect(quantity(page, 'Banana Prata')).toHaveText('2');
  await more(page, 'Banana Prata').click();
  // Counted from the 2 that the cart holds. Had the refused press still counted, this would be 4.
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 3 });
});

test('at its limit "+" says why it does nothing; it can still be reached', async ({
  page,
  cart,
}) => {
  // One below the limit of 24: the first Enter reaches it and the second one asks for too much.
  await cart.add(BANANA, 23);
  await page.goto('/carrinho');
  // The keyboard is used because a click would wait for the button to be enabled. A natively
  // disabled button would ignore the second Enter, and no reason would be shown.
  await more(page, 'Banana Prata').focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expect(page.getByText('A quantidade máxima é de 24 unidades')).toBeVisible();
  await expect(more(page, 'Banana Prata')).toBeFocused();
  await expect(more(page, 'Banana Prata')).toBeDisabled();
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 24 });
});

test('a new line keeps the focus when the first answer comes', async ({ page, cart, store }) => {
  await page.goto('/mais-vendidos');
  // Set once the list has loaded, so that it holds back the answer to the first product and the
  // cart opens with a line not yet confirmed.
  await store.answer({ path: 'atualizar_item', delay: 2000 });
  await page.getByRole('button', { name: /(Adicionar|Aumentar.*) Banana Prata/ }).click();
  await page.getByRole('button', { name: 'Carrinho' }).click();
  await more(page, 'Banana Prata').focus();
  await page.keyboard.press('Enter');
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 2 });
  // The focus is not set again. This press counts only if the button was kept, and not replaced,
  // when the answer came.
  await page.keyboard.press('Enter');
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 3 });
});

test('however large the letters, a spinner covers no price', async ({ page, cart }) => {
  // Two digits make the spinners wider than a single unit would.
  for (const id of [BANANA, PICANHA, IOGURTE]) await cart.add(id, 12);
  await page.goto('/carrinho');
  await expect(line(page, 'Iogurte Grego')).toBeVisible();
  await expectNothingCovered(page.locator('orv-card-produto-lista'));
});

/** How far around its middle a press reaches each button. */
const reaches = (buttons: HTMLElement[]) =>
  buttons.map((button) => {
    const { left, top, width, height } = button.getBoundingClientRect();
    // Walks away from the middle one pixel at a time until the press would land on something else,
    // and gives up at 99.
    const reach = (x: number, y: number) => {
      let far = 0;
      const takes = () =>
        document.elementFromPoint(left + width / 2 + x * far, top + height / 2 + y * far);
      // An icon inside the button counts as the button. Outside the window there is no element at
      // all, which ends the walk as well.
      while (far < 99 && button.contains(takes())) far++;
      return far;
    };
    // The narrower direction decides: 22 to each side and 30 up and down gives min(44, 60) = 44.
    return Math.min(reach(-1, 0) + reach(1, 0), reach(0, -1) + reach(0, 1));
  });

test('a finger finds each control of a line, and quantities cover no picture', async ({
  page,
  cart,
}) => {
  for (const id of [BANANA, PICANHA, IOGURTE]) await cart.add(id, 2);
  await page.goto('/carrinho');
  // Without this wait there might be no buttons yet, and the smallest of none is Infinity, which
  // would pass.
  await expect(line(page, 'Iogurte Grego')).toBeVisible();
  const buttons = page.locator('orv-card-produto-lista').getByRole('button');
  // A button outside the window reaches 0 and fails, so the three lines have to fit on the screen.
  expect(Math.min(...(await buttons.evaluateAll(reaches)))).toBeGreaterThanOrEqual(44);

  for (const [address, tile] of [
    ['mais-vendidos', 'orv-card-produto'],
    ['busca', 'orv-card-produto-mini'],
  ]) {
    await page.goto(`/${address}`);
    const banana = page.locator(tile).filter({ hasText: 'Banana Prata' }).first();
    // The spinner has to show its quantity before it is measured.
    await expect(banana.getByRole('status')).toHaveText('2');
    const [height, gap] = await banana.evaluate((tile) => {
      const [picture, spin] = ['.picture', 'orv-spin'].map(
        (part) => tile.querySelector(part)?.getBoundingClientRect() ?? new DOMRect(),
      );
      // The space between the two: a picture ending at 180 and a spinner starting at 184 leave 4,
      // and an overlap is negative.
      return [picture.height, spin.top - picture.bottom];
    });
    // A picture that was not found is measured as an empty rectangle at the top, which would pass
    // the check of the gap. Its height of 0 fails here.
    expect(height).toBeGreaterThan(35);
    expect(gap).toBeGreaterThanOrEqual(0);
  }
});

test('the last line takes a note above the summary, and goes after a question', async ({
  page,
  cart,
}) => {
  // The product under test is added last, to stand at the end of the list and nearest to the
  // summary.
  for (const id of [BANANA, IOGURTE, 3102, 5101, PICANHA]) await cart.add(id);
  await page.goto('/carrinho');
  const picanha = line(page, 'Picanha');
  await picanha.getByRole('button', { name: 'Adicionar Observação' }).click();
  await page.getByPlaceholder('Como você deseja receber').fill('Sem gordura');
  // The wait begins before the press, as a quick answer could otherwise be missed. It is awaited
  // before the reload so that the note is stored by then.
  const saved = page.waitForResponse(/atualizar_item/);
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await saved;
  await page.reload();
  await expect(picanha).toContainText('Sem gordura');

  await picanha.getByRole('button', { name: 'Remover Picanha' }).first().click();
  await page.getByRole('button', { name: 'Remover item' }).click();
  await expect(picanha).toBeHidden();
  await expect.poll(() => cart.lines()).not.toHaveProperty(String(PICANHA));
});

test('below the minimum order the cart says what is missing; above it, it can be bought', async ({
  page,
  cart,
}) => {
  await cart.add(IOGURTE, 7);
  await page.goto('/carrinho');
  // The amount is formatted as currency, and \s also takes a non-breaking space after "R$".
  await expect(page.getByRole('status').filter({ hasText: 'Faltam' })).toHaveText(
    /Faltam R\$\s\d+,\d\d para a compra mínima de R\$\s30,00/,
  );
  await expectNoAxeViolations(page, 'orv-carrinho-container');
  await page.getByRole('button', { name: 'Continuar Comprando' }).click();
  await expect(page).toHaveURL(/\/loja$/);

  // Added in the stored cart while the page shows the shop, so going back has to read the cart
  // afresh.
  await cart.add(PICANHA);
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Finalizar Compra' })).toBeVisible();
  await expect(page.getByText('Faltam')).toBeHidden();
});

test('the cart is emptied after a question, and begins again with a suggestion', async ({
  page,
  cart,
}) => {
  await cart.add(PICANHA);
  await page.goto('/carrinho');
  await page.getByRole('button', { name: 'Limpar carrinho' }).click();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  // Cancelling must leave the cart as it was, so the line is looked for once the dialog is gone.
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(line(page, 'Picanha')).toBeVisible();

  await page.getByRole('button', { name: 'Limpar carrinho' }).click();
  // The button in the page has the same name, so the search is kept to the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Limpar carrinho' }).click();
  await expect(page.getByText('Seu carrinho está vazio.')).toBeVisible();
  await expect.poll(() => cart.lines()).toEqual({});

  await page.getByRole('button', { name: /(Adicionar|Aumentar.*) Banana Prata/ }).click();
  await expect(line(page, 'Banana Prata')).toBeVisible();
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 1 });
});

// Both ways must end alike. With an old cart the customer is asked first and deletes it; without
// one there is no question.
for (const hasOldCart of [false, true]) {
  test(`a visitor who logs in to buy goes on to the review with the same cart (an old one: ${hasOldCart})`, async ({
    page,
    cart,
    store,
  }) => {
    const daAna = await StoredCart.ofCustomer(store, ANA);
    if (hasOldCart) await daAna.add(BANANA);
    await cart.add(PICANHA);
    await page.goto('/carrinho');
    await page.getByRole('button', { name: 'Finalizar Compra' }).click();
    await page.getByRole('button', { name: 'Fazer login' }).click();
    await login(page);
    if (hasOldCart) await page.getByRole('button', { name: 'Excluir' }).click();
    await expect(page).toHaveURL(/\/resumo-compra$/);
    // The visitor's product has moved to the customer's cart, and the old banana is not mixed in.
    await expect.poll(() => daAna.lines()).toEqual({ [PICANHA]: 1 });
    await page.goBack();
    // Going back skips the login, which has no purpose any more.
    await expect(page).toHaveURL(/\/carrinho$/);
  });
}

test('the total has placeholders until it is known', async ({ page, store }) => {
  await page.goto('/mais-vendidos');
  const adicionar = page
    .getByRole('button', { name: /(Adicionar|Aumentar.*) Banana Prata/ })
    .first();
  await expect(adicionar).toBeVisible();
  // Set after the list is on the screen, so that only the requests for the cart are slow. It
  // covers several, since one slow answer would not do if the cart is read more than once.
  await store.answer({ path: '/loja/carrinhos', delay: 1000, times: 9 });
  await adicionar.click();
  await page.getByRole('button', { name: 'Carrinho' }).click();
  await expect(line(page, 'Banana Prata')).toBeVisible();
  const total = page.locator('orv-resume');
  // Has to be seen within the delay, while the line is there and the total is not.
  await expect(total.locator('[aria-busy]')).toBeVisible();
  await expect(total).toHaveText('');
  await expect(total).toContainText('1 item');
});

test('a press right before a reload counts', async ({ page, cart }) => {
  await cart.add(BANANA);
  await page.goto('/carrinho');
  await more(page, 'Banana Prata').click();
  // Nothing is awaited after the press on purpose: the quantity has to survive although the page
  // goes away at once.
  await page.reload();
  await expect(quantity(page, 'Banana Prata')).toHaveText('2');
  // The reloaded page already shows 2, so a single reading of the store is enough.
  expect(await cart.lines()).toEqual({ [BANANA]: 2 });
});
