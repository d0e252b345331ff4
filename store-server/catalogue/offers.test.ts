/*
 * Checks offers as they reach the products, by building shelf products and kits at real centres. A
 * table holds one price rule for each kind of offer, and the first test applies it to every
 * product at four centres. The others check that promotions sharing a page share a name, and that
 * a kit's sums agree with its parts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { TipoOferta } from '../../src/core/enums.ts';
import type { Oferta } from '../../src/core/records/produto.ts';
import { combo, produto, PRODUTOS_IDS } from './products.ts';
import { KITS } from './offers.ts';

/** What holds of every offer of a kind, at any centre. */
const REGRAS: Record<TipoOferta, (oferta: Oferta) => boolean> = {
  [TipoOferta.PRODUTO_COM_DESCONTO]: (o) => o.preco_oferta < o.preco_antigo,
  // The product's own price stays as it was, since what the customer gains lies in another
  // product.
  [TipoOferta.COMPRE_A_GANHE_B]: (o) => o.menor_preco === o.preco_antigo,
  [TipoOferta.COMPRE_A_GANHE_DESCONTO_B]: (o) => o.menor_preco === o.preco_antigo,
  [TipoOferta.COMBO_DE_PRODUTOS]: (o) => o.menor_preco < o.preco_antigo,
  // Taking 3 and paying 2 at 4,99 gives 3,33 a piece: 9,99 against 9,98. Rounding costs up to half
  // a cent a piece, so 0,06 for twelve, which the tolerance covers.
  [TipoOferta.LEVE_E_PAGUE]: (o) =>
    Math.abs(o.menor_preco * o.quantidade_minima - o.preco_antigo * o.quantidade_pagar) < 0.1,
  [TipoOferta.CATEGORIA_DE_PRODUTOS]: (o) => o.preco_oferta < o.preco_antigo,
  // Each tier must be cheaper than the one before it. The first is compared with the label price
  // plus a cent, because a tier with no discount costs exactly the label price and must still
  // pass.
  [TipoOferta.OFERTA_ATACAREJO]: ({ faixas_precos: faixas, preco_antigo, menor_preco }) =>
    !!faixas?.every(({ valor }, i) => valor < (faixas[i - 1]?.valor ?? preco_antigo + 0.01)) &&
    menor_preco < preco_antigo,
};

test('the shelves hold offers of every kind, and each is one', () => {
  const vistas = new Set<TipoOferta>();
  for (const cdId of [12, 7, 8, 9]) {
    for (const id of PRODUTOS_IDS) {
      const { descricao, preco, oferta } = produto(id, cdId, true) ?? assert.fail();
      assert.ok(preco > 0, descricao);
      if (!oferta) continue;
      vistas.add(oferta.tipo_oferta_id);
      assert.ok(REGRAS[oferta.tipo_oferta_id](oferta), `${descricao} at ${cdId}: ${oferta.nome}`);
      // The product's price is that of a single piece today, which may already include the offer.
      assert.ok(preco <= oferta.preco_antigo, descricao);
    }
  }
  // Fails when a kind exists that no product on the shelves carries.
  assert.equal(vistas.size, Object.keys(TipoOferta).length);
});

test('a page of offers has one name', () => {
  const nomes = new Map<string, string>();
  for (const id of PRODUTOS_IDS) {
    const oferta = produto(id, 12, true)?.oferta;
    if (!oferta) continue;
    // The first offer with a tag is compared with itself; later ones must repeat its name, as the
    // two wholesale promotions do.
    assert.equal(nomes.get(oferta.tag) ?? oferta.nome, oferta.nome);
    nomes.set(oferta.tag, oferta.nome);
  }
});

test('a kit costs less than its products, which know that they belong to it', () => {
  for (const { id } of KITS) {
    const kit = combo(id, 12) ?? assert.fail();
    // In a kit, `quantidade_minima` holds how many pieces of the product the kit contains, so a
    // product taken twice counts twice.
    const separados = kit.produtos.reduce(
      (soma, { preco, oferta }) => soma + preco * (oferta?.quantidade_minima ?? 0),
      0,
    );
    assert.ok(Math.abs(kit.preco_antigo - separados) < 0.01, kit.nome);
    assert.ok(kit.preco_oferta < kit.preco_antigo, kit.nome);
    // Asked for without the exclusive offers, which would otherwise come before the kit's.
    assert.ok(
      kit.produtos.every(
        ({ id: produtoId }) => produto(produtoId, 12)?.oferta?.tag === 'combo-orv',
      ),
    );
  }
});
