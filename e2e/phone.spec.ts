/*
 * Runs the app in the shell that insidePhone sets up and checks what differs on a phone: the room
 * around the screen, the scanner, the login by face and the step back. The shell must be installed
 * before the first goto, since it takes hold only when a document loads. The last test is made
 * four times, once for each way in which a customer can go back.
 */
import type { Locator } from '@playwright/test';
import { ANA, informarCep, login } from './cart';
import { insidePhone } from './phone-shell';
import { expect, test } from './test';

test('an iPhone keeps clock and gestures to itself, and no page leaves their room twice', async ({
  page,
}) => {
  // Pixels at the top and bottom that belong to the device. The browser reports them to the page
  // as its safe area.
  const insets = { top: 59, bottom: 34 };
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  const phone = await insidePhone(page);
  const box = (element: Locator) => element.evaluate((element) => element.getBoundingClientRect());

  await page.goto('/');
  await expect(page.locator('orv-card-produto').first()).toBeVisible();
  // The header starts right at 59: lower would mean that the room was left twice, higher that it
  // lies under the clock.
  expect((await box(page.locator('.orv-header'))).y).toBe(insets.top);
  const tabs = await box(page.locator('orv-navigation-bar'));
  const tab = await box(page.getByRole('button', { name: 'Menu' }));
  expect(tabs.bottom).toBe(844);
  // The bar itself reaches down to 844 and fills the bottom inset, but its button has to end at
  // 844 − 34 = 810 or above.
  expect(tab.bottom).toBeLessThanOrEqual(844 - insets.bottom);

  await page.goto('/ofertas');
  const title = await box(page.getByRole('heading', { name: 'Ofertas', exact: true }));
  // The limit is 59 + 30 = 89. Leaving the inset twice would put the title at 118 or lower, so
  // this catches it while allowing for some padding.
  expect(title.y).toBeLessThan(insets.top + 30);

  // The scanner's bar stands beside the pages, and yet in the same place.
  await page.goto('/busca');
  await page.getByRole('button', { name: 'Ler código de barras ou QR code' }).click();
  // The heading is measured only once the scanner has been started, as box() takes the position at
  // that moment.
  await expect.poll(() => phone.calls()).toContain('BarcodeScanner.startScan');
  expect((await box(page.getByRole('heading', { name: 'Leitor' }))).y).toBe(title.y);
});

test('an iPhone’s login by face is that of whoever has asked for it last', async ({ page }) => {
  await insidePhone(page, 'ios');
  const user = page.getByLabel('Email, CPF ou CNPJ');
  await page.goto('/login');
  // The second round is the one that counts. The shell's keychain answers with its oldest entry,
  // so unless the app clears it before saving, the login page would offer Ana again. There is no
  // goto inside the loop, because a new document would empty the keychain.
  for (const customer of [ANA, 'mercearia@loja.localhost']) {
    await login(page, customer);
    await page.getByRole('button', { name: 'Sim', exact: true }).click();
    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Sair' }).click();
    await page.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Já tenho uma conta' }).click();
    // The name must already stand in the field, although nobody has typed it since the logout.
    await expect(user).toHaveValue(customer);
  }
});

for (const way of ['browser', 'older browser', 'iPhone', 'Android'] as const) {
  test(`${way}: a step back in the sign-up keeps what was typed`, async ({ page }) => {
    const isAndroid = way === 'Android';
    // Both browsers run without a shell and so leave phone undefined; the other two get the one of
    // their platform.
    const phone = way.endsWith('browser')
      ? undefined
      : await insidePhone(page, isAndroid ? 'android' : 'ios');
    if (way === 'older browser' || way === 'iPhone') {
      // Takes the Navigation API away before the page's scripts run, so the sign-up has to hold
      // the step back by other means.
      await page.addInitScript(() => Reflect.deleteProperty(window, 'navigation'));
    }
    const field = (name: string) => page.getByRole('textbox', { name, exact: true });
    const next = () => page.getByRole('button', { name: 'Avançar' }).click();
    // A step that the page refuses never ends.
    const stepBack = () => void page.goBack().catch(() => undefined);
    // Android's back button is an event of the App plugin and no step in the history; everywhere
    // else the history itself goes back.
    const back = () => (isAndroid ? phone?.send('App.backButton') : stepBack());

    await page.goto('/login');
    await page.getByRole('button', { name: 'Criar uma conta' }).click();
    await informarCep(page, '04101300');
    // The street comes from the postcode's answer. Waiting for it makes sure that the answer is
    // there before the rest is filled in.
    await expect(field('RUA*')).toHaveValue('Rua Vergueiro');
    await field('NÚMERO*').fill('12');
    await field('APELIDO PARA O ENDEREÇO*').fill('Casa');
    await next();
    await page.getByRole('button', { name: 'Pessoa Física' }).click();
    await field('NOME*').fill('Rita');
    await field('SOBRENOME*').fill('Prado');
    await field('CPF*').fill('12345678909');
    await field('DATA DE NASCIMENTO*').fill('07051990');
    await field('E-MAIL*').fill('rita@loja.localhost');
    await field('CELULAR*').fill('11977776666');
    await next();
    await field('SENHA*').fill('segredo');

    // Three steps back follow: from the password to the person, from there to the address, and
    // from the address out to the login. The first two must find their fields as they were left.
    await back();
    await expect(field('NOME*')).toHaveValue('Rita');
    // Browsers let nobody be held who only presses "back".
    await field('NOME*').click();
    await back();
    await expect(field('NÚMERO*')).toHaveValue('12');
    await field('NÚMERO*').click();
    await back();
    await expect(page).toHaveURL(/\/login$/);
  });
}
