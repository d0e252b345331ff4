import type { Page } from '@playwright/test';
import { ANA, loggedIn, PICANHA, StoredCart } from './cart.ts';
import { everyPage } from './route-walk.ts';
import { DESKTOP, expect, test } from './test.ts';

// Only the development build tells its route table.
test.use({ ...DESKTOP, build: 'dist-dev' });

/** Where wide pages begin, by the width of the window. */
const EDGES = { 1280: 24, 1680: 200 };
const TITLE = { top: 54, size: '28px' };

/** Pages that begin in another way. */
const OTHERS = [
  // Banners as wide as the window.
  /^\/(home|loja)?$/,
  // A product's name stands beside its pictures.
  /^\/produto/,
  // They have a bar of their own.
  /^\/(carrinho|menu|termos-uso)$/,
  // The steps of the checkout stand above it, and its questions in the middle.
  /^\/(carrinho-antigo|entrega-retirada|resumo-compra\/perguntas|substituir-produto|pagamento|compra-finalizada)/,
  // A card in the middle of the window.
  /^\/(login|cadastrar|clientes|validar-telefone|televendas|compartilhar-lista|manutencao|sem-conexao|pagina-nao-encontrada)/,
  // The search's field, and what a partner shows.
  /^\/(busca|iframe)/,
  // Phones have a page for what is a part of others here.
  /^\/filtro$/,
  // For developers.
  /^\/controles/,
];

/** Where the first letters of the page stand, and its title. */
const measure = (page: Page) =>
  page.evaluate(() => {
    const page = document.querySelector('.ion-page:not(.ion-page-hidden)') ?? document.body;
    const texts = document.createTreeWalker(page, NodeFilter.SHOW_TEXT);
    const range = document.createRange();
    let edge = Infinity;
    while (texts.nextNode()) {
      const { currentNode } = texts;
      const isShown = currentNode.parentElement?.checkVisibility();
      if (!isShown || currentNode.parentElement?.closest('.orv-visually-hidden')) continue;
      range.selectNodeContents(currentNode);
      const { left, right, width } = range.getBoundingClientRect();
      if (width > 0 && right > 0) edge = Math.min(edge, left);
    }
    const title = page.querySelector('h1:not(.orv-visually-hidden)');
    const box = title?.getBoundingClientRect();
    return {
      edge: Math.round(edge),
      title: title &&
        box && {
          left: Math.round(box.left),
          top: Math.round(box.top - page.getBoundingClientRect().top),
          size: getComputedStyle(title).fontSize,
        },
    };
  });

test('every page begins at one edge, with a title of one size in one place', async ({
  page,
  store,
}) => {
  test.slow();
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(PICANHA);
  await loggedIn(page, store);
  await page.goto(store.web);
  for await (const address of everyPage(page, false)) {
    if (OTHERS.some((other) => other.test(new URL(page.url()).pathname))) continue;
    for (const [width, edge] of Object.entries(EDGES)) {
      await page.setViewportSize({ width: Number(width), height: 800 });
      await expect
        .configure({ soft: true })
        .poll(() => measure(page), { message: `${address}, ${width}`, intervals: [100] })
        .toEqual({ edge, title: { left: edge, ...TITLE } });
    }
  }
});
