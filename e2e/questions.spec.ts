/*
 * Checks where the store's questions come up in a purchase: on the summary before the payment, or
 * on the payment page when the purchase was begun elsewhere. A company must also choose its fiscal
 * document before its order leaves. The tests read the store's log to see what was really sent,
 * and how often.
 */
import { ANA, loggedIn, pagarNaEntrega, PICANHA, StoredCart } from './cart';
import { expect, expectNoAxeViolations, test } from './test';

const MERCEARIA = 'mercearia@loja.localhost';

test('the store’s questions are answered before the purchase, and go with it', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
  await loggedIn(page, store);
  await page.goto('/entrega-retirada/alterar-entrega-retirada');
  await page.getByText('Entrega Agendada').click();
  await page.getByText('08:00').first().click();
  await page.getByRole('button', { name: 'Confirmar' }).click();

  const pagar = page.getByRole('button', { name: 'Realizar Pagamento' });
  // Payment stays closed until the questions are answered.
  await expect(pagar).toBeDisabled();
  await page.getByRole('button', { name: 'Responder Perguntas' }).click();
  const salvar = page.getByRole('button', { name: 'Salvar Respostas' });
  // Saved with nothing filled in. toHaveText with a single string fails if several alerts match,
  // so exactly one may appear.
  await salvar.click();
  await expect(page.getByRole('alert')).toHaveText('Preenchimento obrigatório');
  await expectNoAxeViolations(page);
  await page.getByText('Ligar para mim').click();
  await page.getByLabel('Alguma recomendação para a entrega?').fill('Portão azul');
  await salvar.click();

  await expect(page.getByText('Respostas salvas')).toBeVisible();
  await expect(page.getByText('Portão azul')).toBeVisible();
  await pagar.click();
  await expect(page).toHaveURL(/\/pagamento$/);
  const saved = (await store.log()).filter(({ path }) => path.endsWith('/respostas/adicionar'));
  expect(saved).toHaveLength(1);
  // For arrays the length counts as well: one request carries these two answers, in this order and
  // nothing more.
  expect(saved[0].body).toMatchObject([
    { resposta: 'Ligar para mim' },
    { resposta: 'Portão azul' },
  ]);
});

test('a purchase begun in a wide window is asked about on the phone, once', async ({
  page,
  store,
}) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 2);
  // The purchase is begun in the store, so the summary page with its questions is skipped and the
  // payment page has to ask them.
  await carrinho.buy();
  await loggedIn(page, store);
  await page.goto('/pagamento');
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await pagarNaEntrega(page);
  // The order fails after the question has been answered, which leaves a saved answer without an
  // order.
  await store.answer({ path: '/compras/processo/', status: 500 });
  await finalizar.click();
  await page.getByText('Ligar para mim').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(page.getByText('Erro interno do servidor.')).toBeVisible();

  await page.reload();
  // The reload has lost the chosen way to pay, so it is chosen again. No step answers a question
  // this time: if it were asked once more, the finished page would not be reached.
  await finalizar.click();
  await pagarNaEntrega(page);
  await finalizar.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
});

test('a company chooses its document before the order leaves', async ({ page, store }) => {
  const carrinho = await StoredCart.ofCustomer(store, MERCEARIA);
  await carrinho.add(PICANHA, 2);
  await carrinho.buy(2004);
  await loggedIn(page, store, MERCEARIA);
  // The page asks again when the customer is back with a way to pay.
  await store.answer({ path: '/forma_faturamento', delay: 8000, times: 2 });
  await page.goto('/pagamento');
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await pagarNaEntrega(page);
  // This click must not send the order yet. It leads to the choice of the document, even though
  // the options are slow to arrive.
  await finalizar.click();
  const opcoes = page.getByRole('dialog', { name: 'Opções de Faturamento' });
  await opcoes.getByText('Nota Fiscal').click();
  await expect(opcoes).toBeHidden();
  // Choosing the document only closes the dialog; the purchase has to be pressed again, and then
  // the questions follow.
  await finalizar.click();
  await page.getByText('Ligar para mim').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  const pedidos = (await store.log()).filter(({ path }) => path.includes('/compras/processo/'));
  // Compares the whole list, so it also rules out an earlier order that left without the chosen
  // document.
  expect(pedidos).toEqual([
    expect.objectContaining({ body: expect.objectContaining({ tipo_fiscal: 'NF' }) }),
  ]);
});
