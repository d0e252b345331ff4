/*
 * Serves two customers in a row as one operator, in the phone's window. It goes from the login
 * through the search dialog, a failed search and a failed linking to a paid order, then changes
 * customer and ends the session. The dialog's locators are made once and used for both customers,
 * since they are looked up at each use. The order of steps matters: the second customer can be
 * chosen after the first has been logged out.
 */
import { irAoPagamento } from './cart.ts';
import { expect, expectNoAxeViolations, test } from './test.ts';

test('an operator buys for whoever calls, at the branch of their choice', async ({
  page,
  store,
}) => {
  // Gives the history a page to return to: going back from home must land here and skip the
  // address that holds the password.
  await page.goto('/termos-uso');
  await page.goto('/televendas?id=operador&token=123456');
  await expect(page).toHaveURL(/\/home$/);
  // The password isn't in the history.
  await page.goBack();
  await expect(page).toHaveURL(/\/termos-uso$/);

  await page.goto('/menu');
  await page.getByRole('button', { name: 'Selecionar Cliente' }).click();
  const dialogo = page.getByRole('dialog', { name: 'Selecionar cliente para compra' });
  const filial = dialogo.getByRole('combobox', { name: 'Filial' });
  const busca = dialogo.getByRole('textbox', { name: /^Pesquise/ });
  // The search waits for a branch, so the branch has to be chosen first.
  await expect(busca).toBeDisabled();
  await filial.click();
  await dialogo.getByRole('option', { name: 'Quitandix Zona Norte' }).click();

  // A failed search leaves nobody of the one before.
  await busca.click();
  await busca.pressSequentially('fábio');
  // This result must be on screen before the next search fails, or there would be nothing to leave
  // behind.
  await expect(dialogo.getByRole('button', { name: /Fábio Moraes/ })).toBeVisible();
  await store.answer({ path: '/buscas/listar-clientes', status: 503 });
  await busca.fill('ana');
  await dialogo.getByRole('button', { name: 'Tentar novamente' }).click();
  const ana = dialogo.getByRole('button', { name: /Ana Souza/ });
  await expect(ana).toBeVisible();
  // A single entry shows that Fábio's is gone.
  await expect(dialogo.getByRole('listitem')).toHaveCount(1);
  // Pairs of what is typed and what the field then shows. Both numbers have eleven digits, yet one
  // is written as a CPF and the other as a telephone; text with letters stays as it is.
  for (const [texto, escrito] of [
    ['39053344705', '390.533.447-05'],
    ['11987654321', '(11) 98765-4321'],
    ['ana@loja', 'ana@loja'],
  ]) {
    // Emptied first, because typing key by key adds to what is there.
    await busca.fill('');
    await busca.click();
    await busca.pressSequentially(texto);
    await expect(busca).toHaveValue(escrito);
    await expect(ana).toBeVisible();
  }
  await expectNoAxeViolations(page, '.orv-modal-content');

  await store.answer({ path: '/clientes/vincular-filial', status: 400 });
  await ana.click();
  const vincular = page.getByRole('button', { name: 'Confirmar' });
  await vincular.click();
  await expect(page.getByRole('status')).toBeHidden();
  // The first press met the planned 400; the same button must serve for another try.
  await vincular.click();
  await expect(page).toHaveURL(/\/home$/);

  // The branch stays after a reload, and the purchase is made there.
  await page.reload();
  await page.getByRole('button', { name: 'Adicionar Picanha Bovina' }).first().click();
  await page.getByRole('button', { name: 'Santana' }).click();
  // Here the centre needs a confirmation, unlike in the wide window.
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('Item adicionado ao carrinho!')).toBeVisible();
  await irAoPagamento(page);
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  await finalizar.click();
  await page.getByRole('button', { name: 'Escolher Forma de Pagamento' }).click();
  // It would be refused, and charges interest: at the door it does neither.
  await page.getByRole('button', { name: '**** 0002' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await finalizar.click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(page.locator('orv-card-pagamento')).toContainText('Elo');
  await expect(page.getByText('juros')).toBeHidden();
  const compras = (await store.log()).filter(({ path }) => path.endsWith('/compras/add'));
  // One entry in the list means one order, made at the branch chosen before the reload.
  expect(compras.map(({ path }) => path)).toEqual([
    expect.stringContaining('/filial/6/centro_distribuicao/20/'),
  ]);

  // The next one: the operator stays.
  await page.goto('/menu');
  await expect(page.getByRole('button', { name: 'Selecionar Cliente' })).toBeHidden();
  // Logs out the customer but keeps the operator, whose button for choosing a customer is hidden
  // until then.
  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
  await expect(page).toHaveURL(/\/home$/);
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Selecionar Cliente' }).click();
  await filial.click();
  await dialogo.getByRole('option', { name: 'Quitandix', exact: true }).click();
  await busca.click();
  await busca.pressSequentially('elisa');
  await dialogo.getByRole('button', { name: /Elisa Prado/ }).click();
  await expect(page).toHaveURL(/\/home$/);
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(page.getByRole('heading', { name: 'Olá, Elisa' })).toBeVisible();

  // Nothing of them remains on the device.
  await page.getByRole('button', { name: 'Encerrar Sessão' }).click();
  await expect(page).toHaveURL(/\/home$/);
  // Reads just the names of the keys. Those of customer and operator must be gone; others may
  // stay.
  const guardados = await page.evaluate(() => Object.keys(localStorage));
  for (const chave of ['cliente-token', 'operador-token', 'operador', 'operador-filial']) {
    expect(guardados).not.toContain(chave);
  }
});
