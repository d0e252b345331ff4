import { ANA, expect, login, PICANHA, StoredCart, test } from './cart.ts';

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
  await expect(page).not.toHaveURL(/login/);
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
  await page
    .locator('orv-card-produto-lista-wide', { hasText: 'Vinho Tinto' })
    .getByRole('button', { name: 'Diminuir' })
    .click();
  await expect(page.getByText('Taça de Vidro')).toBeHidden();
});
