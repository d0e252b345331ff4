/*
 * Takes one customer through the detail page of an order: loading it after failures, cancelling
 * it, looking at its items, and buying another order again. The store's answers are set just
 * before the step that needs them, so the order of the steps is part of the test. Each failure is
 * followed by the customer's own retry in the same page, without a reload.
 */
import { loggedIn, StoredCart } from './cart.ts';
import { expect, expectNoAxeViolations, test } from './test.ts';

const FABIO = 'fabio@loja.localhost';

test('an order is shown, cancelled with the reason kept after a refusal, and bought again', async ({
  page,
  store,
}) => {
  await loggedIn(page, store, FABIO);
  await (await StoredCart.ofCustomer(store, FABIO)).add(3101);

  // An address of former times; the first answers are failures.
  await store.answer({ path: '/compra/7200', status: 500 });
  await store.answer({ path: '/compra-respostas/7200', status: 500 });
  await page.goto('/minha-conta/pedidos/detalhe/7200');
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Pedido recebido')).toBeVisible();
  await expect(page.getByText('as perguntas sobre a compra')).toBeVisible();
  // The two reads fail apart from each other. The first retry has brought the order back while its
  // questions are still missing, and they have a retry of their own, which this second press uses.
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Trocar por um similar')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-compra-container');

  await page.getByRole('button', { name: 'Opções' }).click();
  await page.getByRole('button', { name: 'Cancelar compra' }).click();
  const motivo = page.getByLabel('Informe suas observações*');
  await motivo.fill('Mudei de ideia');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('não pode mais ser cancelada')).toBeVisible();
  // The refusal must leave the form open with the text in it, so that the reason need not be
  // written twice.
  await expect(motivo).toHaveValue('Mudei de ideia');
  // Success is set up only now. The first confirmation met the store's own refusal, and the second
  // one, sent from the same open form, gets this answer.
  await store.answer({
    path: '/compras/delete/7200',
    status: 200,
    body: { success: true, data: 'Compra cancelada com sucesso!' },
  });
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('Compra cancelada com sucesso!')).toBeVisible();
  await expect(motivo).toBeHidden();

  await page.getByRole('button', { name: 'Ver itens' }).click();
  await expect(page.getByRole('heading', { name: 'Limpeza e Casa' })).toBeVisible();

  // One of its two products is sold out.
  await page.goto('/minha-conta/detalhes-compra/7197');
  await page.getByRole('button', { name: 'Repetir Compra' }).click();
  await expect(page.getByText('Deseja fazer novamente a compra dos 3 itens?')).toBeVisible();
  await page.getByRole('button', { name: 'Repetir a compra' }).click();
  await page.getByRole('button', { name: 'Não, obrigado!' }).click();
  await expect(page.getByText('Itens adicionados ao carrinho!')).toBeVisible();
  await page.getByRole('button', { name: 'Finalizar compra' }).click();
  await expect(page).toHaveURL(/\/carrinho$/);
  await expect(page.getByRole('link', { name: 'Banana Prata' })).toBeVisible();
});
