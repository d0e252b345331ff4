/*
 * Checks that the desktop address comes first when asked for, then the general one, then the key
 * itself, even when empty.
 */
import { LinkInternoUtils } from './link-interno-utils';

it.each([
  ['pag_fale_conosco', false, '/fale-conosco'],
  ['pag_fale_conosco', true, 'institucional/fale-conosco'],
  ['pag_ofertas', true, '/ofertas'],
  ['/receitas?pagina=2', true, '/receitas?pagina=2'],
  ['', false, ''],
])('%s (desktop: %s) leads to "%s"', (key, desktop, address) => {
  expect(LinkInternoUtils.getLinkInterno(key, desktop)).toBe(address);
});
