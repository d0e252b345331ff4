import type { Page } from '@playwright/test';
import { BANANA, expect, expectNoAxeViolations, login, PICANHA, test } from './cart.ts';

// An animation's colours don't last, and a banner that turns moves what is to be pressed.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

const ofertas = (page: Page) => page.getByRole('group', { name: 'Ofertas que valem a visita' });

const HOME = '/omnichannel/home/';

test('sells what its showcases show', async ({ page, store, cart }) => {
  await cart.add(BANANA);
  await page.goto('/');
  await ofertas(page).getByRole('button', { name: 'Adicionar Picanha Bovina' }).click();
  await expect.poll(() => cart.lines()).toEqual({ [BANANA]: 1, [PICANHA]: 1 });
  await expectNoAxeViolations(page, 'main');

  await page.getByRole('main').evaluate((main) => main.scrollTo(0, 2000));
  const maisVendidos = page.getByRole('group', { name: 'Os mais vendidos' });
  await maisVendidos.getByRole('button', { name: 'Mais Produtos' }).click();
  await expect(page).toHaveURL(/\/mais-vendidos$/);
  await page.goBack();
  await expect(maisVendidos).toBeInViewport();
  expect((await store.log()).filter(({ path }) => path.includes(HOME))).toHaveLength(1);
});

test('shows the prices of another store once that is chosen', async ({ page, store }) => {
  await page.goto('/login');
  await login(page);
  await expect(page.getByRole('button', { name: 'Cashback' })).toContainText('R$ 37,50');
  const preco = ofertas(page).locator('orv-produto-preco').first();
  await expect(preco).toContainText('79,08');

  // With her first product she also chooses where it comes from.
  await ofertas(page).getByRole('button', { name: 'Adicionar Picanha Bovina' }).click();
  await page.getByText('Centro Express').click();
  await expect(page).toHaveURL(/\/home/);
  await expect(preco).not.toContainText('79,08');
  const pedidos = (await store.log()).filter(({ path }) => path.includes(HOME));
  expect(pedidos.map(({ path }) => /centro_distribuicao\/(\d+)/.exec(path)?.[1])).toEqual([
    '12',
    '7',
  ]);
});

test('recovers from a failure', async ({ page, store }) => {
  // Asked for by the page itself, and then by the program.
  await store.answer({ path: HOME, status: 503, times: 2 });
  await page.goto('/');
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(ofertas(page).getByText('Picanha Bovina')).toBeVisible();
});

test('has its banner on screen before the program has arrived', async ({ page }) => {
  let deixarPassar = () => undefined as void;
  const programa = new Promise<void>((resolve) => (deixarPassar = resolve));
  await page.route('**/main-*.js', async (route) => {
    await programa;
    await route.continue();
  });
  await page.goto('/', { waitUntil: 'commit' });
  const moldura = page.locator('#moldura');
  const antes = await moldura.locator('img').boundingBox();
  deixarPassar();
  await expect(moldura).toBeHidden();
  expect(await page.locator('orv-banner-imagem').first().boundingBox()).toEqual(antes);
});

test('opens the fixed home where the store has put none together', async ({ page, store }) => {
  await store.reset({ filial: { exibe_home_omni: false } });
  await page.goto('/');
  await expect(page).toHaveURL(/\/loja$/);
  const destaques = page.getByRole('group', { name: 'Destaques' });
  await expect(destaques.getByText('Picanha Bovina')).toBeVisible();
  await expectNoAxeViolations(page, 'main');
  await page.getByRole('button', { name: 'Retirar na Loja: Rua das Acácias, 1200' }).click();
  await page.getByText('Centro Express').click();
  await expect(page.getByRole('button', { name: 'Retirar na Loja: Balcão' })).toBeVisible();
  await expect(destaques.locator('orv-produto-preco').first()).not.toContainText('79,08');
});
