/*
 * Follows a customer whose saved address is out of reach from the choice of a pickup store to a
 * delivery that works. The store's data are changed over HTTP first; then a cart is filled as a
 * visitor, taken through login, and given a new address, which brings the offer of another store.
 */
import type { Page } from '@playwright/test';
import { ANA, expect, FILIAL, informarCep, login, test, tokenOf } from './cart.ts';
import type { LocalStore } from './test.ts';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();

/** Ana has moved to where nobody delivers. */
async function mudarDeCidade(store: LocalStore) {
  const headers = {
    Authorization: `Bearer ${await tokenOf(store, ANA)}`,
    'Content-Type': 'application/json',
  };
  const body = JSON.stringify({ titulo: 'Longe', cep: '07010000' });
  // Addresses belong to the customer and not to a branch, so the path is cut from '/filial' on:
  // '/x/filial/1' becomes '/x'.
  const enderecos = `${store.phone}${FILIAL.replace(/\/filial.*/, '')}/loja/clientes/enderecos`;
  await fetch(`${enderecos}/2001`, { method: 'POST', headers, body });
  await fetch(`${enderecos}/2002`, { method: 'DELETE', headers, body: '{}' });
}

test('an address added in place of a refused one is delivered to, by the store that can', async ({
  page,
  store,
}) => {
  // This has to happen before the login, so that the page meets the changed addresses from the
  // start.
  await mudarDeCidade(store);
  await page.goto('/entrega-retirada');
  await informarCep(page, '01310100');
  await page.getByText('Centro Express').click();
  await press(page, 'Confirmar');
  await expect(page).toHaveURL(/\/home$/);
  await page.getByRole('button', { name: 'Adicionar Picanha Bovina' }).first().click();
  await expect(page.getByText('Item adicionado ao carrinho!')).toBeVisible();
  await page.goto('/login');
  await login(page);
  await expect(page).not.toHaveURL(/login/);
  // Until her cart is hers.
  await page.waitForLoadState('networkidle');

  await page.goto('/resumo-compra');
  await press(page, 'Escolher e Agendar Entrega');
  await press(page, 'Adicionar Novo Endereço');
  await page.getByLabel('CEP*').fill('04101300');
  // The street is filled in from the postal code; saving before that would send the form without
  // it.
  await expect(page.getByLabel('RUA*')).toHaveValue('Rua Vergueiro');
  await page.getByLabel('NÚMERO*').fill('12');
  await page.getByLabel('APELIDO PARA O ENDEREÇO*').fill('Perto');
  await press(page, 'Salvar');
  await expect(page.getByText('é a loja Jardim das Acácias')).toBeVisible();
  // Agreeing changes the store, and with it the delivery that is chosen next becomes possible.
  await press(page, 'Sim');
  await press(page, /^Entrega Agendada/);
  await expect(page).toHaveURL(/\/alterar-horario$/);
});
