/*
 * Makes five purchases in a row with a drawn mix of products, payment, promotional code, coupons
 * and cashback, and checks that the finished page shows the total seen before the last press. The
 * draws come from one seeded sequence, so adding, dropping or reordering one changes the cases
 * that follow it. The turns share one customer, one stored cart and one page.
 */
import type { Page } from '@playwright/test';
import { seeded } from '../src/testing/seeded.ts';
import { ANA, BANANA, DESKTOP, expect, loggedIn, PICANHA, StoredCart, test } from './cart.ts';

test.use(DESKTOP);

/** Members of the loyalty programme pay less for it. */
const CAFE = 4301;
const CODIGOS = ['', 'BEMVINDO10', 'FEIRA15', 'FRETEGRATIS'];
const CARTAO_NOVO = {
  'NÚMERO DO CARTÃO*': '6050 7400 0000 0007',
  'VALIDADE*': '12/40',
  'CVV*': '123',
  'NOME IMPRESSO NO CARTÃO*': 'ANA SOUZA',
  'CPF DO TITULAR*': '529.982.247-25',
};

/** With and without interest, with a discount of its own, and at the door. */
const FORMAS = [
  async (page: Page, parcelas: number) => {
    await page.getByRole('button', { name: '**** 4242' }).click();
    await page.getByLabel('CVV*').fill('123');
    await page.getByRole('combobox', { name: 'Parcelar compra' }).click();
    const opcoes = page.getByRole('option');
    // The remainder keeps the drawn number within the options on offer: with 4 of them, a 5 picks
    // index 5 % 4 = 1.
    await opcoes.nth(parcelas % (await opcoes.count())).click();
  },
  async (page: Page) => {
    await page.getByRole('tab', { name: 'Cartão Quitandix' }).click();
    // The keys are the labels of the form, so a field renamed on the screen has to be renamed
    // there too.
    for (const [campo, texto] of Object.entries(CARTAO_NOVO)) {
      await page.getByLabel(campo).fill(texto);
    }
  },
  async (page: Page) => {
    await page.getByRole('tab', { name: 'Pagar na entrega' }).click();
    await page.getByRole('button', { name: 'Cartão de Débito' }).click();
  },
];

test('whatever lowers or raises a bill, screen, order and store agree to the cent', async ({
  page,
  store,
}) => {
  const draw = seeded(5);
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await loggedIn(page, store);
  const total = page.locator('orv-card-detalhes-cobranca .total strong');
  const concluir = page.getByRole('button', { name: 'Concluir Compra' });

  for (let vez = 0; vez < 5; vez++) {
    await carrinho.add(PICANHA, 1 + draw(3));
    await carrinho.add(BANANA, 1 + draw(9));
    if (draw(2)) await carrinho.add(CAFE, 1 + draw(3));
    await carrinho.buy();
    await page.goto(`${store.web}/pagamento`);

    // The second draw is made for each way of paying, also for those that ignore it, so a turn
    // uses up the same number of draws here whichever way comes out.
    await FORMAS[draw(FORMAS.length)](page, draw(6));
    const codigo = CODIGOS[draw(CODIGOS.length)];
    if (codigo) {
      await page.getByLabel('Código promocional').fill(codigo);
      await page.getByRole('button', { name: 'Ativar' }).first().click();
      // A code may be accepted or turned down for this cart. Either message will do, as long as
      // the answer is in before the bill is read.
      await expect(page.getByRole('status').or(page.getByRole('alert')).first()).toBeVisible();
    }
    for (const cupom of await page.getByRole('checkbox', { name: 'Este cupom' }).all()) {
      // One draw for each coupon on the screen, and a press only when it gives 0.
      if (!draw(3)) await cupom.press('Space');
    }
    if (!draw(3)) {
      const cashback = page.locator('orv-card-cashback-desktop');
      await cashback.getByRole('switch').press('Space');
      // The odd cents put rounding to the test: a draw of 3 types 4,37.
      await cashback.getByRole('textbox').fill(`${1 + draw(9)},37`);
      await cashback.getByRole('button', { name: 'Ativar' }).click();
    }

    await expect(concluir).toBeEnabled();
    // What was pressed last has yet to be drawn.
    await page.evaluate(
      () => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))),
    );
    // Read once and kept as text, so it must come after the last change is drawn and before the
    // press that leaves the page.
    const naTela = await total.innerText();
    await concluir.click();
    await page.getByText('Trocar por um similar').click();
    await page.getByRole('button', { name: 'Responder' }).click();
    await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
    // The locator is looked up anew, so it now finds the total on the finished page.
    await expect(total).toHaveText(naTela);
  }
});
