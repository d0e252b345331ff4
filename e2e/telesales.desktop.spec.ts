/*
 * Takes an operator through a sale in a wide window, then through failures while the branch is
 * being changed. Both tests log in by the address and pick the customer with `escolherAna`, which
 * leaves any confirmation to its caller. The first follows the purchase to its end and reads from
 * the store's log where the order went; the second plans refusals before pressing and checks that
 * the operator can choose again.
 */
import type { Page } from '@playwright/test';
import { DESKTOP, expect, test } from './test.ts';

test.use(DESKTOP);

/** The operator buys for Ana, at this branch. */
async function escolherAna(page: Page, filial: string) {
  await page.getByRole('button', { name: 'Selecionar Cliente' }).click();
  const dialogo = page.getByRole('dialog', { name: 'Selecionar cliente para compra' });
  await dialogo.getByRole('combobox', { name: 'Filial' }).click();
  // The match is exact because "Quitandix" is also the beginning of "Quitandix Zona Norte", and a
  // press on two matches fails.
  await dialogo.getByRole('option', { name: filial, exact: true }).click();
  const busca = dialogo.getByRole('textbox', { name: /^Pesquise/ });
  await busca.click();
  await busca.pressSequentially('ana');
  await dialogo.getByRole('button', { name: /Ana Souza/ }).click();
}

test('an operator sells to a caller in the storefront, up to the paid order', async ({
  page,
  store,
}) => {
  await page.goto(`${store.web}/televendas?id=operador&token=123456`);
  await expect(page).toHaveURL(/\/home$/);
  await page.getByRole('button', { name: 'Menu' }).click();
  await escolherAna(page, 'Quitandix Zona Norte');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page).toHaveURL(/\/home$/);

  // The centres that deliver to the customer's address are there without a further press.
  await page.getByRole('button', { name: 'Adicionar Picanha Bovina' }).first().click();
  await page.getByRole('button', { name: /^Santana/ }).click();
  await expect(page.getByText('Item adicionado ao carrinho!')).toBeVisible();
  await page.getByRole('button', { name: 'Carrinho' }).click();
  const finalizar = page.getByRole('button', { name: 'Finalizar Compra' }).last();
  // The locator is looked up anew at each press: first it finds the cart's button, then the
  // summary's. The check of the address between them keeps the second press from landing on the
  // cart again.
  await finalizar.click();
  await expect(page).toHaveURL(/\/resumo-compra$/);
  await finalizar.click();
  await page.getByRole('button', { name: /^Entrega Agendada/ }).click();
  await page.getByRole('combobox', { name: 'Dias e horários disponíveis' }).click();
  // Tomorrow can have several times, so the first is taken.
  await page
    .getByRole('option', { name: /^Amanhã/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Ir para pagamento' }).click();

  // An online method, which costs customers interest when they buy for themselves.
  await page.getByText('Pagar na Entrega').click();
  await page.getByRole('button', { name: 'Elo' }).click();
  await page.getByRole('button', { name: 'Concluir Compra' }).click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  await expect(page.locator('orv-card-pagamento-compra')).toContainText('elo');
  await expect(page.getByText('juros')).toBeHidden();
  const compras = (await store.log()).filter(({ path }) => path.endsWith('/compras/add'));
  // Comparing the whole list also proves that the order was sent once, besides its going to branch
  // 6 and centre 20.
  expect(compras.map(({ path }) => path)).toEqual([
    expect.stringContaining('/filial/6/centro_distribuicao/20/'),
  ]);
});

test('an operator whose branch can’t be read goes on in the one before', async ({
  page,
  store,
}) => {
  // The fixture has already reset the store. This second reset lays a parameter over the branch's
  // own, and comes before the page is first opened.
  await store.reset({ exige_autenticacao: true });
  await page.goto(`${store.web}/televendas?id=operador&token=123456`);
  await expect(page).toHaveURL(/\/home$/);
  await page.goto(`${store.web}/menu`);

  const error = 'O cliente está bloqueado nesta filial.';
  // The refusal comes with status 200, so the page has to read `success` and can't go by the
  // status alone.
  await store.answer({
    path: '/clientes/vincular-filial',
    status: 200,
    body: { success: false, message: error },
  });
  await escolherAna(page, 'Quitandix Zona Norte');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText(error)).toBeVisible();

  // Now the linking is no longer what fails: the branch itself can't be read, and the operator
  // must stay on the menu.
  await store.answer({ path: '/loja/omnichannel/', status: 404 });
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('Não foi possível abrir a filial escolhida.')).toBeVisible();
  await expect(page).toHaveURL(/\/menu$/);
  // No confirmation follows for this branch; the press on the customer leads straight home.
  await escolherAna(page, 'Quitandix');
  await expect(page).toHaveURL(/\/home$/);
  // A full load, so the customer's name must come from what was kept and not from the page before.
  await page.goto(`${store.web}/minha-conta`);
  await expect(page.getByText('Ana Souza').first()).toBeVisible();
});
