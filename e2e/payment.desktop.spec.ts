/*
 * Drives the checkout in the wide layout, from the cart's summary over delivery and payment to the
 * finished order. Before each test Ana's stored cart gets one PICANHA and three BANANA, and she is
 * logged in. Tests about payment then call buy() on that cart before they open the payment page,
 * as they don't walk through the summary. Failures and changes from elsewhere are staged with
 * page.route or with direct calls to the store, and have to be in place before the click that
 * meets them.
 */
import {
  ANA,
  BANANA,
  DESKTOP,
  expect,
  expectNoAxeViolations,
  FILIAL,
  loggedIn,
  PICANHA,
  StoredCart,
  test,
  tokenOf,
} from './cart.ts';

test.use(DESKTOP);

test.beforeEach(async ({ page, store }) => {
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(PICANHA);
  await cart.add(BANANA, 3);
  await loggedIn(page, store);
});

test('the cart is looked over once more before its delivery is chosen', async ({ page, store }) => {
  const continuar = page.getByRole('button', { name: 'Finalizar Compra' });
  // Removing takes two clicks: the button of the line itself, then "Remover item", which confirms
  // it.
  const remover = async (produto: string) => {
    await page
      .getByRole('button', { name: `Remover ${produto}` })
      .last()
      .click();
    await page.getByRole('button', { name: 'Remover item' }).click();
  };
  // Each request for the items gets a 400 as long as this route stands, so the page has nothing to
  // show but its retry button. The route must exist before the page is opened.
  await page.route('**/itens-completo', (route) => route.fulfill({ status: 400, json: {} }));
  await page.goto(`${store.web}/resumo-compra`);
  const repetir = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(repetir).toBeVisible();
  // Comes before the retry, which would otherwise run into the same 400.
  await page.unrouteAll();
  await repetir.click();
  await expect(page.getByText('Banana Prata')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-resumo-compra-container');
  await continuar.click();
  await expect(page).toHaveURL(/\/entrega-retirada/);
  await page.goBack();

  await remover('Picanha Bovina');
  // Who doesn't see the line go hears it, and goes on with the next.
  await expect(page.getByRole('status').getByText('Picanha Bovina saiu')).toBeAttached();
  // The removed line had the focus within it. It must move to the line that is left, or someone on
  // the keyboard would start again from the top of the page.
  await expect(page.getByRole('link', { name: 'Banana Prata' })).toBeFocused();
  await expect(page.getByText('para a compra mínima de')).toBeVisible();
  await expect(continuar).toBeDisabled();
  // This empties the cart, and the page then has to offer a way back to the shop.
  await remover('Banana Prata');
  await page.getByRole('button', { name: 'Continuar Comprando' }).click();
  await expect(page).toHaveURL(/\/(loja|home)$/);
});

test('a refused card gives way to another, and the questions are asked once', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).buy();
  await page.goto(`${store.web}/pagamento`);
  const concluir = page.getByRole('button', { name: 'Concluir Compra' });
  // Chooses a saved card by its last digits, gives its CVV and tries to buy. The digits go to the
  // keyboard and not to a named field, so they arrive only if the page has moved the focus there
  // itself; hence the check before typing.
  const usarCartao = async (final: string) => {
    await page.getByRole('button', { name: `**** ${final}` }).click();
    await expect(concluir).toBeDisabled();
    // However many cards stand above it.
    await expect(page.getByLabel('CVV*')).toBeFocused();
    await page.keyboard.type('123');
    await concluir.click();
  };
  // Pressed with no way to pay chosen: the button is enabled, and a message explains what is
  // missing.
  await concluir.click();
  await expect(page.getByText('Você não selecionou a forma de pagamento!')).toBeVisible();
  await page.keyboard.press('Escape');

  const novoCartao = page.getByRole('button', { name: 'novo cartão' });
  // Enter instead of a click, because this is about the focus: it goes into the form's first
  // field, and on cancelling back to the button that opened the form.
  await novoCartao.press('Enter');
  await expect(page.getByLabel('NÚMERO DO CARTÃO*')).toBeFocused();
  await page.getByRole('button', { name: 'Cancelar' }).press('Enter');
  await expect(novoCartao).toBeFocused();

  // The refused card. The store's question is answered in this round only; the second round below
  // has no step for it, so a repeated question would keep the test from reaching the finished
  // order.
  await usarCartao('0002');
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(page.getByText('Pagamento não autorizado')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-pagamento-desktop');
  // The first card charges interest, the other one doesn't.
  const total = page.locator('orv-card-detalhes-cobranca .total strong');
  // The difference to the 93,77 of the second card is 1,87 of interest. The sum must fall back
  // when the card is changed, and not keep the charge of the refused one.
  await expect(total).toHaveText('R$ 95,64');
  await usarCartao('4242');
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(total).toHaveText('R$ 93,77');
});

test('a purchase that is cancelled elsewhere leads from its wallet to the cart', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).buy();
  await page.goto(`${store.web}/pagamento`);
  await page.getByRole('tab', { name: 'Carteira Digital' }).click();
  await page.getByRole('button', { name: 'PIX' }).click();
  await page.getByRole('button', { name: 'Concluir Compra' }).click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();

  // The test speaks to the store as Ana herself, as another device of hers would.
  const headers = { Authorization: `Bearer ${await tokenOf(store, ANA)}` };
  // Holds back the page's own request to cancel the payment, deletes the purchase in the store
  // first, and only then lets the request go on. It so reaches a purchase that is already gone.
  // The purchase's id is the last part of the request's address.
  await page.route('**/cancelar-pagamento/**', async (route) => {
    const compraId = route.request().url().split('/').pop();
    await fetch(`${store.phone}${FILIAL}/loja/compras/delete/${compraId}`, {
      method: 'POST',
      headers,
    });
    await route.continue();
  });
  await page.getByRole('button', { name: 'Alterar Forma de Pagamento' }).click();
  await page.getByRole('button', { name: 'Sim' }).click();
  // Waiting for this message has to come first: the count of alerts below is read once, without
  // retrying, and would be zero simply for being early.
  await expect(page.getByText('Esta compra foi cancelada')).toBeVisible();
  // What the branch says to the wallet's cancelling is of no interest any more.
  expect(await page.getByRole('alert').count()).toBe(0);
  await expect(page).toHaveURL(/\/resumo-compra$/);
});

test('whoever goes on shopping instead of paying can step back from there', async ({
  page,
  store,
}) => {
  // Opened first so that the history holds a page from before the purchase. Going back from the
  // shop must land here, which shows that the payment page was not left in between.
  await page.goto(`${store.web}/ofertas`);
  await (await StoredCart.ofCustomer(store, ANA)).buy();
  await page.goto(`${store.web}/pagamento`);
  await page.getByRole('button', { name: 'Continuar comprando' }).click();
  await page.getByRole('button', { name: 'Sim, desejo voltar!' }).click();
  await expect(page).toHaveURL(/\/(loja|home)$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/ofertas$/);
});

test('with large letters of the browser the page of one column takes the place of the wide one', async ({
  page,
  store,
}) => {
  // The font size can't be set through Playwright's own page, so it goes through a DevTools
  // session, which Chromium alone offers. 32 is double the usual 16 pixels, and it is set before
  // the page is opened.
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  await page.goto(`${store.web}/entrega-retirada`);
  await page.getByText('Trabalho').click();
  await expect(page.locator('orv-screen-title h1')).toBeVisible();
  await (await StoredCart.ofCustomer(store, ANA)).buy();
  await page.goto(`${store.web}/pagamento`);
  await page.getByRole('button', { name: 'Escolher uma forma de pagamento' }).click();
  await page.getByRole('button', { name: '**** 4242' }).click();
  // In this layout the way to pay is chosen on a page of its own, and confirming leads back to the
  // payment.
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);

  // Both answers to a question can be reached in a narrow one.
  await page.setViewportSize({ width: 390, height: 800 });
  await page.goto(`${store.web}/resumo-compra`);
  await page.getByRole('button', { name: 'Agora não' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
});
