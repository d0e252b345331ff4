import type { FastifyInstance } from 'fastify';
import type { SaldoCashback } from '../../src/core/records/pagamento';
import { cliente, clienteLogado } from '../owner.ts';
import type { Call } from '../routes.ts';
import { emProcesso } from '../rules/compra.ts';
import { promocao } from '../rules/descontos.ts';
import type { State } from '../state.ts';

export function descontos(ws: FastifyInstance, state: State) {
  /** Only promotion codes give discounts; some of them take the delivery fee off. */
  ws.get<Call>('/loja/descontos/index', (request) => {
    const compra = emProcesso(state, cliente(request, state)?.cliente.id)?.compra;
    const { codigo = '' } = request.query;
    const valida = compra && promocao(codigo, compra);
    return {
      descontos: { descontos: valida && !valida.frete ? [valida] : [] },
      frete_descontos: valida?.frete
        ? { descontos: [valida], total: valida.total }
        : { descontos: [], total: 0 },
    };
  });

  ws.get('/loja/cashback/saldo', (request): SaldoCashback => {
    const saldo = clienteLogado(request, state).saldoCashback;
    return saldo === undefined
      ? { success: false, message: 'Parceiro de Cashback inválido!' }
      : { success: true, saldo: { saldo } };
  });
}
