/*
 * Drives the shop's home in a browser while `store` plays the back end, whose answers a test can
 * change and whose log it can read. The tests act through roles and names on screen, then compare
 * the cart's lines or the logged requests with what was pressed. The two tests of failures set a
 * 503 first and call `store.reset` before they press the button that tries again. Where the
 * program's own files matter, they are held back or aborted before the page is opened, so that
 * what shows up without them can be told apart.
 */
import type { Page } from '@playwright/test';
import {
  BANANA,
  expect,
  expectNoAxeViolations,
  informarCep,
  login,
  PICANHA,
  retirarEm,
  test,
} from './cart.ts';

const ofertas = (page: Page) => page.getByRole('group', { name: 'Ofertas que valem a visita' });

const HOME = '/omnichannel/home/';

test('sells what its showcases show', async ({ page, store, cart }) => {
  // Laid in before the page opens, so that the lines checked below prove that a showcase adds to
  // the cart instead of replacing it.
  await cart.add(BANANA);
  await page.goto('/');
  await ofertas(page).getByRole('button', { name: 'Adicionar Picanha Bovina' }).click();
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 1, [PICANHA]: 1 });
  await expectNoAxeViolations(page, 'main');

  // Gives the page a place to come back to; the last line of the test looks for the same showcase
  // in view.
  await page.getByRole('main').evaluate((main) => main.scrollTo(0, 2000));
  const maisVendidos = page.getByRole('group', { name: 'Os mais vendidos' });
  await maisVendidos.getByRole('button', { name: 'Mais Produtos' }).click();
  await expect(page).toHaveURL(/\/mais-vendidos$/);
  await page.goBack();
  // Read anew, in its place.
  for (const path of [HOME, '/vitrines/produtos/disponiveis']) {
    // One request for the first opening and one for the return make two. The log is polled because
    // the second may be sent after `goBack` is done.
    const calls = async () => (await store.log()).filter((call) => call.path.includes(path));
    await expect.poll(calls).toHaveLength(2);
  }
  await expect(maisVendidos).toBeInViewport();
});

test('shows the prices of another store once that is chosen', async ({ page, store }) => {
  await page.goto('/login');
  await login(page);
  await expect(page.getByRole('button', { name: 'Cashback' })).toContainText('R$ 37,50');
  // A locator is looked up anew at each use, so this one reads the price of whichever store is
  // shown at that moment.
  const preco = ofertas(page).locator('orv-produto-preco').first();
  await expect(preco).toContainText('79,08');

  // With her first product she also chooses where it comes from.
  await ofertas(page).getByRole('button', { name: 'Adicionar Picanha Bovina' }).click();
  await retirarEm(page, 'Centro Express');
  await expect(page).toHaveURL(/\/home/);
  await expect(preco).not.toContainText('79,08');
  const pedidos = (await store.log()).filter(({ path }) => path.includes(HOME));
  // Takes the number out of each path: `centro_distribuicao/12` gives '12'. The whole list is
  // compared, so a home asked for twice at the same store fails the test too.
  expect(pedidos.map(({ path }) => /centro_distribuicao\/(\d+)/.exec(path)?.[1])).toEqual([
    '12',
    '7',
  ]);
});

test('recovers from a failure', async ({ page, store }) => {
  await store.answer({ path: HOME, status: 503, times: 9 });
  await page.goto('/');
  const repetir = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(repetir).toBeVisible();
  await store.reset();
  await repetir.click();
  await expect(ofertas(page).getByText('Picanha Bovina')).toBeVisible();
});

test('keeps the place of a showcase that fails, and brings it there', async ({ page, store }) => {
  // The half second of delay leaves time to measure the place below before the failure comes in.
  const produtos = { path: '/vitrines/produtos/disponiveis', status: 503, delay: 500, times: 9 };
  await store.answer(produtos);
  await page.goto('/');
  // The element right after a showcase: its top moves as soon as the showcase changes its height.
  const abaixo = page.locator('orv-carousel-vitrine + *').first();
  await expect(abaixo).toBeVisible();
  const top = () => abaixo.evaluate((element) => element.getBoundingClientRect().top);
  const antes = await top();
  const repetir = page.getByRole('button', { name: 'Tentar novamente' }).first();
  await expect(repetir).toBeVisible();
  expect(Math.abs((await top()) - antes)).toBeLessThan(3);
  await store.reset();
  await repetir.click();
  await expect(ofertas(page).getByText('Picanha Bovina')).toBeVisible();
});

/** Holds these files back until the function that it gives is called. */
async function segurar(page: Page, arquivos: string) {
  // The executor of a promise runs at once, so this first function is already replaced by
  // `resolve` when it is returned.
  let deixarPassar = () => undefined as void;
  const livre = new Promise<void>((resolve) => (deixarPassar = resolve));
  // All matching requests wait for the same promise. One call lets them go, and later ones pass
  // without a pause, since the promise stays resolved.
  await page.route(arquivos, async (route) => {
    await livre;
    await route.continue();
  });
  return deixarPassar;
}

test('has its banner on screen before the program has arrived', async ({ page }) => {
  const deixarPassar = await segurar(page, '**/main-*.js');
  // The usual wait for the load event could last as long as the script is held back; 'commit' ends
  // when the document starts to arrive.
  await page.goto('/', { waitUntil: 'commit' });
  const moldura = page.locator('#moldura');
  // Has to be measured before the script is let through, because the frame is hidden afterwards.
  // The banner must then match it in position and in size.
  const antes = await moldura.locator('img').boundingBox();
  deixarPassar();
  await expect(moldura).toBeHidden();
  expect(await page.locator('orv-banner-imagem').first().boundingBox()).toEqual(antes);
});

test('sells before all of the program has arrived', async ({ page, cart }) => {
  const deixarPassar = await segurar(page, '**/chunk-*.js');
  await page.goto('/');
  await ofertas(page).getByRole('button', { name: 'Adicionar Picanha Bovina' }).click();
  // Checked while the chunks are still held back: the tile shows the quantity before the cart has
  // its line. One unit of this product reads as 1,2kg.
  await expect(ofertas(page).getByLabel('Quantidade do produto')).toHaveText('1,2kg');
  deixarPassar();
  await expect.poll(() => cart.lines()).toEqual({ [PICANHA]: 1 });
  await expect(page.getByText('Item adicionado ao carrinho!')).toBeVisible();
});

test('has asked for its first products before the program has arrived, whatever records lack', async ({
  page,
  store,
}) => {
  const aplicativo = { filiais: [{ id: 205 }], tema: { color: { primary: null } } };
  await store.answer({
    path: '/aplicativos/',
    status: 200,
    body: { success: true, data: { aplicativo } },
  });
  // Where the customer has bought last.
  await page.addInitScript(() => localStorage.setItem('centros-confirmados', '{"5":7}'));
  // Without the main file, a request for products can only come from what the document itself
  // brings along.
  await page.route('**/main-*.js', (route) => route.abort());
  await page.goto('/');
  // The 7 is the one stored under "5" in `centros-confirmados` above.
  const produtos = '/centro_distribuicao/7/loja/vitrines/produtos/disponiveis';
  await expect
    .poll(async () => (await store.log()).filter(({ path }) => path.includes(produtos)).length)
    .toBe(1);
});

test('opens the fixed home where the store has put none together', async ({ page, store }) => {
  await store.reset({ filial: { exibe_home_omni: false } });
  await page.goto('/');
  await expect(page).toHaveURL(/\/loja$/);
  const destaques = page.getByRole('group', { name: 'Destaques' });
  await expect(destaques.getByText('Picanha Bovina')).toBeVisible();
  await expectNoAxeViolations(page, 'main');
  await page.getByRole('button', { name: 'Retirar na Loja: Rua das Acácias, 1200' }).click();
  await informarCep(page, '01002000');
  await retirarEm(page, 'Centro Express');
  await expect(page.getByRole('button', { name: 'Retirar na Loja: Balcão' })).toBeVisible();
  await expect(destaques.locator('orv-produto-preco').first()).not.toContainText('79,08');
});
