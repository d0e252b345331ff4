/*
 * Serves the store's fixed pages and texts, and stands in for outside partners under one path that
 * yields either a script or a small HTML page. All content comes from the seed.
 */
import type { FastifyInstance } from 'fastify';
import type { Call } from '../routes.ts';
import { paginas as paginasDaLoja, PARCEIROS, SCRIPTS, TEXTOS } from '../seed/paginas.ts';
import type { State } from '../state.ts';

export function paginas(ws: FastifyInstance, state: State) {
  ws.get('/loja/paginas/index/:filialId', () => ({ paginas: paginasDaLoja(state.address) }));
  // An unknown slug gives an empty text and not an error.
  ws.get<Call>('/loja/textos/slug/:slug', ({ params }) => ({
    texto: { texto: TEXTOS[params.slug] ?? '' },
  }));
}

/** Stands in for the outside pages and scripts that the program shows, links to or runs. */
export function parceiros(app: FastifyInstance) {
  app.get<Call>('/parceiros/:nome', ({ params }, reply) => {
    // Scripts are looked up first, so a name present in both tables would yield the script.
    const script = SCRIPTS[params.nome];
    if (script) return reply.type('text/javascript; charset=utf-8').send(script);
    const pagina = PARCEIROS[params.nome];
    // Hands a name found in neither table to Fastify's own not-found handling.
    if (!pagina) return reply.callNotFound();
    const [titulo, texto] = pagina;
    return reply.type('text/html; charset=utf-8').send(`<!doctype html>
      <html lang="pt-BR">
        <meta name="viewport" content="width=device-width" />
        <title>${titulo}</title>
        <body style="font: 1rem/1.5 system-ui; max-width: 32rem; margin: 3rem auto; padding: 0 1rem">
          <h1>${titulo}</h1>
          <p>${texto}</p>
        </body>
      </html>`);
  });
}
