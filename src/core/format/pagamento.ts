import type { CompraPagamento } from '../records/compra';
import { formatReais } from './text';

/** The end of a card's number, or the amount of a payment without a card. */
export function pagamentoTexto(
  pagamento: string | Pick<CompraPagamento, 'cc_number' | 'valor'>,
): string {
  if (typeof pagamento === 'string') return `**** ${pagamento.slice(-4)}`;
  return pagamento.cc_number ? pagamentoTexto(pagamento.cc_number) : formatReais(pagamento.valor);
}

/** "3x de R$ 33,33 sem juros". */
export function parcelasTexto({
  parcelas,
  valor,
  juros,
  forma_pagamento: forma,
}: Pick<CompraPagamento, 'parcelas' | 'valor' | 'juros' | 'forma_pagamento'>) {
  const semJuros = forma.parcelas_sem_juros === undefined || parcelas <= forma.parcelas_sem_juros;
  const textoJuros = semJuros ? 'sem juros' : `com juros de ${forma.juros}% a.m.`;
  return `${parcelas}x de ${formatReais((valor + juros) / parcelas)} ${textoJuros}`;
}

/** The fee after its discount; until the branch knows the fee there is no number. */
export function valorFrete(valor: unknown, desconto = 0, textoGratis = 'Grátis') {
  if (typeof valor !== 'number' || Number.isNaN(valor)) return 'a calcular';
  return valor - desconto > 0 ? formatReais(valor - desconto) : textoGratis;
}
