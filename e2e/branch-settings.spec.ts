/*
 * Gives the branch other settings, or another theme, and checks where a visitor is led and what is
 * on offer there. Each test resets the store before it opens a page, so that the first load
 * already meets the new settings.
 */
import { loggedIn } from './cart.ts';
import { DESKTOP, expect, test } from './test.ts';

test('a branch that sells nothing asks for no centre and no postcode', async ({ page, store }) => {
  await store.reset({
    filial: { filial_sem_ecommerce: true },
    parametros: { selecao_cd_obrigatorio: true },
  });
  // The choice of a centre is compulsory here, yet the visitor must land on the home page and not
  // on that choice.
  await page.goto('/ofertas');
  await expect(page).toHaveURL(/\/home$/);
  await expect(page.getByText('Esta loja não vende pela internet.')).toBeVisible();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Ainda não tenho uma conta' }).click();
  await expect(page).toHaveURL(/\/cadastrar$/);
});

test('who can’t log in finds help where everybody has to', async ({ page, store }) => {
  await store.reset({ parametros: { exige_autenticacao: true, selecao_cd_obrigatorio: true } });
  await page.goto('/');
  await expect(page).toHaveURL(/\/login/);
  for (const address of ['/fale-conosco', '/institucional']) {
    await page.goto(address);
    await expect(page.getByRole('heading').first()).toBeVisible();
    // The pattern is anchored at the end, so being sent on to the login fails it.
    await expect(page).toHaveURL(new RegExp(`${address}$`));
  }
});

test('the tabs are the theme’s, and one of them leaves the account', async ({ page, store }) => {
  await store.reset({ tema: 'noite' });
  await loggedIn(page, store);
  await page.goto('/');
  const tabs = page.getByRole('navigation', { name: 'Principal' }).getByRole('button');
  // A list asks for exactly these tabs in this order. That makes "Sair" the last one, which the
  // next press relies on.
  await expect(tabs).toHaveText(['Início', 'Buscar', 'Carrinho', 'Menu', 'Sair']);
  await tabs.last().click();
  await page.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
  await expect(tabs).toHaveText(['Início', 'Buscar', 'Carrinho', 'Menu']);
});

test.describe('the storefront', () => {
  test.use(DESKTOP);

  test('opens with the branch’s own home where there is no other', async ({ page, store }) => {
    await store.reset({ filial: { exibe_home_omni: false } });
    await page.goto(store.web);
    await expect(page).toHaveURL(/\/loja$/);
    // The lookahead skips the buttons that add to a list: "Adicionar Banana" matches, "Adicionar à
    // lista" does not.
    await page
      .getByRole('button', { name: /^Adicionar (?!à lista)/ })
      .first()
      .click();
    await expect(page.getByRole('button', { name: 'Carrinho' })).toContainText('01');
  });
});
