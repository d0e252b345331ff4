/*
 * Runs both kinds of reward through the store's own calls: a free glass with wine, and cheaper
 * cheese with pasta.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CarrinhoItem } from '../../src/core/records/carrinho';
import { escolher } from '../catalogue/shelf.ts';
import { openStore } from '../testing.ts';

test('offers bring a gift, or another product for less', async () => {
  const { add, call } = (await openStore())('s1');
  const id = (nome: string) => escolher(nome)[0].id;
  const [cabernet, merlot] = escolher('Vinho Tinto');
  const mudadas = ({ data }: { data: CarrinhoItem[] }) =>
    data.map(({ mercadoria_id, quantidade, brinde }) => [mercadoria_id, quantidade, !!brinde]);

  // Different wines count together: 1 and 3 bottles make 4, which bring 2 glasses.
  await add(cabernet.id, 1);
  const taca = id('Taça de Vidro');
  assert.deepEqual(mudadas(await add(merlot.id, 3)), [
    [merlot.id, 3, false],
    [taca, 2, true],
  ]);
  // The glasses add nothing to the price.
  assert.equal((await call('GET C/carrinhos')).data.preco, 4 * 39.9);
  assert.deepEqual(mudadas(await add(merlot.id, 0)), [], 'one bottle brings nothing');

  const parmesao = id('Queijo Parmesão Ralado');
  await add(parmesao, 2);
  const [massa, queijo] = (await add(id('Espaguete'), 3)).data;
  assert.equal(massa.preco, 4.99);
  // The line's price is an average: one cheese at 7.49 and one at 3.75 give 5.62 each.
  assert.deepEqual([queijo.preco * 2, queijo.oferta.preco_oferta], [7.49 + 3.75, 3.75]);
  // Removing the pasta ends the cheese's discount, so the answer has to report the cheese line
  // too.
  const { itens_atualizados } = (await call(`DELETE C/carrinhos/remover_item/${massa.item_id}`))
    .data;
  assert.deepEqual(
    [itens_atualizados[0].mercadoria_id, itens_atualizados[0].preco],
    [parmesao, 7.49],
  );
});
