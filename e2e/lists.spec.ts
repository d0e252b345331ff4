/*
 * Drives the phone pages for shopping lists, from making and sharing a list to deleting it, also
 * with answers that fail, come late or get lost. Most steps compare what the page shows with what
 * StoredLists and StoredCart read from the store itself. Pages are stacked in the browser's
 * history, so the order of page.goto, openWithin and page.goBack decides which list is on top. The
 * last two tests disturb the requests with page.route and end in expectAsStored, which waits until
 * tiles and store agree.
 */
import type { Page } from '@playwright/test';
import { seeded } from '../src/testing/seeded.ts';
import { ANA, BANANA, StoredCart } from './cart.ts';
import { StoredLists } from './lists.ts';
import { expect, expectNoAxeViolations, openWithin, test } from './test.ts';

const LISTAS = '/minhas-listas';
/** Of sixty products. */
const GRANDE = 6005;

/**
 * Pages lower in the stack stay in the document, hidden, and would match as well without the :not.
 * The name matches by part: 'Banana' finds 'Banana Prata'.
 */
const tile = (page: Page, nome: string) =>
  page
    .locator('.ion-page:not(.ion-page-hidden) orv-lista-produtos orv-card-produto')
    .filter({ hasText: nome });

test('a list is made, filled, narrowed, renamed, bought and deleted', async ({ page, store }) => {
  const lists = await StoredLists.ofCustomer(page, store, ANA);
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(BANANA, 2);
  // The page has to use this refusal up before lists.names() is called, because that reads the
  // same path.
  await store.answer({ path: 'minhas_listas', status: 500 });
  await page.goto(LISTAS);
  await page.getByRole('button', { name: 'Tentar novamente' }).first().click();
  await expect(page.getByRole('button', { name: 'Compras do mês' })).toBeVisible();
  await expectNoAxeViolations(page);

  await page.getByRole('button', { name: 'Nova Lista' }).click();
  // Confirming with an empty name brings the message and leaves the form open, so the name can be
  // filled in next.
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('Preenchimento obrigatório')).toBeVisible();
  // The name holds characters that have a meaning in HTML, and has to be accepted as plain text.
  await page.getByLabel('Nome da lista').fill('Pão <& feira>');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await page.getByRole('button', { name: 'Acessar Lista' }).click();
  await expect(page).toHaveURL(/\/minhas-listas\/detalhes\/\d+$/);
  await expectNoAxeViolations(page);

  await page.getByRole('button', { name: 'Adicionar produtos na lista' }).click();
  await expect(page.getByText('Sua lista está vazia.')).toBeVisible();
  await page.getByRole('button', { name: 'Adicionar produtos', exact: true }).click();
  const busca = page.getByLabel('Procure por um produto');
  for (const nome of ['Banana Prata', 'Pão Francês']) {
    await busca.fill(nome);
    // The product's name is part of the pattern, so the button must belong to it, whether it
    // offers to add the product or to increase it.
    await tile(page, nome)
      .getByRole('button', { name: new RegExp(`(Adicionar|Aumentar.*) ${nome}`) })
      .click();
    await expect(page.getByText('Item adicionado à lista!')).toBeVisible();
  }
  await expectNoAxeViolations(page);
  await busca.fill('xyzxyz');
  await expect(page.getByText('Não conseguimos encontrar nenhum produto')).toBeVisible();

  await page.goBack();
  await expect(page.locator('orv-minha-lista-itens orv-card-produto')).toHaveCount(2);
  await page.getByRole('button', { name: /^Hortifrúti/ }).click();
  await expect(page.locator('orv-minha-lista-itens orv-card-produto')).toHaveCount(1);
  await expectNoAxeViolations(page);
  // With the last product of a department its pill goes, too.
  await tile(page, 'Banana').getByRole('button', { name: 'Remover' }).click();
  // The department's filter had hidden the bread. Its return shows that the narrowing went with
  // the pill, instead of leaving an empty view.
  await expect(tile(page, 'Pão Francês')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Comprar Lista (1 itens)')).toBeVisible();

  await page.getByRole('button', { name: 'Editar' }).click();
  await page.getByLabel('Nome', { exact: true }).fill('Café');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.locator('orv-card-lista-detalhes')).toContainText('Café');
  expect(await lists.names()).toContain('Café');

  await page.getByRole('button', { name: /^Comprar Lista/ }).dblclick();
  await expect(page.getByText('Itens adicionados ao carrinho!')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar', exact: true }).click();
  // The banana was taken off the list, so its 2 in the cart are those put there at the start, and
  // the bread adds 1. Had both clicks of the double click bought the list, the bread would stand
  // at 2.
  expect(Object.values(await cart.lines()).sort()).toEqual([1, 2]);

  await page.getByRole('button', { name: 'Excluir lista' }).click();
  await page.getByRole('button', { name: 'Excluir lista!' }).click();
  await expect(page).toHaveURL(/\/minhas-listas$/);
  await expect(page.getByRole('button', { name: 'Compras do mês' })).toBeVisible();
  // Without exact, 'Café' would also match 'Café da manhã', which stays.
  await expect(page.getByRole('button', { name: 'Café', exact: true })).toHaveCount(0);
  expect(await lists.names()).toEqual(['Compras do mês', 'Café da manhã']);
});

test('a product goes into a new list, once, when its name has been accepted', async ({
  page,
  store,
}) => {
  const lists = await StoredLists.ofCustomer(page, store, ANA);
  await page.goto('/mais-vendidos');
  await page
    .getByRole('button', { name: /^Adicionar à lista/ })
    .first()
    .click();
  const modal = page.getByRole('dialog');
  await expect(modal.getByRole('button', { name: 'Compras do mês' })).toBeVisible();
  await expectNoAxeViolations(page);
  await modal.getByRole('button', { name: 'Criar nova lista' }).click();
  // Two refusals wait in two places: the first stops the making of the list, the second the
  // putting of the product into it.
  await store.answer({ path: 'listas/add', status: 400, body: { message: 'Não pode' } });
  await store.answer({ path: 'atualizar-produto-lista', status: 400, body: { message: 'Cheia' } });
  await modal.getByLabel('Nome').fill('Festa');
  // In the first pass the list is not made; in the second it is made, but refuses the product. The
  // name has to be still in the field after the first refusal, for the same form is confirmed
  // again.
  for (const resposta of ['Não pode', 'Cheia']) {
    await expect(modal.getByLabel('Nome')).toHaveValue('Festa');
    await modal.getByRole('button', { name: 'Confirmar' }).click();
    await expect(page.getByText(resposta)).toBeVisible();
  }
  // The half second keeps the request open while the second click of the double click arrives.
  await store.answer({ path: 'atualizar-produto-lista', delay: 500 });
  await modal.getByRole('button', { name: 'Festa' }).dblclick();
  await expect(page.getByText('Item adicionado à lista!')).toBeVisible();
  await expect(modal).toHaveCount(0);
  expect(await lists.names()).toEqual(['Compras do mês', 'Café da manhã', 'Festa']);
  const envios = (await store.log()).filter(({ path }) => path.includes('atualizar-produto-lista'));
  // One request was refused with 'Cheia' and one was accepted. A third would mean that the double
  // click had sent the product twice.
  expect(envios).toHaveLength(2);
});

test('lists that lie one above the other keep what is theirs', async ({ page, store }) => {
  const lists = await StoredLists.ofCustomer(page, store, ANA);
  // Just the participants' card fails, so its retry is sought inside the card, and the rest of the
  // page goes on without it.
  await store.answer({ path: 'users/6001', status: 500 });
  await page.goto(`${LISTAS}/detalhes/6001`);
  const participantes = page.locator('orv-card-participantes');
  await participantes.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(participantes).toContainText('Bruno Lima');
  await page.getByRole('button', { name: 'Ver itens' }).click();
  await page.getByRole('button', { name: /^Hortifrúti/ }).click();
  await page.getByRole('link', { name: 'Banana Prata' }).click();
  await page
    .getByRole('button', { name: /Adicionar à lista/ })
    .first()
    .click();
  // This list is 6003, whose items are checked at the end. It can be chosen here although
  // lists.names() does not tell of it.
  await page.getByRole('button', { name: 'Churrasco da turma' }).click();
  await expect(page.getByText('Item adicionado à lista!')).toBeVisible();

  await openWithin(page, `${LISTAS}/detalhes/6002`);
  // A locator is looked up anew at each use, so this one means whichever details page is on top at
  // the time: first that of 6002, after the way back that of 6001.
  const details = page.locator('.ion-page:not(.ion-page-hidden) orv-minha-lista-detalhes');
  await expect(details).toContainText('Café da manhã');
  await expect(details).toContainText('Pão de Forma');

  // The stack is details 6001, its items, the product, details 6002. Two steps back lead past the
  // product to the items of 6001, which must not have taken on the bread of 6002.
  await page.goBack();
  await page.goBack();
  await expect(tile(page, 'Banana')).toBeVisible();
  await expect(tile(page, 'Pão de Forma')).toHaveCount(0);
  await page.goBack();
  await expect(details).toContainText('Compras do mês');
  await expect(details).toContainText('Arroz');
  // Deleting acts on the list in view: 6001 has to go and 6002 has to stay, although 6002 was
  // opened later.
  await page.getByRole('button', { name: 'Excluir lista' }).click();
  await page.getByRole('button', { name: 'Excluir lista!' }).click();
  await expect(page).toHaveURL(/\/minhas-listas$/);
  expect(await lists.names()).toEqual(['Café da manhã']);
  expect(await lists.items(6003)).toMatchObject({ 'Banana Prata': 1 });
});

test('what is sold out leaves a list, and a deleted list is not met again', async ({
  page,
  store,
}) => {
  const lists = await StoredLists.ofCustomer(page, store, 'elisa@loja.localhost');
  const address = `${LISTAS}/detalhes/6007`;
  await page.goto(`${address}/itens`);
  await tile(page, 'Bacalhau').getByRole('button', { name: 'Remover' }).click();
  await expect(tile(page, 'Bacalhau')).toHaveCount(0);
  await expect(tile(page, 'Extrato')).toContainText('Avise-me');
  expect(Object.keys(await lists.items(6007))).toHaveLength(2);

  // The history becomes items, details, recipes, details, with the same list on both sides of the
  // recipes.
  await openWithin(page, address);
  await openWithin(page, '/receitas');
  await openWithin(page, address);
  await page.getByRole('button', { name: 'Excluir lista' }).click();
  await page.getByRole('button', { name: 'Excluir lista!' }).click();
  await expect(page).toHaveURL(/\/minhas-listas$/);
  // The deletion has replaced the upper details page by the overview. One step back gives the
  // recipes, and the next reaches the lower details page of the deleted list, which has to turn
  // into the overview, too.
  await page.goBack();
  await expect(page).toHaveURL(/\/receitas$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/minhas-listas$/);

  await openWithin(page, `${LISTAS}/detalhes/${GRANDE}`);
  await page.getByRole('button', { name: 'Ver itens' }).click();
  await expect(tile(page, 'Banana')).toBeVisible();
  // The list is deleted behind the page's back while its items are open, so the details page below
  // learns of it on the way back.
  await lists.delete(GRANDE);
  await page.goBack();
  await expect(page.getByText('Lista não encontrada.')).toBeVisible();
  await expect(page).toHaveURL(/\/minhas-listas$/);
});

for (const seed of [7, 77]) {
  test(`after any presses the list is as its tiles say (${seed})`, async ({ page, store }) => {
    const lists = await StoredLists.ofCustomer(page, store, 'elisa@loja.localhost');
    // Presses and answers draw from the same sequence, so which of them gets which number also
    // depends on timing.
    const draw = seeded(seed);
    await page.goto(`${LISTAS}/detalhes/${GRANDE}/itens`);
    const spins = page.locator('orv-minha-lista-itens orv-spin');
    // The presses go to the first five tiles; the sixth being there means that the list has been
    // drawn. The disturbance starts after that, so the first reading is spared.
    await expect(spins.nth(5)).toBeVisible();
    await page.route('**/listas/**', async (route) => {
      // Of ten fates, 0 fails without reaching the store, 1 refuses a change, and 2 lets the store
      // act but loses the answer. With 3 and 4 the answer is held back after the store has acted,
      // with 5 and 6 the request before it gets there, and 7 to 9 go straight through. A reading
      // that draws 1 is treated like 3 and 4.
      const fate = draw(10);
      if (fate === 0) return route.fulfill({ status: 500, json: {} });
      // A list whose reading is refused is gone, and its page with it.
      const isMudanca = route.request().method() === 'POST';
      if (fate === 1 && isMudanca) {
        return route.fulfill({ status: 400, json: { message: 'Não pode' } });
      }
      if (fate === 2) {
        await route.fetch();
        return route.abort();
      }
      const response = fate < 5 ? await route.fetch() : undefined;
      if (fate < 7) await new Promise((resolve) => setTimeout(resolve, draw(900)));
      return response ? route.fulfill({ response }) : route.continue();
    });
    for (let i = 0; i < 40; i++) {
      const buttons = spins.nth(draw(5)).getByRole('button');
      // The last button or the first is pressed. A button that is gone or can't be pressed within
      // half a second just counts as a press that didn't happen.
      await buttons
        .nth(draw(2) ? -1 : 0)
        .click({ timeout: 500 })
        .catch(() => undefined);
      await page.waitForTimeout(draw(400));
    }
    // Waiting for the running handlers keeps a late answer from arriving after the disturbance is
    // over; what is sent from here on passes freely.
    await page.unrouteAll({ behavior: 'wait' });

    await expectAsStored(page, lists, GRANDE, 10);
  });
}

test('two people change one list at once, and both see what the store holds', async ({
  page,
  browser,
  store,
}) => {
  // A context of its own keeps the second person's login apart from the first. It needs the base
  // address as well, since the pages are opened by path.
  const outra = await (await browser.newContext({ baseURL: store.phone })).newPage();
  const lists = await StoredLists.ofCustomer(page, store, ANA);
  // Elisa has to be a participant before her page opens the list.
  await (await StoredLists.ofCustomer(outra, store, 'elisa@loja.localhost')).join('compras-do-mes');
  const pages = [page, outra];
  const ACUCAR = 'Açúcar Refinado Terralva 1kg';
  const mais = (page: Page, nome: string) =>
    tile(page, nome)
      .getByRole('button', { name: /^(Adicionar|Aumentar)/ })
      .click();
  const entrar = (page: Page) => page.getByRole('button', { name: 'Ver itens' }).click();

  for (const page of pages) {
    await page.goto(`${LISTAS}/detalhes/6001`);
    await entrar(page);
  }
  // Of three answers one is late, one says no, and one is lost after its effect.
  let pedidos = 0;
  for (const page of pages) {
    await page.route('**/atualizar-produto-lista', async (route) => {
      // The count runs across both pages: requests 0, 3 and 6 are answered after 700 ms, 1, 4 and
      // 7 fail before the store hears of them, and 2, 5 and 8 take effect and are then cut off.
      const fate = pedidos++ % 3;
      if (fate === 1) return route.fulfill({ status: 500, json: {} });
      const response = await route.fetch();
      await new Promise((resolve) => setTimeout(resolve, 700));
      return fate ? route.abort() : route.fulfill({ response });
    });
  }
  for (const nome of ['Arroz', 'Feijão', 'Café', 'Arroz', 'Detergente']) {
    // Both press the same product at the same moment, and nobody waits for the answer before the
    // next product. The rice comes up twice, so a second change can follow an unsettled first.
    await Promise.all(pages.map((page) => mais(page, nome)));
  }
  for (const page of pages) await page.unrouteAll({ behavior: 'wait' });

  // Going back and in again leaves the page where it was but lets it read the list anew. Each page
  // must therefore be on the items, with the details below.
  const aberta = async () => {
    for (const page of pages) {
      await page.goBack();
      await entrar(page);
      await expectAsStored(page, lists, 6001, 5);
    }
  };
  await aberta();
  // One more is one more than the other has left.
  const { [ACUCAR]: antes } = await lists.items(6001);
  await mais(page, ACUCAR);
  await expect.poll(async () => (await lists.items(6001))[ACUCAR]).toBe(antes + 1);
  await aberta();
  await mais(outra, ACUCAR);
  // If the store held 3, the first press makes it 4 and the other person's makes it 5. A press
  // that counted from a stale 3 would end at 4.
  await expect.poll(async () => (await lists.items(6001))[ACUCAR]).toBe(antes + 2);
});

/** Each tile in view tells the quantity that the store keeps, and there are more than so many. */
async function expectAsStored(page: Page, lists: StoredLists, id: number, quantos: number) {
  // A failed comparison starts over with a fresh reading of both sides, as a change may still be
  // on its way to either.
  await expect(async () => {
    const kept = await lists.items(id);
    const shown = await page
      .locator('.ion-page:not(.ion-page-hidden) orv-minha-lista-itens orv-card-produto')
      .evaluateAll((tiles) =>
        tiles.flatMap((tile) => {
          // Tiles without a quantity control, such as those of sold-out products, are left out of
          // the comparison.
          const spin = tile.querySelector('orv-spin');
          const nome = tile.querySelector('.name')?.textContent.trim() ?? '';
          return spin ? [[nome, spin.textContent]] : [];
        }),
      );
    // Without a lower bound, an empty page would agree with any store.
    expect(shown.length).toBeGreaterThan(quantos);
    // The name is there to make a failure readable. A tile that the store knows nothing of is
    // compared with the word 'undefined'.
    for (const [nome, texto] of shown) expect(`${nome}: ${texto}`).toContain(`${kept[nome]}`);
  }).toPass({ timeout: 30_000 });
}
