/*
 * Checks the bill from two sides: random purchases have to keep its sums consistent, and single
 * cases pin down exact amounts. Both go through a helper that fills in a plain purchase of 100
 * with a fee of 10, so a case names just what differs from it. The last tests call
 * opcoesDeParcelas directly, for how many parts a card offers and what they cost.
 */
import { MomentoPagamento, MotivoDesconto, TipoCupom } from '@core/enums';
import type { Cupom } from '@core/records/cliente';
import type { CompraEmProcesso } from '@core/records/compra';
import type { TipoEntrega } from '@core/records/entrega';
import type { Desconto, FormaPagamento } from '@core/records/pagamento';
import { seeded } from '../../../testing/seeded';
import { Conta, DadosDaConta, fazerConta } from './conta';
import { opcoesDeParcelas } from './parcelas';

const { PRE_PAGO, POS_PAGO } = MomentoPagamento;

/**
 * Up to 6 parts, of which 1 to 3 are free of interest, and none below 20: a total of 100 gets 5
 * options, since 100 / 20 = 5.
 */
const cartao = {
  pagamento: PRE_PAGO,
  carteira_digital: false,
  parcelas: 6,
  parcelas_sem_juros: 3,
  juros: 1.99,
  valor_minimo_parcela: 20,
} as FormaPagamento;
/**
 * Keeps the card's terms on purpose for these cases: paying later alone has to be enough to rule
 * out parts and interest.
 */
const dinheiro = { ...cartao, pagamento: POS_PAGO } as FormaPagamento;

const entrega = (id: number, frete: number, desconto = 0) =>
  ({ id, frete, desconto }) as TipoEntrega;
/**
 * Sets valor and total alike, because emReais takes total first. The motive matters: one of
 * MOTIVO_CASHBACK is left out of the bill's lines.
 */
const desconto = (valor: number, motivo: MotivoDesconto = MotivoDesconto.MOTIVO_PROMOCAO) =>
  ({ desconto: TipoCupom.VALOR, valor, total: valor, motivo }) as unknown as Desconto;

/**
 * The final value is added up in cents and holds the fee, because fazerConta takes that fee out
 * again before it adds the one due. The delivery type has id 1, so a case with id 2 stands for
 * another type. The other fields are spread last and override the defaults.
 */
const conta = ({ valor = 100, frete = 10, ...dados }: Partial<DadosDaConta> & Valores = {}) =>
  fazerConta({
    compra: {
      valor_inicial: valor,
      taxa_de_servico: 0,
      frete,
      valor_final: (Math.round(valor * 100) + Math.round(frete * 100)) / 100,
      tipo_entrega: entrega(1, frete),
    } as CompraEmProcesso,
    descontos: [],
    descontoFrete: 0,
    cupons: [],
    fidelidade: 0,
    cashback: 0,
    forma: null,
    parcelas: 1,
    isTelevendas: false,
    ...dados,
  });

interface Valores {
  valor?: number;
  frete?: number;
}

/** As the card of the bill adds it up. */
const somaNaTela = (c: Conta) => {
  const { valorCompra, taxaEntrega, valorAcrescimos, valorDescontos } = c;
  // The discounts are listed in full even when they exceed the purchase, so the sum needs the same
  // floor of 0 as the total.
  return Math.max(valorCompra + taxaEntrega + valorAcrescimos - valorDescontos, 0);
};

it('the lines of any bill add up to its total, to the cent and never below 0', () => {
  const random = seeded(7);
  const reais = (limite: number) => random(limite * 100) / 100;
  for (let i = 0; i < 2000; i++) {
    const forma = [null, cartao, dinheiro][random(3)];
    const dados = {
      valor: reais(300),
      frete: reais(20),
      tipoEntrega: random(3) ? null : entrega(2, reais(30), reais(5)),
      descontos: random(2) ? [desconto(reais(60))] : [],
      descontoFrete: random(4) ? 0 : reais(25),
      cupons: random(2) ? [{ valor: reais(80) } as Cupom] : [],
      fidelidade: random(3) ? 0 : reais(10),
      cashback: random(2) ? reais(200) : 0,
      forma,
      parcelas: 1 + random(8),
    };
    const feita = conta(dados);
    const { total, totalSemAcrescimos, cashback } = feita;
    // Goes along as the message of each check, so a failure shows the very bill that caused it.
    const caso = JSON.stringify({ dados, feita });
    expect(total, caso).toBe(Math.round(total * 100) / 100);
    expect(total, caso).toBeGreaterThanOrEqual(totalSemAcrescimos);
    // Adding the lines as floating-point numbers leaves tiny remainders, so this compares closely,
    // whereas the total itself has to be an exact cent above.
    expect(somaNaTela(feita), caso).toBeCloseTo(total, 6);
    expect(cashback, caso).toBeLessThanOrEqual(dados.cashback);
    // Only what pays the rest is cut.
    if (cashback < dados.cashback) expect(total, caso).toBe(0);
  }
});

// Each row gives the input that differs and the fields it must lead to. For cashback, 110 less a
// discount of 30 leaves 80, so 90 is cut to 80. For the whole-fee code, 10 covers the purchase's
// fee of 10 and therefore takes off all 15 of the other type, while a code of 4 leaves 11.
it.each<[string, Partial<DadosDaConta> & Valores, Partial<Conta>]>([
  [
    'the fee struck out before its discount',
    { tipoEntrega: entrega(2, 15, 5) },
    { taxaEntrega: 10, taxaEntregaAnterior: 15, total: 110 },
  ],
  [
    'no more off the fee than there is',
    { descontoFrete: 25 },
    { taxaEntrega: 0, taxaEntregaAnterior: 10, total: 100 },
  ],
  [
    'a code for the whole fee take off that of another type',
    { descontoFrete: 10, tipoEntrega: entrega(2, 15) },
    { taxaEntrega: 0, taxaEntregaAnterior: 15, descontoFrete: 15, total: 100 },
  ],
  [
    'any other code keep its amount',
    { descontoFrete: 4, tipoEntrega: entrega(2, 15) },
    { taxaEntrega: 11, descontoFrete: 4, total: 111 },
  ],
  [
    'the fee it had, while nobody knows that of another type',
    { tipoEntrega: { ...entrega(2, 0), frete: null } },
    { taxaEntrega: 10, total: 110 },
  ],
  [
    'cashback cut to what is left',
    { descontos: [desconto(30)], cashback: 90 },
    { cashback: 80, total: 0 },
  ],
  [
    'cashback once, though the store tells it, too',
    { descontos: [desconto(5, MotivoDesconto.MOTIVO_CASHBACK)], cashback: 5 },
    { valorDescontos: 5, total: 105 },
  ],
  [
    'interest for cards',
    { valor: 90, forma: cartao, parcelas: 4 },
    { parcelas: 4, valorAcrescimos: 8.2, total: 108.2 },
  ],
  [
    'no interest where an operator buys, though the card is never free of it',
    { forma: { ...cartao, parcelas_sem_juros: 0 }, parcelas: 4, isTelevendas: true },
    { parcelas: 1, total: 110, opcoesParcelas: [] },
  ],
  [
    'no interest for other methods',
    { valor: 90, forma: dinheiro, parcelas: 4 },
    { parcelas: 1, total: 100 },
  ],
  [
    'one payment for a number that is not offered',
    { valor: 20, forma: cartao, parcelas: 4 },
    { parcelas: 1, total: 30 },
  ],
])('the bill has %s', (_, dados, esperada) => {
  expect(conta(dados)).toMatchObject(esperada);
});

// Interest compounds from the first part on, even where it isn't charged: at 1.99% 100 grows to
// 101.99, 104.02, 106.09 and 108.20, but it shows from the fourth part, past the three free ones.
// An amount of 15 is below the minimum of 20 and still gets a single payment.
it.each([
  ['as many as reach the lowest amount', {}, 100, ['100', '100', '100', '108.2', '110.35']],
  ['one for little', {}, 15, ['15']],
  ['all without interest', { parcelas_sem_juros: undefined }, 100, Array(5).fill('100')],
  ['all with interest', { parcelas_sem_juros: 0, parcelas: 2 }, 100, ['101.99', '104.02']],
])('a card offers parts: %s', (_, condicoes, total, esperados) => {
  const opcoes = opcoesDeParcelas({ ...cartao, ...condicoes }, total);
  expect(opcoes.map(({ info }) => String(info))).toEqual(esperados);
});

it('says what each part comes to', () => {
  const [, , , quatro] = opcoesDeParcelas(cartao, 100);
  // 108.20 / 4 = 27.05. Whitespace is levelled first, so the check doesn't depend on the kind of
  // space after R$.
  expect(quatro.text.replace(/\s/g, ' ')).toBe('4 x de R$ 27,05 com juros de 1.99% a.m.');
});
