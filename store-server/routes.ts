import type { FastifyRequest } from 'fastify';

/** Beginnings of the store API's paths: what belongs to a branch, and to one store of it. */
export const FILIAL = '/filial/:filialId/loja';
export const CENTRO = '/filial/:filialId/centro_distribuicao/:cdId/loja';

/** What a route reads of a call: values of its path and query, and a body of the given type. */
export interface Call<Body = unknown> {
  Params: Record<string, string>;
  Querystring: Record<string, string | undefined>;
  Body: Body;
}

/** Address of the web storefront, on the port at which whoever calls has opened the program. */
export const site = ({ headers, host }: FastifyRequest) =>
  (headers.origin ?? `http://${host}`).replace('//localhost', '//loja.localhost');
