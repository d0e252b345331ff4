import type { Page } from '@playwright/test';
import { ANA, DESKTOP, tokenOf } from './cart.ts';
import { expect, openWithin, test } from './test.ts';

test.use(DESKTOP);

/*
 * These pages are opened when something is wrong. Each opens here as it is, and then once for each
 * service that it calls, while that one answers nothing but errors.
 */

const ENDERECOS = [
  '/menu',
  '/fale-conosco',
  '/iframe/1',
  '/iframe/2',
  '/iframe/4',
  '/iframe/99',
  '/institucional',
  '/institucional/pagina/quem-somos',
  '/institucional/pagina/quem-somos?utm_source=campanha',
  '/institucional/pagina/trabalhe-conosco',
  '/institucional/pagina/nada',
  '/institucional/pagina/fale-conosco',
  '/institucional/paginas/fale-conosco',
  '/institucional/fale-conosco',
  '/institucional/simulador-de-frete',
  '/institucional/iframe/1',
  '/institucional/iframe/99',
  '/institucional/nada/nada',
  '/televendas',
  '/televendas?id=operador&token=errado',
  '/televendas?id=operador&token=123456',
];

/** Steps back once the page has settled, and tells which services it has called. */
async function abrirEVoltar(page: Page, endereco: string, parado?: string) {
  const [, area] = endereco.split(/[/?]/);
  const servicos = new Set<string>();
  let recusas = 0;
  await page.route(/\/(api-admin|ws)\//, (route) => {
    const { pathname } = new URL(route.request().url());
    // What is called elsewhere belongs to the page that has taken its place.
    if (new URL(page.url()).pathname.startsWith(`/${area}`)) servicos.add(pathname);
    if (pathname !== parado) return route.continue();
    recusas++;
    return route.fulfill({ status: 500, json: {} });
  });
  await openWithin(page, endereco);
  await expect(page.locator('orv-sobre')).toBeHidden();
  const tela = page.locator('orv-page-outlet').last();
  const conteudo = tela.getByText(/\S{3}/).or(tela.locator('iframe'));
  await expect(conteudo.filter({ visible: true }).first()).toBeVisible();
  await expect(tela.locator('[aria-busy=true]').filter({ visible: true })).toHaveCount(0);
  expect(recusas).toBeLessThan(5);

  await page.goBack();
  await expect(page.locator('orv-sobre')).toBeVisible();
  await expect(page).toHaveURL(/\/sobre$/);
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  return servicos;
}

for (const [quem, loja] of [
  ['a visitor', 'phone'],
  ['a customer', 'web'],
] as const) {
  test(`every address shows ${quem} something, whatever fails, and lets go`, async ({
    page,
    store,
  }) => {
    const erros: string[] = [];
    page.on('pageerror', ({ message }) => erros.push(message));
    if (loja === 'web') {
      const token = await tokenOf(store, ANA);
      await page.addInitScript((token) => {
        // A partner's page within the shop has no storage.
        if (self === top) localStorage['cliente-token'] = token;
      }, token);
    }
    await page.goto(`${store[loja]}/sobre`);
    await expect(page.locator('orv-sobre')).toBeVisible();

    for (const endereco of ENDERECOS) {
      const servicos = await test.step(endereco, () => abrirEVoltar(page, endereco));
      for (const servico of servicos) {
        await test.step(`${endereco} without ${servico}`, () =>
          abrirEVoltar(page, endereco, servico));
      }
    }
    expect(erros).toEqual([]);
  });
}
