/*
 * Checks the words that offerTitle gives an offer and the prices that linhasDePreco lists for a
 * product. Small builders make offers with only the fields a case needs, and two tables run them
 * through. A last test follows the price per measure of a single wholesale tier.
 */
import { TipoOferta } from '@core/enums';
import type { Oferta, Produto } from '@core/records/produto';
import { linhasDePreco } from './linhas-de-preco';
import { offerTitle } from './offer-title';

/**
 * The given fields come last, so a case can also take a default away by passing undefined.
 */
const oferta = (tipo_oferta_id: TipoOferta, fields: Partial<Oferta> = {}) =>
  ({ tipo_oferta_id, quantidade_minima: 1, preco_antigo: 10, ...fields }) as Oferta;
/**
 * Each tier costs a tenth less per piece of its quantity: 10 gives 9, 20 gives 8.
 */
const faixas = (...quantidades: number[]) =>
  quantidades.map((quantidade) => ({ quantidade, valor: 10 - quantidade / 10 }));

const {
  PRODUTO_COM_DESCONTO: DESCONTO,
  COMPRE_A_GANHE_B: BRINDE,
  COMPRE_A_GANHE_DESCONTO_B: BRINDE_MENOR,
  COMBO_DE_PRODUTOS: COMBO,
  LEVE_E_PAGUE: LEVE,
  CATEGORIA_DE_PRODUTOS: CATEGORIA,
  OFERTA_ATACAREJO: ATACADO,
} = TipoOferta;

// Columns are kind, fields, long text and short text; without the fourth both texts are the same.
// The pair 1.2 and 1.05 is exactly 12.5%, which must round up to 13 despite inexact decimals. A
// former price of 0 or undefined yields no finite share, and so no text.
it.each<[TipoOferta, Partial<Oferta>, string, string?]>([
  [DESCONTO, { preco_oferta: 8.5 }, '15% OFF'],
  [DESCONTO, { preco_antigo: 1.2, preco_oferta: 1.05 }, '13% OFF'],
  [CATEGORIA, { preco_oferta: 7.5, quantidade_minima: 3 }, '25% a partir da 3ª unidade'],
  [DESCONTO, { preco_oferta: 8.5, preco_antigo: 0 }, ''],
  [DESCONTO, { preco_oferta: 8.5, preco_antigo: undefined }, ''],
  [COMBO, {}, 'No combo, pague:', 'No combo'],
  [LEVE, { quantidade_minima: 3, quantidade_pagar: 2 }, 'Leve 3, pague 2'],
  [
    ATACADO,
    { faixas_precos: faixas(6) as Oferta['faixas_precos'] },
    'A partir de 6',
    'a cada 6 por',
  ],
  [ATACADO, { faixas_precos: faixas(1, 6) as Oferta['faixas_precos'] }, ''],
  [BRINDE, {}, ''],
])('an offer of kind %i with %j promises "%s"', (tipo, fields, long, short = long) => {
  expect(offerTitle(oferta(tipo, fields), true)).toBe(long);
  expect(offerTitle(oferta(tipo, fields))).toBe(short);
});

// The product costs 9 and the offer's former price is 10, so the first number tells which of the
// two was taken. With tiers at 1, 10, 20 and 30 and a limit of 3, the first tier gives way to the
// price without the offer and the last is cut off, which leaves 10, 9, 8.
it.each<[string, Partial<Oferta> | null, number[]]>([
  ['without an offer', null, [9]],
  ['with a discount on each', oferta(DESCONTO, { menor_preco: 8 }), [8]],
  [
    'with a discount from the third on',
    oferta(DESCONTO, { quantidade_minima: 3, preco_oferta: 8, menor_preco: 8 }),
    [10, 8],
  ],
  ['with a gift, which changes no price', oferta(BRINDE, { menor_preco: 10 }), [10]],
  ['that is cheaper beside another one', oferta(BRINDE_MENOR, { menor_preco: 8 }), [10]],
  ['whose former price is not known', oferta(LEVE, { preco_antigo: undefined }), [9]],
  [
    'with one wholesale price',
    oferta(ATACADO, { menor_preco: 8, faixas_precos: faixas(6) as Oferta['faixas_precos'] }),
    [10, 8],
  ],
  [
    'with several, of which three are asked for',
    oferta(ATACADO, { faixas_precos: faixas(1, 10, 20, 30) as Oferta['faixas_precos'] }),
    [10, 9, 8],
  ],
  ['with wholesale prices that are not known', oferta(ATACADO), [10]],
])('a product %s', (_, oferta, precos) => {
  const produto = { preco: 9, em_oferta: !!oferta, oferta } as Produto;
  expect(linhasDePreco(produto, 3).map(({ preco }) => preco)).toEqual(precos);
});

it('compares the only wholesale price by its own kilo', () => {
  // The tier's 4.79 per kilo differs from the 5.49 that the offer itself carries, so the second
  // result shows that the tier was asked.
  const unica = { id: '1', quantidade: 4, valor: 4.79, preco_oferta_fracao: 4.79 };
  const produto = {
    preco: 5.49,
    em_oferta: true,
    unidade_fracao: { fracao: 1, sigla: 'kg', preco: 5.49 },
    oferta: oferta(ATACADO, {
      menor_preco: 4.79,
      preco_antigo_fracao: 5.49,
      preco_oferta_fracao: 5.49,
      faixas_precos: [unica],
    }),
  } as Produto;
  expect(linhasDePreco(produto, 3).map(({ precoUnidade }) => precoUnidade)).toEqual([5.49, 4.79]);
});
