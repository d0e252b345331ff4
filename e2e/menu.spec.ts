/*
 * Checks the phone's menu for a visitor and for a customer: which rows it has, where they lead,
 * and that its figures are fresh on return. The customer's test goes through login, purchases,
 * notifications and logout in one session, so its steps depend on their order. The last test
 * delays an answer to see that the rows already shown stay in place.
 */
import { login } from './cart.ts';
import { expect, expectNoAxeViolations, test } from './test.ts';

test('the menu leads a visitor to the shop’s pages, and on to an account', async ({ page }) => {
  await page.goto('/menu');
  await expect(page.getByRole('heading', { name: 'Olá, Visitante' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^(Notificações|Sair|Meu Perfil)/ })).toHaveCount(
    0,
  );
  await expectNoAxeViolations(page, 'orv-main-menu-container');
  // Each round ends with a step back, since the next row is sought in the menu again.
  for (const [linha, endereco] of [
    ['Ofertas Descontos', /\/ofertas$/],
    ['Institucional', /\/institucional/],
    ['Termos de Uso', /\/termos-uso$/],
    ['Já tenho uma conta', /\/login$/],
  ] as const) {
    await page.getByRole('button', { name: linha }).click();
    await expect(page).toHaveURL(endereco);
    await page.goBack();
  }

  // A partner's page that is for customers asks for a login.
  await page.getByRole('button', { name: 'Clube de ofertas' }).click();
  await expect(page.getByText('Você precisa estar logado')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar' }).click();

  await page.getByRole('button', { name: 'Ainda não tenho uma conta' }).click();
  await page.getByLabel('Digite seu CEP*').fill('04101300');
  await page.getByRole('button', { name: 'Verificar Disponibilidade' }).click();
  await expect(page).toHaveURL(/\/cadastrar$/);
});

test('a customer’s menu tells of purchases, balance and notifications as they are now', async ({
  page,
  store,
}) => {
  await page.goto('/menu');
  await page.getByRole('button', { name: 'Já tenho uma conta' }).click();
  await login(page);
  await expect(page.getByRole('button', { name: /^Cashback/ })).toBeVisible();
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(page.getByRole('heading', { name: 'Olá, Ana' })).toBeVisible();
  // The time differs from run to run and is left open. \s also matches the no-break space that
  // Brazilian currency format puts after R$.
  await expect(
    page.getByRole('button', { name: /^Cashback Atualizado às .* R\$\s37,50$/ }),
  ).toBeVisible();
  await expectNoAxeViolations(page, 'orv-main-menu-container');

  // The region keeps other buttons of the menu out of the count.
  const compras = page.getByRole('region', { name: 'Compras em aberto' }).getByRole('button');
  await expect(compras).toHaveCount(2);
  await compras.first().click();
  await expect(page).toHaveURL(/\/minha-conta\/detalhes-compra\/\d+$/);
  await page.goBack();
  await page.getByRole('button', { name: 'Notificações 02' }).click();
  await expect(page).toHaveURL(/\/notifications$/);

  // What has changed meanwhile is read at the way back.
  await store.answer({
    path: '/cashback/saldo',
    status: 200,
    body: { success: true, saldo: { saldo: 12 } },
  });
  await page.goBack();
  await expect(page.getByRole('button', { name: /^Cashback .*12,00$/ })).toBeVisible();

  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByRole('button', { name: 'Não, permanecer logado' }).click();
  // That the row can be pressed a second time shows that the first answer left the customer logged
  // in.
  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
  await expect(page).toHaveURL(/\/home$/);
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(page.getByRole('heading', { name: 'Olá, Visitante' })).toBeVisible();
});

test('rows that come late don’t push the others from under the finger', async ({ page, store }) => {
  await store.answer({ path: 'injecao_iframe', delay: 1500 });
  // The wait begins before the page is opened, so the answer can't slip past it.
  const vieram = page.waitForResponse(/injecao_iframe/);
  await page.goto('/menu');
  const ofertas = page.getByRole('button', { name: /^Ofertas/ });
  const lugar = await ofertas.boundingBox();
  await vieram;
  // The answer still has to be drawn, and a shift would show only then.
  await page.waitForTimeout(300);
  // Position and size are both compared with those from before the answer.
  expect(await ofertas.boundingBox()).toEqual(lugar);

  // The late row is not lost: it takes its place when the menu is opened the next time.
  await page.getByRole('button', { name: 'Início' }).click();
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(page.getByRole('button', { name: 'Encarte da semana' })).toBeVisible();
});
