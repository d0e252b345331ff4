/*
 * Tests the choice of a payment on the way to a finished order: new and saved cards, cash with a
 * promotional code, and the case where paying online is blocked. Before each test the customer's
 * purchase is begun in the store and the page for choosing a payment is opened, so a test starts
 * there with three PICANHA. The tests then differ in which form they use and how far they go: two
 * of them finish the order, the others stop once the payment is chosen.
 */
import { ANA, expect, expectNoAxeViolations, loggedIn, PICANHA, StoredCart, test } from './cart.ts';

test.beforeEach(async ({ page, store }) => {
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(PICANHA, 3);
  // The purchase has to exist before the page is opened, since the payment belongs to it and not
  // to the cart.
  await cart.buy();
  await loggedIn(page, store);
  await page.goto('/pagamento/forma-pagamento');
});

test('a new card pays, also where its brand can not be found and the page was reloaded', async ({
  page,
  store,
}) => {
  const adicionar = page.getByRole('button', { name: 'Adicionar novo cartão' });
  await adicionar.click();
  // The first press leads to the choice of a kind of card, and the button stays disabled until one
  // is chosen.
  await expect(adicionar).toBeDisabled();
  await page.getByRole('button', { name: 'Cartão de Crédito' }).click();
  await expectNoAxeViolations(page);
  await adicionar.click();
  await expect(page).toHaveURL(/\/pagamento\/cartao\/Pre$/);
  // The form has to come back from its address alone, without what the pages before it held in
  // memory.
  await page.reload();

  const numero = page.getByLabel('NÚMERO DO CARTÃO*');
  await numero.fill('378282246310005');
  await page.getByRole('button', { name: 'Adicionar outro cartão' }).click();
  await expect(numero).toHaveValue('');

  // The lookup of the brand fails after a second, while the other fields are being filled in. The
  // customer then has to choose the brand by hand.
  await store.answer({ path: 'tipo_pagamento', status: 500, delay: 1000 });
  await numero.fill('4111111111111111');
  await page.getByLabel('VALIDADE*').fill('0539');
  await page.getByLabel('CVV*').fill('123');
  await page.getByLabel('NOME IMPRESSO NO CARTÃO*').fill('ANA SOUZA');
  await page.getByLabel('CPF DO TITULAR*').fill('39053344705');
  await expect(page.getByText('selecione-a manualmente')).toBeVisible();
  await expectNoAxeViolations(page);
  const confirmar = page.getByRole('button', { name: 'Confirmar' });
  await confirmar.click();
  // All the other fields are filled, so the brand is the one field that may be marked, and the
  // form must not be sent without it.
  await expect(page.locator('[aria-invalid=true]')).toHaveCount(1);
  await page.getByRole('combobox', { name: 'BANDEIRA DO CARTÃO*' }).click();
  await page.getByRole('option', { name: 'Visa' }).click();
  await confirmar.click();
  await expect(page).toHaveURL(/\/pagamento$/);
});

test('a saved card pays, unless the store has given its brand up', async ({ page }) => {
  const confirmar = page.getByRole('button', { name: 'Confirmar' }).last();
  const cartao = (final: string) => page.getByRole('button', { name: `**** ${final}` });
  await page.getByRole('button', { name: 'ver mais' }).click();
  await expect(cartao('7731')).toBeDisabled();
  await page.getByRole('button', { name: 'Excluir cartão com final 7731' }).click();
  // Names match by substring unless told otherwise, and the button for card 7731 begins with the
  // same words.
  await page.getByRole('button', { name: 'Excluir cartão', exact: true }).click();
  await expect(cartao('7731')).toHaveCount(0);
  await cartao('1881').click();
  await expect(cartao('1881')).toHaveAttribute('aria-pressed', 'true');
  await expectNoAxeViolations(page);
  await confirmar.click();
  await expect(page).toHaveURL(/\/pagamento$/);

  await page.getByRole('button', { name: 'Alterar o número de parcelas' }).click();
  await page.getByRole('combobox').last().click();
  await page.getByRole('option', { name: /^4 x / }).click();
  await confirmar.click();
  // The same text is looked for twice: on the payment page, and on the page of the finished order,
  // which must keep the four instalments.
  const parcelas = page.getByText(/^4x de R\$\s66,85 com juros de 1.99% a.m.$/);
  await expect(parcelas).toBeVisible();
  await page.getByRole('button', { name: 'Finalizar Compra' }).last().click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await page.locator('input[autocomplete=cc-csc]').fill('123');
  await confirmar.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(parcelas).toBeVisible();
});

test('who wants no change wants none either once a code has lowered the sum', async ({
  page,
  store,
}) => {
  await page.getByText('Pagar na Entrega').click();
  await page.getByText('Dinheiro').click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  // The customer declines change before the code is entered, so the sum that this answer was given
  // for is no longer the one to be paid.
  await page.getByRole('button', { name: 'Não quero troco' }).click();
  await page.getByText('Selecionar cupom').click();
  await page.getByLabel('Código promocional').fill('BEMVINDO10');
  await page.getByRole('button', { name: 'Ativar' }).first().click();
  await expect(page.getByRole('button', { name: 'Excluir o código BEMVINDO10' })).toBeVisible();
  await page.goBack();
  await finalizar.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  const pedido = (await store.log()).find(({ path }) => path.includes('/compras/processo/'));
  const [linha] = (pedido?.body as { compra_pagamentos: Record<string, number>[] })
    .compra_pagamentos;
  // The declared cash has to follow the lowered sum. If, say, 100 became 90 and 100 were still
  // declared, the order would ask for 10 in change.
  expect(linha['valor_declarado']).toBe(linha['valor']);
});

test('after too many refused cards the customer reads why, and pays at the door', async ({
  page,
}) => {
  // The store's real answer is fetched and only this one flag is changed, so the methods offered
  // at the door remain those of the store.
  await page.route('**/forma_pagamentos/tipo_entrega/*', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.data.remover_prepagos = true;
    await route.fulfill({ response, json });
  });
  // The page was already opened before this test began, so it has to be loaded again to get the
  // changed answer.
  await page.reload();
  await expect(page.getByText('O pagamento online foi bloqueado')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Pagar Online' })).toBeDisabled();
  await expectNoAxeViolations(page);
  await page.getByText('Cartão de Débito').click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.locator('orv-card-pagamento')).toContainText('Cartão de Débito');
});
