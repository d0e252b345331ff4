/*
 * Pins down when a quantity reads as pieces and when as weight: 3 pieces of 0.5 kg give "1,5kg".
 */
import type { CompraProduto } from '@core/records/compra';
import { textoDaQuantidade } from './item-troca-devolucao';

it.each([
  [1, 1, 1, '1 unidade'],
  [3, 1, 3, '3 unidades'],
  [3, 0.25, 2, '500g'],
  [4, 0.25, 4, '1kg'],
  [6, 0.5, 3, '1,5kg'],
  // Weighed at the counter.
  [1.35, 1, 1.35, '1,35kg'],
])('%f bought, %f each: %f are "%s"', (quantidade, quantidade_unidade_diferente, n, texto) => {
  // These two fields are all that the wording needs.
  const produto = { quantidade, quantidade_unidade_diferente } as CompraProduto;
  expect(textoDaQuantidade(produto, n)).toBe(texto);
});
