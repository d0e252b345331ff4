/*
 * Follows a customer from the search field, the scanner and the departments to products and back
 * again, and checks what is restored on return. The store's log tells which lists were asked for
 * and in what order, so a step added to the first two tests can change the requests they expect.
 * The last test covers failures and empty results, which must look different and each offer a way
 * on.
 */
import { expect, expectNoAxeViolations, test } from './cart';
import { insidePhone } from './phone-shell';
import { asked, field, inView, press, tiles } from './search';

test('a code or a word leads over filters and further pages to a product, and back to its place', async ({
  page,
  store,
  cart,
}) => {
  const phone = await insidePhone(page);
  await page.goto('/busca');
  await expect(field(page)).toBeFocused();
  await expectNoAxeViolations(page);
  await press(page, 'Ler código de barras ou QR code');
  // A code sent before the page has begun to scan could find no listener.
  await expect.poll(() => phone.calls()).toContain('BarcodeScanner.startScan');
  await phone.send('BarcodeScanner.barcodesScanned', { barcodes: [{ rawValue: '7890000011013' }] });
  await expect(field(page)).toHaveValue('7890000011013');
  await expect(tiles(page)).toHaveText([/Banana Prata/]);

  await press(page, 'Limpar busca');
  // Three letters are enough to search without Enter.
  await field(page).pressSequentially('caf');
  await expect(tiles(page)).toHaveCount(24);
  await press(page, 'Menor Preço');
  await expect(tiles(page).first()).toContainText('Pão');
  const main = inView(page).getByRole('main');
  // The first page has 24 tiles, so index 25, the 26th tile, exists once the second page is
  // loaded.
  const further = tiles(page).nth(25);
  // Tiles are drawn a few at a time.
  await expect(async () => {
    await main.evaluate((main) => main.scrollTo(0, main.scrollHeight));
    await expect(further).toBeAttached({ timeout: 500 });
  }).toPass();
  await expectNoAxeViolations(page);
  // The lookahead passes over the button that adds to a list and leaves the one for the cart.
  await further.getByRole('button', { name: /^Adicionar (?!à lista)/ }).click();
  await expect.poll(() => cart.lines()).not.toEqual({});

  const place = await main.evaluate((main) => main.scrollTop);
  await further.locator('a.name').click();
  await expect(page).toHaveURL(/produto/);
  await page.goBack();
  await expect(field(page)).toHaveValue('caf');
  expect(await main.evaluate((main) => main.scrollTop)).toBe(place);
  // Both pages may be asked for in either order, hence the sort() below. The four requests before
  // them are the scanned code, caf in its default order, and caf by price with pages 1 and 2.
  const caf = [1, 2].map((page) => `termo/caf?page=${page}&orderby=produto.preco:asc`);
  // All that the list holds is read anew at once.
  await expect.poll(async () => (await asked(store)).slice(4).sort()).toEqual(caf);
  expect((await asked(store)).slice(0, 4)).toEqual([
    'termo/7890000011013?page=1&',
    'termo/caf?page=1&',
    ...caf,
  ]);
});

test('a department keeps its section and filters while the customer searches', async ({
  page,
  store,
}) => {
  const SUCOS = 'secoes=/bebidas/sucos-e-energeticos';
  await page.goto('/departamentos');
  await press(page, 'Bebidas');
  await expect(tiles(page)).toHaveCount(24);
  await press(page, 'Sucos e Energéticos');
  await expect(tiles(page)).toHaveCount(8);
  await press(page, 'Filtros');
  await page.getByText('Suculim (6)').click();
  await press(page, 'Aplicar');
  await expect(tiles(page)).toHaveCount(6);
  await expectNoAxeViolations(page);

  await press(page, 'Buscar');
  await press(page, 'Mercearia');
  await expect(inView(page).getByRole('heading', { name: 'Mercearia' })).toBeVisible();
  // The first step leads from Mercearia to the search page, the second to Bebidas.
  await page.goBack();
  await page.goBack();
  await expect(inView(page).getByRole('heading', { name: 'Bebidas' })).toBeVisible();
  await expect(inView(page).getByRole('button', { name: 'Filtros 2' })).toBeVisible();
  await expect(tiles(page)).toHaveCount(6);
  // This list is asked for twice, when the filter is applied and on coming back. The section
  // without its brand must not be loaded again in between.
  const suculim = `secoes/63/produtos/ativos?page=1&${SUCOS}&marca=125&orderby=produto.descricao:asc`;
  await expect
    .poll(() => asked(store))
    .toEqual([
      'departamentos/6/produtos?page=1&',
      `secoes/63/produtos/ativos?page=1&${SUCOS}`,
      suculim,
      'departamentos/5/produtos?page=1&',
      suculim,
    ]);
});

test('what could not be found or loaded leads on', async ({ page, store }) => {
  // Nine failures leave room for repeated requests; reset() ends them before the retry.
  await store.answer({ path: '/arvore', status: 500, times: 9 });
  await page.goto('/departamentos/bebidas/inventada');
  await expect(inView(page).getByRole('alert')).toContainText('Não foi possível');
  await store.reset();
  await press(page, 'Tentar novamente');
  await expect(inView(page).getByText('Nenhum produto encontrado')).toBeVisible();

  await press(page, 'Buscar');
  await store.answer({ path: '/buscas/', status: 500 });
  await field(page).fill('mel de marte');
  await expect(inView(page).getByRole('alert')).toContainText('Não foi possível');
  // Enter searches for the same text again. This time an answer comes, and an empty result must
  // not be shown as a failure.
  await field(page).press('Enter');
  await expect(inView(page).getByText('Sua busca não retornou resultado!')).toBeVisible();
  await expectNoAxeViolations(page);
  await press(page, 'Não encontrou o que procurava?');
  await expect(page).toHaveURL(/nao-encontrado$/);
});
