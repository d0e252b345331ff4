/*
 * Checks where each kind of banner leads and how long it stays. Every row is run in two
 * surroundings, the app and the website on a desktop, because the same link may open a route in
 * one and a full address in the other. The helper leads returns both results as a pair, in that
 * order.
 */
import type { Banner, BannerDetalhes } from '@core/records/produto';
import { bannerDestino, bannerPermanencia } from './banner';

const APP = { isApp: true, isDesktop: false, domainKey: 'loja.com.br' };
const SITE = { isApp: false, isDesktop: true, domainKey: 'loja.com.br' };

/** The address that opens, in the app and on the web storefront. */
const leads = (model: Banner['model'], details: BannerDetalhes | null) =>
  [APP, SITE].map((ambiente) => {
    const destino = bannerDestino({ model, details } as Banner, ambiente);
    return destino && ('rota' in destino ? destino.rota : destino.url);
  });

// The last column is given only where the website differs from the app. A slug is encoded as one
// segment of the path, so "../conta?x=1" can neither climb to another page nor add a query.
it.each<[Banner['model'], BannerDetalhes | null, string | undefined, string?]>([
  ['Receita', { id: 3, slug: 'bolo' }, '/receita/3/bolo'],
  ['Colecao', { id: 4, slug: '../conta?x=1' }, '/colecoes/4/..%2Fconta%3Fx%3D1'],
  ['Pagina', { slug: 'quem-somos' }, '/institucional/pagina/quem-somos'],
  ['Produto', { produto_id: 42, descricao: 'Café Torrado 500g' }, '/produto/42/cafe-torrado-500g'],
  ['Oferta', { id: 12 }, '/ofertas-detalhes/12'],
  ['Oferta', null, undefined],
  ['', {}, undefined],
  ['Link', { link: 'pag_listas' }, '/minhas-listas', '/minha-conta/minhas-listas'],
  ['Link', { link: '/oferta/leve?x=1' }, '/oferta/leve?x=1'],
  ['Link', { link: 'ofertas?preco=1.99' }, 'ofertas?preco=1.99'],
  ['Link', { link: 'https://parceiro.com/a' }, 'https://parceiro.com/a'],
  ['Link', { link: 'https://loja.com.br/ofertas' }, '/ofertas', 'https://loja.com.br/ofertas'],
  ['Link', { link: 'loja.com.br/ofertas' }, '/ofertas'],
  ['Link', { link: 'javascript:alert(1)' }, undefined],
  ['Link', {}, undefined],
  ['InjecaoIframe', { id: 5, url: 'https://clube.com' }, 'https://clube.com'],
  ['InjecaoIframe', { url: 'javascript:alert(1)' }, undefined],
])('%s %o leads to %s', (model, details, app, site = app) => {
  expect(leads(model, details)).toEqual([app, site]);
});

// Only the shop's own domain becomes a route: minhaloja.com.br merely ends with the same letters,
// and parceiro.com just mentions it in its query. Spaces around the address are trimmed first.
it.each([
  ['/ofertas', '/ofertas'],
  ['/ofertas/?tipo=1#fim', '/ofertas?tipo=1#fim'],
  ['/', '/'],
  ['loja.com.br/ofertas', '/ofertas'],
  ['//parceiro.com/ofertas', '/ofertas'],
  ['https://www.loja.com.br/ofertas', '/ofertas', 'https://www.loja.com.br/ofertas'],
  ['https://minhaloja.com.br/a', 'https://minhaloja.com.br/a'],
  ['https://parceiro.com/?de=loja.com.br', 'https://parceiro.com/?de=loja.com.br'],
  [' HTTPS://parceiro.com/a ', 'HTTPS://parceiro.com/a'],
  ['javascript:alert(1)', undefined],
  ['', undefined],
])('the typed address "%s" leads to %s', (link, app, site = app) => {
  expect(leads('Manual', { link })).toEqual([app, site]);
});

it('keeps a banner for its own seconds, but never for just one', () => {
  const stays = [8, 1, 0, undefined].map((seconds) =>
    bannerPermanencia({ seconds } as { seconds: number }),
  );
  // Only a value above 1 is used, so 8 gives 8000 milliseconds; 1, 0 and a missing value fall back
  // to 5000.
  expect(stays).toEqual([8000, 5000, 5000, 5000]);
});
