/*
 * Presses cards by keyboard and checks them with axe, along with two views that cover the screen.
 * Each test starts from a newly opened page.
 */
import { CONTROLS, expect, expectNoAxeViolations, test } from '../test';

test.use(CONTROLS);

test.beforeEach(({ page }) => page.goto('/controles?familia=cartoes'));

test('cards answer the keyboard', async ({ page }) => {
  await page.getByRole('button', { name: 'Endereço de entrega', exact: true }).focus();
  await page.keyboard.press('Enter');
  await expect(page.getByText('Último toque: cardClick')).toBeVisible();

  const chevron = page.getByRole('button', { name: 'Detalhes da cobrança' });
  await chevron.focus();
  await page.keyboard.press('Space');
  // One press closes it, so the details start out open.
  await expect(chevron).toHaveAttribute('aria-expanded', 'false');
  await expect(page.getByText('Entrega: Grátis')).toBeHidden();

  const card = page.getByRole('button', { name: 'Entrega agendada' });
  await card.focus();
  await page.keyboard.press('Space');
  await expect(card).toHaveAttribute('aria-pressed', 'true');
});

test('cards and full-screen views pass axe', async ({ page }) => {
  await expectNoAxeViolations(page);
  // Each name is both the label of the button that opens the view and the element's tag.
  for (const name of ['orv-loading', 'orv-sem-conexao']) {
    await page.getByRole('button', { name }).click();
    await expectNoAxeViolations(page, `main ${name}`);
    await page.keyboard.press('Escape');
    // The view must be gone before the next button can be pressed.
    await expect(page.locator(name)).toHaveCount(0);
  }
});
