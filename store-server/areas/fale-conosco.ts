/*
 * Offers the subjects of the contact form and judges the messages sent with it, keeping none of
 * them. A second function, registered on its own, serves a small HTML page that shows a number and
 * a text taken from the address.
 */
import type { FastifyInstance } from 'fastify';
import type { Assunto, MensagemContato } from '../../src/core/records/atendimento.ts';
import type { Call } from '../routes.ts';

/**
 * The id of the last entry must stay equal to RECUSADO, which the handler below compares with.
 */
const ASSUNTOS: Assunto[] = [
  { id: 1, descricao: 'Elogios' },
  { id: 2, descricao: 'Entregas' },
  { id: 3, descricao: 'Produtos e preços' },
  { id: 4, descricao: 'Trabalhe conosco' },
];
/** Nobody reads these here. */
const RECUSADO = 4;

export function faleConosco(ws: FastifyInstance) {
  ws.get('/loja/assuntos/listagem', () => ({ assuntos: ASSUNTOS }));

  ws.post<Call<MensagemContato>>('/loja/painel-mensagens/add', ({ body }) => {
    const { assunto_id, mensagem, nome, email } = body;
    // Catches missing and empty fields alike, and comes before the subject, so an incomplete
    // message about jobs hears first that it is incomplete.
    if (!mensagem || !nome || !email) return { success: false, message: 'Mensagem incompleta.' };
    if (assunto_id === RECUSADO) {
      return { success: false, message: 'Envie o seu currículo pela página de vagas.' };
    }
    return { success: true };
  });
}

/** Stands in for the chat's page, which opens with a greeting. */
export function conversas(app: FastifyInstance) {
  // The ampersand has to be replaced first: the other way round, "<" would become "&lt;" and then
  // "&amp;lt;", and the reader would see the code instead of the sign. A missing value turns into
  // an empty text.
  const texto = (valor = '') => valor.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  app.get<Call>('/conversas/:numero', ({ params, query }, reply) =>
    reply.type('text/html; charset=utf-8').send(`<!doctype html>
      <html lang="pt-BR">
        <meta name="viewport" content="width=device-width" />
        <title>Conversa</title>
        <body style="font: 1rem/1.5 system-ui; max-width: 32rem; margin: 3rem auto; padding: 0 1rem">
          <h1>+${texto(params.numero)}</h1>
          <p>${texto(query['text'])}</p>
        </body>
      </html>`),
  );
}
