/*
 * Checks the gram texts, including missing input, the border at exactly one gram, and small
 * fractions.
 */
import { gramaToMiligrama } from './tabela-nutricional';

it.each([
  [undefined, '0g'],
  ['', '0g'],
  ['12.5', '12,5g'],
  ['2', '2g'],
  ['1', '1000mg'],
  ['0.35', '350mg'],
  ['0.07', '70mg'],
  ['0.0025', '2.5mg'],
  ['0', '0mg'],
])('%s grams are %s', (gramas, texto) => {
  expect(gramaToMiligrama(gramas)).toBe(texto);
});
