import type { FastifyInstance } from 'fastify';
import { CompraStatus, CompraTipo } from '../../src/core/enums.ts';
import type { MotivoReposicao, PedidoTrocaDevolucao } from '../../src/core/records/compra';
import type { Call } from '../routes.ts';
import { novaCompra, situacao } from '../rules/compra.ts';
import { horarios, tipoEntrega, tipoPorId } from '../rules/entrega.ts';
import type { State } from '../state.ts';
import { minhaCompra } from './compras.ts';

const MOTIVOS: MotivoReposicao[] = [
  { id: 1, descricao: 'Produto com defeito' },
  { id: 2, descricao: 'Produto vencido' },
  { id: 3, descricao: 'Recebi outro produto' },
];

/** Exchanges and returns. What the customer asks for becomes an order of its own. */
export function trocas(ws: FastifyInstance, state: State) {
  ws.get('/loja/compra-reposicao-motivos/index/:tipo', () => ({ compraReposicaoMotivos: MOTIVOS }));

  /** Here the lines keep the product apart. */
  ws.get<Call>('/loja/compras/detalhe-troca-devolucao/:filialId/:compraId', (request) => {
    const { compra } = minhaCompra(request, state, request.params.compraId);
    const produtos_formatados = compra.produtos.map((produto) => ({ ...produto, produto }));
    return { pedido: { ...compra, produtos_formatados } };
  });

  ws.post<Call<PedidoTrocaDevolucao>>('/loja/compras/add/:filialId/:cdId', (request) => {
    const { tipo_compra, parent_id, tipo_entrega_id, data_entrega, produtos_formatados } =
      request.body;
    const { clienteId, compra, linhas } = minhaCompra(request, state, parent_id);
    const { efetuar_troca, efetuar_devolucao, centro_distribuicao_id: cdId, endereco } = compra;
    if (!(tipo_compra === CompraTipo.TROCA ? efetuar_troca : efetuar_devolucao)) {
      return { success: false, message: 'O prazo desta compra terminou.' };
    }
    const escolhidas = linhas.flatMap((linha) => {
      const produto = produtos_formatados.find(({ id }) => id === linha.mercadoria_id);
      return produto ? { ...linha, quantidade: produto.quantidade_informada } : [];
    });
    const tipo = tipoPorId(tipo_entrega_id);
    const pedido = novaCompra({
      id: state.proximoId++,
      carrinho: { id: 0, dono: clienteId, cdId, linhas: escolhidas },
      endereco,
      tipo: { ...tipoEntrega(tipo, cdId, true), frete: 0 },
      horario: horarios(tipo).find(({ key }) => key === data_entrega),
    });
    const { valor_inicial } = pedido.compra;
    Object.assign(pedido.compra, situacao(CompraStatus.AGUARDANDO_ATENDIMENTO), {
      tipo_compra,
      taxa_de_servico: 0,
      valor_final: valor_inicial,
    });
    state.compras.unshift(pedido);
    return { success: true, pedido: { tipo_compra, pedido: { tipo_compra } } };
  });
}
