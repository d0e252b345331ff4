/*
 * Plays a second client of the same customer by calling the store's services directly, without a
 * browser. An instance comes from open(), which fetches the cart and the token that the later
 * calls use. act() then asks the store whether a purchase is in progress and picks one of the
 * steps that fit this state. A payment that ends the purchase records its id in pedidos and fills
 * the cart again.
 */
import type { CompraEmProcesso } from '../src/core/records/compra.ts';
import { ANA, BANANA, FILIAL, IOGURTE, PICANHA, StoredCart, tokenOf } from './cart.ts';
import type { LocalStore } from './test.ts';

/** A card that the courier takes, and a digital wallet. */
const FORMAS = { naEntrega: 2, pix: 20 };

/** Ana's other device: it touches the same cart and the same purchase, whatever this one is doing. */
export class OtherDevice {
  /** The orders that were sent from here. */
  readonly pedidos: number[] = [];

  private readonly store: LocalStore;
  private readonly token: string;
  private readonly cart: StoredCart;
  /**
   * Must return a whole number from 0 up to, but not including, the limit: it is used as an index,
   * and 1 + draw(5) gives amounts from 1 to 5.
   */
  private readonly draw: (limit: number) => number;

  private constructor(
    store: LocalStore,
    token: string,
    cart: StoredCart,
    draw: (limit: number) => number,
  ) {
    this.store = store;
    this.token = token;
    this.cart = cart;
    this.draw = draw;
  }

  static async open(store: LocalStore, draw: (limit: number) => number) {
    const cart = await StoredCart.ofCustomer(store, ANA);
    return new OtherDevice(store, await tokenOf(store, ANA), cart, draw);
  }

  /** Does one thing at random, and tells which. What the store refuses is left at that. */
  async act(): Promise<string> {
    const compra = await this.call<CompraEmProcesso | null>('GET', '/loja/compra-em-processo');
    // With a purchase in progress, paying is listed twice and so takes two of the five places.
    // Without one, only the cart can be changed or a purchase begun.
    const acts = compra
      ? ([this.mudar, this.cancelar, this.encerrar, this.pagar, this.pagar] as const)
      : ([this.mudar, this.comecar] as const);
    const act = acts[this.draw(acts.length)];
    // The methods were taken off the instance, so it has to be handed back to them. The cast holds
    // because compra is null only with the second list, whose methods take no argument.
    await act.call(this, compra as CompraEmProcesso).catch(() => undefined);
    return act.name;
  }

  private async mudar() {
    await this.cart.add([BANANA, IOGURTE][this.draw(2)], 1 + this.draw(5));
  }

  private async comecar() {
    await this.cart.buy();
  }

  private async cancelar({ id }: CompraEmProcesso) {
    await this.call('POST', `/loja/compras/delete/${id}`, { observacao: '' });
  }

  private async encerrar({ id }: CompraEmProcesso) {
    await this.call('POST', `/loja/compras/continuar-comprando/${id}`, {});
  }

  /** Then there is something to buy again. */
  private async pagar({ id, valor_final, compra_pagamentos }: CompraEmProcesso) {
    const isPix = !this.draw(2);
    const forma_pagamento_id = isPix ? FORMAS.pix : FORMAS.naEntrega;
    // A purchase that already has a payment is not sent again; for pix only the check below is
    // repeated, up to four times.
    if (!compra_pagamentos.length) {
      await this.call('POST', '/ws/loja/compras/processo/5', {
        id,
        compra_pagamentos: [{ valor: valor_final, parcelas: 1, forma_pagamento_id }],
        cupons: [],
        televendas: '',
      });
    }
    for (let i = 0; isPix && i < 4; i++) {
      await this.call('POST', `/ws/loja/compras/verificar-pagamento/5/${id}`, {});
    }
    // While the store still reports a purchase in progress, nothing is recorded, and a later act
    // may take it up again.
    if (await this.call('GET', '/loja/compra-em-processo')) return;
    this.pedidos.push(id);
    await this.cart.add(PICANHA, 2);
  }

  private async call<T>(method: string, path: string, body?: object): Promise<T> {
    // Paths under /ws are used as they are; the others get the branch's prefix.
    const url = path.startsWith('/ws') ? path : FILIAL + path;
    const answer = await fetch(this.store.phone + url, {
      method,
      headers: { Authorization: `Bearer ${this.token}`, 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    return (await answer.json()).data;
  }
}
