import type { FastifyInstance } from 'fastify';
import { randomUUID } from 'node:crypto';
import { ok, refuse } from '../answers.ts';
import type { Call } from '../routes.ts';
import { LOJA } from '../settings.ts';

interface LoginDaLoja {
  domain: string;
  username: string;
  key: string;
}

/**
 * What the program gets before anybody logs in. Tokens and session ids are not remembered: the
 * program keeps them for months, and goes on with them after this store has been started anew.
 */
export function sessao(api: FastifyInstance) {
  api.post<Call<LoginDaLoja>>('/auth/loja/login', ({ body }) => {
    const { domainKey, lojaUser, lojaAuthJWT } = LOJA;
    const { domain, username, key } = body;
    if (domain !== domainKey || username !== lojaUser || key !== lojaAuthJWT) {
      refuse(401, 'Loja não autorizada.');
    }
    return ok(randomUUID());
  });

  api.get('/loja/sessao_cliente', () => ok({ sessao_id: randomUUID() }));
}
