import {
  ANA,
  BANANA,
  expect,
  expectNoAxeViolations,
  login,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';

test.beforeEach(async ({ page, store }) => {
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(PICANHA);
  await cart.add(BANANA, 3);
  await page.goto(`${store.web}/login`);
  await login(page);
  await expect(page).not.toHaveURL(/login/);
});

test('the cart is looked over once more before its delivery is chosen', async ({ page, store }) => {
  const continuar = page.getByRole('button', { name: 'Finalizar Compra' });
  const remover = async (produto: string) => {
    await page
      .getByRole('button', { name: `Remover ${produto}` })
      .last()
      .click();
    await page.getByRole('button', { name: 'Remover item' }).click();
  };
  await page.route('**/itens-completo', (route) => route.fulfill({ status: 400, json: {} }));
  await page.goto(`${store.web}/resumo-compra`);
  const repetir = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(repetir).toBeVisible();
  await page.unrouteAll();
  await repetir.click();
  await expect(page.getByText('Banana Prata')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-resumo-compra-container');
  await continuar.click();
  await expect(page).toHaveURL(/\/entrega-retirada/);
  await page.goBack();

  await remover('Picanha Bovina');
  await expect(page.getByText('para a compra mínima de')).toBeVisible();
  await expect(continuar).toBeDisabled();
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
  const usarCartao = async (final: string) => {
    await page.getByRole('button', { name: `**** ${final}` }).click();
    await expect(concluir).toBeDisabled();
    await page.getByLabel('CVV*').fill('123');
    await concluir.click();
  };
  await concluir.click();
  await expect(page.getByText('Você não selecionou a forma de pagamento!')).toBeVisible();
  await page.keyboard.press('Escape');

  await usarCartao('0002');
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(page.getByText('Pagamento não autorizado')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-pagamento-desktop');
  const total = await page.locator('orv-card-detalhes-cobranca .total strong').innerText();
  await usarCartao('4242');
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(page.locator('orv-card-detalhes-cobranca .total strong')).toHaveText(total);
});
