/*
 * Registers the routes a telesales operator uses: log in, list the branches, search for a
 * customer, link one to a branch and log in on that customer's behalf. The login puts a random
 * token into `state.operadores`, and the other handlers here look up the request's bearer token in
 * that set before they do anything else. The routes are split over two registrars, but both work
 * on the same `State`, so a token from one is good for the other.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { randomUUID } from 'node:crypto';
import type {
  ClientesTelevendasResposta,
  FilialTelevendas,
  OperadorTelevendas,
} from '../../src/core/records/atendimento';
import { ok, refuse } from '../answers.ts';
import { bearerToken, entrar } from '../owner.ts';
import type { Call } from '../routes.ts';
import { digitos } from '../rules/cliente.ts';
import { FILIAL_ID, ORVALIS_FILIAL_ID, ZONA_NORTE } from '../seed/filial.ts';
import type { State } from '../state.ts';

const OPERADOR = { id: 'operador', senha: '123456', nome: 'Olívia do Televendas' };

/**
 * Gives no result for the callers to test, so `refuse` has to end the request by itself; the
 * handlers carry on as if authorised.
 */
function conferirOperador(request: FastifyRequest, { operadores }: State) {
  if (!operadores.has(bearerToken(request))) refuse(401, 'Operador não autorizado.');
}

const operador = (token: string): OperadorTelevendas => ({
  token,
  operador: { id: OPERADOR.id, nome: OPERADOR.nome },
});

/**
 * The id comes as text from one route and as a number from the other. `Number` evens them out for
 * the strict comparison: '7' finds customer 7, while text that isn't a number becomes NaN, equals
 * nothing and ends in the 400.
 */
const clientePorId = ({ clientes }: State, id: unknown) =>
  clientes.find(({ cliente }) => cliente.id === Number(id)) ??
  refuse(400, 'Cliente não encontrado.');

/** Operators who buy on behalf of the customers that call them. */
export function televendas(api: FastifyInstance, state: State) {
  api.post<Call<{ id: string; password: string }>>(
    '/loja/televendas/operador/logar',
    ({ body }) => {
      if (body.id !== OPERADOR.id || body.password !== OPERADOR.senha) {
        refuse(401, 'Operador ou senha inválidos.');
      }
      const token = randomUUID();
      state.operadores.add(token);
      return ok(operador(token));
    },
  );
  api.get('/loja/televendas/filiais', (request) => {
    conferirOperador(request, state);
    const { titulo_site } = state.contexto.filial;
    return ok<FilialTelevendas[]>([
      {
        nome: titulo_site,
        orvalis_filial_id: ORVALIS_FILIAL_ID,
        id: FILIAL_ID,
        filial_id: FILIAL_ID,
      },
      ZONA_NORTE,
    ]);
  });
  api.post<Call<{ cliente_id: string }>>(
    '/loja/televendas/operador/filial/:filialId/cliente/logar',
    (request) => {
      conferirOperador(request, state);
      return ok(entrar(state, clientePorId(state, request.body.cliente_id)));
    },
  );
}

/** The search for a customer, and their link to the operator's branch. */
export function televendasWs(ws: FastifyInstance, state: State) {
  ws.get<Call>('/buscas/listar-clientes', (request): ClientesTelevendasResposta => {
    conferirOperador(request, state);
    // A missing term becomes empty text, which every name contains, so the search then lists all
    // customers.
    const termo = (request.query['term'] ?? '').toLowerCase();
    const numero = digitos(termo);
    // The check on `numero` matters because `includes('')` is true of any string: without it, a
    // term with no digits would match everyone who has a CPF, a CNPJ or a mobile number.
    const clientes = state.clientes.filter(
      ({ cliente }) =>
        `${cliente.nome_completo} ${cliente.email}`.toLowerCase().includes(termo) ||
        (numero &&
          [cliente.cpf, cliente.cnpj, cliente.telefone_celular].some((n) => n?.includes(numero))),
    );
    return {
      clientes: clientes.map(({ cliente, filiais }) => ({
        id: cliente.id,
        nome: cliente.nome,
        sobrenome: cliente.sobrenome,
        cpf_formatado: cliente.cpf_formatado,
        filiais: filiais.map((filial_id) => ({ _joinData: { filial_id } })),
      })),
      paging: { page: 1, total_pages: 1, total_items: clientes.length },
    };
  });
  ws.post<Call<{ id: number; filial_id: number }>>('/clientes/vincular-filial', (request) => {
    conferirOperador(request, state);
    // Changes the customer held in `state`, so the next search already shows the branch among
    // their `filiais`.
    clientePorId(state, request.body.id).filiais.push(Number(request.body.filial_id));
    return { data: operador(bearerToken(request)) };
  });
}
