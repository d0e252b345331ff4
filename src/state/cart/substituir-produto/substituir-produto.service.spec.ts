import { TestBed } from '@angular/core/testing';
import type { ItemNaoAtualizado } from '@core/records/carrinho';
import type { Produto } from '@core/records/produto';
import { openCart } from '../../../testing/cart-shop';
import { SubstituirProdutoService } from './substituir-produto.service';

const falta = (produto_id: number): ItemNaoAtualizado => ({
  mercadoria: { produto_id, descricao: 'Pão & <b>leite</b>' } as Produto,
  quantidade: 2,
});
const escolha = (produto_id: number, quantidade: number, quantidade_maxima = 0) => ({
  ...({ produto_id, quantidade_maxima } as Produto),
  quantidade,
});

describe('what takes the place of missing products', () => {
  afterEach(() => vi.useRealTimers());

  it.each([
    ['sim', ['/substituir-produto'], undefined],
    ['nao', [], 'recusou'],
    ['fechou', [], 'saiu'],
  ] as const)('of a single one is asked first: %s', async (resposta, paginas, esperado) => {
    const shop = openCart();
    shop.perguntar.mockResolvedValue(resposta);
    const service = TestBed.inject(SubstituirProdutoService);
    let fim: unknown;
    void service.openSubstituirProdutos([falta(7)]).then((valor) => (fim = valor));
    await shop.passar();
    expect(shop.perguntar.mock.lastCall?.[0].subTitle).toContain('Pão &amp; &lt;b&gt;');
    expect(shop.navigate.mock.calls.flat()).toEqual(paginas);
    expect(fim).toBe(esperado);
  });

  it('is added to what the cart holds, up to its maximum, and the cart answers first', async () => {
    const shop = openCart();
    const service = TestBed.inject(SubstituirProdutoService);
    shop.pressionar(8, 3);
    await shop.passar();
    const fins: unknown[] = [];
    void service.openSubstituirProdutos([falta(1), falta(2)]).then((fim) => fins.push(fim));
    await shop.passar();
    void service.substituir([escolha(8, 2), escolha(9, 4, 5), escolha(9, 4, 5)]);
    service.terminar('saiu');
    expect(fins).toEqual([]);
    await shop.passar();
    expect(fins).toEqual(['substituiu']);
    expect(shop.tela()).toEqual({ 8: 5, 9: 5 });
  });

  it('is left open where the customer leaves, and begins empty the next time', async () => {
    const shop = openCart();
    const service = TestBed.inject(SubstituirProdutoService);
    const fim = service.openSubstituirProdutos([falta(1), falta(2)]);
    await shop.passar();
    expect(service.produtosIndisponiveis()).toHaveLength(2);
    service.terminar('saiu');
    expect(await fim).toBe('saiu');
    expect(service.produtosIndisponiveis()).toEqual([]);
  });
});
