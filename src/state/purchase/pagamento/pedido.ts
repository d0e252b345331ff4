/*
 * Turns the finished bill and the customer's choices into the payload that closes the purchase, or
 * into a string that names the first gap. Payment is checked first, then the delivery slot, then
 * the type of document, so a caller hears of one gap at a time. Amounts are taken from the Conta
 * and not worked out again, which keeps the order equal to what the bill shows.
 */
import { MomentoPagamento, TipoDispositivo, TipoFiscal } from '@core/enums';
import type { Cupom } from '@core/records/cliente';
import type {
  CompraEmProcesso,
  FinalizarCompraPayload,
  PagamentoPayload,
  Portador,
} from '@core/records/compra';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import type { FormaPagamento } from '@core/records/pagamento';
import type { CodigoPromocional } from '../desconto/desconto.reducer';
import { Conta, emParcelas } from './conta';

/** The method that is paid in cash. */
export const DINHEIRO = 1;

export interface DadosDoPedido {
  compra: CompraEmProcesso;
  conta: Conta;
  forma: FormaPagamento | null;
  /** Null without any change. */
  valorTroco: number | null;
  tipoEntrega: TipoEntrega | null;
  horario: Horario | null;
  cupons: Cupom[];
  codigo: CodigoPromocional;
  tipoFiscal: TipoFiscal | null;
  /** Token of the telesales operator who buys for the customer, or empty. */
  televendas: string;
  isDesktop: boolean;
  antifraudeSessionId?: string;
}

/** What the customer, or for "faturamento" the branch, has yet to say. */
export type FaltaNoPedido = 'forma' | 'troco' | 'cartao' | 'cvv' | 'horario' | 'faturamento';

/** The order as it is sent, or the first thing that it lacks. */
export function fazerPedido(dados: DadosDoPedido): FinalizarCompraPayload | FaltaNoPedido {
  const { compra, conta, codigo, tipoFiscal, televendas, isDesktop } = dados;
  // With nothing left to pay, as when cashback covers it all, no method or card is asked for and
  // the list of payments is empty.
  const pagamento = conta.total ? fazerPagamento(dados) : { linhas: [] };
  // A string is a gap, an object a payment; the check also narrows the type for the lines below.
  if (typeof pagamento === 'string') return pagamento;
  const entrega = fazerEntrega(dados);
  if (!entrega) return 'horario';
  if (!tipoFiscal) return 'faturamento';

  // Only the first discount of a code goes along, and only if the code lowers the fee. Otherwise
  // this is undefined, and so is codigo_desconto.
  const [descontoDoFrete] = codigo.descontoFrete ? codigo.descontosCodigoPromocional : [];
  return {
    id: compra.id,
    tipo_fiscal: tipoFiscal,
    compra_pagamentos: pagamento.linhas,
    portador: pagamento.portador,
    entrega,
    cupons: dados.cupons,
    codigo: codigo.codigo,
    televendas,
    valor_cashback: conta.cashback || undefined,
    loja_autonoma: !!compra.loja_autonoma,
    tipo_dispositivo: isDesktop ? TipoDispositivo.SITE : TipoDispositivo.APLICATIVO,
    taxa_de_servico: conta.taxaServico,
    antifraude_session_id: dados.antifraudeSessionId,
    codigo_desconto: descontoDoFrete && { ...descontoDoFrete, tipo_codigo: 'FRETE' },
  };
}

/** Card data go out with nothing but a payment by card. */
function fazerPagamento(
  dados: DadosDoPedido,
): { linhas: PagamentoPayload[]; portador?: Portador } | FaltaNoPedido {
  const { compra, conta, forma, televendas, isDesktop } = dados;
  if (!forma) return 'forma';
  const linha = {
    valor: conta.total,
    parcelas: conta.parcelas,
    forma_pagamento_id: forma.id,
    carteira_digital: false,
    confirmado: false,
    debito: false,
  } as const;

  // An operator's order goes this way whatever the method, so it never asks for card data and has
  // one part.
  if (forma.pagamento === MomentoPagamento.POS_PAGO || televendas) {
    const emDinheiro = forma.id === DINHEIRO;
    // Null means the exact sum. With 80 due, 100 is declared as it is, null becomes 80, and 79.99
    // is turned back as 'troco' unless on desktop.
    const valorTroco = dados.valorTroco ?? conta.total;
    if (emDinheiro && !isDesktop && valorTroco < conta.total) return 'troco';
    const naEntrega: PagamentoPayload = {
      ...linha,
      parcelas: 1,
      debito: !emDinheiro,
      valor_declarado: emDinheiro ? valorTroco : 0,
      ...(televendas && { adicionado: true }),
    };
    return { linhas: [naEntrega] };
  }

  const { bandeira, descricao, intervalo_pagamento } = forma;
  const online = { ...linha, validar: 1, online: true, bandeira, descricao } as const;
  // A method that can't be split goes out as a digital wallet and returns before the card checks,
  // so card data left in the purchase stay behind.
  if (!emParcelas(forma)) return { linhas: [{ ...online, carteira_digital: true }] };
  if (!compra.portador) return 'cartao';
  if (!compra.portador.cc_cvv) return 'cvv';
  // A copy, so the purchase from the state isn't changed. It repeats the number of parts from the
  // payment line, and the two have to agree.
  const portador = { ...compra.portador, installments: conta.parcelas };
  const comCartao: PagamentoPayload = {
    ...online,
    adicionado: false,
    bin: portador.cc_number,
    cpf_portador: portador.cpf_portador,
    nome_portador: portador.cc_holder,
    intervalo_pagamento,
    validade_cartao: `${portador.cc_expire_month}/${portador.cc_expire_year}`,
    desativado: false,
  };
  return { linhas: [comCartao], portador };
}

/** Without a slot of its own the order keeps the purchase's, as long as the type is the same. */
function fazerEntrega({ compra, tipoEntrega, horario }: DadosDoPedido) {
  const tipo = tipoEntrega ?? compra.tipo_entrega;
  // False for another type, which drops the purchase's slot: going from type 31 to 32 without a
  // new slot ends in 'horario'.
  const daCompra = tipo.id === compra.tipo_entrega.id && compra.tipo_entrega.horario_selecionado;
  // A newly chosen slot wins. The inner fallback turns false or undefined into null, the one value
  // for no slot that the payload carries.
  const escolhido = horario ?? (daCompra || null);
  // Only an autonomous store may go on without a slot; date and interval then come from the
  // delivery type itself.
  if (!escolhido && !compra.loja_autonoma) return null;
  return {
    ...tipo,
    horarios_formatados: escolhido && [escolhido],
    data_entrega: escolhido?.key ?? tipo.data_entrega,
    intervalo: escolhido?.intervalo ?? tipo.intervalo,
  };
}
