import type { Locator } from '@playwright/test';
import { ANA, login } from './cart';
import { insidePhone } from './phone-shell';
import { expect, test } from './test';

test('an iPhone keeps clock and gestures to itself, and no page leaves their room twice', async ({
  page,
}) => {
  const insets = { top: 59, bottom: 34 };
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  const phone = await insidePhone(page);
  const box = (element: Locator) => element.evaluate((element) => element.getBoundingClientRect());

  await page.goto('/');
  await expect(page.locator('orv-card-produto').first()).toBeVisible();
  expect((await box(page.locator('.orv-header'))).y).toBe(insets.top);
  const tabs = await box(page.locator('orv-navigation-bar'));
  const tab = await box(page.getByRole('button', { name: 'Menu' }));
  expect(tabs.bottom).toBe(844);
  expect(tab.bottom).toBeLessThanOrEqual(844 - insets.bottom);

  await page.goto('/ofertas');
  const title = await box(page.getByRole('heading', { name: 'Ofertas', exact: true }));
  expect(title.y).toBeLessThan(insets.top + 30);

  // The scanner's bar stands beside the pages, and yet in the same place.
  await page.goto('/busca');
  await page.getByRole('button', { name: 'Ler código de barras ou QR code' }).click();
  await expect.poll(() => phone.calls()).toContain('BarcodeScanner.startScan');
  expect((await box(page.getByRole('heading', { name: 'Leitor' }))).y).toBe(title.y);
});

test('an iPhone’s login by face is that of whoever has asked for it last', async ({ page }) => {
  await insidePhone(page, 'ios');
  const user = page.getByLabel('Email, CPF ou CNPJ');
  await page.goto('/login');
  for (const customer of [ANA, 'mercearia@loja.localhost']) {
    await login(page, customer);
    await page.getByRole('button', { name: 'Sim', exact: true }).click();
    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Sair' }).click();
    await page.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Já tenho uma conta' }).click();
    await expect(user).toHaveValue(customer);
  }
});
