/*
 * Sends goods back and exchanges them on narrow pages while the store's answers fail, get lost or
 * come late. Both tests go through type, products with their reasons, and details, and then judge
 * the outcome by the store's log as well as by the screen. A prepared answer is set just before
 * the step that asks for it, so the order of those lines decides which step meets the failure.
 */
import { expect, expectNoAxeViolations, login, test } from './cart.ts';
import { breakNext } from './test.ts';

const ELISA = 'elisa@loja.localhost';
const PAGINA = '/minha-conta/pedidos/solicitar-troca-ou-devolucao';
const PEDIDOS = '/loja/compras/add/5';

test('goods are sent back, though the store refuses, is silent and is late', async ({
  page,
  store,
}) => {
  await page.goto(`${PAGINA}/5102`);
  await login(page, ELISA);
  const botao = (name: string) => page.getByRole('button', { name, exact: true });
  await expect(botao('Avançar')).toBeDisabled();
  await page.getByRole('button', { name: 'Devolução' }).click();
  await expectNoAxeViolations(page);
  await botao('Avançar').click();

  const produto = page.locator('orv-checkbox');
  await produto.locator('label').click();
  const motivo = page.getByRole('dialog', { name: 'Motivo' });
  await motivo.getByRole('button', { name: 'Confirmar' }).click();
  await expect(motivo.getByText('Campo obrigatório')).toBeVisible();
  // Pressing the label only opens the question; the product counts as chosen once a reason is
  // confirmed. includeHidden is needed because the open dialog hides the rest of the page from the
  // accessibility tree.
  await expect(produto.getByRole('checkbox', { includeHidden: true })).not.toBeChecked();
  await expectNoAxeViolations(page, 'orv-modal');
  await motivo.getByRole('combobox', { name: 'MOTIVO*' }).click();
  await motivo.getByText('Desisti da compra').click();
  // One press takes the quantity from 12 to 11, the number expected in the list, in the summary
  // and in the body sent.
  await motivo.getByRole('button', { name: /^Diminuir/ }).click();
  await motivo.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('12 unidades | 11 unidades')).toBeVisible();
  await botao('Avançar').click();
  await page.locator('orv-screen-title').getByRole('button', { name: 'Voltar' }).click();
  // Going back from the details must keep the product and its reason, or the next Avançar would
  // have nothing to carry on.
  await expect(produto.getByRole('checkbox')).toBeChecked();
  await botao('Avançar').click();

  // Pressed with the field still empty: the form has to name what is missing.
  await botao('Confirmar').click();
  await expect(page.getByText('O campo de Observação é obrigatório')).toBeVisible();
  await page.getByLabel('Observação*').fill('Comprei demais');
  await page.getByRole('combobox', { name: 'Forma de Ressarcimento*' }).click();
  await page.getByText('Estorno do valor pago').click();
  await expect(page.getByText('11 unidades | Desisti da compra')).toBeVisible();
  await expectNoAxeViolations(page);
  await botao('Confirmar').click();
  await expect(page.getByText('O horário de recolhimento foi preenchido')).toBeVisible();

  await breakNext(page, `**${PEDIDOS}/**`);
  await botao('Confirmar').click();
  await expect(page.getByText('A loja não respondeu')).toBeVisible();
  // The delay keeps the request open long enough to see the button disabled, which stops a second
  // request while the first is under way.
  await store.answer({ path: PEDIDOS, delay: 1500 });
  await botao('Confirmar').click();
  await expect(botao('Confirmar')).toBeDisabled();
  await expect(page.getByText('Solicitação de devolução enviada')).toBeVisible();

  const enviados = (await store.log()).filter(({ path }) => path.includes(PEDIDOS));
  // Confirmar was pressed three times with a complete form, yet two requests are in the log. The
  // second is the one that succeeded, so its body is the one compared.
  expect(enviados).toHaveLength(2);
  expect(enviados[1].body).toMatchObject({
    tipo_compra: 'D',
    tipo_reposicao: 'D',
    observacoes_do_cliente: 'Comprei demais',
    parent_id: 5102,
    produtos_formatados: [
      {
        imagem: expect.stringMatching(/^\d+\.svg$/),
        quantidade_informada: 11,
        compra_reposicao_motivo_id: '4',
      },
    ],
  });

  await page.getByRole('dialog').getByRole('button').click();
  await expect(page).toHaveURL(/historico-de-compras$/);
  // The form must not be left in the history, where a step back would offer the same return again.
  await page.goBack();
  await expect(page).not.toHaveURL(/solicitar/);
});

test('without a time of collection nothing is sent, and the customer reads why', async ({
  page,
  store,
}) => {
  await store.answer({ path: '/detalhe-troca-devolucao/', status: 500 });
  await page.goto(`${PAGINA}/5101`);
  await login(page, ELISA);
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  // Set only now, after the order has loaded: the reasons are asked for later, and their failure
  // needs a "Tentar novamente" of its own.
  await store.answer({ path: '/compra-reposicao-motivos/', status: 500 });
  await page.getByRole('button', { name: 'Troca', exact: true }).click();
  await page.getByRole('button', { name: 'Avançar' }).click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await page.locator('orv-checkbox label').click();
  await page.getByRole('combobox', { name: 'MOTIVO*' }).click();
  await page.getByText('Produto vencido').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirmar' }).click();
  await page.getByRole('button', { name: 'Avançar' }).click();
  await page.getByLabel('Observação*').fill('Venceu ontem');
  // The second press shows that the refusal holds, and that trying again does not get a request
  // through.
  for (let i = 0; i < 2; i++) {
    await page.getByRole('button', { name: 'Confirmar' }).click();
    await expect(page.getByRole('alert').getByText('Não há horário')).toBeVisible();
  }
  expect((await store.log()).filter(({ path }) => path.includes(PEDIDOS))).toEqual([]);
});
