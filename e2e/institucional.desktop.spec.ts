/*
 * Checks the institutional pages in a desktop window: their menu, scrolling by keyboard, and a
 * freight simulator visited during a checkout. The first two tests open the storefront at
 * `store.web` directly. The third is one long chain: it logs in, chooses a delivery, tries several
 * postcodes, and goes back to find the choice still there, so none of its steps can be moved or
 * left out alone.
 */
import { ANA, DESKTOP, login, PICANHA, StoredCart } from './cart.ts';
import { expect, expectNoAxeViolations, openWithin, test } from './test.ts';

test.use(DESKTOP);

test('the menu opens pages beside it; an address without one opens the first', async ({
  page,
  store,
}) => {
  await page.goto(`${store.web}/institucional/pagina/de-outrora?utm_source=campanha`);
  // The pattern ends with the page's name, so the query of the unknown address must be gone as
  // well.
  await expect(page).toHaveURL(/\/pagina\/quem-somos$/);
  const menu = page.getByRole('navigation', { name: 'Institucional' });
  await expect(menu.getByRole('button', { name: 'Notificações' })).toHaveCount(0);
  await menu.getByRole('button', { name: 'Como Comprar' }).click();
  await expect(page.getByRole('heading', { name: 'Como Comprar' })).toBeVisible();
  await expect(page.getByText('Encha o carrinho')).toBeVisible();
  // Nothing in the text runs.
  await page.getByText('Dúvidas?').click();
  await expect(page).toHaveTitle(/Quitandix/);
  await expectNoAxeViolations(page);

  // Begun before the click, since a popup that opens before anyone listens would be missed. It is
  // awaited only after the click.
  const popup = page.waitForEvent('popup');
  await menu.getByRole('button', { name: 'Trabalhe Conosco' }).click();
  await expect(await popup).toHaveURL(/\/parceiros\/vagas$/);
  await expect(page).toHaveURL(/\/pagina\/como-comprar$/);
});

test('keys scroll the page that follows one with pages of its own', async ({ page, store }) => {
  await page.goto(`${store.web}/institucional/pagina/quem-somos`);
  await page.getByRole('link', { name: 'Início' }).click();
  const titulo = page.getByRole('heading', { name: 'Ofertas que valem a visita' });
  await expect(titulo).toBeInViewport();
  // What is below comes a little later.
  await expect(async () => {
    // A press has no effect while the page is still too short to scroll, so each round presses
    // again and waits just half a second for the result.
    await page.keyboard.press('PageDown');
    await expect(titulo).not.toBeInViewport({ timeout: 500 });
  }).toPass();
});

test('a postcode is tried in the middle of a checkout, which stays as it was', async ({
  page,
  store,
}) => {
  const daAna = await StoredCart.ofCustomer(store, ANA);
  await daAna.add(PICANHA);
  await page.goto('/resumo-compra');
  await login(page);
  await page.getByRole('button', { name: 'Escolher e Agendar Entrega' }).click();
  await page.getByRole('button', { name: /^Entrega Agendada/ }).click();
  await page.getByRole('button', { name: '08:00 às 10:00' }).first().click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  const escolhida = page.locator('orv-resumo-compra-container').getByText('Entrega Agendada');
  await expect(escolhida).toBeVisible();

  await openWithin(page, '/institucional/simulador-de-frete');
  const calcular = page.getByRole('button', { name: 'Calcular' });
  // Seven digits, one too few, are refused in the form. The eight of the next try get past that,
  // but bring a notice that has to be closed.
  await page.getByLabel('CEP*').fill('0410130');
  await calcular.click();
  await expect(page.getByText('CEP inválido')).toBeVisible();
  await page.getByLabel('CEP*').fill('99101300');
  await calcular.click();
  await page.getByRole('button', { name: 'Ok, entendi' }).click();

  // Set only now, so that the tries before it get their usual answers.
  await store.answer({ path: 'calcular_frete_cep', status: 500 });
  await page.getByLabel('CEP*').fill('04101300');
  await calcular.click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  // The last request carries the third postcode, which shows that trying again repeats the newest
  // input and not an earlier one.
  expect((await store.log()).at(-1)?.path).toMatch(/\/cep\/04101300$/);
  const tipos = page.locator('orv-simular-frete orv-selectable-card');
  await expect(tipos.first()).toContainText('Itens ilimitados | R$ 9,90');
  await expectNoAxeViolations(page);
  await page.getByText('Retirada', { exact: true }).click();
  // Counts the cards without the text 'Apenas Retirada'; none may be left once the filter is on.
  await expect(tipos.filter({ hasNotText: 'Apenas Retirada' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Limpar Busca' }).click();
  await expect(page.getByLabel('CEP*')).toBeFocused();
  await expect(tipos).toHaveCount(0);

  await page.goBack();
  await expect(escolhida).toBeVisible();
});
