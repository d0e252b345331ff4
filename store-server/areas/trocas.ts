/*
 * Lists the reasons for an exchange or a return, shows a purchase with its lines ready to choose
 * from, and turns the customer's request into a new order. The request is measured against the
 * original purchase, and both refusals come before a number is taken from `state.proximoId`, so a
 * refused request uses up no id.
 */
import type { FastifyInstance } from 'fastify';
import { CompraTipo } from '../../src/core/enums.ts';
import type { MotivoReposicao, PedidoTrocaDevolucao } from '../../src/core/records/compra';
import type { Call } from '../routes.ts';
import { horarios, tipoEntrega, tipoPorId } from '../rules/entrega.ts';
import { novaTroca } from '../rules/trocas.ts';
import { RECUSADA_UMA_VEZ } from '../seed/trocas.ts';
import type { State } from '../state.ts';
import { minhaCompra } from './compras.ts';

const MOTIVOS: MotivoReposicao[] = [
  { id: 1, descricao: 'Produto com defeito' },
  { id: 2, descricao: 'Produto vencido' },
  { id: 3, descricao: 'Recebi outro produto' },
];
const DESISTENCIA: MotivoReposicao = { id: 4, descricao: 'Desisti da compra' };

/** Exchanges and returns. What the customer asks for becomes an order of its own. */
export function trocas(ws: FastifyInstance, state: State) {
  ws.get<Call>('/loja/compra-reposicao-motivos/index/:tipo', ({ params }) => ({
    compraReposicaoMotivos:
      params.tipo === CompraTipo.DEVOLUCAO ? [...MOTIVOS, DESISTENCIA] : MOTIVOS,
  }));

  /** Here the lines keep the product apart. */
  ws.get<Call>('/loja/compras/detalhe-troca-devolucao/:filialId/:compraId', (request) => {
    const { compra } = minhaCompra(request, state, request.params.compraId);
    const produtos_formatados = compra.produtos.map((produto) => ({ ...produto, produto }));
    return { pedido: { ...compra, produtos_formatados } };
  });

  ws.post<Call<PedidoTrocaDevolucao>>('/loja/compras/add/:filialId/:cdId', (request) => {
    const { tipo_compra, parent_id, tipo_entrega_id, data_entrega, produtos_formatados } =
      request.body;
    const original = minhaCompra(request, state, parent_id);
    const { clienteId, compra, linhas } = original;
    const { efetuar_troca, efetuar_devolucao, centro_distribuicao_id: cdId, endereco } = compra;
    // An exchange depends on `efetuar_troca`, any other kind on `efetuar_devolucao`.
    if (!(tipo_compra === CompraTipo.TROCA ? efetuar_troca : efetuar_devolucao)) {
      return { success: false, message: 'O prazo desta compra terminou.' };
    }
    // `recusas` counts earlier refusals: at 0 the test holds and the counter goes to 1, so the
    // first request is refused and the second passes. The id is compared first, which leaves the
    // counters of other purchases alone.
    if (parent_id === RECUSADA_UMA_VEZ && !original.recusas++) {
      return {
        success: false,
        message: 'O horário de recolhimento foi preenchido. Tente de novo.',
      };
    }
    // Lines that weren't asked for yield an empty array and vanish. The chosen ones are copied
    // with the requested quantity, so the original purchase keeps its own.
    const escolhidas = linhas.flatMap((linha) => {
      const produto = produtos_formatados.find(({ id }) => id === linha.mercadoria_id);
      return produto ? { ...linha, quantidade: produto.quantidade_informada } : [];
    });
    const tipo = tipoPorId(tipo_entrega_id);
    // `horario` stays undefined when `data_entrega` matches no key.
    const pedido = novaTroca(tipo_compra, {
      id: state.proximoId++,
      carrinho: { id: 0, dono: clienteId, cdId, linhas: escolhidas },
      endereco,
      tipo: tipoEntrega(tipo, cdId, true),
      horario: horarios(tipo).find(({ key }) => key === data_entrega),
    });
    state.compras.unshift(pedido);
    return { success: true, pedido: { tipo_compra, pedido: { tipo_compra } } };
  });
}
