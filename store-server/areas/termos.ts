/*
 * Serves the current terms of use, tells whether the logged-in customer still has to approve them,
 * and records the approval.
 */
import type { FastifyInstance } from 'fastify';
import { ok } from '../answers.ts';
import { clienteLogado } from '../owner.ts';
import { type Call, FILIAL } from '../routes.ts';
import { TERMOS } from '../seed/paginas.ts';
import type { State } from '../state.ts';

export function termos(api: FastifyInstance, state: State) {
  api.get(`${FILIAL}/termos_uso/vigente`, () => ok(TERMOS));
  api.get(`${FILIAL}/termos_uso/aprovacao_pendente`, (request) =>
    ok(clienteLogado(request, state).termosAprovados !== TERMOS.id),
  );
  api.post<Call>('/loja/termos_uso/:id/aprovar', (request) => {
    // Kept as a number because the pending check compares strictly with `TERMOS.id`, which text
    // from the path would never equal.
    clienteLogado(request, state).termosAprovados = Number(request.params.id);
    return ok(true);
  });
}
