/** Local stores for tests; several runs may go on side by side. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { root } from './prepare.js';

/** The branch's own: at night it is tomorrow elsewhere. */
export const CLOCK = { TZ: 'America/Sao_Paulo' };

/**
 * Starts one on a free port, or on the given one. Another run may take a free port first: its store
 * would answer for both, so another port is tried.
 */
export async function startStore(env, given) {
  for (let attempt = 0; attempt < 5; attempt++) {
    const port = Number(given ?? (await freePort()));
    const server = spawn('node', ['store-server/main.ts'], {
      cwd: root,
      env: { ...env, ...CLOCK, STORE_PORT: String(port) },
      stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
    });
    // It tells its address once it listens.
    const isOpen = await Promise.race([
      once(server.stdout, 'data').then(() => true),
      once(server, 'exit').then(() => false),
    ]);
    if (isOpen) return { port, server };
  }
  throw new Error('The local store does not start.');
}

export async function freePort() {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address();
  server.close();
  return port;
}
