/*
 * Checks which gap keeps an order from being sent, what the payment line holds for each way to
 * pay, and how delivery and codes reach the payload. The helper starts from an order that is
 * complete: debit at the door, the purchase's own slot and a receipt. Each case overrides as
 * little as it needs, so its result can be put down to that change.
 */
import { MomentoPagamento, TipoFiscal } from '@core/enums';
import type { CompraEmProcesso, FinalizarCompraPayload, Portador } from '@core/records/compra';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import type { Desconto, FormaPagamento } from '@core/records/pagamento';
import type { Conta } from './conta';
import { DadosDoPedido, DINHEIRO, fazerPedido } from './pedido';

const { POS_PAGO, PRE_PAGO } = MomentoPagamento;
const horario = { key: 'amanha', intervalo: '08:00-10:00' } as Horario;
const outro = { key: 'depois', intervalo: '18:00-20:00' } as Horario;
const entrega = (id: number, mais: Partial<TipoEntrega> = {}) => ({ id, ...mais }) as TipoEntrega;
const forma = (id: number, pagamento: MomentoPagamento, carteira_digital = false) =>
  ({ id, pagamento, carteira_digital, bandeira: 'b', descricao: 'd' }) as FormaPagamento;

const dinheiro = forma(DINHEIRO, POS_PAGO);
const debito = forma(2, POS_PAGO);
const cartao = forma(3, PRE_PAGO);
const pix = forma(4, PRE_PAGO, true);
const portador = { cc_number: '4242', cc_cvv: '123', cc_expire_month: '05', cc_expire_year: '30' };
/**
 * Its slot belongs to delivery type 31; a case with another id can't inherit it. There is no card
 * holder either, which comCartao adds where a card is to be complete.
 */
const compra = {
  id: 70,
  loja_autonoma: false,
  tipo_entrega: entrega(31, { horario_selecionado: horario }),
} as CompraEmProcesso;
const comCartao = (mais: Partial<Portador> = {}) =>
  ({ ...compra, portador: { ...portador, ...mais } }) as CompraEmProcesso;
/**
 * Three parts on purpose: payments at the door must still come out with one, and the card with all
 * three.
 */
const conta = { total: 80, parcelas: 3, cashback: 0, taxaServico: 2.9 } as Conta;
const semCodigo = { codigo: null, descontosCodigoPromocional: [], descontoFrete: 0 };
const frete = { id: 1 } as unknown as Desconto;

const pedido = (dados: Partial<DadosDoPedido>) =>
  fazerPedido({
    compra,
    conta,
    forma: debito,
    valorTroco: 0,
    tipoEntrega: null,
    horario: null,
    cupons: [],
    codigo: semCodigo,
    tipoFiscal: TipoFiscal.CUPOM_FISCAL,
    televendas: '',
    isDesktop: false,
    ...dados,
  });

// Each row returns the name of its gap instead of a payload. Change for 79.99 falls short of the
// 80 due, and type 32 comes without a slot while the purchase's slot is for 31.
it.each<[string, Partial<DadosDoPedido>]>([
  ['forma', { forma: null }],
  ['troco', { forma: dinheiro, valorTroco: 79.99 }],
  ['cartao', { forma: cartao }],
  ['cvv', { forma: cartao, compra: comCartao({ cc_cvv: '' }) }],
  ['horario', { tipoEntrega: entrega(32) }],
  ['faturamento', { tipoFiscal: null }],
])('an order without its "%s" is not sent', (falta, dados) => {
  expect(pedido(dados)).toBe(falta);
});

// The operator's row picks a card but gives no card data, and yet nothing is missing, because the
// payment is treated as one at the door. Cash with null for its change declares exactly the 80
// due.
it.each<[string, Partial<DadosDoPedido>, object]>([
  [
    'cash, with its change',
    { forma: dinheiro, valorTroco: 100 },
    { valor: 80, parcelas: 1, valor_declarado: 100, debito: false },
  ],
  [
    'cash without change, whatever the sum has become',
    { forma: dinheiro, valorTroco: null },
    { valor: 80, valor_declarado: 80 },
  ],
  ['a card at the door', {}, { valor: 80, parcelas: 1, valor_declarado: 0, debito: true }],
  [
    'a wallet',
    { forma: pix, compra: comCartao() },
    { valor: 80, carteira_digital: true, validar: 1, online: true },
  ],
  [
    'a card',
    { forma: cartao, compra: comCartao() },
    { valor: 80, parcelas: 3, bin: '4242', validade_cartao: '05/30', online: true },
  ],
  [
    'an operator’s customer, whatever was chosen',
    { forma: cartao, televendas: 'abc' },
    { valor: 80, parcelas: 1, adicionado: true, debito: true },
  ],
])('%s pays with one line, and only a card sends its data', (_, dados, linha) => {
  // The cast skips the case of a gap: if a string came back, compra_pagamentos would be undefined
  // and the next check would fail.
  const { compra_pagamentos, portador } = pedido(dados) as FinalizarCompraPayload;
  expect(compra_pagamentos).toEqual([expect.objectContaining(linha)]);
  // Only the card's row expects a bin, so that key tells whether a holder may be there. The
  // wallet's row has card data in the purchase and must still send none.
  expect(!!portador).toBe('bin' in linha);
});

// Only the listed fields are compared. With a total of 0 the missing method is no gap, and the
// autonomous store goes through with null for its slots. The fee code has to come back as its
// first discount, marked with tipo_codigo.
it.each<[string, Partial<DadosDoPedido>, object]>([
  [
    'nothing due, and no method',
    { conta: { ...conta, total: 0, cashback: 80 }, forma: null },
    { compra_pagamentos: [], valor_cashback: 80 },
  ],
  [
    'the purchase’s own slot',
    {},
    { entrega: { horarios_formatados: [horario], data_entrega: 'amanha' } },
  ],
  [
    'a slot chosen anew',
    { tipoEntrega: entrega(32), horario: outro },
    { entrega: { id: 32, horarios_formatados: [outro], intervalo: '18:00-20:00' } },
  ],
  [
    'no slot, at an autonomous store',
    { compra: { ...compra, loja_autonoma: true, tipo_entrega: entrega(33) } },
    { entrega: { id: 33, horarios_formatados: null }, loja_autonoma: true },
  ],
  [
    'a code for the delivery fee',
    { codigo: { codigo: 'FRETE', descontosCodigoPromocional: [frete], descontoFrete: 9.9 } },
    { codigo: 'FRETE', codigo_desconto: { id: 1, tipo_codigo: 'FRETE' } },
  ],
])('an order can have %s', (_, dados, esperado) => {
  expect(pedido(dados)).toMatchObject(esperado);
});
