/*
 * Checks the pure functions that turn the server's lines and the customer's pending changes into
 * the lines on screen, and those into an index by product and groups by department. No store or
 * server is involved, except that one selector's projector is called directly. The fixtures share
 * numbers on purpose, since finding the right line is the hard part.
 */
import type { CarrinhoItem, CarrinhoItemPayload } from '@core/records/carrinho';
import { itensPorDepartamento } from '../carrinho/itens-por-departamento';
import { CarrinhoItensSelectors } from './carrinho-itens.selectors';
import { comMudancas } from './linhas';
import type { ProdutoAlterado } from './mudanca';
import { indexador } from './produtos-no-carrinho';

const linha = (item_id: number, mercadoria_id: number, more: Partial<CarrinhoItem> = {}) =>
  ({ item_id, mercadoria_id, quantidade: 1, observacao: '', ...more }) as CarrinhoItem;
const combo = linha(3, 7, {
  combo: {
    nome: 'Café da manhã',
    preco_oferta: 9,
    produtos: [
      { produto_id: 12, observacao: 'moído', imagem: '' },
      { produto_id: 5, observacao: '', imagem: '' },
    ],
  },
});
const mudanca = (payload: Partial<CarrinhoItemPayload>, produto?: ProdutoAlterado) => ({
  payload: { mercadoria_id: 7, quantidade: 2, observacao: '', tipo: 1, ...payload },
  exibirMensagemAdicionado: true,
  produto,
});

describe('the lines on screen', () => {
  const linhas = [linha(1, 7), linha(2, 8), combo];

  it('keep those that nobody has changed', () => {
    expect(comMudancas(linhas, [])).toBe(linhas);
    const [alterada, ...outras] = comMudancas(linhas, [mudanca({ observacao: 'maduro' })]);
    expect(alterada).toMatchObject({ item_id: 1, quantidade: 2, observacao: 'maduro' });
    expect(outras).toEqual([linhas[1], combo]);
    expect(outras[1]).toBe(combo);
  });

  it('tell a combo from a product with the same number', () => {
    const [, , alterado] = comMudancas(linhas, [mudanca({ observacao: { 5: 'light' } })]);
    expect(alterado.quantidade).toBe(2);
    expect(alterado.combo?.produtos.map(({ observacao }) => observacao)).toEqual(['', 'light']);
  });

  it('tell a gift from the same product in the cart', () => {
    const brinde = linha(4, 8, { brinde: true });
    const tela = comMudancas([...linhas, brinde], [mudanca({ mercadoria_id: 8, item_id: 4 })]);
    expect(tela.map(({ quantidade }) => quantidade)).toEqual([1, 2, 1, 1]);
    // The gift comes last and would take the entry of product 8 if it were indexed.
    const indice = CarrinhoItensSelectors.getProdutosNoCarrinho.projector([...tela, brinde]);
    expect(indice[8]).toMatchObject({ item_id: 2, quantidade: 2 });
  });

  it('take the line that is named, if it holds the product, else the latest', () => {
    const repetidas = [linha(1, 7), linha(2, 7), linha(7, 8)];
    const quantidades = (item_id?: number) =>
      comMudancas(repetidas, [mudanca({ item_id })]).map(({ quantidade }) => quantidade);
    expect(quantidades(1)).toEqual([2, 1, 1]);
    expect(quantidades(7)).toEqual([1, 2, 1]);
  });

  it('show a new product as its card knows it, and not what is taken out', () => {
    const produto = { descricao: 'Uva', departamento: { id: 1, descricao: 'Feira' } };
    const tela = comMudancas(linhas, [
      mudanca({ mercadoria_id: 9, item_id: 9 }, produto),
      mudanca({ mercadoria_id: 8, quantidade: 0 }),
    ]);
    expect(tela.map(({ mercadoria_id }) => mercadoria_id)).toEqual([7, 7, 9]);
    expect(tela[2]).toMatchObject({ ...produto, quantidade: 2, combo: null });
  });

  it('are indexed by product; a combo’s notes stand in the order of their numbers', () => {
    const indice = indexador()([
      linha(1, 7),
      linha(2, 7, { quantidade: 4 }),
      { ...combo, mercadoria_id: 9 },
    ]);
    expect(indice[7]).toMatchObject({ item_id: 2, quantidade: 4 });
    // JavaScript puts integer-like keys in ascending order, so 5 precedes 12 whatever the order in
    // the combo.
    expect(indice[9]?.observacao).toBe('{"5":"","12":"moído"}');
  });

  it('stand by department, combos first', () => {
    const em = (id: number, descricao: string) =>
      linha(id, id, { departamento: { id, descricao } });
    // Two departments with different ids but one description: they form a single group.
    const [bebida, pao, agua] = [em(1, 'Bebidas'), em(4, 'Padaria'), em(5, 'Bebidas')];
    expect(itensPorDepartamento([bebida, combo, pao, agua])).toEqual([
      { departamento: 'Combos', produtos: [combo] },
      { departamento: 'Bebidas', produtos: [bebida, agua] },
      { departamento: 'Padaria', produtos: [pao] },
    ]);
    expect(itensPorDepartamento([bebida, pao]).map((g) => g.departamento)).toEqual([
      'Bebidas',
      'Padaria',
    ]);
  });
});
