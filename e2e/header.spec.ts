import type { Page } from '@playwright/test';
import { ANA, loggedIn, PICANHA, StoredCart } from './cart.ts';
import { everyPage } from './route-walk.ts';
import { field } from './search.ts';
import { DESKTOP, expect, openWithin, test } from './test.ts';

const header = (page: Page) => page.getByRole('region', { name: 'Loja', exact: true });

/** Pages with a bar of their own in its place, by the width of the window. */
const OWN_BAR = {
  1280: /^\/(menu|carrinho-antigo|pagamento(\/carteira-digital)?$|compra-finalizada)/,
  390: /^\/(menu|carrinho-antigo|pagamento|compra-finalizada|resumo-compra$|entrega-retirada\/alterar)/,
};
/** They stand outside the shop. */
const ALONE = /^\/(controles|manutencao|sem-conexao)/;

test.describe('in a wide window', () => {
  test.use(DESKTOP);

  test('the header finds products, leads to the login and back, and asks where they go', async ({
    page,
    store,
  }) => {
    await page.goto(`${store.web}/sobre`);
    await field(page).pressSequentially('leite');
    // A search that began by itself would have begun by now.
    await page.waitForTimeout(500);
    await expect(page).toHaveURL(/\/sobre$/);
    await field(page).press('Enter');
    await expect(page).toHaveURL(/\/busca\?termo=leite$/);
    await expect(page.getByRole('heading', { name: 'Busca por "leite"' })).toBeVisible();
    await field(page).fill('carne');
    await expect(page).toHaveURL(/termo=carne$/);

    await header(page).getByRole('link', { name: 'Entrar' }).click();
    await expect(page).toHaveURL(/\/login\?redirectTo=.*busca/);
    await expect(field(page)).toHaveValue('');
    await page.goBack();
    await expect(field(page)).toHaveValue('carne');

    await header(page).getByRole('button', { name: 'Retirar na Loja: Jardim das Acácias' }).click();
    await expect(page.getByRole('dialog', { name: 'Entrega e retirada' })).toBeVisible();
  });

  test('the steps of the checkout take its place, also for who steps back to them', async ({
    page,
    store,
  }) => {
    const cart = await StoredCart.ofCustomer(store, ANA);
    await cart.add(PICANHA);
    await loggedIn(page, store);
    await page.goto(`${store.web}/entrega-retirada?isFromResumoCompra=true`);
    await expect(page.getByRole('listitem').filter({ hasText: 'Pagamento' })).toBeVisible();
    await expect(header(page)).toBeHidden();
    await openWithin(page, '/sobre');
    await expect(header(page)).toBeVisible();
    await page.goBack();
    await expect(header(page)).toBeHidden();
  });
});

test.describe('of every page', () => {
  test.use({ build: 'dist-dev' });

  test('either the header or a bar of its own is at the top, in both widths', async ({
    page,
    store,
  }) => {
    const cart = await StoredCart.ofCustomer(store, ANA);
    await cart.add(PICANHA, 2);
    await loggedIn(page, store);
    for (const inPurchase of [false, true]) {
      if (inPurchase) await cart.buy();
      // The table comes after the first screen.
      await page.goto(`${store.web}/menu`);
      for await (const address of everyPage(page, inPurchase)) {
        const { pathname } = new URL(page.url());
        if (ALONE.test(pathname)) continue;
        for (const [width, ownBar] of Object.entries(OWN_BAR)) {
          await page.setViewportSize({ width: Number(width), height: 800 });
          await expect
            .soft(header(page), `${address}, ${width}`)
            .toBeVisible({ visible: !ownBar.test(pathname) });
        }
      }
    }
  });
});
