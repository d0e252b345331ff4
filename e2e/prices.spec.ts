/*
 * Compares the prices on the best sellers, the search, the cart and the product page with what the
 * store's own rules charge for a single piece. cobrados computes the expected prices by product
 * name, and mostrados reads the shown ones into the same shape, so that the two can be compared as
 * a whole. Prices bound to a condition and former prices are taken out before the numbers are
 * read.
 */
import type { Locator } from '@playwright/test';
import { produto, PRODUTOS_IDS } from '../store-server/catalogue/products.ts';
import { total } from '../store-server/rules/precos.ts';
import { ANA, expect, loggedIn, StoredCart, test } from './cart.ts';
import { inView } from './search.ts';
import { openWithin } from './test.ts';

/** All that a customer can buy. */
const PRODUTOS = PRODUTOS_IDS.flatMap((id) => produto(id, 12, true) ?? []).filter(
  ({ disponivel }) => disponivel,
);

/** What the store charges for the first one. */
const cobrados = (produtos: typeof PRODUTOS) =>
  Object.fromEntries(produtos.map((produto) => [produto.descricao, [total(produto, 1)]]));

/** The last product of each kind of offer, and one without. */
const UM_DE_CADA = Object.values(
  Object.fromEntries(
    PRODUTOS.map((produto) => {
      // These three make up the key, and a repeated key keeps its last product. Products without
      // an offer share the key ",,", so one of them remains as well.
      const { tipo_oferta_id, classe_oferta, faixas_precos } = produto.oferta ?? {};
      return [[tipo_oferta_id, classe_oferta, faixas_precos?.length].join(), produto];
    }),
  ),
);

/**
 * Marks texts whose price holds only under a condition, such as "Leve 3, pague" or "3 por". They
 * are dropped, since a single piece doesn't cost that.
 */
const CONDICAO = /Leve \d+, pague|No combo|a partir d|\d+ (por|UNIDADES)/i;
/**
 * Matches the discount with the former price: "10% OFF R$ 20,00 R$ 18,00" is left with "R$ 18,00",
 * the price that counts.
 */
const ANTES = /\d+% OFF\s*R\$\s*[\d.,]+/;

/** By the product's name: the prices that stand there without a condition. */
async function mostrados(cards: Locator, nome: string, preco: string) {
  // Runs inside the page, where nome and preco are selectors and have to be passed along. It reads
  // whatever is there at this moment, without waiting for cards.
  const textos = await cards.evaluateAll(
    (cards, [nome, preco]) =>
      cards.map((card) => [
        card.querySelector(nome)?.textContent.trim() ?? '',
        [...card.querySelectorAll(preco)].map(({ textContent }) => textContent),
      ]),
    [nome, preco] as const,
  );
  // By name again, with "18,90" read as 18.9. A text without a price becomes NaN, which equals no
  // expected price and so fails the comparison.
  return Object.fromEntries(
    textos.map(([nome, precos]) => [
      nome,
      [...precos]
        .filter((texto) => !CONDICAO.test(texto))
        .map((texto) =>
          Number(/[\d.]+,\d\d/.exec(texto.replace(ANTES, ''))?.[0].replace(',', '.')),
        ),
    ]),
  );
}

/** Long lists are drawn in portions. */
const expectTodos = (cards: Locator, nome: string, preco: string) =>
  expect.poll(() => mostrados(cards, nome, preco), { timeout: 60_000 }).toEqual(cobrados(PRODUTOS));

test('whatever shows a product names what the first one costs', async ({ page, store }) => {
  // Triples the time allowed, as the test goes through long lists and then opens a page for each
  // kind of offer.
  test.slow();
  await loggedIn(page, store);
  // Hands the page the whole range as best sellers, so that every product has to appear there.
  await page.route('**/produtos/mais_vendidos', (route) =>
    route.fulfill({ json: { success: true, data: PRODUTOS } }),
  );

  await page.goto('/mais-vendidos');
  await expectTodos(page.locator('orv-card-produto'), '.name', '.linha');

  await page.goto('/busca');
  await expectTodos(page.locator('orv-card-produto-mini'), '.name', '.price');

  const cart = await StoredCart.ofCustomer(store, ANA);
  for (const { produto_id } of UM_DE_CADA) await cart.add(produto_id);
  await page.goto('/carrinho');
  const linhas = page.locator('orv-card-produto-lista');
  // Waits until all lines are drawn, because the comparison below reads them only once.
  await expect(linhas).toHaveCount(UM_DE_CADA.length);
  expect(await mostrados(linhas, '.name', '.prices strong')).toEqual(cobrados(UM_DE_CADA));

  for (const produto of UM_DE_CADA) {
    await openWithin(page, `/produto/${produto.produto_id}`);
    const pagina = inView(page).locator('orv-produto').filter({ hasText: produto.descricao });
    // Needed before reading: with no price drawn yet, mostrados would return an empty list at
    // once.
    await pagina.locator('.linha').first().waitFor();
    expect(await mostrados(pagina, 'h1', 'orv-compra-produto .linha')).toEqual(cobrados([produto]));
  }
});
