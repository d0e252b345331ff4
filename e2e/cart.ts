import type { Locator, Page } from '@playwright/test';
import { DESKTOP, expect, expectNoAxeViolations, type LocalStore, test as base } from './test.ts';

/** The session of the visitor whose browser a test uses. */
const SESSAO = 'visita';
export const FILIAL = '/api-admin/v1/org/194/filial/5';

export const ANA = 'ana@loja.localhost';
export const BANANA = 1101;
export const PICANHA = 2101;
export const IOGURTE = 3109;

/** Ana's home. */
const ENDERECO = 2001;

/** The token of a customer, which the program keeps as `cliente-token`. */
export const tokenOf = (store: LocalStore, usuario: string): Promise<string> =>
  post(`${store.phone}${FILIAL}/loja/logar`, { usuario, password: '123456' });

/** Somebody's cart as the local store keeps it. */
export class StoredCart {
  private readonly url: string;
  private readonly owner: Record<string, string>;

  constructor(store: LocalStore, owner: Record<string, string>, cdId = 12) {
    this.url = `${store.phone}${FILIAL}/centro_distribuicao/${cdId}/loja`;
    this.owner = owner;
  }

  static async ofCustomer(store: LocalStore, usuario: string, cdId?: number) {
    const token = await tokenOf(store, usuario);
    return new StoredCart(store, { Authorization: `Bearer ${token}` }, cdId);
  }

  async add(mercadoria_id: number, quantidade = 1) {
    const linha = { mercadoria_id, quantidade, observacao: '', tipo: 1 };
    await post(`${this.url}/carrinhos/atualizar_item/omnichannel`, linha, this.owner);
  }

  /** Begins a purchase, to be delivered to Ana unless said otherwise. */
  async buy(endereco_id = ENDERECO) {
    const frete = `compras/checkout/calcular_frete/endereco/${endereco_id}/total_itens/1`;
    const [{ id, horarios_formatados }] = await this.get(frete);
    const { carrinho_id } = await this.get('carrinhos');
    const compra = {
      carrinho_id,
      endereco_id,
      tipo_entrega_id: id,
      data_entrega: horarios_formatados[0].key,
    };
    await post(`${this.url}/compras/add`, compra, this.owner);
  }

  /** Quantities by product id. */
  async lines(): Promise<Record<number, number>> {
    const itens: { mercadoria_id: number; quantidade: number }[] = await this.get(
      'carrinhos/itens-completo',
    );
    return Object.fromEntries(itens.map((item) => [item.mercadoria_id, item.quantidade]));
  }

  private async get(path: string) {
    const answer = await fetch(`${this.url}/${path}`, { headers: this.owner });
    return (await answer.json()).data;
  }
}

async function post(url: string, body: object, headers?: Record<string, string>) {
  const answer = await fetch(url, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(await answer.text());
  return (await answer.json()).data;
}

/** Has a customer logged in when the page opens next, and gives their token. They can log out. */
export async function loggedIn(page: Page, store: LocalStore, usuario = ANA) {
  const token = await tokenOf(store, usuario);
  await page.addInitScript((token) => {
    if (sessionStorage['logged-in'] === token) return;
    sessionStorage['logged-in'] = localStorage['cliente-token'] = token;
  }, token);
  return token;
}

/** On the login page. */
export async function login(page: Page, usuario = ANA) {
  await page.getByLabel('Email, CPF ou CNPJ').fill(usuario);
  await page.getByLabel('Senha*').fill('123456');
  await page.getByRole('button', { name: 'Entrar' }).click();
}

/** A visitor's postcode, where a page asks for it. */
export async function informarCep(page: Page, cep: string) {
  await page.getByLabel('Digite seu CEP*').fill(cep);
  await page.getByRole('button', { name: 'Verificar Disponibilidade' }).click();
  await expect(page.getByLabel('Digite seu CEP*')).toBeHidden();
}

/** On the phone's page of the choice. */
export async function retirarEm(page: Page, loja: string) {
  await page.getByRole('button', { name: /^Retira/ }).click();
  await page.getByText(loja).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
}

/** On the phone, from the cart to the payment: with a delivery, and the questions answered. */
export async function irAoPagamento(page: Page) {
  await page.goto('/carrinho');
  await revisar(page);
  await page.getByRole('button', { name: 'Realizar Pagamento' }).click();
  await expect(page).toHaveURL(/\/pagamento$/);
}

/** On the phone, from the cart to a purchase that lacks nothing but its payment. */
export async function revisar(page: Page) {
  await page.getByRole('button', { name: 'Finalizar Compra' }).click();
  await page.getByRole('button', { name: 'Escolher e Agendar Entrega' }).click();
  await page.getByText('Entrega Agendada').click();
  await page.getByText('10:00 às 12:00').first().click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await page.getByRole('button', { name: 'Responder Perguntas' }).click();
  await page.getByText('Trocar por um similar').click();
  await page.getByRole('button', { name: 'Salvar Respostas' }).click();
}

/** Chooses the card that the courier takes. */
export async function pagarNaEntrega(page: Page) {
  await page.getByRole('button', { name: 'Escolher Forma de Pagamento' }).click();
  await page.getByText('Pagar na Entrega').click();
  await page.getByText('Cartão de Débito').click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
}

/** Tests of a visitor's cart. */
export const test = base.extend<{ cart: StoredCart }>({
  cart: async ({ page, store }, use) => {
    await page.addInitScript((sessao) => (localStorage['sessao-id'] ??= sessao), SESSAO);
    await use(new StoredCart(store, { 'sessao-id': SESSAO }));
  },
});

/** With letters of these sizes every text of the lines can be read beside its spinner. */
export async function expectNothingCovered(lines: Locator) {
  for (const size of ['150%', '200%', '100%']) {
    await lines.page().evaluate((size) => (document.documentElement.style.fontSize = size), size);
    const covered = await lines.evaluateAll((lines) =>
      lines.flatMap((line) => {
        const spin = line.querySelector('orv-spin')?.getBoundingClientRect() ?? new DOMRect();
        const texts = [...line.querySelectorAll('a, span, s, strong')].filter((text) => {
          const { left, right, top, bottom } = text.getBoundingClientRect();
          const isBeside = right <= spin.left || left >= spin.right;
          return !isBeside && top < spin.bottom && bottom > spin.top && !text.closest('orv-spin');
        });
        return texts.map(({ textContent }) => textContent);
      }),
    );
    expect(covered, size).toEqual([]);
  }
}

export { DESKTOP, expect, expectNoAxeViolations };
