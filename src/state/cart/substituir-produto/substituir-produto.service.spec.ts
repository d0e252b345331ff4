/*
 * Runs the substitution service against a simulated cart, from the list of missing products to the
 * number of substitutes that went in. The shared setup leaves the substitution page open with two
 * missing products, and the spy fim records the number with which the service's promise resolves.
 * Each case then sends substitutes, leaves the page and compares the promise, the count and the
 * resulting cart.
 */
import { TestBed } from '@angular/core/testing';
import type { ItemNaoAtualizado } from '@core/records/carrinho';
import type { Produto } from '@core/records/produto';
import { openCart } from '../../../testing/cart-shop';
import { RETRY_PAUSE } from '@core/failures/patience';
import { SubstituirProdutoService } from './substituir-produto.service';

const falta = (produto_id: number): ItemNaoAtualizado => ({
  mercadoria: { produto_id, descricao: 'Pão & <b>leite</b>' } as Produto,
  quantidade: 2,
});
/**
 * A maximum of 0 ends as no limit, because limite replaces it with Infinity.
 */
const escolha = (produto_id: number, quantidade: number, quantidade_maxima = 0) => ({
  ...({ produto_id, quantidade_maxima } as Produto),
  quantidade,
});

describe('what takes the place of missing products', () => {
  async function abrir() {
    const shop = openCart();
    const service = TestBed.inject(SubstituirProdutoService);
    shop.pressionar(8, 3);
    await shop.passar();
    const fim = vi.fn();
    // Not awaited, as that would hang: two missing products skip the question, and the promise
    // stays open until terminar is called.
    void service.openSubstituirProdutos([falta(1), falta(2)]).then(fim);
    await shop.passar();
    return { ...shop, service, fim };
  }

  // Only 'sim' opens the page, and its promise is then still pending, so fim has no call. The
  // other two answers resolve with 0 at once.
  it.each([
    ['sim', ['/substituir-produto'], []],
    ['nao', [], [[0]]],
    ['fechou', [], [[0]]],
  ] as const)('of a single one is asked first: %s', async (resposta, paginas, esperado) => {
    const shop = openCart();
    shop.perguntar.mockResolvedValue(resposta);
    const service = TestBed.inject(SubstituirProdutoService);
    const fim = vi.fn();
    void service.openSubstituirProdutos([falta(7)]).then(fim);
    await shop.passar();
    // The description holds markup of its own, which has to reach the dialog escaped.
    expect(shop.perguntar.mock.lastCall?.[0].subTitle).toContain('Pão &amp; &lt;b&gt;');
    expect(shop.navigate.mock.calls.flat()).toEqual(paginas);
    expect(fim.mock.calls).toEqual(esperado);
  });

  it('is added to what the cart holds, up to its maximum, also when the page is left meanwhile', async () => {
    const { service, fim, passar, tela } = await abrir();
    expect(service.limite(escolha(8, 0, 5))).toBe(2);
    // Product 8 has 3 in the cart and gets 2 more, a total of 5. Product 9 is chosen twice, 4 + 4
    // = 8, and is cut to its maximum of 5. The count is 2 because it goes by distinct product.
    const entraram = service.substituir([escolha(8, 2), escolha(9, 4, 5), escolha(9, 4, 5)]);
    // Called after substituir, so the pending request is already known and openSubstituirProdutos
    // waits for it before it counts.
    service.terminar();
    expect(service.produtosIndisponiveis()).toEqual([]);
    await passar();
    expect(await entraram).toBe(true);
    expect(fim.mock.calls).toEqual([[2]]);
    expect(tela()).toEqual({ 8: 5, 9: 5 });
  });

  it('can be sent again after a refusal', async () => {
    const { service, fim, server, passar, tela } = await abrir();
    for (const recusado of [true, false]) {
      server.viagem = () => (recusado ? { recusa: {} } : {});
      const entraram = service.substituir([escolha(8, 2)]);
      await passar();
      expect(await entraram).toBe(!recusado);
      // Sending leaves the missing products listed, whether refused or accepted; terminar is what
      // clears them.
      expect(service.produtosIndisponiveis()).toHaveLength(2);
    }
    service.terminar();
    await passar();
    // The refused attempt is not counted, and the total of 5 shows that the 2 went in once.
    expect(fim.mock.calls).toEqual([[1]]);
    expect(tela()).toEqual({ 8: 5 });
  });

  it('is looked up in the cart after a lost answer, also when the page is left meanwhile', async () => {
    const { service, fim, server, passar, tela } = await abrir();
    server.viagens = { setListaItensCarrinho: [{ semResposta: true }] };
    const entraram = service.substituir([escolha(8, 2)]);
    service.terminar();
    await passar(2 * RETRY_PAUSE);
    expect(await entraram).toBe(true);
    expect(fim.mock.calls).toEqual([[1]]);
    expect(tela()).toEqual({ 8: 5 });
  });
});
