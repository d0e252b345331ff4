/*
 * Reads and changes a customer's lists by calling the store's HTTP interface directly, so that
 * tests can check what was really kept, or act as somebody else while a page is open. An instance
 * comes from ofCustomer, which logs the page in and keeps the token that the requests then carry.
 * Readings go through get.
 */
import type { Page } from '@playwright/test';
import { FILIAL, loggedIn } from './cart.ts';
import type { LocalStore } from './test.ts';

/** A customer's shopping lists as the local store keeps them. */
export class StoredLists {
  private readonly store: LocalStore;
  private readonly token: string;

  /**
   * Private because the token has to be fetched first, and a constructor can't wait for it.
   */
  private constructor(store: LocalStore, token: string) {
    this.store = store;
    this.token = token;
  }

  /** Logs the customer in on the pages to come. */
  static async ofCustomer(page: Page, store: LocalStore, usuario: string) {
    return new StoredLists(store, await loggedIn(page, store, usuario));
  }

  names = async (): Promise<string[]> =>
    (await this.get('minhas_listas')).data.map(({ nome }: { nome: string }) => nome);

  /** Quantities by the names of the products. */
  async items(id: number): Promise<Record<string, number>> {
    const itens: [string, number][] = [];
    // The last page is unknown until the first has answered, so it starts at 1: one page is read
    // even of an empty list, and a total of 3 leads on to pages 2 and 3.
    for (let page = 1, last = 1; page <= last; page++) {
      const { data, paginator } = await this.get(`${id}/itens?page=${page}`);
      last = paginator.total_pages;
      for (const { produto, quantidade } of data) itens.push([produto.descricao, quantidade]);
    }
    // Of two products with the same name, the later one's quantity would remain.
    return Object.fromEntries(itens);
  }

  /** As the invitation asks. */
  async join(slug: string) {
    await fetch(`${this.store.phone}${FILIAL}/loja/listas/personalizadas/aceitar_convite`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${this.token}`, 'Content-Type': 'application/json' },
      body: JSON.stringify({ slug }),
    });
  }

  /** As another participant would. */
  async set(minha_lista_id: number, produto_id: number, quantidade: number) {
    const path = 'centro_distribuicao/12/loja/listas/personalizadas/atualizar-produto-lista';
    await fetch(`${this.store.phone}${FILIAL}/${path}`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${this.token}`, 'Content-Type': 'application/json' },
      body: JSON.stringify({ minha_lista_id, produto_id, quantidade, seletor_medida_id: 2 }),
    });
  }

  /** As another device would. */
  async delete(id: number) {
    await fetch(`${this.store.phone}${FILIAL}/loja/listas/delete/${id}`, {
      method: 'DELETE',
      headers: { Authorization: `Bearer ${this.token}` },
    });
  }

  private async get(path: string) {
    // The paths are appended as they are, so they come without a leading slash.
    const url = `${this.store.phone}${FILIAL}/centro_distribuicao/12/loja/listas/personalizadas/`;
    const headers = { Authorization: `Bearer ${this.token}` };
    return (await fetch(url + path, { headers })).json();
  }
}
