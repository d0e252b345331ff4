import { MomentoPagamento, MotivoDesconto, TipoCupom } from '@core/enums';
import { freteCobrado } from '@core/format/entrega';
import type { Cupom } from '@core/records/cliente';
import type { CompraDesconto, CompraEmProcesso, CompraPagamento } from '@core/records/compra';
import type { TipoEntrega } from '@core/records/entrega';
import type { Desconto, FormaPagamento } from '@core/records/pagamento';
import { OpcaoParcela, opcoesDeParcelas } from './parcelas';

/** All that decides on what the purchase costs. */
export interface DadosDaConta {
  compra: CompraEmProcesso;
  /** Chosen anew while paying, or the purchase's own. */
  tipoEntrega?: TipoEntrega | null;
  descontos: Desconto[];
  descontoFrete: number;
  cupons: Cupom[];
  fidelidade: number;
  /** What the customer wants to pay with. */
  cashback: number;
  forma: FormaPagamento | null;
  parcelas: number;
  /** An operator buys for the customer, who pays at the door: at once, whatever the method. */
  isTelevendas: boolean;
}

/** What every page of the checkout shows and what the order says, in reais. */
export interface Conta {
  valorCompra: number;
  taxaServico: number | null;
  taxaEntrega: number;
  /** Before anything was taken off it. */
  taxaEntregaAnterior: number;
  /** What the code takes off it. */
  descontoFrete: number;
  valorAcrescimos: number;
  descontos: CompraDesconto[];
  valorDescontos: number;
  /** As much of it as the purchase still takes. */
  cashback: number;
  /** What is left to pay, with interest. */
  total: number;
  totalSemAcrescimos: number;
  opcoesParcelas: OpcaoParcela[];
  parcelas: number;
}

/** Counts in whole cents: parts of them add up to amounts that nobody sees. */
export function fazerConta(dados: DadosDaConta): Conta {
  const { compra, cupons, forma, isTelevendas } = dados;
  const frete = freteDe(dados);
  const comFrete = centavos(compra.valor_final) - centavos(compra.frete) + frete.taxa;

  const descontos = linhasDeDesconto(dados.descontos);
  const fidelidade = linha(
    dados.fidelidade,
    MotivoDesconto.MOTIVO_FIDELIDADE,
    'Desconto Fidelidade',
  );
  const deCupons = cupons.map(({ valor, observacoes, codigo }) =>
    linha(valor, MotivoDesconto.MOTIVO_CUPOM, observacoes, codigo),
  );
  const resto = Math.max(comFrete - soma([...descontos, fidelidade, ...deCupons]), 0);
  const cashback = Math.min(centavos(dados.cashback), resto);

  const totalSemAcrescimos = reais(resto - cashback);
  const opcoesParcelas =
    forma && !isTelevendas && emParcelas(forma) ? opcoesDeParcelas(forma, totalSemAcrescimos) : [];
  // An option that is no longer there gives way to a single payment.
  const opcao =
    opcoesParcelas.find(({ value }) => value === String(dados.parcelas)) ?? opcoesParcelas[0];
  const total = totalSemAcrescimos && opcao ? opcao.info : totalSemAcrescimos;

  const linhas = [
    ...descontos,
    linha(reais(cashback), MotivoDesconto.MOTIVO_CASHBACK, 'Cashback'),
    fidelidade,
    ...deCupons,
  ].filter(({ valor }) => valor > 0);
  return {
    valorCompra: compra.valor_inicial,
    taxaServico: compra.taxa_de_servico,
    taxaEntrega: reais(frete.taxa),
    taxaEntregaAnterior: reais(frete.anterior),
    descontoFrete: reais(frete.doCodigo),
    valorAcrescimos: reais(centavos(total) - centavos(totalSemAcrescimos)),
    descontos: linhas,
    valorDescontos: reais(soma(linhas)),
    cashback: reais(cashback),
    total,
    totalSemAcrescimos,
    opcoesParcelas,
    parcelas: Number(opcao?.value ?? 1),
  };
}

/** Cashback is counted by what the customer wants to pay with, not by what the branch tells of it. */
export const linhasDeDesconto = (descontos: readonly Desconto[]): CompraDesconto[] =>
  descontos
    .filter(({ motivo }) => motivo !== MotivoDesconto.MOTIVO_CASHBACK)
    .map((desconto) =>
      linha(emReais(desconto), desconto.motivo, desconto.cupom_motivo?.descricao, desconto.codigo),
    );

/** Cards alone are paid in parts. */
export const emParcelas = ({ pagamento, carteira_digital }: Partial<FormaPagamento>) =>
  pagamento === MomentoPagamento.PRE_PAGO && !carteira_digital;

/** Not where an operator has bought: the customer pays any card at the door, at once. */
export const temParcelas = ({ parcelas, online, forma_pagamento }: CompraPagamento) =>
  parcelas >= 1 && online !== false && emParcelas(forma_pagamento);

/** Of a percentage the branch tells what it comes to. */
export const emReais = ({ desconto, total, valor }: Desconto) =>
  desconto === TipoCupom.PORCENTAGEM ? total : total || valor;

/** The purchase keeps the fee it was made with, unless the customer has chosen anew. */
function freteDe({ compra, tipoEntrega, descontoFrete }: DadosDaConta) {
  const isOutro = !!tipoEntrega && tipoEntrega.id !== compra.tipo_entrega.id;
  const taxa = centavos((isOutro ? freteCobrado(tipoEntrega) : null) ?? compra.frete);
  const valor = centavos(descontoFrete);
  // A code that covers the whole fee covers that of another type, too.
  const isInteiro = valor > 0 && valor >= centavos(compra.frete);
  const doCodigo = isInteiro ? taxa : Math.min(valor, taxa);
  return {
    taxa: taxa - doCodigo,
    doCodigo,
    anterior: taxa + centavos(tipoEntrega?.desconto),
  };
}

const linha = (
  valor: number,
  motivo: number = MotivoDesconto.MOTIVO_PROMOCAO,
  string = '',
  codigo = '',
): CompraDesconto => ({ valor, motivo: motivo as MotivoDesconto, string, codigo });

const soma = (linhas: CompraDesconto[]) =>
  linhas.reduce((total, { valor }) => total + centavos(valor), 0);

/** What the back end left out counts as nothing. */
const centavos = (valor?: number | null) => Math.round((valor || 0) * 100);
const reais = (valor: number) => valor / 100;
