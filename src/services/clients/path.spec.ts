/*
 * Pins down which signs `path` encodes in an inserted value and which ones `ids`, `words`,
 * `filter` and `optional` leave standing because they join the parts.
 */
import { filter, ids, optional, path, words } from './path';

describe('path', () => {
  // '%2e%2e' has its percent signs encoded again, so it can't turn into '..' when decoded once.
  it.each([
    ['#', '%23'],
    ['?', '%3F'],
    ['../', '..%2F'],
    ['%2e%2e', '%252e%252e'],
    ['Frutas & Verduras', 'Frutas%20%26%20Verduras'],
    ['maçã+pêra', 'ma%C3%A7%C3%A3%2Bp%C3%AAra'],
    ['2026-12-20T09:05:00.000Z', '2026-12-20T09:05:00.000Z'],
    [7, '7'],
    [null, ''],
  ])('keeps %s one piece of the path', (value, expected) => {
    expect(path`/ofertas/tag/${value}/produtos`).toBe(`/ofertas/tag/${expected}/produtos`);
  });

  it.each([
    [path`?ids=${ids([3, 'a,b'])}`, '?ids=3,a%2Cb'],
    [path`/termo/${words('arroz+100#')}`, '/termo/arroz+100%23'],
    [path`?page=2${optional('&', '')}`, '?page=2'],
    [path`?page=2${optional('&', 'marca=1')}`, '?page=2&marca=1'],
  ])('joins lists, words and filters: %s', (built, expected) => {
    expect(built).toBe(expected);
  });

  // An '&' separates only where a name and '=' follow. In 'secao=Frutas & Verduras&marca=1' the
  // first one meets another '&' before any '=', so it belongs to the value and becomes %26.
  it.each([
    ['', ''],
    ['marca=12,40&orderby=produto.preco:asc', 'marca=12,40&orderby=produto.preco:asc'],
    ['secao=Frutas & Verduras&marca=1', 'secao=Frutas%20%26%20Verduras&marca=1'],
    ['marca=a=b#&page=9', 'marca=a%3Db%23&page=9'],
  ])('leaves the signs of the filter text "%s"', (text, expected) => {
    expect(path`?${filter(text)}`).toBe(`?${expected}`);
  });
});
