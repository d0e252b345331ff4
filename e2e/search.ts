import type { Page } from '@playwright/test';
import type { LocalStore } from './test.ts';

/** The page on screen; those beneath it are still in the document. */
export const inView = (page: Page) => page.locator('.ion-page:not(.ion-page-hidden)').last();
export const tiles = (page: Page) => inView(page).locator('orv-card-produto');
/** In the page itself, or in the storefront's header. */
export const field = (page: Page) => page.getByRole('textbox', { name: 'O que você precisa?' });
export const press = (page: Page, name: string) =>
  inView(page).getByRole('button', { name, exact: true }).click();

const LIST = /(termo|departamentos|secoes)\/[^/]+(\/produtos(\/ativos)?)?\?.*/;

/** The lists of products asked for so far: "termo/mel?page=1&". */
export async function asked(store: LocalStore) {
  const lists = (await store.log()).flatMap(({ path }) => LIST.exec(path)?.[0] ?? []);
  return lists.map((path) => decodeURIComponent(path));
}
