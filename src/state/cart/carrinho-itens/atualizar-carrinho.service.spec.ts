/*
 * Checks how AtualizarCarrinhoService turns what a card tells into calls of the facade. The facade
 * and the purchase check are mocks, so the tests look at the arguments handed over and no store or
 * server takes part. The mocks are made once and shared, which is why they are cleared and the
 * permission is given anew before each test.
 */
import { TestBed } from '@angular/core/testing';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { AtualizarCarrinhoService } from './atualizar-carrinho.service';
import { CarrinhoItensFacade } from './carrinho-itens.facade';
import type { ProdutoAlterado } from './mudanca';

describe('AtualizarCarrinhoService', () => {
  const podeAlterarCarrinho = vi.fn();
  const facade = {
    setItemCarrinho: vi.fn(),
    setListaItensCarrinho: vi.fn(),
    removerItemCarrinho: vi.fn(),
  };
  let service: AtualizarCarrinhoService;
  // Stands for a press on a card: unless told otherwise, a click that asks for two.
  const change = (produto: ProdutoAlterado | undefined, quantity = 2, type = 'click') =>
    service.setItemCarrinho({ event: { type }, quantity, produto });

  beforeEach(() => {
    vi.clearAllMocks();
    // Clearing the mocks forgets their calls; the permission has to be set again because one test
    // below takes it away.
    podeAlterarCarrinho.mockReturnValue(true);
    TestBed.configureTestingModule({
      providers: [
        { provide: CarrinhoItensFacade, useValue: facade },
        { provide: CompraEmProcessoService, useValue: { podeAlterarCarrinho } },
      ],
    });
    service = TestBed.inject(AtualizarCarrinhoService);
  });

  const payload = { quantidade: 2, observacao: '', tipo: 1, item_id: undefined };

  // The expected objects name only the fields that matter to the case, as toMatchObject lets
  // others pass. An id of 0 counts as missing, so the second case falls through to mercadoria_id
  // 8.
  it.each<[string, ProdutoAlterado, object]>([
    ['a product', { produto_id: 7, mercadoria_id: 8 }, { ...payload, mercadoria_id: 7 }],
    ['a line without a product id', { produto_id: 0, mercadoria_id: 8 }, { mercadoria_id: 8 }],
    [
      'a combo',
      { oferta_id: 9, tipo: 2, observacao: { 7: 'frio' } },
      { mercadoria_id: 9, tipo: 2, observacao: { 7: 'frio' } },
    ],
    [
      'a line whose id came as text',
      { produto_id: 7, item_id: '123' as unknown as number },
      { item_id: 123 },
    ],
    ['nothing known', {}, { mercadoria_id: 0 }],
  ])('names %s', (_, produto, expected) => {
    change(produto);
    expect(facade.setItemCarrinho.mock.calls[0][0]).toMatchObject(expected);
  });

  it('tells the measure only of products that can be weighed', () => {
    change({ produto_id: 7, seletor_medida_id: 1 });
    change({ produto_id: 7, seletor_medida_id: 1, habilitar_seletor_unidade_peso: true });
    const [[counted], [weighed]] = facade.setItemCarrinho.mock.calls;
    expect(counted).not.toHaveProperty('seletor_medida_id');
    expect(weighed).toHaveProperty('seletor_medida_id', 1);
  });

  it.each([
    ['click', 2, true],
    ['decrementClick', 2, false],
    ['changeObservacao', 2, false],
    ['pesoSelecionado', 2, false],
    ['unidadeSelecionada', 2, false],
    ['click', 0, false],
  ])('celebrates what was added: %s to %i', (type, quantity, expected) => {
    // The line has an item_id, so even a quantity of 0 reaches the facade; without it the last
    // case would have no call to look at.
    change({ produto_id: 7, item_id: 1 }, quantity, type);
    expect(facade.setItemCarrinho.mock.calls[0][1]).toBe(expected);
  });

  it('ignores what names no product, and the removal of what has no line', () => {
    change(undefined);
    change({ produto_id: 7 }, 0);
    expect(facade.setItemCarrinho).not.toHaveBeenCalled();
  });

  it('changes nothing while a purchase is in progress', () => {
    podeAlterarCarrinho.mockReturnValue(false);
    change({ produto_id: 7 });
    service.setListaItensCarrinho([]);
    service.deleteItemCarrinho(1);
    // Goes over all methods of the facade, so one added to the mock is covered too.
    for (const method of Object.values(facade)) expect(method).not.toHaveBeenCalled();
    expect(podeAlterarCarrinho).toHaveBeenCalledTimes(3);
  });

  it('sends many products in one list', () => {
    const event = { type: 'click' };
    // The first entry has a produto_id of 0 and takes 9 from oferta_id, the second has no product
    // and is dropped, and the third keeps its own tipo 4.
    service.setListaItensCarrinho([
      { event, quantity: 1, produto: { produto_id: 0, mercadoria_id: 8, oferta_id: 9 } },
      { event, quantity: 3 },
      { event, quantity: 2, produto: { produto_id: 7, tipo: 4 } },
    ]);
    expect(facade.setListaItensCarrinho).toHaveBeenCalledWith([
      { mercadoria_id: 9, quantidade: 1, tipo: 1 },
      { mercadoria_id: 7, quantidade: 2, tipo: 4 },
    ]);
  });
});
