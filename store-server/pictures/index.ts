import type { FastifyInstance, FastifyReply } from 'fastify';
import { textoBanner } from '../catalogue/banners.ts';
import { desenho } from '../catalogue/products.ts';
import { ITENS } from '../catalogue/shelf.ts';
import { banner } from './banner.ts';
import { emblem, icon, logo, payment, placeholder, siteLogo } from './marks.ts';
import { product, view } from './product.ts';
import { category, recipe } from './scenes.ts';

/** The product's number and which of its pictures: "1101.svg", "1101-2.svg". */
function productFile(name: string): string {
  const [id, picture = 1] = name.split(/\D+/).map(Number);
  const found = desenho(id);
  if (!found) return placeholder();
  return picture > 1 ? view(found, picture) : product(found);
}

/** For files that nobody has written a text for. */
const WELCOME = {
  titulo: 'Ofertas da semana',
  cor: '#0b7a43',
  produtos: ITENS.filter((_, i) => i % 90 === 0).map(({ id }) => id),
  formato: 'grande',
} as const;

const bannerFile = (name: string) => banner(textoBanner(`${name}.svg`) ?? WELCOME);

function signboard(name: string): string {
  if (name.startsWith('logo-busca')) return emblem();
  return name.startsWith('header') ? siteLogo() : logo();
}

const FOLDERS: Record<string, (name: string) => string> = {
  '/produtos': productFile,
  '/produtos/:size': productFile,
  '/categorias': category,
  '/placeholder': placeholder,
  '/s3/files/tema': signboard,
  '/s3/files/tema/:filial': signboard,
  '/s3/files/banner_imagens': bannerFile,
  '/s3/files/banners_homes_omni_imagens': bannerFile,
  '/s3/files/homes_omni_elementos': icon,
  '/s3/files/injecao_iframes': icon,
  '/s3/files/receitas': recipe,
  '/s3/files/forma_pagamentos': payment,
};

/**
 * Draws every picture that the store shows, whatever ending its address has. A name with "ausente"
 * in it is missing, so that a broken picture can be seen.
 */
export function pictures(app: FastifyInstance) {
  const send = (reply: FastifyReply, name: string, draw: (name: string) => string) =>
    name.includes('ausente')
      ? reply.code(404).send()
      : reply
          .type('image/svg+xml')
          .header('Cache-Control', 'public, max-age=3600')
          .send(draw(name.replace(/\.\w+$/, '')));

  for (const [folder, draw] of Object.entries(FOLDERS)) {
    app.get<{ Params: { file: string } }>(`/arquivos${folder}/:file`, ({ params }, reply) =>
      send(reply, params.file, draw),
    );
  }
}
