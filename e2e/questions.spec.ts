import { ANA, loggedIn, PICANHA, StoredCart } from './cart';
import { expect, expectNoAxeViolations, test } from './test';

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
  await expect(pagar).toBeDisabled();
  await page.getByRole('button', { name: 'Responder Perguntas' }).click();
  const salvar = page.getByRole('button', { name: 'Salvar Respostas' });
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
  expect(saved[0].body).toMatchObject([
    { resposta: 'Ligar para mim' },
    { resposta: 'Portão azul' },
  ]);
});
