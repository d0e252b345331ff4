/*
 * Checks the texts for a payment, its instalments and a delivery fee, with amounts in reais.
 */
import { pagamentoTexto, parcelasTexto, valorFrete } from './pagamento';

/**
 * The formatted amount has a no-break space after 'R$'; a plain one lets the expected texts be
 * typed normally. Only the first is replaced, enough for one amount.
 */
const plain = (text: string) => text.replace('\u00a0', ' ');

it('names a card by its last digits and other payments by their amount', () => {
  expect(pagamentoTexto('4111111111111234')).toBe('**** 1234');
  expect(pagamentoTexto({ cc_number: '411111******4321', valor: 10 })).toBe('**** 4321');
  expect(plain(pagamentoTexto({ cc_number: null, valor: 10 }))).toBe('R$ 10,00');
});

// The instalment is (valor + juros) / parcelas: 112 / 10 gives 11,20. Exactly 6 of 6, or no limit
// at all, still reads 'sem juros'.
it.each([
  [{ parcelas: 3, valor: 100, juros: 0, parcelas_sem_juros: 6 }, '3x de R$ 33,33 sem juros'],
  [{ parcelas: 6, valor: 100, juros: 0, parcelas_sem_juros: 6 }, '6x de R$ 16,67 sem juros'],
  [
    { parcelas: 10, valor: 100, juros: 12, parcelas_sem_juros: 6 },
    '10x de R$ 11,20 com juros de 1.99% a.m.',
  ],
  [
    { parcelas: 2, valor: 100, juros: 0, parcelas_sem_juros: undefined },
    '2x de R$ 50,00 sem juros',
  ],
])('the instalments of %j read "%s"', ({ parcelas_sem_juros, ...pagamento }, texto) => {
  const forma_pagamento = { id: 1, descricao: 'Visa', juros: 1.99, parcelas_sem_juros };
  expect(plain(parcelasTexto({ ...pagamento, forma_pagamento }))).toBe(texto);
});

// A discount equal to the fee leaves 0 and reads as free; the text '10' isn't converted, so it
// counts as unknown.
it.each([
  [[12.5], 'R$ 12,50'],
  [[12.5, 2.5], 'R$ 10,00'],
  [[10, 10], 'Grátis'],
  [[0, 0, 'Entrega Grátis'], 'Entrega Grátis'],
  [[undefined], 'a calcular'],
  [['10'], 'a calcular'],
  [[NaN], 'a calcular'],
] as [Parameters<typeof valorFrete>, string][])('a fee of %j reads "%s"', (args, texto) => {
  expect(plain(valorFrete(...args))).toBe(texto);
});
