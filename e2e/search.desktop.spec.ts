/*
 * Checks product search and department lists in a desktop window, on screen and in the store's
 * log, which asked() reduces to the lists of products. Three tests follow fixed paths through
 * filters, typing and steps back. The last takes 30 random steps while answers come late, then
 * compares field, address and list, and the list once more after a reload. Its choices and delays
 * come from one seeded sequence.
 */
import type { Page } from '@playwright/test';
import { seeded } from '../src/testing/seeded.ts';
import { asked, field, inView, press, tiles } from './search';
import { DESKTOP, expect, expectNoAxeViolations, openWithin, test } from './test';

test.use(DESKTOP);

const PALAVRAS = ['leite', 'leite em pó', 'carne', 'café', 'pão', 'água de coco', 'xyz'];

const nomes = (page: Page) => tiles(page).locator('.name').allInnerTexts();

test('an address names a search whole, and each step back leads to an earlier one', async ({
  page,
  store,
}) => {
  const PRECO = 'orderby=produto.preco:asc';
  await page.goto(`${store.web}/busca?termo=carne&${PRECO}&page=2`);
  await expect(tiles(page)).toHaveCount(5);
  await expect(inView(page).getByRole('button', { name: 'Ordenar por' })).toContainText('Menor');
  await inView(page).getByText('Fumeiral (4)').click();
  await expect(tiles(page)).toHaveCount(4);
  await field(page).fill('');
  await field(page).pressSequentially('queijo', { delay: 150 });
  await expect(inView(page).getByRole('heading', { name: 'Busca por "queijo"' })).toBeVisible();
  await expectNoAxeViolations(page);

  await page.goBack();
  await expect(field(page)).toHaveValue('carne');
  await expect(tiles(page)).toHaveCount(4);
  await page.goBack();
  await expect(tiles(page)).toHaveCount(5);
  // The four are the opened address, the brand filter, which starts at page 1 again, and the two
  // steps back. Typing queijo letter by letter makes a single step in the history, since the first
  // goBack already shows carne with its filter.
  const pedidos = await asked(store);
  expect(pedidos.filter((pedido) => pedido.includes('carne'))).toEqual([
    `termo/carne?page=2&${PRECO}`,
    `termo/carne?page=1&marca=111&${PRECO}`,
    `termo/carne?page=1&marca=111&${PRECO}`,
    `termo/carne?page=2&${PRECO}`,
  ]);
});

test('in a wide window each section has a page, and the products of a brand come by name', async ({
  page,
  store,
}) => {
  await page.goto(`${store.web}/departamentos`);
  await press(page, 'Bebidas');
  await inView(page).getByText('Cervejas', { exact: true }).click();
  await expect(page).toHaveURL(/bebidas\/cervejas$/);
  await expect(tiles(page)).toHaveCount(6);
  await page.goBack();
  await expect(tiles(page)).toHaveCount(24);
  await inView(page).getByText('Borbulhê (9)').click();
  await expect(tiles(page)).toHaveCount(9);
  await expect(inView(page).getByRole('button', { name: 'Ordenar por' })).toContainText('A - Z');
  await expectNoAxeViolations(page);
  // Going back asks for the whole department anew; the brand is then added to that request
  // together with an order by description.
  expect(await asked(store)).toEqual([
    'departamentos/6/produtos?page=1&secoes=/bebidas',
    'secoes/64/produtos/ativos?page=1&secoes=/bebidas/cervejas',
    'departamentos/6/produtos?page=1&secoes=/bebidas',
    'departamentos/6/produtos?page=1&secoes=/bebidas&marca=104&orderby=produto.descricao:asc',
  ]);
});

test('what was typed and not searched for goes with its page', async ({ page, store }) => {
  await page.goto(`${store.web}/sobre`);
  await field(page).fill('leite');
  await page.getByRole('link', { name: 'Início' }).first().click();
  await expect(page).toHaveURL(/\/home$/);
  await expect(field(page)).toHaveValue('');

  // Not what is typed while the next page is on its way.
  await store.answer({ path: '/produtos/2402', delay: 1500 });
  await openWithin(page, '/produto/2402');
  await field(page).fill('carne');
  // The heading shows that the product has arrived after its 1.5 seconds. Reading the field
  // earlier would pass even if the arrival emptied it.
  await expect(page.getByRole('heading', { name: 'Filé de Salmão' })).toBeVisible();
  await expect(field(page)).toHaveValue('carne');
});

test('field, address and list name the same search, whatever the customer does meanwhile', async ({
  page,
  store,
}) => {
  // The seed goes into the report, so that the sequence of a failed run can be drawn again. Steps,
  // pauses and the delays of answers share it.
  const semente = Math.ceil(Math.random() * 1e6);
  test.info().annotations.push({ type: 'seed', description: String(semente) });
  const acaso = seeded(semente);
  const um = <T>(lista: readonly T[]) => lista[acaso(lista.length)];
  // The delays differ from request to request, so an earlier answer can arrive after a later one.
  // The customer may have moved on by the time a request continues, and that failure must not end
  // the test.
  await page.route('**/buscas/produtos/termo/**', async (route) => {
    await page.waitForTimeout(acaso(500));
    await route.continue().catch(() => undefined);
  });
  /** One of them, if it is still there. */
  const pressionar = async (seletor: string) => {
    const todos = await page.locator(seletor).all();
    // The element can vanish between all() and the click; allSettled takes that as a step that did
    // nothing.
    if (todos.length) await Promise.allSettled([um(todos).click({ timeout: 500 })]);
  };
  const apagar = async () => {
    await field(page).focus();
    await page.keyboard.press('Backspace');
  };
  /** Steps back lead out of it, too. */
  const voltarABusca = async () => {
    if (page.url().includes('/busca')) return;
    await field(page).fill(um(PALAVRAS));
    await field(page).press('Enter');
    await expect(page).toHaveURL(/\/busca/);
  };
  const passos: [string, () => Promise<unknown>][] = [
    ['type', () => field(page).pressSequentially(um(PALAVRAS), { delay: acaso(120) })],
    ['retype', () => field(page).fill(um(PALAVRAS))],
    ['delete', apagar],
    ['enter', () => field(page).press('Enter')],
    ['clear', () => pressionar('[aria-label="Limpar busca"]')],
    ['filter', () => pressionar('orv-filtro-desktop label')],
    ['page', () => pressionar('orv-pagination button:enabled')],
    ['back', () => page.goBack()],
    ['forward', () => page.goForward()],
  ];

  await page.goto(`${store.web}/home`);
  for (let i = 0; i < 30; i++) {
    // A step back or forward can leave the search, and the filter and page buttons need a list to
    // act on.
    await voltarABusca();
    const [nome, passo] = um(passos);
    await test.step(nome, passo);
    await page.waitForTimeout(acaso(300));
  }

  await voltarABusca();
  // Longer than the 500 ms for which an answer can be held back, so that field, address and list
  // have settled.
  await page.waitForTimeout(1500);
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  const texto = (await field(page).inputValue()).trim();
  const termo = new URL(page.url()).searchParams.get('termo') ?? '';
  // Fewer letters are no term before Enter.
  if (termo || texto.length > 2) expect(termo).toBe(texto);
  const antes = await nomes(page);
  await page.reload();
  // Text too short to be searched for is lost here: with "xy" in the field and no term in the
  // address, the reload must leave the field empty.
  await expect(field(page)).toHaveValue(termo);
  await expect(async () => expect(await nomes(page)).toEqual(antes)).toPass();
});
