/*
 * Works through the table of past orders on a wide window, where the actions are reached from each
 * row's own menu instead of from a page of the order. It repeats one order, cancels another after
 * a refusal, and ends in the tab for exchanges and returns. Besides the screen it reads the
 * store's log, which shows how many requests an action has really sent.
 */
import {
  ANA,
  BANANA,
  DESKTOP,
  expect,
  expectNoAxeViolations,
  login,
  StoredCart,
  test,
} from './cart.ts';

test.use(DESKTOP);

const HISTORICO = '/minha-conta/historico-de-compras';

test('the rows of the history offer all that can be done with an order', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(BANANA);
  await page.goto(store.web + HISTORICO);
  await login(page);
  const linha = (id: number) => page.getByRole('row', { name: `${id}` });
  // The menu of the row has to be open before its option can be pressed; the option itself is
  // looked up in the whole page.
  const escolher = async (id: number, opcao: string) => {
    await linha(id).getByRole('button', { name: 'Opções' }).click();
    await page.getByRole('button', { name: opcao }).click();
  };
  // The table is higher than a page of orders, and asks for the next one by itself.
  await expect(linha(4988)).toBeAttached();
  await expectNoAxeViolations(page, 'orv-compras-container');
  await expect(linha(4999).getByRole('link', { name: 'Rastrear Compra' })).toHaveAttribute(
    'href',
    /rastreio$/,
  );

  // The first dialog is dismissed and the second confirmed. The log must then hold exactly one
  // request, for 4988; one sent in spite of the dismissal would appear as a second entry.
  await escolher(4988, 'Repetir Compra');
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await escolher(4988, 'Repetir Compra');
  await page.getByRole('button', { name: 'Repetir a compra' }).click();
  await expect(page.getByText('Itens adicionados ao carrinho!')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar' }).click();
  const repetidas = (await store.log()).filter(({ path }) => path.includes('compra_anterior'));
  expect(repetidas.map(({ body }) => body)).toEqual([{ compra_id: 4988 }]);

  await escolher(5000, 'Cancelar Compra');
  const motivo = page.getByLabel('Informe suas observações*');
  await motivo.fill('Comprei sem querer');
  await store.answer({
    path: '/compras/delete',
    status: 400,
    body: { success: false, error: 'Já está na rua.' },
  });
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('Já está na rua.')).toBeVisible();
  await expect(motivo).toHaveValue('Comprei sem querer');
  // A refused cancellation must not touch the row. Its state may change only after the second
  // confirmation, which the prepared 400 no longer meets.
  await expect(linha(5000)).toContainText('Pedido Recebido');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(linha(5000)).toContainText('Cancelada');
  await expect(motivo).toBeHidden();

  await page.getByRole('tab', { name: 'Trocas e Devoluções' }).click();
  await page.getByRole('button', { name: 'Não encontrou sua compra?' }).click();
  await expect(page.getByText('nos últimos 7 dias.')).toBeVisible();
  await page.getByRole('cell', { name: '4998' }).click();
  await expect(page).toHaveURL(/solicitar-troca-ou-devolucao\/4998$/);
});
