/*
 * Serves recipes and the ingredients belonging to them from seeded data, without using any
 * customer or state. Ingredients are stored as pairs of item and quantity, and become products
 * only when asked for, at the centre in the path.
 */
import type { FastifyInstance } from 'fastify';
import type { Ingrediente } from '../../src/core/records/lista';
import { ok, paged, refuseWithToast } from '../answers.ts';
import { naLoja } from '../catalogue/products.ts';
import { type Call, CENTRO } from '../routes.ts';
import { INGREDIENTES, RECEITAS } from '../seed/receitas.ts';

/**
 * Takes an id as text or number, because the map is keyed by number. Callers may use the result
 * directly, since a missing list ends in the refusal.
 */
export const ingredientesDaLista = (id: unknown) =>
  INGREDIENTES.get(Number(id)) ?? refuseWithToast('Lista de ingredientes não encontrada.');

export function receitas(api: FastifyInstance) {
  // Recipes come in pages of eight.
  api.get<Call>('/loja/receitas', ({ query }) => paged(RECEITAS, query['page'], 8));
  api.get<Call>('/loja/receitas/:id', ({ params }) =>
    ok(
      RECEITAS.find(({ id }) => id === Number(params['id'])) ??
        refuseWithToast('Receita não encontrada.'),
    ),
  );
  api.get<Call>(`${CENTRO}/listas/ingredientes/:id/itens`, ({ params }) =>
    ok(
      ingredientesDaLista(params['id']).map(([item, quantidade]): Ingrediente => ({
        produto: naLoja(item, Number(params['cdId'])),
        quantidade,
      })),
    ),
  );
}
