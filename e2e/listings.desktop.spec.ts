/*
 * Walks once through the offers of the desktop storefront, where the number of the page stands in
 * the address and the kinds stand at the side. Each step starts from the state that the one before
 * has left, from the last page to a kind, an order, and back to all.
 */
import { DESKTOP, expect, expectNoAxeViolations, test } from './test';

test.use(DESKTOP);

test('offers have numbered pages, kinds beside them and an order', async ({ page, store }) => {
  const tiles = page.locator('orv-card-produto');
  await page.goto(`${store.web}/ofertas?page=5`);
  // The 106 offers fill four pages of 24, which makes 96, and leave 10 for the fifth.
  await expect(tiles).toHaveCount(10);
  await page.getByRole('button', { name: 'Página anterior' }).click();
  await expect(page).toHaveURL(/\/ofertas\?page=4$/);
  await expect(tiles).toHaveCount(24);
  await expect(tiles.first()).toBeInViewport();

  await tiles.last().scrollIntoViewIfNeeded();
  await expect(tiles.first()).not.toBeInViewport();
  // The kinds must still be in view at the end of the list, and choosing one there drops the page
  // from the address.
  await expect(page.getByText('Desconto (40)')).toBeInViewport();
  await page.getByText('Desconto (40)').click();
  await expect(page).toHaveURL(/\/ofertas$/);
  await expect(page.getByText('40 Produtos')).toBeVisible();
  await page.getByRole('button', { name: 'Ordenar por' }).click();
  await page.getByText('Maior Preço').click();
  await expect(tiles.first()).toContainText('Ração');
  await expectNoAxeViolations(page);

  // The order doesn't outlive a change at the side.
  await page.getByText('Todos').click();
  await expect(page.getByText('106 Produtos')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ordenar por' })).not.toContainText('Preço');
});
