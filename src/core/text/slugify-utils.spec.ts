/*
 * Trimming comes before signs are dropped, so the space after "!" survives and becomes a leading
 * hyphen.
 */
import { SlugifyUtils } from './slugify-utils';

it.each([
  ['Pão De Queijo 1kg', 'pao-de-queijo-1kg'],
  ['Água  Mineral', 'agua-mineral'],
  ['! Oferta', '-oferta'],
  [' ÇÃO ', 'cao'],
  ['ß', ''],
  [12, '12'],
  ['', ''],
  [undefined, ''],
])('the slug of "%s" is "%s"', (text, slug) => {
  expect(SlugifyUtils.slugify(text)).toBe(slug);
});
