/*
 * Opens collections and showcases and checks what their product lists show after sorting,
 * filtering, going back or following a link that leads nowhere. Most checks count or name the
 * visible product cards. Where a page's look proves too little, the tests ask the store instead,
 * through the visitor's stored cart or the log of requests.
 */
import type { Page } from '@playwright/test';
import { expect, expectNoAxeViolations, test } from './cart.ts';

const LINGUICA = 2301;

/**
 * Finds only visible cards, so that those of a page kept hidden in the document aren't counted.
 */
const card = (page: Page, name: string) =>
  page.locator('orv-card-produto:visible').filter({ hasText: name });

test('a collection is narrowed and bought from, and the next one begins without its filter', async ({
  page,
  cart,
}) => {
  await page.goto('/colecoes');
  await page.getByRole('button', { name: 'ver todos em Tudo para o Churrasco' }).click();
  await expect(page).toHaveURL(/\/colecoes\/1\/churrasco$/);
  await expect(page.getByRole('heading', { name: 'Churrasco', exact: true })).toBeVisible();
  await page.getByText('Menor Preço').click();
  // Waiting for the cheapest product in first place also makes sure that the new order has arrived
  // before the filter is opened.
  await expect(card(page, '').first()).toContainText('Cerveja Puro Malte');
  await expectNoAxeViolations(page);

  await page.getByRole('button', { name: 'Filtros' }).click();
  await page.locator('orv-filtro').getByText('Fumeiral').click();
  await page.getByRole('button', { name: 'Aplicar' }).click();
  await expect(card(page, '')).toHaveCount(2);
  await card(page, 'Linguiça Toscana').getByRole('button', { name: 'Adicionar Linguiça' }).click();
  // Polled, because the click returns before the store has the line. The cart fixture gives the
  // page and the stored cart one session, so one sausage reads as { 2301: 1 }.
  await expect.poll(() => cart.lines()).toEqual({ [LINGUICA]: 1 });

  // One step back must reach the list of collections, so neither the sorting nor the filter may
  // leave a history entry of its own.
  await page.goBack();
  await page.getByRole('button', { name: 'ver todos em Happy Hour em Casa' }).click();
  await expect(page.getByRole('heading', { name: 'Happy Hour', exact: true })).toBeVisible();
  // Wine would be missing here if the filter of the first collection were still applied.
  await expect(card(page, 'Vinho')).not.toHaveCount(0);
});

test('a collection emptied by its filters, which are no longer offered, is filled again', async ({
  page,
  store,
}) => {
  await page.goto('/colecoes/1/churrasco');
  await expect(card(page, '')).toHaveCount(16);
  // An ordinary success with an empty list, not an error. It is set after the 16 cards have
  // loaded, so the first listing is untouched.
  await store.answer({ path: 'produtos/filtro?', status: 200, body: { success: true, data: [] } });
  await page.getByRole('button', { name: 'Filtros' }).click();
  await page.locator('orv-filtro').getByText('Fumeiral').click();
  await page.locator('orv-filtro').getByText('Bebidas').click();
  await page.getByRole('button', { name: 'Aplicar' }).click();
  await expect(page.getByText('Nenhum produto encontrado')).toBeVisible();
  // The button counts the two chosen filters and must stay even with no product left, or there
  // would be no telling why the list is empty.
  await expect(page.getByRole('button', { name: 'Filtros 2' })).toBeVisible();
  await expectNoAxeViolations(page);
  await page.getByRole('button', { name: 'Limpar filtros' }).click();
  await expect(card(page, '')).toHaveCount(16);
});

test('an unknown showcase is asked for once, and the page says that it is empty', async ({
  page,
  store,
}) => {
  await page.goto('/vitrines/99');
  await expect(page.getByText('Nenhum produto encontrado')).toBeVisible();
  await expectNoAxeViolations(page);
  // Read only after the empty message is visible, when the request has been answered. A page that
  // took an empty result for "not loaded yet" would ask again and make the count exceed one.
  const asked = (await store.log()).filter(({ path }) => path.endsWith('/vitrines/dedicadas'));
  expect(asked).toHaveLength(1);
});

test('a link to a collection that is gone leads into the shop', async ({ page }) => {
  await page.goto('/colecoes/99/natal');
  await expect(page.getByRole('dialog', { name: 'Coleção Indisponível' })).toBeVisible();
  // The address must already be that of the shop while the dialog is still open; closing it only
  // uncovers the page.
  await expect(page).toHaveURL(/\/home$/);
  await page.getByRole('button', { name: 'Fechar' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('navigation', { name: 'Principal' })).toBeVisible();
});
