/*
 * Drives a wide window through payment and cart review, and checks which discounts and gifts a
 * bill shows and when they leave it. Stored carts are filled before the page opens, so the screen
 * loads with their lines in place. Failures and made-up credits are set up just before the page
 * that reads them. The checks then follow the screen, and once also the log of what the store
 * received.
 */
import { ANA, DESKTOP, expect, loggedIn, login, PICANHA, StoredCart, test } from './cart.ts';

test.use(DESKTOP);

/** Members of the loyalty programme pay less for it. */
const CAFE = 4301;
/** Two of them bring a glass. */
const VINHO = 6501;
const MERCEARIA = 'mercearia@loja.localhost';
const ENDERECO_DA_MERCEARIA = 2004;

test('a company gets its invoice, and what could not be read at first is taken off in time', async ({
  page,
  store,
}) => {
  const carrinho = await StoredCart.ofCustomer(store, MERCEARIA);
  await carrinho.add(CAFE, 3);
  await carrinho.add(PICANHA);
  await carrinho.buy(ENDERECO_DA_MERCEARIA);
  await page.goto(`${store.web}/login`);
  await login(page, MERCEARIA);
  // Leaving the login page is the sign that the login went through. Opening the next address
  // before that could cut it off.
  await expect(page).not.toHaveURL(/login/);
  // Set after the login and before the payment page opens, so it is this page that meets the
  // error. The loyalty discount awaited below must show up in spite of it.
  await store.answer({ path: 'verificarOfertas', status: 500 });
  await page.goto(`${store.web}/pagamento`);
  await page.getByText('Nota Fiscal').click();
  await page.getByRole('tab', { name: 'Pagar na entrega' }).click();
  await page.getByRole('button', { name: 'Cartão de Débito' }).click();
  await expect(page.getByText('Desconto por Fidelidade')).toBeVisible();
  await page.getByRole('button', { name: 'Concluir Compra' }).click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  const pedido = (await store.log()).find(({ path }) => path.includes('/compras/processo/'));
  // Only this field is compared; the rest of the order may hold anything. If no such request was
  // logged, the body is undefined and the check fails here.
  expect(pedido?.body).toMatchObject({ tipo_fiscal: 'NF' });
});

test('the review of a cart tells what the branch takes off, and a gift goes with what brought it', async ({
  page,
  store,
}) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 5);
  await carrinho.add(VINHO, 2);
  await page.goto(`${store.web}/login`);
  await login(page);
  await expect(page).not.toHaveURL(/login/);
  await page.goto(`${store.web}/resumo-compra`);
  await expect(page.getByText('Descontos')).toBeVisible();
  await expect(page.getByText('Taça de Vidro')).toBeVisible();
  // The wine goes from two bottles to one, which no longer earns the glass, so the gift has to
  // leave the list without a press of its own.
  await page
    .locator('orv-card-produto-lista-wide', { hasText: 'Vinho Tinto' })
    .getByRole('button', { name: 'Diminuir' })
    .click();
  await expect(page.getByText('Taça de Vidro')).toBeHidden();
});

test('what is used up elsewhere while paying is off the bill after the refusal', async ({
  page,
  store,
}) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 2);
  await carrinho.buy();
  await loggedIn(page, store);
  const cupom = { id: 1, valor: 10, codigo: 'GASTO', observacoes: 'Gasto na loja' };
  // These two answers are given in the browser and never reach the store, so the page offers a
  // coupon and a balance that the store did not hand out.
  await page.route('**/cupom_credito/disponiveis', (route) =>
    route.fulfill({ json: { success: true, data: [cupom] } }),
  );
  await page.route('**/cashback/saldo', (route) =>
    route.fulfill({ json: { success: true, saldo: { saldo: 60 } } }),
  );
  await page.goto(`${store.web}/pagamento`);
  await page.getByRole('tab', { name: 'Pagar na entrega' }).click();
  await page.getByRole('button', { name: 'Cartão de Débito' }).click();
  await page.getByRole('checkbox', { name: 'Este cupom' }).press('Space');
  const cashback = page.locator('orv-card-cashback-desktop');
  await cashback.getByRole('switch').press('Space');
  await cashback.getByRole('textbox').fill('60,00');
  await cashback.getByRole('button', { name: 'Ativar' }).click();
  const total = page.locator('orv-card-detalhes-cobranca .total strong');
  // This is 32,50 below the 130,56 awaited after the refusal. Coupon and cashback together take
  // off that much, although 60,00 was typed for the cashback alone.
  await expect(total).toHaveText('R$ 98,06');

  // From here on the page reads coupons and balance from the store itself. This has to come before
  // the first press on the button, which is the one refused.
  await page.unrouteAll();
  const concluir = page.getByRole('button', { name: 'Concluir Compra' });
  await concluir.click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(total).toHaveText('R$ 130,56');
  // The questions about substitutes were answered with the first press, so the second one leads
  // straight to the finished purchase.
  await concluir.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(total).toHaveText('R$ 130,56');
});
