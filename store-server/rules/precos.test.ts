/*
 * Checks `total` against a table of offers for a product of 10, each row giving offer, quantity
 * and expected sum.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { TipoOferta } from '../../src/core/enums.ts';
import type { Oferta, Produto } from '../../src/core/records/produto';
import { total } from './precos.ts';

test('a cart charges what the offers promise', () => {
  // From 3 units each costs 9, from 6 each costs 8; they stand in rising order, as `total` needs.
  const faixas = [
    [3, 9],
    [6, 8],
  ].map(([quantidade, valor]) => ({ id: '', quantidade, valor, preco_oferta_fracao: null }));
  const desconto = { tipo_oferta_id: TipoOferta.PRODUTO_COM_DESCONTO, preco_oferta: 7 };
  const leve3Pague2 = { tipo_oferta_id: TipoOferta.LEVE_E_PAGUE, quantidade_minima: 3 };

  // Two rows reach 24 differently: a maximum of 2 leaves the third unit at full price, a minimum
  // of 2 the first. Seven units of take 3, pay 2 hold two full groups, so 5 are paid.
  const cases: [offer: Partial<Oferta> | null, quantity: number, total: number][] = [
    [null, 3, 30],
    [desconto, 3, 21],
    [{ ...desconto, quantidade_maxima: 2 }, 3, 24],
    [{ ...desconto, quantidade_minima: 2 }, 1, 10],
    [{ ...desconto, quantidade_minima: 2 }, 3, 24],
    [{ ...leve3Pague2, quantidade_pagar: 2 }, 2, 20],
    [{ ...leve3Pague2, quantidade_pagar: 2 }, 7, 50],
    [{ tipo_oferta_id: TipoOferta.OFERTA_ATACAREJO, faixas_precos: faixas }, 2, 20],
    [{ tipo_oferta_id: TipoOferta.OFERTA_ATACAREJO, faixas_precos: faixas }, 6, 48],
    [{ tipo_oferta_id: TipoOferta.COMBO_DE_PRODUTOS, preco_oferta: 5 }, 1, 10],
  ];
  for (const [offer, quantity, expected] of cases) {
    // The row's own fields come last and override these defaults.
    const oferta = offer && {
      preco_antigo: 10,
      quantidade_minima: 1,
      quantidade_maxima: 60,
      ...offer,
    };
    const produto = { preco: 10, em_oferta: !!oferta, oferta } as Produto;
    assert.equal(total(produto, quantity), expected, JSON.stringify({ offer, quantity }));
  }
});
