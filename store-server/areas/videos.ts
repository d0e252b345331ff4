import type { FastifyInstance } from 'fastify';
import { recipe } from '../pictures/scenes.ts';
import type { Call } from '../routes.ts';

/** Stands in for the public video service: the still pictures and the player of its videos. */
export function videos(app: FastifyInstance) {
  app.get<Call>('/videos/vi/:id/0.jpg', ({ params }, reply) =>
    reply.type('image/svg+xml').send(recipe(params.id)),
  );
  app.get<Call>('/videos/embed/:id', ({ params }, reply) =>
    reply.type('text/html; charset=utf-8').send(`<!doctype html>
      <html lang="pt-BR">
        <title>Vídeo</title>
        <body style="margin: 0; height: 100vh; background: #000 url('/videos/vi/${encodeURIComponent(params.id)}/0.jpg') center/cover">
      </html>`),
  );
}
