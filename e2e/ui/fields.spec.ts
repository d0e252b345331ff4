/*
 * Tests the fields page: the validation and masks of a form, a select used by keyboard and by
 * pointer, and a modal that asks for a text. Each test starts from a fresh load, so none relies on
 * what another has typed. Most checks go through accessible names, descriptions, values and focus;
 * boxes and CSS are read only where placement or an animation matters.
 */
import { CONTROLS, expect, expectNoAxeViolations, test } from '../test';

test.use(CONTROLS);

test.beforeEach(({ page }) => page.goto('/controles?familia=campos'));

test('a form says what is wrong, then gives what was typed', async ({ page }) => {
  const form = page.locator('form').first();
  await form.getByRole('button', { name: 'Salvar' }).click();
  const cpf = form.getByLabel('CPF');
  await expect(cpf).toHaveAccessibleDescription('Campo obrigatório');
  await expect(cpf).toHaveAttribute('aria-invalid', 'true');

  // Eleven equal digits fit the mask, and even their check digits add up, yet the field has to
  // refuse them.
  await cpf.pressSequentially('11111111111');
  await expect(cpf).toHaveValue('111.111.111-11');
  await expect(cpf).toHaveAccessibleDescription('CPF inválido');
  await cpf.fill('');
  await cpf.pressSequentially('52998224725');
  await expect(cpf).toHaveAccessibleDescription('');

  await form.getByLabel('Nome completo').fill('Ana Souza');
  await form.getByLabel('Celular').pressSequentially('15987654321');
  await form.getByLabel('Data de nascimento').pressSequentially('07051990');
  // The comma is the decimal sign here: 1234,5 comes out as the number 1234.5, while CPF, phone
  // and date stay text with their masks.
  await form.getByLabel('Troco para').pressSequentially('1234,5');
  await form.getByRole('combobox', { name: 'Sexo' }).press('f');
  await form.getByRole('checkbox').press('Space');
  // Two Tabs lead from the checkbox to where Enter submits, so the order of focus is tested along
  // the way.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  const given = page.locator('output').first();
  // Waits for the JSON to arrive, since textContent reads once and doesn't try again.
  await expect(given).toHaveText(/^\{/);
  expect(JSON.parse((await given.textContent()) ?? '')).toEqual({
    nome: 'Ana Souza',
    cpf: '529.982.247-25',
    celular: '(15) 98765-4321',
    nascimento: '07/05/1990',
    sexo: 'F',
    troco: 1234.5,
    termos: true,
  });
});

test('a select is used by keyboard and by pointer', async ({ page }) => {
  const select = page.getByRole('combobox', { name: 'Assunto' }).first();
  await select.press('Enter');
  await expect(page.getByRole('listbox')).toBeVisible();
  await select.press('ArrowDown');
  await select.press('ArrowDown');
  await expect(select).toHaveValue('Beterraba');
  await expect(page.getByRole('option', { name: 'Beterraba', selected: true })).toBeInViewport();
  await select.press('Escape');
  await expect(page.getByRole('listbox')).toBeHidden();
  await expect(select).toBeFocused();

  await select.click();
  await page.getByRole('option', { name: 'Cenoura' }).click();
  await expect(page.getByRole('listbox')).toBeHidden();
  await expect(select).toHaveValue('Cenoura');

  await select.click();
  await page.getByRole('heading', { name: 'Busca' }).click();
  await expect(page.getByRole('listbox')).toBeHidden();
});

test('the list of a select at the lower edge opens upwards', async ({ page }) => {
  const select = page.getByRole('combobox', { name: 'Assunto' }).first();
  await select.evaluate((input) => input.scrollIntoView({ block: 'end' }));
  await select.click();
  const list = page.getByRole('listbox');
  // Measured only at full scale: halfway through the opening animation the edges would lie
  // elsewhere.
  await expect(list).toHaveCSS('scale', '1');
  const [field, menu] = [await select.boundingBox(), await list.boundingBox()];
  // Compares the lower edge of the list with the upper edge of the field. A list at y 300 with a
  // height of 200 ends at 500 and suits a field at 503, as 3 is less than 6; one that opened
  // downwards would end far below.
  expect(Math.abs((menu?.y ?? 0) + (menu?.height ?? 0) - (field?.y ?? 0))).toBeLessThan(6);
});

test('a text asked for in a modal takes the focus and gives it back', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Nomear lista em um modal' });
  await opener.press('Enter');
  const field = page.getByRole('dialog').getByRole('textbox', { name: 'Nome' });
  await expect(field).toBeFocused();
  await page.keyboard.type('Churrasco');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Churrasco')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(opener).toBeFocused();
});

test('fields pass axe in both themes', async ({ page }) => {
  await page.getByRole('combobox', { name: 'Assunto' }).first().click();
  // Axe works out contrast from the colours it finds, so the list must have faded in completely.
  await expect(page.getByRole('listbox')).toHaveCSS('opacity', '1');
  await expectNoAxeViolations(page, 'orv-fields-demo');
  await page.getByRole('button', { name: 'Outro tema' }).click();
  await expectNoAxeViolations(page, 'orv-fields-demo');
});
