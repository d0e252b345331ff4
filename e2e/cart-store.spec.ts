import type { Page } from '@playwright/test';
import { BANANA, expect, StoredCart, test } from './cart.ts';

const ANA = 'ana@loja.localhost';

async function login(page: Page) {
  await page.getByLabel('Email, CPF ou CNPJ').fill(ANA);
  await page.getByLabel('Senha*').fill('123456');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await expect(page).not.toHaveURL(/login/);
}

for (const [layout, width] of [
  ['phone', 390],
  ['web', 1280],
] as const) {
  test(`a customer's first product goes in once the store is chosen (${layout})`, async ({
    page,
    store,
  }) => {
    await page.setViewportSize({ width, height: 900 });
    await page.goto(`${store[layout]}/login`);
    await login(page);
    await page.goto(`${store[layout]}/carrinho`);
    await page.getByRole('button', { name: 'Adicionar Banana Prata' }).first().click();
    await expect(page).toHaveURL(/\/entrega-retirada/);
    const daAna = await StoredCart.ofCustomer(store, ANA);
    expect(await daAna.lines()).toEqual({});

    await page.locator('orv-selectable-card').first().click();
    await expect(page).toHaveURL(/\/carrinho$/);
    await expect(page.locator('orv-card-produto-lista')).toContainText('Banana Prata');
    await expect.poll(() => daAna.lines()).toEqual({ [BANANA]: 1 });
  });
}

test('a customer who chooses no store has nothing added', async ({ page, store }) => {
  await page.goto('/login');
  await login(page);
  await page.goto('/mais-vendidos');
  const adicionar = page.getByRole('button', { name: 'Adicionar Banana Prata' }).first();
  await adicionar.click();
  await expect(page).toHaveURL(/\/entrega-retirada/);
  await page.goBack();
  const spin = page.locator('orv-spin', { has: adicionar });
  await expect(spin.locator('output')).toBeHidden({ timeout: 1000 });
  await page.getByRole('button', { name: 'Adicionar Leite Integral' }).first().click();
  await page.locator('orv-selectable-card').first().click();
  const daAna = await StoredCart.ofCustomer(store, ANA);
  await expect.poll(async () => Object.keys(await daAna.lines())).toHaveLength(1);
  expect(await daAna.lines()).not.toHaveProperty(String(BANANA));
});

test('a compulsory choice of a store leads on to the page that was asked for', async ({
  page,
  store,
}) => {
  await store.reset({ parametros: { multiplos_cds: true, selecao_cd_obrigatorio: true } });
  for (const loja of ['Jardim das Acácias', 'Centro Express']) {
    await page.goto('/ofertas');
    await expect(page).toHaveURL(/\/entrega-retirada/);
    await page.getByText(loja).click();
    await expect(page).toHaveURL(/\/ofertas$/);
  }
});

test('where visitors have no cart, their first product waits for the store and the login', async ({
  page,
  store,
}) => {
  await store.reset({ parametros: { permitir_carrinho_anonimo: false } });
  await page.goto('/mais-vendidos');
  await page.getByRole('button', { name: 'Adicionar Banana Prata' }).first().click();
  await expect(page).toHaveURL(/\/entrega-retirada/);
  await page.locator('orv-selectable-card').first().click();
  await expect(page).toHaveURL(/\/login$/);
  await login(page);
  await page.getByRole('button', { name: 'Carrinho' }).click();
  await expect(page.locator('orv-card-produto-lista')).toContainText('Banana Prata');
});
