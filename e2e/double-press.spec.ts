/*
 * Presses a button twice in quick succession and checks that the effect comes once: in the changes
 * the store has logged, in the history index, or in the step on show. The tests that loop over
 * PAUSES repeat one flow at each pause, so a round has to end on the page where the next begins.
 * pressTwice returns only after the button has gone and a further second has passed, so what is
 * read after it includes what the second press set off.
 */
import type { Page } from '@playwright/test';
import { ANA, BANANA, loggedIn, PICANHA, revisar, StoredCart } from './cart.ts';
import { expect, type LocalStore, test } from './test.ts';

// Pages move as they do for customers: the second press may meet one that is coming in.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

/** Milliseconds between the presses. */
const PAUSES = [0, 30, 120, 250];

/**
 * During a transition two pages can match, the one leaving and the one coming in. That is why
 * press takes the last button: a strict locator would throw on two.
 */
const inView = (page: Page) => page.locator('.ion-page:not(.ion-page-hidden)');
const press = (page: Page, name: string | RegExp) =>
  inView(page).getByRole('button', { name }).last().click();

/** What the browser has: the address, and how many pages lie behind it. */
const place = (page: Page) =>
  page.evaluate(() => {
    // The index counts from zero, so "1 /receita/7003" means that exactly one entry lies behind
    // the recipe. One step back too many, or a page opened twice, changes the string.
    const { navigation } = window as unknown as { navigation: { currentEntry: { index: number } } };
    return `${navigation.currentEntry.index} ${location.pathname}`;
  });

/** How often the cart has been changed. */
const changes = async (store: LocalStore) =>
  (await store.log()).filter(({ path }) => path.includes('atualizar_varios')).length;

/** As an old phone does it, whose customer is in a hurry. */
async function pressTwice(page: Page, name: string, pause: number) {
  const button = inView(page).getByRole('button', { name }).last();
  await expect(button).toBeEnabled();
  await button.hover();
  const phone = await page.context().newCDPSession(page);
  // Set after the wait and the hover, so that only the presses and what follows them run slowly.
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 5 });
  for (const clickCount of [1, 2]) {
    // Raw mouse events hit whatever is under the pointer at that moment. A click on the locator
    // would look for the button again and wait for it, and could not land on the page coming in.
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    if (clickCount === 1) await new Promise((resolve) => setTimeout(resolve, pause));
  }
  await expect(button).toBeHidden();
  await phone.detach();
  // What a second press would begin is there by then.
  await page.waitForTimeout(1000);
}

test.beforeEach(async ({ page, store }) => {
  await loggedIn(page, store);
});

test('a substitute is bought once, and leads one page back', async ({ page, store }) => {
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(BANANA);
  await page.goto('/receitas');
  await page.goto('/receita/7003');
  for (const pause of PAUSES) {
    await press(page, 'Comprar todos ingredientes');
    await page.getByRole('button', { name: 'Sim, desejo' }).click();
    await press(page, /^(Adicionar|Aumentar)/);
    // Read after the product is chosen, so that only what Confirmar causes is counted. The log
    // grows with each round, hence a difference and not a total.
    const before = await changes(store);
    await pressTwice(page, 'Confirmar', pause);
    expect(await changes(store)).toBe(before + 1);
    expect(await place(page)).toBe('1 /receita/7003');
    await page.getByRole('button', { name: 'Fechar', exact: true }).click();
  }
});

test('each missing product is asked about, and the next one is not passed over', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(BANANA);
  await page.goto('/receita/7006');
  await press(page, 'Comprar todos ingredientes');
  // Without a pause, which a busy machine would make longer than that of any finger.
  const pressAtOnce = async (name: string) => {
    await inView(page).getByRole('button', { name }).hover();
    // All four events are issued before the first is answered, so no round trip to the browser
    // separates the presses.
    const events = [1, 2].flatMap((clickCount) => [
      page.mouse.down({ clickCount }),
      page.mouse.up({ clickCount }),
    ]);
    await Promise.all(events);
  };
  await pressAtOnce('Substituir produtos');
  for (const passo of [1, 2]) {
    // If the second press answered the next question too, the first pass would find "2 de 3" here,
    // and the second "3 de 3".
    await expect(inView(page).getByText(`${passo} de 3`)).toBeVisible();
    await press(page, /^(Adicionar|Aumentar)/);
    await pressAtOnce('Confirmar');
  }
  await expect(inView(page).getByText('3 de 3')).toBeVisible();
  // Two of the three questions are confirmed by now, and the cart must still be untouched.
  expect(await changes(store)).toBe(0);
});

test('filters lead back to their listing', async ({ page }) => {
  await page.goto('/departamentos');
  await press(page, 'Bebidas');
  for (const pause of PAUSES) {
    await press(page, /^Filtros/);
    await pressTwice(page, 'Aplicar', pause);
    expect(await place(page)).toBe('1 /departamentos/bebidas');
  }
});

test('the cart and its review lead one page on', async ({ page, store }) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
  await page.goto('/carrinho');
  for (const pause of PAUSES) {
    await pressTwice(page, 'Finalizar Compra', pause);
    expect(await place(page)).toBe('1 /resumo-compra');
    await page.goBack();
    await expect(inView(page).getByRole('button', { name: 'Finalizar Compra' })).toBeVisible();
    // The cart and the page being left can both match on the way back; the next round waits until
    // one remains.
    await expect(inView(page)).toHaveCount(1);
  }

  await revisar(page);
  const purchases = async () =>
    (await store.log()).filter(({ path }) => path.endsWith('compras/add'));
  await pressTwice(page, 'Realizar Pagamento', 120);
  expect(await place(page)).toBe('2 /pagamento');
  expect(await purchases()).toHaveLength(1);
});
