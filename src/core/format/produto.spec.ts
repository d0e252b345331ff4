/*
 * Checks the rules behind a product's price, unit, offer and quantity texts. The price cases start
 * from one base product, and its variants change single fields by spreading, so a case shows what
 * that field decides. The prices in the base all differ, so a result tells which source was
 * chosen.
 */
import { TipoOferta } from '../enums';
import type { Oferta, Produto } from '../records/produto';
import {
  isOfertaComDescontoSimples,
  mostraPrecoUnidadeProduto,
  qtdItensProdutos,
  quantidadeMaximaProduto,
  quantidadeProduto,
  quantidadeUnidadeDiferenteProduto,
  unidadeDiferente,
  unidadePreco,
  unidadeSigla,
} from './produto';

/**
 * Lets a case name just the fields it needs; the cast hides the missing ones from the compiler,
 * and they are undefined at run time.
 */
const oferta = (fields: Partial<Oferta>) => fields as Oferta;
const produto = (fields: Partial<Produto>) => fields as Produto;

// Less than 1 kg is shown in grams even when the quantity isn't asked for: 0.5 reads '500g'.
// Exactly 1 kg shows its number only on request, as other units do, and 0 or null leaves the bare
// unit.
it.each([
  [0.5, 'KG', false, '500g'],
  [1.5, 'kg', false, '1,5kg'],
  [1, 'kg', false, 'kg'],
  [1, 'kg', true, '1kg'],
  [0.29, 'kg', true, '290g'],
  [2, 'un', true, '2un'],
  [2, 'UN', false, 'un'],
  [0, 'kg', true, 'kg'],
  [null, 'kg', true, 'kg'],
])('%s %s, with its quantity: %s, reads "%s"', (quantidade, unidade, comQuantidade, texto) => {
  expect(unidadeDiferente(quantidade, unidade, comQuantidade)).toBe(texto);
});

// Kind and minimum must both fit: the same kind from 2 units on is no longer a simple discount.
it.each([
  [TipoOferta.PRODUTO_COM_DESCONTO, 1, true],
  [TipoOferta.CATEGORIA_DE_PRODUTOS, 1, true],
  [TipoOferta.PRODUTO_COM_DESCONTO, 2, false],
  [TipoOferta.LEVE_E_PAGUE, 1, false],
])('an offer of kind %i from %i units on is a simple discount: %s', (tipo, minimo, simples) => {
  const fields = { tipo_oferta_id: tipo, quantidade_minima: minimo };
  expect(isOfertaComDescontoSimples(fields)).toBe(simples);
  expect(isOfertaComDescontoSimples(null)).toBe(false);
});

describe('price by unit', () => {
  const fracao = { fracao: 100, sigla: 'g', preco: 3 };
  const comFracao = produto({
    unidade_fracao: fracao,
    unidade_sigla: 'KG',
    exibe_preco_original: false,
    preco_original: 30,
    em_oferta: true,
    oferta: oferta({ preco_oferta_fracao: 2, preco_antigo_fracao: 2.5, preco_original: 25 }),
  });
  // While there is a fraction, this flag changes the price only if the fourth argument of
  // `unidadePreco` is true, but it changes the unit in `unidadeSigla` by itself.
  const original = { ...comFracao, exibe_preco_original: true };
  const semFracao = { ...comFracao, unidade_fracao: null };

  // A price tier wins over the request for the old price, hence 1.5 and not 2.5. An offer price of
  // 0 counts as none and leaves the fraction's own 3. Without a fraction the price is
  // `preco_original`, taken from the offer while the product is on offer: 25, not 30.
  it.each([
    ['offer', unidadePreco(comFracao), 2],
    ['old price', unidadePreco(comFracao, true), 2.5],
    ['price tier', unidadePreco(comFracao, true, { preco_oferta_fracao: 1.5 }), 1.5],
    ['no offer', unidadePreco({ ...comFracao, oferta: null }), 3],
    ['offer of 0', unidadePreco({ ...comFracao, oferta: oferta({ preco_oferta_fracao: 0 }) }), 3],
    ['original not shown', unidadePreco(comFracao, false, null, true), 2],
    ['original of the offer', unidadePreco(original, false, null, true), 25],
    ['original', unidadePreco({ ...original, em_oferta: false }, false, null, true), 30],
    ['no fraction', unidadePreco(semFracao), 25],
  ])('%s', (_, preco, expected) => {
    expect(preco).toBe(expected);
  });

  it('names the unit', () => {
    expect(unidadeSigla(comFracao)).toBe('100g');
    expect(unidadeSigla(original)).toBe('kg');
    expect(unidadeSigla(semFracao)).toBe('kg');
  });

  it('is shown for fractions, and for the original unit where the store wants it', () => {
    // With no fraction, the product must differ in unit and either it or its offer must carry the
    // flag. A second argument of true admits fractions only, so `naOferta` turns to false.
    const outraUnidade = { ...semFracao, possui_unidade_diferente: true };
    const naOferta = { ...outraUnidade, oferta: oferta({ exibe_preco_original: true }) };
    expect(mostraPrecoUnidadeProduto(comFracao, true)).toBe(true);
    expect(mostraPrecoUnidadeProduto(outraUnidade)).toBe(false);
    expect(mostraPrecoUnidadeProduto(naOferta)).toBe(true);
    expect(mostraPrecoUnidadeProduto(naOferta, true)).toBe(false);
    expect(mostraPrecoUnidadeProduto({ ...outraUnidade, exibe_preco_original: true })).toBe(true);
  });
});

// The smaller limit wins: 6 against 10 gives 6, 12 against 10 gives 10. A 0 on either side is no
// limit, so the other one stands. A combo's 6 is ignored and leaves 10.
it('limits the quantity to what the offer allows, combos aside', () => {
  const max = (tipo_oferta_id: TipoOferta, quantidade_maxima: number) =>
    quantidadeMaximaProduto({
      quantidade_maxima: 10,
      oferta: { tipo_oferta_id, quantidade_maxima },
    });
  expect(max(TipoOferta.LEVE_E_PAGUE, 6)).toBe(6);
  expect(max(TipoOferta.LEVE_E_PAGUE, 12)).toBe(10);
  expect(max(TipoOferta.LEVE_E_PAGUE, 0)).toBe(10);
  expect(max(TipoOferta.COMBO_DE_PRODUTOS, 6)).toBe(10);
  expect(quantidadeMaximaProduto({ quantidade_maxima: 10, oferta: null })).toBe(10);
  const oferta = { tipo_oferta_id: TipoOferta.LEVE_E_PAGUE, quantidade_maxima: 6 };
  expect(quantidadeMaximaProduto({ quantidade_maxima: 0, oferta })).toBe(6);
});

// A cart line with quantity 0 is passed over like a missing one, so the record's 2 is used; with
// neither the answer is 0.
it('takes the quantity from the cart, else from the record', () => {
  const item = { produto_id: 7, quantidade: 2 };
  expect(quantidadeProduto(item, { 7: { quantidade: 3 } })).toBe(3);
  expect(quantidadeProduto(item, { 7: { quantidade: 0 } })).toBe(2);
  expect(quantidadeProduto(item, null)).toBe(2);
  expect(quantidadeProduto({ produto_id: 7 })).toBe(0);
});

it('has a step only where the sale unit differs', () => {
  const passo = { quantidade_unidade_diferente: 0.25 };
  expect(quantidadeUnidadeDiferenteProduto({ ...passo, possui_unidade_diferente: true })).toBe(
    0.25,
  );
  expect(quantidadeUnidadeDiferenteProduto({ ...passo, possui_unidade_diferente: false })).toBe(0);
});

// In floating point 0.1 + 0.2 is slightly more than 0.3, and 0.7 + 0.1 + 0.2 slightly less than 1.
// The sum is rounded to three decimals before the singular is chosen, so the latter reads '1
// item'.
it.each([
  [[], '0 itens'],
  [[1], '1 item'],
  [[0.5, 1], '1.5 itens'],
  [[0.1, 0.2], '0.3 itens'],
  [[0.7, 0.1, 0.2], '1 item'],
])('quantities %j are "%s"', (quantidades, texto) => {
  expect(qtdItensProdutos(quantidades.map((quantidade) => ({ quantidade })))).toBe(texto);
});
