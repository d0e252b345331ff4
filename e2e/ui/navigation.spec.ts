/*
 * Tests tabs, a carousel strip and a wizard, and runs axe on the two pages that hold them. The axe
 * tests are generated, one for each pair of page and width, which makes four. No page is loaded in
 * advance: each test opens its own address, because some need the shop at store.web and a window
 * size that is set before the page loads.
 */
import { CONTROLS, expect, expectNoAxeViolations, test } from '../test';

test.use(CONTROLS);

for (const family of ['navegacao', 'passos']) {
  for (const width of [390, 1280]) {
    test(`${family} passes axe in both themes at ${width} pixels`, async ({ page, store }) => {
      await page.emulateMedia({ reducedMotion: 'reduce' });
      await page.setViewportSize({ width, height: 900 });
      // A width of 1280 opens the page at store.web; 390 keeps the base address.
      await page.goto(`${width > 1024 ? store.web : ''}/controles?familia=${family}`);
      await expect(page.locator('h2').first()).toBeVisible();
      for (const theme of ['first', 'other']) {
        // The first round checks the theme as loaded, the second switches it and checks again.
        if (theme === 'other') await page.getByText('Outro tema').click();
        await expectNoAxeViolations(page, 'main');
      }
    });
  }
}

test('tabs are one stop of the Tab key, and the hidden panels are none', async ({ page }) => {
  await page.goto('/controles?familia=navegacao');
  const group = page.locator('orv-tab-group').first();
  await group.getByRole('tab', { name: 'Contato' }).click();
  await page.keyboard.press('ArrowRight');
  await expect(group.getByRole('tab', { name: 'Mensagem 2' })).toBeFocused();
  await expect(group.locator('orv-tab:not([inert])')).toHaveAccessibleName('Mensagem');
  await page.keyboard.press('Tab');
  await expect(group.getByRole('link', { name: 'Enviar' })).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Home');
  await expect(group.getByRole('tab', { selected: true })).toHaveText('Contato');
  // The panel of Contato has nothing to focus, so Tab must leave the group; a reachable link in a
  // hidden panel would keep the focus inside.
  await page.keyboard.press('Tab');
  await expect(group.locator(':focus')).toHaveCount(0);
});

test('a strip is pulled on a phone and has arrows in a wide window', async ({ page, store }) => {
  await page.setViewportSize({ width: 390, height: 900 });
  await page.goto(`${store.web}/controles?familia=navegacao`);
  const strip = page.locator('orv-carousel-card').first();
  const card = (number: number) => strip.getByText(`Produto ${number}`, { exact: true });
  await card(2).hover();
  await page.mouse.down();
  // Four steps give the strip moves to follow between press and release. The address is checked
  // afterwards because a pull must not count as a click that opens the product.
  await page.mouse.move(30, 500, { steps: 4 });
  await page.mouse.up();
  await expect(card(1)).not.toBeInViewport();
  await expect(page).toHaveURL(/navegacao$/);

  await page.setViewportSize({ width: 1280, height: 900 });
  await strip.getByRole('button', { name: 'Rolar para a frente' }).click();
  await expect(card(12)).toBeInViewport();
  await expect(strip.getByRole('button', { name: 'Rolar para a frente' })).toBeDisabled();
  await strip.getByRole('button', { name: 'Rolar para trás' }).click();
  await expect(card(1)).toBeInViewport();
});

test('a wizard is walked through with its buttons', async ({ page }) => {
  await page.goto('/controles?familia=passos');
  const wizard = page.locator('orv-stepper-page').first();
  await expect(wizard).toContainText('1 de 3');
  // Three presses, for steps 1 to 3: the last one finishes the wizard and brings the closing
  // picture.
  for (let step = 1; step < 4; step++) await wizard.locator('[data-cy=button-next]').click();
  await expect(wizard.getByRole('img', { name: 'Concluído' })).toBeVisible();
  await expect(wizard.getByRole('button')).toHaveText(['Ir para a loja']);
});
