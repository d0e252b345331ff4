/*
 * Drives the desktop pages for shopping lists in a browser and checks the outcome on two sides: in
 * what the page shows, and in what the store keeps, read over HTTP through StoredLists and
 * StoredCart. StoredLists.ofCustomer has to come before the first page.goto, since it is what logs
 * the page in. Refusals and slowness are arranged with store.answer, shortly before the press that
 * is to meet them.
 */
import { ANA, BANANA, DESKTOP, StoredCart } from './cart.ts';
import { StoredLists } from './lists.ts';
import { expect, expectNoAxeViolations, test } from './test.ts';

test.use(DESKTOP);

const LISTAS = '/minha-conta/minhas-listas';
const DETERGENTE = 7202;

test('a list is made, filled, shared, renamed, bought and deleted', async ({
  page,
  context,
  store,
}) => {
  // The copied link is read back further down, and the browser refuses readText to a page without
  // this permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const lists = await StoredLists.ofCustomer(page, store, ANA);
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(BANANA, 2);
  await page.goto(store.web + LISTAS);
  const linha = (nome: string) => page.getByRole('row', { name: nome });
  // The row narrows down whose options are opened, while the option itself is sought in the whole
  // page. Names match by part, so 'Excluir lista' would also fit 'Excluir lista!', and the
  // confirming dialog must be closed when this runs.
  const escolher = async (nome: string, opcao: string) => {
    await linha(nome).getByRole('button', { name: 'Opções' }).click();
    await page.getByRole('button', { name: opcao }).click();
  };
  await expect(linha('Compras do mês')).toContainText('R$');
  await expectNoAxeViolations(page);

  const link = `${store.web}/compartilhar-lista/compras-do-mes`;
  await escolher('Compras do mês', 'Compartilhar lista');
  await page.getByRole('button', { name: 'Copiar link' }).click();
  await expect(page.getByText('Link da lista copiado')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(link);
  // Where the browser refuses, the customer can copy it by hand.
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error())));
  // The replaced writeText lasts as long as the document, so a page.goto before this point would
  // bring the working one back.
  await escolher('Compras do mês', 'Compartilhar lista');
  await page.getByRole('button', { name: 'Copiar link' }).click();
  await expect(page.getByText(link)).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();

  await page.getByRole('button', { name: 'Nova Lista' }).click();
  await page.getByLabel('Nome da lista').fill('Feira');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await page.getByRole('button', { name: 'Acessar Lista' }).click();
  await expect(page.getByRole('heading', { name: 'Feira' })).toBeVisible();
  await page.getByRole('button', { name: 'Adicionar produtos' }).click();
  const modal = page.getByRole('dialog');
  await modal.getByLabel('Procure por um produto').fill('banana prata');
  // A click needs exactly one match, so the search has to come down to one product. Either wording
  // of the button will do.
  await modal
    .locator('orv-lista-produtos')
    .getByRole('button', { name: /^(Adicionar|Aumentar) / })
    .click();
  await expect(page.getByText('Item adicionado à lista!')).toBeVisible();
  await expectNoAxeViolations(page);
  await page.keyboard.press('Escape');
  await expect(page.getByText('1 produto(s)')).toBeVisible();
  await expectNoAxeViolations(page);

  await page.getByRole('button', { name: 'Renomear lista' }).click();
  await page.getByLabel('Nome da lista').fill('Sítio');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByRole('heading', { name: 'Sítio' })).toBeVisible();
  await expect(page.getByRole('navigation', { name: 'Você está em' })).toContainText('Sítio');

  await page.getByRole('button', { name: 'Adicionar lista ao carrinho' }).click();
  await expect(page.getByText('Itens adicionados ao carrinho!')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar', exact: true }).click();

  // A list that is still there comes back.
  await page.goBack();
  await store.answer({ path: 'listas/delete', status: 400, body: { message: 'Não pode' } });
  // The first pass meets the queued refusal: 'Não pode' is shown and 1 row stays. That uses the
  // refusal up, so the second pass really deletes and 0 rows stay. The number is both the expected
  // count and the choice of message.
  for (const resta of [1, 0]) {
    await escolher('Sítio', 'Excluir lista');
    await page.getByRole('button', { name: 'Excluir lista!' }).click();
    await expect(page.getByText(resta ? 'Não pode' : 'Lista excluida com sucesso')).toBeVisible();
    await expect(linha('Sítio')).toHaveCount(resta);
  }
  expect(await lists.names()).toEqual(['Compras do mês', 'Café da manhã']);
});

test('a product far down the list shows its quantity where products are added', async ({
  page,
  store,
}) => {
  const lists = await StoredLists.ofCustomer(page, store, 'elisa@loja.localhost');
  // The pages are read in order, so the last entry is the product furthest down. An empty list
  // would leave both values undefined.
  const [nome, quantidade] = Object.entries(await lists.items(6005)).at(-1) ?? [];
  await page.goto(`${store.web}${LISTAS}/detalhes/6005`);
  // The third page of the list comes 1.5 seconds late, so the search can answer before the list
  // has been read to its end.
  await store.answer({ path: '6005/itens?page=3', delay: 1500 });
  await page.getByRole('button', { name: 'Adicionar produto', exact: true }).click();
  const modal = page.getByRole('dialog');
  await modal.getByLabel('Procure por um produto').fill(`${nome}`);
  const tile = modal.locator('orv-card-produto').filter({ hasText: nome });
  await expect(tile.getByLabel('Quantidade do produto')).toHaveText(`${quantidade}`);
  await tile.getByRole('button', { name: /^(Adicionar|Aumentar) / }).click();
  // The click returns before the store has heard of it, so the store is asked until the number is
  // there: a shown 2 has to become 3.
  await expect.poll(async () => (await lists.items(6005))[`${nome}`]).toBe(Number(quantidade) + 1);
});

test('a list goes into the cart as it is shown, also where a press gives no focus', async ({
  page,
  store,
}) => {
  // As in Safari.
  await page.addInitScript(() =>
    addEventListener('mousedown', (event) => {
      // Cancelling mousedown keeps the button from taking focus, while the click still comes.
      // Whatever waits for a field to lose focus gets no sign of the press.
      if ((event.target as Element).closest('button')) event.preventDefault();
    }),
  );
  await StoredLists.ofCustomer(page, store, ANA);
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(BANANA);
  await page.goto(`${store.web}${LISTAS}/detalhes/6001`);
  await page.getByRole('button', { name: /(Adicionar|Aumentar.*) Detergente/ }).click();
  // Nothing waits for the detergent to be saved first, so the cart has to get the quantity on the
  // screen.
  await page.getByRole('button', { name: 'Adicionar lista ao carrinho' }).click();
  await expect(page.getByText('Itens adicionados ao carrinho!')).toBeVisible();
  // Just the detergent is compared; other lines, such as the banana put in before, may stand
  // beside it.
  expect(await cart.lines()).toMatchObject({ [DETERGENTE]: 3 });
});
