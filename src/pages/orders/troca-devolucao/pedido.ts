/*
 * Turns the purchase, the chosen lines, the customer's answers and one collection slot into the
 * record that is sent. It holds no state and checks nothing, so the caller must have a slot at
 * hand before calling.
 */
import { CompraStatus, type CompraTipo, TipoFiscal } from '@core/enums';
import type { Compra, PedidoTrocaDevolucao } from '@core/records/compra';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import type { Selecao } from './item-troca-devolucao';

/** What the customer says of the request. */
export type Revisao = Pick<PedidoTrocaDevolucao, 'tipo_reposicao' | 'observacoes_do_cliente'>;

/**
 * The request points back to the purchase by parent_id and takes over its address. In each line
 * the spread keeps the product's own quantidade, and the chosen amount goes beside it: 2 out of 5
 * gives quantidade 5 and quantidade_informada 2.
 */
export const pedidoTrocaDevolucao = (
  tipo_compra: CompraTipo,
  { tipo_reposicao, observacoes_do_cliente }: Revisao,
  compra: Compra,
  selecao: Selecao,
  tipoEntrega: TipoEntrega,
  { key, intervalo }: Horario,
): PedidoTrocaDevolucao => ({
  tipo_compra,
  tipo_reposicao,
  observacoes_do_cliente,
  compra_status_id: CompraStatus.AGUARDANDO_ATENDIMENTO,
  frete: 0,
  tipo_fiscal: TipoFiscal.CUPOM_FISCAL,
  prevenda: false,
  endereco_id: compra.endereco.id,
  parent_id: compra.id,
  tipo_entrega_id: tipoEntrega.id,
  data_entrega: key,
  data_original_entrega: key,
  intervalo,
  produtos_formatados: [...selecao.values()].map(({ produto, quantidadeSelecionada, motivo }) => ({
    ...produto,
    quantidade_informada: quantidadeSelecionada,
    compra_reposicao_motivo_id: motivo,
  })),
});
