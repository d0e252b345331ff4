import type { FastifyInstance } from 'fastify';
import { setTimeout as wait } from 'node:timers/promises';
import { withHoles } from './holes.ts';
import { withPlenty } from './plenty.ts';

interface Planned {
  /** Piece of the path. */
  path: string;
  method?: string;
  times: number;
  /** Left out: the real answer, only later. */
  status?: number;
  body?: unknown;
  delay?: number;
}

interface Logged {
  method: string;
  path: string;
  headers: unknown;
  body: unknown;
}

/** Pictures and the program's own files are no calls. */
const SERVICES = /^\/(api-admin|ws|apps|organizacoes)\//;
const KEPT = 1000;

/**
 * What tests turn to bring the shop into any situation:
 * POST /_test/reset, back to the seed (a body of parameters is laid over the branch's own);
 * POST /_test/answer, answer the next calls of a path with this status, body and delay;
 * POST /_test/holes, leave fields out of all answers, others for each seed (0 ends it);
 * POST /_test/plenty, long names, many banners, cards and addresses, and numbers in place of digits;
 * GET /_test/log, the calls since the last reset; DELETE /_test/log empties it;
 * GET /_test/messages, what the store has sent by e-mail and text message.
 */
export function switches(app: FastifyInstance, reset: (parameters?: object) => void) {
  let planned: Planned[] = [];
  let log: Logged[] = [];
  let holes = 0;
  let isPlenty = false;

  app.addHook('preSerialization', async ({ url }, _reply, answer) => {
    if (!SERVICES.test(url)) return answer;
    const path = url.split('?')[0];
    const full = isPlenty ? withPlenty(answer, path) : answer;
    return holes ? withHoles(full, `${path} `, holes) : full;
  });

  app.addHook('preHandler', async (request, reply) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/_test/')) return;
    const { method, url: path, headers, body } = request;
    if (SERVICES.test(path)) log = [...log.slice(-KEPT), { method, path, headers, body }];
    const plan = planned.find(
      (p) => path.includes(p.path) && (!p.method || p.method === method) && p.times > 0,
    );
    if (!plan) return;
    plan.times--;
    if (plan.delay) await wait(plan.delay);
    if (plan.status) return reply.code(plan.status).send(plan.body ?? {});
  });

  app.post('/_test/reset', (request) => {
    planned = [];
    log = [];
    holes = 0;
    isPlenty = false;
    reset((request.body as object | null) ?? undefined);
    return { success: true };
  });

  app.post('/_test/answer', (request) => {
    planned.push({ times: 1, ...(request.body as Omit<Planned, 'times'>) });
    return { success: true };
  });

  app.post('/_test/holes', (request) => {
    holes = (request.body as { seed: number }).seed;
    return { success: true };
  });

  app.post('/_test/plenty', () => {
    isPlenty = true;
    return { success: true };
  });

  app.get('/_test/log', () => log);

  app.delete('/_test/log', () => {
    log = [];
    return { success: true };
  });
}
