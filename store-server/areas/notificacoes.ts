/*
 * Shows a customer's notifications and marks them as read. The stored notification is changed in
 * place, so the next listing already shows the mark. The routes about tokens and devices only
 * report success.
 */
import type { FastifyInstance } from 'fastify';
import { clienteLogado } from '../owner.ts';
import type { Call } from '../routes.ts';
import type { State } from '../state.ts';

export function notificacoes(ws: FastifyInstance, state: State) {
  ws.get('/loja/notificacoes', (request) => ({
    notificacoes: clienteLogado(request, state).notificacoes,
  }));

  const marcarLida = '/loja/notificacoes/set_notification_read';
  // Both paths get the same handler and differ only in their ending.
  for (const path of [marcarLida, `${marcarLida}_by_client`]) {
    ws.post<Call<{ notificationId: number }>>(path, (request) => {
      const { notificationId } = request.body;
      // The search covers only the customer's own notifications; an id that is not among them
      // changes nothing and is still answered with success.
      const lida = clienteLogado(request, state).notificacoes.find(
        ({ id }) => id === Number(notificationId),
      );
      if (lida) lida.cliente_notificacoes = [{ visualizada: true }];
      return { success: true };
    });
  }

  // Nothing is pushed from here, so the devices need not be remembered.
  for (const path of [
    '/loja/notificacoes/save_token',
    '/loja/clientes/registrar-dispositivo',
    '/loja/clientes/remover-dispositivo',
  ]) {
    ws.post(path, () => ({ success: true }));
  }
}
