/*
 * Covers the history of purchases as a list of cards, with a page for each order. The tests check
 * that the list grows while it is scrolled, keeps its place when the customer comes back, shows a
 * purchase begun elsewhere, and keeps its content when a later read fails. Failures are prepared
 * for single requests, so the next attempt reaches the store's usual answer.
 */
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

const HISTORICO = '/minha-conta/historico-de-compras';
const CONEXAO = 'Erro de conexão à Internet. Favor tentar novamente.';

test('an order of long ago is found and repeated, a new one is cancelled', async ({
  page,
  store,
}) => {
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(BANANA);
  await page.goto(HISTORICO);
  await login(page);
  const pedidos = page.getByRole('tabpanel', { name: 'Compras' }).locator('orv-compra-card');
  await expect(pedidos).toHaveCount(10);
  await expectNoAxeViolations(page, 'orv-compras-container');
  // The list starts with 10 orders. Bringing the last card into view asks for the next page, which
  // adds 3 more and makes 13.
  await pedidos.last().scrollIntoViewIfNeeded();
  await expect(pedidos).toHaveCount(13);

  await page.getByRole('button', { name: 'Compra 4989' }).click();
  await page.getByRole('button', { name: 'Repetir Compra' }).click();
  await page.getByRole('button', { name: 'Repetir a compra' }).click();
  await expect(page.getByText('Itens adicionados ao carrinho!')).toBeVisible();
  // The cart held one product, BANANA. More than one key shows that the repeated order has added
  // others, whatever their amounts are.
  expect(Object.keys(await cart.lines()).length).toBeGreaterThan(1);
  await page.getByRole('button', { name: 'Fechar' }).click();

  // The list is as it was left.
  await page.goBack();
  // Coming back must neither shrink the list to its first 10 orders nor lose the place where the
  // customer had scrolled to.
  await expect(pedidos).toHaveCount(13);
  await expect(page.getByRole('button', { name: 'Compra 4989' })).toBeInViewport();

  await page.getByRole('button', { name: 'Compra 5000' }).click();
  await page.getByRole('button', { name: 'Opções' }).click();
  await page.getByRole('button', { name: 'Cancelar compra' }).click();
  const motivo = page.getByLabel('Informe suas observações*');
  await motivo.fill('Comprei sem querer');
  await store.answer({ path: '/compras/delete', status: 503 });
  await page.getByRole('button', { name: 'Confirmar' }).click();
  // After the failure the button has to be usable again and the reason still there, as the next
  // press sends the same form once more.
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeEnabled();
  await expect(motivo).toHaveValue('Comprei sem querer');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(motivo).toBeHidden();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Compra 5000' })).toContainText('Cancelada');
});

test('a purchase begun on another device is paid from the history', async ({ page, store }) => {
  await page.goto(HISTORICO);
  await login(page);
  await expect(page.getByRole('button', { name: 'Compra 5000' })).toBeVisible();
  // The purchase is made only after the list has been shown, so the cards on screen can not
  // contain it yet.
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(PICANHA, 2);
  await cart.buy();
  // Going to the other tab and back makes the page read the orders again, which brings the new
  // purchase in without a reload.
  await page.getByRole('tab', { name: 'Trocas e Devoluções' }).click();
  await page.getByRole('tab', { name: 'Compras' }).click();
  await page.getByRole('button', { name: 'Aguardando pagamento' }).click();
  await page.getByRole('button', { name: 'Opções' }).click();
  await page.getByRole('button', { name: 'Realizar Pagamento' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
});

test('a list that fails is no empty one, and what is shown stays', async ({ page, store }) => {
  await store.answer({ path: '/compras/N?', status: 503 });
  await store.answer({ path: '/compras/T', status: 503 });
  await page.goto(HISTORICO);
  await login(page);
  const compras = page.getByRole('tabpanel', { name: 'Compras' });
  await expect(compras.getByText(CONEXAO)).toBeVisible();
  await compras.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByRole('button', { name: 'Compra 5000' })).toBeVisible();

  // Another tab reads the orders again.
  await store.answer({ path: '/compras/N?', status: 503 });
  // The wait is registered before the press that causes the failure. Only when the 503 has arrived
  // does the check for a hidden message mean anything.
  const falha = page.waitForResponse((answer) => answer.status() === 503);
  await page.getByRole('tab', { name: 'Trocas e Devoluções' }).click();
  await falha;
  const trocas = page.getByRole('tabpanel', { name: 'Trocas e Devoluções' });
  // Orders that were already read stay when a new read fails. The error takes the place of the
  // list only where there was nothing to show, as at the start of this test.
  await expect(page.getByText(CONEXAO)).toBeHidden();
  await expect(page.getByText('nos últimos 7 dias.')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-compras-container');
  await trocas.getByRole('button', { name: 'Compra 4998' }).click();
  await expect(page).toHaveURL(/solicitar-troca-ou-devolucao\/4998$/);
});
