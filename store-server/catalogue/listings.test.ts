/*
 * Sends requests to the server's own app and checks what the listings answer: paging and order,
 * the counts beside filter options, and the differences between two centres. The tests share one
 * app and one helper, which builds the store's address and fails on a status other than 200. Most
 * expectations come from other parts of the answers, such as the paginator or an option's count,
 * so they survive changes to the shelf.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiResponse } from '../../src/core/records/comum.ts';
import type { Filtro, Produto } from '../../src/core/records/produto.ts';
import { createServer } from '../server.ts';

const app = await createServer({ port: 0 });
const get = async <T>(path: string, cdId = 12) => {
  const loja = `/api-admin/v1/org/194/filial/5/centro_distribuicao/${cdId}/loja`;
  const resposta = await app.inject(loja + path);
  assert.equal(resposta.statusCode, 200, path);
  return resposta.json<ApiResponse<T>>();
};
const HORTIFRUTI = '/classificacoes_mercadologicas/departamentos/1/produtos';

test('pages hold every product of a listing once, in the order asked for', async () => {
  const paginas = await Promise.all(
    [1, 2, 3].map((page) =>
      get<Produto[]>(`${HORTIFRUTI}?page=${page}&orderby=produto.preco:desc`),
    ),
  );
  const produtos = paginas.flatMap(({ data }) => data);
  const { paginator } = paginas[0];
  // The listing fills two pages. The third is asked for on purpose: a page past the end must
  // answer with an empty list, not with an error.
  assert.deepEqual([paginator?.total_pages, paginas[2].data.length], [2, 0]);
  // If a product were repeated in place of another, the set would be smaller than the announced
  // total.
  assert.equal(new Set(produtos.map(({ id }) => id)).size, paginator?.total_items);
  // The same price that `produto.preco` sorts by: the offer's lowest if there is an offer, else
  // the product's own.
  const precos = produtos.map(({ preco, oferta }) => oferta?.menor_preco ?? preco);
  assert.deepEqual(
    precos,
    [...precos].sort((a, b) => b - a),
  );
});

test('each option of a filter leaves as many products as it says', async () => {
  // Each listing address already has a query, so that a filter can be appended to it with an
  // ampersand.
  const listagens: [lista: string, filtros: string][] = [
    [`${HORTIFRUTI}?page=1`, `${HORTIFRUTI}/filtro`],
    [
      '/classificacoes_mercadologicas/secoes/55/produtos/ativos?page=1',
      '/classificacoes_mercadologicas/secoes/55/produtos/ativos/filtro',
    ],
    ['/produtos/em-oferta?page=1', '/produtos/em-oferta/filtro'],
    ['/colecoes/1/produtos?page=1', '/colecoes/1/produtos/filtro'],
    ['/buscas/produtos/termo/leite?page=1', '/buscas/filtro/1'],
  ];
  for (const [lista, caminho] of listagens) {
    const total = async (filtro = '') => (await get(`${lista}&${filtro}`)).paginator?.total_items;
    const todos = await total();
    const { data } = await get<Filtro[] | { filtro: Filtro[] }>(caminho);
    // An answer is either the list of filters itself or an object that holds it.
    const filtros = Array.isArray(data) ? data : data.filtro;
    // Without this check, a listing that offered no real choice would pass the loop below almost
    // untested.
    assert.ok(
      filtros.some(({ options }) => options.length > 1),
      caminho,
    );
    for (const { name, options } of filtros) {
      for (const { value, count = todos } of options as (Filtro['options'][0] & {
        count?: number;
      })[]) {
        assert.equal(await total(`${name}=${value}`), count, `${lista} ${name}=${value}`);
      }
    }
  }
});

test('two stores differ in prices and in stock', async () => {
  const [acacias, centro] = await Promise.all(
    [12, 7].map(async (cdId) => (await get<Produto[]>('/produtos/em-oferta', cdId)).data),
  );
  // Sorted, so that a mere change of order between the centres, as when other products are out of
  // stock, does not pass for a difference in values.
  const resumo = (campo: 'preco' | 'disponivel', produtos: Produto[]) =>
    produtos.map((produto) => `${produto.id} ${produto[campo]}`).sort();
  assert.notDeepEqual(resumo('preco', acacias), resumo('preco', centro));
  assert.notDeepEqual(resumo('disponivel', acacias), resumo('disponivel', centro));
});
