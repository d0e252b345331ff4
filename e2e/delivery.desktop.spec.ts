import {
  ANA,
  expect,
  expectNoAxeViolations,
  informarCep,
  login,
  PICANHA,
  StoredCart,
  test,
} from './cart.ts';

test('one page holds all about the delivery, and a refused purchase keeps it', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA);
  await page.goto(`${store.web}/login`);
  await login(page);
  await expect(page).not.toHaveURL(/login/);
  await page.goto(`${store.web}/entrega-retirada`);
  await page.getByRole('button', { name: 'Ver mais entregas' }).click();
  await page.getByRole('button', { name: /^Entrega Econômica/ }).click();
  await page.getByRole('combobox', { name: 'Dias e horários disponíveis' }).click();
  await page.getByRole('option', { name: 'Amanhã' }).click();
  await expectNoAxeViolations(page, 'orv-entrega-retirada-container');

  const error = { message: 'O horário acabou de esgotar.' };
  await store.answer({ path: 'compras/add', status: 400, body: { error } });
  await page.getByRole('button', { name: 'Ir para pagamento' }).click();
  await expect(page.getByText(error.message)).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Ir para pagamento' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
});

test('a visitor says where to and from which store before anything else', async ({
  page,
  store,
}) => {
  await store.reset({ parametros: { multiplos_cds: true, selecao_cd_obrigatorio: true } });
  await page.goto(store.web);
  await informarCep(page, '01310100');
  const escolha = page.getByRole('dialog', { name: 'Entrega e retirada' });
  await expect(escolha.getByText('Centro Express')).toBeVisible();
  await expectNoAxeViolations(page, '[role=dialog]');
  await escolha.getByText('Centro Express').click();
  await expect(escolha).toBeHidden();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Ofertas que valem a visita' })).toBeVisible();
  await expect(page.getByLabel('Digite seu CEP*')).toBeHidden();
});
