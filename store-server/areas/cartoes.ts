/*
 * Registers the routes that list and delete the signed-in customer's saved cards, and the one that
 * looks up a payment option from the first digits of a card. The saved cards live on the stored
 * customer that clienteLogado returns, so a delete changes shared state. The lookup needs no
 * customer and reads only the two seed tables.
 */
import type { FastifyInstance } from 'fastify';
import { MomentoPagamento } from '../../src/core/enums.ts';
import type { BandeiraCartao } from '../../src/core/records/pagamento';
import { clienteLogado } from '../owner.ts';
import type { Call } from '../routes.ts';
import { digitos } from '../rules/cliente.ts';
import { BANDEIRAS, FORMAS_PAGAMENTO } from '../seed/pagamentos.ts';
import type { State } from '../state.ts';

/** Saved cards, and the brand of the card that is being typed. */
export function cartoes(ws: FastifyInstance, state: State) {
  ws.get(
    '/loja/clientes/cartoes/filial/:filialId/centro_distribuicao/:cdId/tipo_entrega/:tipoId',
    (request) => ({ cartoes: clienteLogado(request, state).cartoes }),
  );
  ws.delete<Call>('/loja/clientes/cartoes/:id', (request) => {
    const cliente = clienteLogado(request, state);
    // An id that matches no card leaves the list as it was and still answers success.
    cliente.cartoes = cliente.cartoes.filter(({ id }) => id !== Number(request.params.id));
    return { success: true };
  });

  ws.post<Call<{ bin: string }>>(
    '/loja/forma_pagamentos/cd/:cdId/tipo_pagamento/:tipo',
    ({ params, body }): BandeiraCartao => {
      const conhecida = BANDEIRAS.find(([inicio]) => inicio.test(digitos(body.bin)));
      // An unknown brand is answered as a success that permits manual choice, while a known brand
      // without a matching prepaid option is turned down below.
      if (!conhecida) {
        return { success: true, data: { formaPagamento: null, permite_selecao_manual: true } };
      }
      const formaPagamento = FORMAS_PAGAMENTO.find(
        (forma) =>
          forma.bandeira === conhecida[1] &&
          forma.tipo_pagamento === params.tipo &&
          forma.pagamento === MomentoPagamento.PRE_PAGO,
      );
      if (!formaPagamento) {
        const message = 'Bandeira não aceita para esta loja. Favor informar outro cartão!';
        return { success: false, message };
      }
      return { success: true, data: { formaPagamento, permite_selecao_manual: false } };
    },
  );
}
