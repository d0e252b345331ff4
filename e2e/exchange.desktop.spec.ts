/*
 * Walks through an exchange of goods on the wide storefront, from the choice of products to the
 * request the store receives. Two products are picked and one is taken out again, so the logged
 * body shows whether the removal counted. In between, one answer fails and the window is narrowed
 * and widened, neither of which may cost the customer the form.
 */
import { DESKTOP, expect, expectNoAxeViolations, login, test } from './cart.ts';

test.use(DESKTOP);

test('in a wide window goods are exchanged, and a narrower one keeps what was typed', async ({
  page,
  store,
}) => {
  // Has to be set before the page asks. The failure surfaces only after the products are
  // confirmed, where "Tentar novamente" must bring up "Horário:".
  await store.answer({ path: '/tipo_entrega_padrao', status: 500 });
  await page.goto(`${store.web}/minha-conta/pedidos/solicitar-troca-ou-devolucao/5103`);
  await login(page, 'elisa@loja.localhost');
  await page.getByRole('button', { name: 'Troca', exact: true }).click();
  await page.getByRole('button', { name: 'Confirmar e Selecionar Produtos' }).click();

  const motivo = page.getByRole('dialog', { name: 'Motivo' });
  for (const nome of ['Picanha Bovina', 'Feijão Carioca']) {
    await page.getByRole('button', { name: new RegExp(`^${nome}`) }).click();
    await motivo.getByRole('combobox', { name: 'MOTIVO*' }).click();
    await motivo.getByText('Produto com defeito').click();
    await motivo.getByRole('button', { name: 'Confirmar' }).click();
    // The next product's button can be pressed only when the dialog no longer covers it.
    await expect(motivo).toBeHidden();
  }
  await page.getByRole('button', { name: /^Remover Feijão/ }).click();
  await expectNoAxeViolations(page, 'orv-troca-devolucao');
  await page.getByRole('button', { name: 'Confirmar e Prosseguir' }).click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Horário:')).toBeVisible();
  await page.getByLabel('Observação*').fill('Cheiro estranho');
  await page.setViewportSize({ width: 800, height: 800 });
  await expect(page.getByLabel('Observação*')).toHaveValue('Cheiro estranho');
  await page.setViewportSize({ width: 1280, height: 800 });
  await expectNoAxeViolations(page, 'orv-troca-devolucao');

  await page.getByRole('button', { name: 'Confirmar Solicitação de Troca' }).click();
  await page.getByRole('dialog').getByRole('button').click();
  await expect(page).toHaveURL(/historico-de-compras$/);
  const enviado = (await store.log()).find(({ path }) => path.includes('/loja/compras/add/5'));
  // toMatchObject compares arrays by length as well, so a removed product that was still sent
  // would fail here.
  expect(enviado?.body).toMatchObject({
    tipo_compra: 'T',
    tipo_reposicao: '',
    produtos_formatados: [{ quantidade_informada: 1.35 }],
  });
});
