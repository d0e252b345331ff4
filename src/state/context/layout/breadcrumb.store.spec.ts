/*
 * Checks trail, the pure function behind the breadcrumbs, with a table of cases: a name, the
 * crumbs before, what the route says, its link and the crumbs expected.
 */
import { Breadcrumb, RouteBreadcrumb, trail } from './breadcrumb.store';

describe('the trail of screens', () => {
  // The link defaults to the label in lower case, so crumb('B') has the link 'b'.
  const crumb = (label: string, link = label.toLowerCase()): Breadcrumb => ({ label, link });
  const loja = crumb('Loja', '/');

  it.each<[string, Breadcrumb[], RouteBreadcrumb, string, Breadcrumb[]]>([
    ['adds a screen', [crumb('A')], 'B', 'b', [crumb('A'), crumb('B')]],
    [
      'keeps the newest ones',
      [crumb('A'), crumb('B')],
      { label: 'C' },
      'c',
      [crumb('B'), crumb('C')],
    ],
    [
      'leaves out a screen that is shown again',
      [crumb('A'), crumb('B')],
      'B',
      'b',
      [crumb('A'), crumb('B')],
    ],
    [
      'begins again with a fixed parent',
      [crumb('A'), crumb('B')],
      { label: 'Busca', fixedParent: loja },
      'busca',
      [loja, crumb('Busca')],
    ],
    [
      'names a department by its address',
      [],
      { getFromParentLink: true, fixedParent: loja },
      'departamentos/bebidas',
      [loja, crumb('bebidas', 'departamentos/bebidas')],
    ],
  ])('%s', (_, crumbs, breadcrumb, link, expected) => {
    // The 2 is the greatest length: adding C to A and B drops A.
    expect(trail(crumbs, breadcrumb, link, 2)).toEqual(expected);
  });
});
