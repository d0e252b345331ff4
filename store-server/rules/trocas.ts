/*
 * Builds on `novaCompra` for the goods, then overwrites status, type and sums.
 */
import { CompraStatus, type CompraTipo } from '../../src/core/enums.ts';
import type { CompraGuardada } from '../state.ts';
import { type NovaCompra, novaCompra, situacao } from './compra.ts';

/** What goes back is an order of its own, without fees. */
export function novaTroca(tipo_compra: CompraTipo, dados: NovaCompra): CompraGuardada {
  const pedido = novaCompra({ ...dados, tipo: { ...dados.tipo, frete: 0 } });
  // `novaCompra` has already added the service fee, 2.90 on goods of 100, so the final value is
  // set back too.
  Object.assign(pedido.compra, situacao(CompraStatus.AGUARDANDO_ATENDIMENTO), {
    tipo_compra,
    taxa_de_servico: 0,
    valor_final: pedido.compra.valor_inicial,
  });
  return pedido;
}
