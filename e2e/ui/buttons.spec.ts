/*
 * Works the buttons on the page of controls by keyboard, then checks them with axe in both themes.
 * The page is opened anew before each test, so counts and states start afresh.
 */
import { CONTROLS, expect, expectNoAxeViolations, test } from '../test';

test.use(CONTROLS);

test.beforeEach(({ page }) => page.goto('/controles?familia=botoes'));

test('buttons, toggles and switches answer the keyboard', async ({ page }) => {
  await page.getByRole('button', { name: 'Continuar' }).first().focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Space');
  // Enter and Space count once each; a key that fired twice would show more.
  await expect(page.getByText('Toques: 2')).toBeVisible();

  const toggle = page.getByRole('switch', { name: 'Usar cashback' }).first();
  await toggle.focus();
  await page.keyboard.press('Space');
  await expect(toggle).toBeChecked();

  const pickup = page.getByRole('button', { name: 'Retirada' }).first();
  await pickup.focus();
  await page.keyboard.press('Enter');
  await expect(pickup).toHaveAttribute('aria-pressed', 'true');
});

test('buttons pass axe in two themes', async ({ page }) => {
  await expectNoAxeViolations(page);
  await page.getByRole('button', { name: 'Outro tema' }).click();
  await expectNoAxeViolations(page);
});
