/*
 * Drives the choices page, loaded anew before each test, the way a user would: checkboxes and
 * radio groups first, then menus, by keyboard and by pointer. Elements are found by role and
 * Portuguese label, so a changed label breaks a test just as changed behaviour does. The axe test
 * leaves a menu open and checks the demo before and after the theme is switched.
 */
import { CONTROLS, expect, expectNoAxeViolations, test } from '../test';

test.use(CONTROLS);

test.beforeEach(({ page }) => page.goto('/controles?familia=escolhas'));

test('Space ticks, arrows choose', async ({ page }) => {
  const offers = page.getByRole('checkbox', { name: 'Receber ofertas por e-mail' });
  // The box starts ticked: Space takes the tick away, and the click on its label sets it again.
  await offers.press('Space');
  await expect(offers).not.toBeChecked();
  await page.getByText('Receber ofertas por e-mail').click();
  await expect(offers).toBeChecked();

  const receipt = page.getByRole('radiogroup', { name: 'Nota' });
  await receipt.getByRole('radio', { name: 'Nota fiscal' }).press('ArrowUp');
  await expect(receipt.getByRole('radio', { name: 'Cupom fiscal' })).toBeChecked();
  await expect(page.getByText('CF', { exact: true })).toBeVisible();

  await page.getByText('Menor preço').click();
  await expect(page.getByText('preco', { exact: true })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Mais vendidos' })).not.toBeChecked();
});

test('a menu opens, is walked through and closed by keyboard', async ({ page }) => {
  const button = page.getByRole('button', { name: 'Minha conta' });
  const entries = page.getByRole('button', { name: /Repetir compra|Ver detalhes|Cancelar/ });
  await button.press('Enter');
  await expect(button).toHaveAttribute('aria-expanded', 'true');
  // From the button ArrowUp goes to the last entry, and ArrowDown from there wraps round to the
  // first.
  await page.keyboard.press('ArrowUp');
  await expect(entries.last()).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await expect(entries.first()).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(entries).toHaveCount(0);
  await expect(button).toBeFocused();
});

test('one of a hundred menus is open at a time, in full view', async ({ page }) => {
  const entries = page.getByRole('button', { name: /Repetir compra|Ver detalhes|Cancelar/ });
  await page.getByRole('button', { name: 'Opções do pedido 2', exact: true }).click();
  await expect(entries).toHaveCount(3);
  await page.getByRole('button', { name: 'Opções do pedido 7', exact: true }).click();
  // Each menu has three entries that match; two open at once would give six.
  await expect(entries).toHaveCount(3);
  // A trial click checks that the entry can be hit but doesn't press it, so the menu stays open
  // for the next step.
  await entries.last().click({ trial: true });
  await page.getByRole('heading', { name: 'Menus' }).click();
  await expect(entries).toHaveCount(0);
});

test('choices pass axe in both themes', async ({ page }) => {
  await page.getByRole('button', { name: 'Minha conta' }).click();
  await expectNoAxeViolations(page, 'orv-choices-demo');
  await page.getByRole('button', { name: 'Outro tema' }).click();
  await expectNoAxeViolations(page, 'orv-choices-demo');
});
