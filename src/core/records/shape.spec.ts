/*
 * Pins down how `complete` mends a record by its shape: gaps are filled, unusable list entries
 * dropped, and a record lacking something needed becomes undefined. An invented recipe shape
 * covers the general rules; the real `Produto` and `Carrinho` shapes then cover rules of their
 * own, and `digits` is called directly.
 */
import { Carrinho } from './carrinho';
import { Produto } from './produto';
import { complete, digits, NEEDED, orNull, type Shape } from './shape';

interface Receita {
  id: number;
  nome: string;
  nota: number;
  autor: { nome: string };
  passos: string[];
  ingredientes: { id: number }[];
  video?: { legendas: string[] } | null;
}

/**
 * `nota` may stay unnamed because it is neither a list nor a nested record; `complete` then leaves
 * it as it came, even null.
 */
const receita: Shape<Receita> = {
  id: NEEDED,
  nome: '',
  autor: {},
  passos: [NEEDED],
  ingredientes: [{ id: NEEDED }],
  video: orNull({ legendas: [NEEDED] }),
};

// @ts-expect-error The lists and nested records that a type promises have to be named.
export const esquecida: Shape<Receita> = { id: NEEDED, autor: {}, passos: [NEEDED] };
// @ts-expect-error Null says something here.
export const preenchida: Shape<Receita> = { ...receita, video: { legendas: [NEEDED] } };

describe('complete', () => {
  const vazia = { nome: '', autor: {}, passos: [], ingredientes: [], video: null };

  // An id of 0 counts as present. In the fourth row 'Sal' goes because it has no id, while the
  // recipe around it stays.
  it.each([
    [{ id: 1 }, { id: 1, ...vazia }],
    [
      { id: 1, nome: null, autor: null, passos: null, nota: null },
      { id: 1, nota: null, ...vazia },
    ],
    [
      { id: 1, autor: [], passos: {} },
      { id: 1, ...vazia },
    ],
    [
      { id: 0, passos: ['Asse', null], ingredientes: [{ id: 2 }, { nome: 'Sal' }, null] },
      { id: 0, ...vazia, passos: ['Asse'], ingredientes: [{ id: 2 }] },
    ],
    [
      { id: 1, video: {} },
      { id: 1, ...vazia, video: { legendas: [] } },
    ],
    [{ nome: 'Bolo' }, undefined],
    [undefined, undefined],
  ])('makes of %j %j', (value, expected) => {
    expect(complete(value as unknown as Receita, receita)).toEqual(expected);
  });

  // A missing need travels up to the nearest list entry, so only the first of three items remains.
  it('leaves out what holds a record that can’t be used', () => {
    const itens = [{ receita: { id: 1 } }, { receita: {} }, {}] as { receita: Receita }[];
    expect(complete(itens, [{ receita }])).toEqual([{ receita: { id: 1, ...vazia } }]);
  });
});

// The empty offer lacks `menor_preco`, so `orNull` makes it null instead of losing the product.
it.each<[string, Partial<Produto>, Partial<Produto>]>([
  ['without a price can’t be bought', { disponivel: true }, { disponivel: false }],
  ['that says nothing of its stock can', { preco: 2 }, { disponivel: true }],
  ['keeps its own price when its offer has none', { oferta: {} as never }, { oferta: null }],
])('a product %s', (_, fields, expected) => {
  const produto = { id: 1, produto_id: 1, ...fields } as Produto;
  expect(complete(produto, Produto)).toMatchObject(expected);
});

it.each<[string, object, object | undefined]>([
  ['empty', { quantidade: 0 }, { preco: 0, valor_minimo: 0, itens: [] }],
  ['not known at all', {}, undefined],
  ['of unknown cost', { quantidade: 2 }, undefined],
  ['of unknown size', { preco: 9, itens: [{ item_id: 7 }] }, { quantidade: 1, preco: 9 }],
])('a cart that is %s', (_, carrinho, expected) => {
  const whole = complete(carrinho as Carrinho, Carrinho);
  // `toMatchObject` can't take undefined as its expectation, hence the two branches.
  if (expected) expect(whole).toMatchObject(expected);
  else expect(whole).toBeUndefined();
});

// A number has lost its leading zero, so 1310100 is padded to eight digits; text keeps its length.
it.each([
  [1310100, '01310100'],
  ['1310', '1310'],
  [undefined, ''],
])('digits that come as %j are %j', (value, expected) => {
  expect(digits(8, '')(value)).toBe(expected);
});
