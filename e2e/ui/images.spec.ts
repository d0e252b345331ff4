/*
 * Checks on the images page that a picture that fails is replaced or removed as its figure asks,
 * that a list loads more at its end, and that axe finds nothing to report.
 */
import { CONTROLS, expect, expectNoAxeViolations, test } from '../test';

test.use(CONTROLS);

test.beforeEach(({ page }) => page.goto('/controles?familia=imagens'));

test('a picture that fails gives way to the next one', async ({ page }) => {
  const picture = (caption: string) =>
    page.locator('figure', { hasText: caption }).locator('orv-image img');
  await expect(picture('a imagem padrão')).toBeVisible();
  await expect(picture('a imagem padrão')).toHaveAttribute('src', /default_image_md.png$/);
  await expect(picture('fallbackImageUrl')).toHaveAttribute('src', /invitation.svg$/);
  await expect(picture('hiddenOnError')).toHaveCount(0);
});

test('a list fills its box by itself and grows when its end is reached', async ({ page }) => {
  const list = page.locator('orv-infinite-scroll');
  const items = list.getByText('Produto');
  await expect(items).toHaveCount(8);
  // Eight items are there without any scrolling; bringing the eighth into view adds six more,
  // which makes 14.
  await list.getByText('Produto 8').scrollIntoViewIfNeeded();
  await expect(items).toHaveCount(14);
});

test('images and placeholders pass axe', async ({ page }) => {
  await expectNoAxeViolations(page);
});
