/*
 * Checks in two tables where a page leads and how the frame names an address. The first runs
 * `destinoDaPagina` for site, wide site and app; the second feeds rows from `menuInstitucional` to
 * `paginaDoMenu`. Small builders make pages with just the fields that a case needs.
 */
import type { PaginaInstitucional } from '@core/records/atendimento';
import { destinoDaPagina } from './destino-da-pagina';
import { menuInstitucional, paginaDoMenu } from './menu-institucional';

const site = { isApp: false, isDesktop: false, domainKey: 'loja.com.br' };
const largo = { ...site, isDesktop: true };
const app = { ...site, isApp: true };
/**
 * The cast allows incomplete pages, and kinds that the enum doesn't know, such as 'nova' below.
 */
const pagina = (tipo: string, mais: object) => ({ tipo, ...mais }) as PaginaInstitucional;
const interna = (slug: string) => pagina('interna', { slug });
const externa = (link?: string) => pagina('externa', { link });
/**
 * Without a url `injecao_iframe` is undefined too, which stands for a page with no embedded
 * address.
 */
const embutida = (id: number | null, url?: string) =>
  pagina('iframe', { injecao_iframe_id: id, injecao_iframe: url && { url, exigir_login: true } });

// An undefined result means that the page can't be opened. Slugs are encoded as one piece of the
// path: '50% off?' becomes '50%25%20off%3F'. The shop's own addresses turn into routes in the app
// but stay urls on the site, and the domain inside a query doesn't count as the shop's. An unknown
// kind is treated as external.
it.each([
  [interna('quem-somos'), site, '/institucional/pagina/quem-somos'],
  [interna('50% off?'), site, '/institucional/pagina/50%25%20off%3F'],
  [interna('fale-conosco'), largo, '/institucional/fale-conosco'],
  [interna('simulador-de-frete'), app, '/institucional/simulador-de-frete'],
  [interna('sobre'), site, '/sobre'],
  [embutida(3, 'https://clube.com'), largo, '/institucional/iframe/3'],
  [embutida(3, 'https://clube.com'), site, 'https://clube.com (3, login)'],
  [embutida(null, 'https://clube.com'), largo, 'https://clube.com (undefined, login)'],
  [embutida(null, 'javascript:alert(1)'), site, undefined],
  [embutida(null), site, undefined],
  [externa('https://www.loja.com.br/ofertas/'), app, '/ofertas'],
  [externa('loja.com.br/ofertas'), app, '/ofertas'],
  [externa('https://loja.com.br'), app, '/'],
  [externa('https://loja.com.br/ofertas'), site, 'https://loja.com.br/ofertas'],
  [externa('https://vagas.com/?loja.com.br'), app, 'https://vagas.com/?loja.com.br'],
  [externa('vagas.com/loja'), app, 'https://vagas.com/loja'],
  [externa('/ofertas'), site, '/ofertas'],
  [externa('javascript:alert(1)'), site, undefined],
  [externa('mailto:sac@loja.com.br'), app, undefined],
  [externa(), site, undefined],
  [pagina('nova', { link: 'https://vagas.com' }), site, 'https://vagas.com'],
])('%o opens its own address', (pagina, onde, esperado) => {
  const destino = destinoDaPagina(pagina, onde);
  const { iframeId, isLoginRequired } = destino?.options ?? {};
  // Folds the options into the text, so that one string compares address, iframe id and login.
  // External pages set no login and add nothing.
  const modo = isLoginRequired ? ` (${iframeId}, login)` : '';
  expect(destino && ('rota' in destino ? destino.rota : destino.url + modo)).toBe(esperado);
});

/**
 * The first row is named by its subtitle, 'Quem Somos'; the second has none and keeps its title,
 * 'Clube'.
 */
const itens = menuInstitucional([
  { ...interna('quem-somos'), id: 1, titulo: 'Sobre nós', subtitulo: 'Quem Somos' },
  { ...embutida(3), id: 2, titulo: 'Clube', slug: 'clube' },
]);

// 'pagina/3' is lost because 3 is an iframe id and not a slug, while 'iframe/4' has no title and
// yet isn't lost. 'fale-conosco' gets its title without a row in the menu.
it.each([
  ['', '', true],
  ['pagina/quem-somos', 'Quem Somos', false],
  ['pagina/3', '', true],
  ['iframe/3', 'Clube', false],
  ['iframe/4', '', false],
  ['fale-conosco', 'Fale Conosco', false],
])('"%s" stands under "%s" in the frame', (caminho, titulo, isPerdida) => {
  // Splitting '' gives one empty piece; the filter turns it into an empty path.
  const pagina = paginaDoMenu(itens, caminho.split('/').filter(Boolean));
  expect(pagina).toMatchObject({ titulo, isPerdida });
  expect(pagina.trilha).toHaveLength(titulo ? 3 : 2);
});
