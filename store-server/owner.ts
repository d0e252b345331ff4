import type { FastifyRequest } from 'fastify';
import { randomUUID } from 'node:crypto';
import { refuse } from './answers.ts';
import type { ClienteGuardado, State } from './state.ts';

type Request = Pick<FastifyRequest, 'headers'>;

export const bearerToken = ({ headers }: Request) =>
  headers.authorization?.replace(/^Bearer /, '') ?? '';

/** The customer whose token the request carries; none for a visitor. */
export const cliente = (request: Request, state: State): ClienteGuardado | undefined =>
  state.tokens.get(bearerToken(request));

/** The same for calls that only a customer may make. */
export const clienteLogado = (request: Request, state: State): ClienteGuardado =>
  cliente(request, state) ?? refuse(401, 'Você deve estar logado para acessar.');

/** Logs a customer in; older tokens stay good. */
export function entrar(state: State, cliente: ClienteGuardado): string {
  const token = randomUUID();
  state.tokens.set(token, cliente);
  return token;
}

export const sessao = ({ headers }: Request) => String(headers['sessao-id'] ?? '');

/** Whose cart a request means: the customer's, else the visitor's, known by the session. */
export const dono = (request: Request, state: State): number | string =>
  cliente(request, state)?.cliente.id ?? sessao(request);
