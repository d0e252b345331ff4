/*
 * Tests what lies over the page: questions, windows, a full page and toasts. Each test opens them
 * with the demo's own buttons, then checks which one reacts to a key or a touch and where the
 * focus goes once they close. The phone test has its own viewport and touch, and the axe test is
 * generated once per theme.
 */
import { CONTROLS, expect, expectNoAxeViolations, test } from '../test';

test.use(CONTROLS);

test.beforeEach(({ page }) => page.goto('/controles?familia=avisos'));

test('one question follows another, and the focus comes back', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Duas perguntas seguidas' });
  await opener.press('Enter');
  await page.getByRole('dialog', { name: 'Primeira' }).getByText('Seguir').click();
  await page.getByRole('dialog', { name: 'Segunda' }).getByText('Pronto').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(opener).toBeFocused();

  const reader = page.getByRole('button', { name: 'Página inteira' });
  await reader.press('Enter');
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(reader).toBeFocused();
});

test('Escape closes the question over a window, then the window', async ({ page }) => {
  await page.getByRole('button', { name: 'Pergunta sobre uma janela' }).click();
  const question = page.getByRole('dialog', { name: 'Excluir lista?' });
  const content = page.getByText('Como foi a entrega?');
  // The trial click waits until the question can be pressed, so that the first Escape finds it
  // open and on top of the window.
  await question.getByText('Excluir', { exact: true }).click({ trial: true });
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await expect(content).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(content).toHaveCount(0);
});

test.describe('on a phone', () => {
  // Playwright's tap() fails in a context without hasTouch.
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

  test('a toast gives way to what is touched beneath it', async ({ page }) => {
    const theme = page.getByRole('button', { name: 'Outro tema' });
    const before = await page.locator('html').getAttribute('style');
    await page.getByRole('button', { name: 'Aviso de erro' }).tap();
    const toast = page.getByRole('alert');
    expect((await toast.boundingBox())?.y).toBeLessThan((await theme.boundingBox())?.y ?? 0);
    await theme.tap();
    // The theme is written to the style of the html element, so a changed style proves that the
    // tap reached the button.
    await expect(page.locator('html')).not.toHaveAttribute('style', before ?? '');
    await expect(toast).toHaveCount(0);
  });
});

for (const theme of ['first', 'other']) {
  test(`overlays pass axe in the ${theme} theme`, async ({ page }) => {
    if (theme === 'other') await page.getByRole('button', { name: 'Outro tema' }).click();
    for (const name of ['Aviso de sucesso', 'Aviso de erro', 'Pergunta']) {
      // Pressed by key, which needs no free spot under a pointer: toasts from earlier rounds may
      // cover a button. The exact name keeps "Pergunta" apart from "Pergunta sobre uma janela".
      await page.getByRole('button', { name, exact: true }).press('Enter');
    }
    await expect(page.locator('orv-message')).toHaveCount(2);
    await expectNoAxeViolations(page, '#component-injector-target');
  });
}
