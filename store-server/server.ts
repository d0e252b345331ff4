/*
 * Puts together the store's HTTP server: one state object, one way of answering errors and
 * cross-origin requests, and the areas that register their routes on it. Requests pass the
 * onRequest hook first, then a route; with a static folder given, whatever no route takes falls
 * through to the program's files. The caller gets the app back and has to make it listen itself.
 */
import fastify from 'fastify';
import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { Refused } from './answers.ts';
import { conversas } from './areas/fale-conosco.ts';
import { parceiros } from './areas/paginas.ts';
import { videos } from './areas/videos.ts';
import { pictures } from './pictures/index.ts';
import { services } from './services.ts';
import { settings } from './settings.ts';
import { createState, resetState } from './state.ts';
import { switches } from './switches.ts';

interface Options {
  port: number;
  /**
   * Without it, unknown addresses get Fastify's own 404.
   */
  staticFolder?: string;
}

/** The four service families, the pictures, the program's settings and the test switches. */
export async function createServer({ port, staticFolder }: Options) {
  // Fastify's default limit for a path parameter is 100 characters; a longer one would not match
  // its route.
  const app = fastify({ routerOptions: { maxParamLength: 1000, ignoreTrailingSlash: true } });
  const state = createState(port);

  // A request may say that it carries JSON and carry nothing.
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, text, done) => {
    try {
      done(null, text ? JSON.parse(text as string) : null);
    } catch {
      // Passed on as a Refused, so that the error handler answers it with its own status and
      // doesn't log it as an internal error.
      done(new Refused(400, 'JSON inválido'));
    }
  });

  app.addHook('onRequest', async (request, reply) => {
    reply.header('Access-Control-Allow-Origin', request.headers.origin ?? '*');
    if (request.method !== 'OPTIONS') return;
    reply.header('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE');
    reply.header(
      'Access-Control-Allow-Headers',
      request.headers['access-control-request-headers'] ?? '*',
    );
    reply.header('Access-Control-Max-Age', '600');
    // Sending from the hook ends a preflight request here; returning reply tells Fastify that the
    // answer is on its way.
    return reply.code(204).send();
  });

  app.setErrorHandler((error, request, reply) => {
    if (error instanceof Refused) return reply.code(error.status).send(error.body);
    console.error(request.method, request.url, error);
    return reply.code(500).send({ success: false, error: 'Erro interno' });
  });

  // resetState writes into the same object, so the handlers that hold state see the seed without
  // being registered again.
  switches(app, (parameters) => resetState(state, parameters));
  // Reads the field on each request, because a reset puts a new array there.
  app.get('/_test/messages', () => state.mensagens);
  app.get('/config.json', (request) => settings(request.hostname, port));
  services(app, state);
  parceiros(app);
  conversas(app);
  videos(app);
  pictures(app);

  if (staticFolder) {
    app.setNotFoundHandler(async (request, reply) => {
      // "/ofertas?pagina=2" becomes "/ofertas", which has no extension and, if the browser accepts
      // HTML, is answered with index.html.
      const path = normalize(decodeURIComponent(request.url.split('?')[0]));
      // The program has its own routes; a call that no area answers is none of them.
      const isPage = !extname(path) && request.headers.accept?.includes('text/html');
      const file = join(staticFolder, isPage ? 'index.html' : path);
      // A missing file or a folder ends as undefined, hence 404; an empty file is still sent,
      // since an empty Buffer is truthy.
      const content = await readFile(file).catch(() => undefined);
      if (!content) return reply.code(404).send();
      // Other content has another name, as with a real host.
      if (HASHED.test(file)) reply.header('Cache-Control', 'public, max-age=31536000, immutable');
      return reply.type(TYPES[extname(file)] ?? 'application/octet-stream').send(content);
    });
  }
  return app;
}

/**
 * Matches a hyphen and eight characters before the extension, as in main-AB12cd34.js.
 */
const HASHED = /-[\w-]{8}\.(js|css|woff2)$/;
const TYPES: Partial<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
};
