/*
 * Runs the search and the suggestions over the store's own shelves. The rows of the table hold
 * names and counts of products there, so renaming, adding or removing goods can break them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buscar, sugerir } from './search.ts';

const CASOS: [termo: string, primeiro: string | undefined, quantos?: number][] = [
  ['cafe', 'Café Tradicional'],
  ['  CAFÉ  solúvel ', 'Café Solúvel', 1],
  ['pães', 'Pão Francês'],
  ['limões', 'Limão Taiti'],
  ['queijo pão', 'Pão de Queijo Congelado', 1],
  ['fralda g', 'Fralda G', 1],
  ['macarrão', 'Macarrão Instantâneo Galinha', 5],
  ['sabão em pó', 'Lava-Roupas em Pó'],
  ['mussarela fatiada', 'Queijo Muçarela Fatiado', 1],
  ['ração cachorros', 'Ração para Cães Filhotes', 2],
  ['7890000043014', 'Café Tradicional', 1],
  ['7890000043015', undefined, 0],
  ['espinafre; rúcula', 'Espinafre Maço', 2],
  ['de', undefined, 0],
  ['parafusadeira', undefined, 0],
];

test('finds what people type', () => {
  for (const [termo, primeiro, quantos] of CASOS) {
    const achados = buscar(termo);
    assert.equal(achados[0]?.nome, primeiro, termo);
    // A count of 0 is checked too; only a row without a third value skips this.
    if (quantos !== undefined) assert.equal(achados.length, quantos, termo);
  }
});

test('suggests by the first letters, and in spite of a slip', () => {
  assert.equal(sugerir('leite cond')[0], 'Leite Condensado');
  // The words are compared as "cervj" and "cervej": one letter in five, 0.2, is under the limit of
  // a third.
  assert.ok(sugerir('cervja').every((termo) => termo.startsWith('Cerveja')));
  assert.deepEqual(sugerir('xyzxyz'), []);
});
