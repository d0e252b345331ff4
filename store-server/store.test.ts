/*
 * Drives the store server through its HTTP routes with injected requests, from a first cart to
 * payment, returns and refusals. Each test opens a store of its own with `openStore`, which resets
 * it to the seed, and gets from it one program per session id; the customer's token joins the
 * calls of that program after `login`. Products are picked from the catalogue by their properties
 * when the module loads, so the tests hold no product ids of their own. Within a test the steps
 * share one cart and one order, so their sequence matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { TipoVisualizacaoOmnichannel as Tipo } from '../src/core/enums.ts';
import type { CarrinhoItem } from '../src/core/records/carrinho';
import type { TipoEntrega } from '../src/core/records/entrega';
import type { ConfiguracaoHomeOmnichannel } from '../src/core/records/produto';
import { KITS } from './catalogue/offers.ts';
import { combo, produto, PRODUTOS_IDS } from './catalogue/products.ts';
import { PIX, VISA } from './seed/pagamentos.ts';
import { openStore } from './testing.ts';

/**
 * Gives centre 12's version of a product, so the prices used below are those of centre 12.
 * Returning an empty array from `flatMap` drops the product when either centre cannot sell it or
 * when it is on offer in 12.
 */
const emTodasAsLojas = PRODUTOS_IDS.flatMap((id) => {
  const [principal, centro] = [produto(id, 12), produto(id, 7)];
  return principal?.disponivel && centro?.disponivel && !principal.em_oferta ? principal : [];
});
/**
 * The price floor matters to the first test: its 8 units come to more than 64, so a tenth of that
 * plus 15 can be taken off and more than 42 is still left to pay.
 */
const [umProduto, outroProduto] = emTodasAsLojas.filter((p) => p.preco > 8 && !p.bebida_alcoolica);
/**
 * The fallback only keeps the value defined. The test with two carts expects alcohol to be
 * removed, so it needs a catalogue with an alcoholic product sold in both centres.
 */
const cerveja = emTodasAsLojas.find(({ bebida_alcoolica }) => bebida_alcoolica) ?? umProduto;
const [emFalta] = PRODUTOS_IDS.filter((id) => !produto(id, 12)?.disponivel);
/**
 * Sold in centre 12 but not in 7, for a cart that loses one of its products when it moves.
 */
const faltaNoCentro = PRODUTOS_IDS.find(
  (id) => produto(id, 12)?.disponivel && !produto(id, 7)?.disponivel,
);

test('a visitor fills a cart, logs in, orders and pays by wallet', async () => {
  const { call, add, login } = (await openStore())('s1');
  await add(umProduto.id, 1);
  const { data: linhas } = await add(umProduto.id, 6);
  assert.equal(linhas[0].quantidade, 6, 'the quantity is the new total');
  await add(outroProduto.id, 2);

  // Sets the bearer token for later calls, while the session id stays `s1`. The 8 units still
  // belong to the session until the cart is synchronised.
  await login('ana');
  assert.equal((await call('GET C/carrinhos')).data.quantidade, 0, 'still the visitor’s cart');
  const situacao = await call('GET C/carrinhos/situacao_carrinho_sessao_cliente');
  assert.equal(situacao.data.possui_carrinho_cliente, false);
  // Sent twice on purpose: a repeated synchronisation must leave 8 units, not 16.
  for (let i = 0; i < 2; i++) await call('POST C/carrinhos/sincroniza_carrinho_sessao_cliente');
  const { data: carrinho } = await call('GET C/carrinhos');
  // The sum of floating-point prices can be off by a tiny fraction, hence the rounding to cents
  // before it is compared.
  const soma = carrinho.itens.reduce((s: number, i: CarrinhoItem) => s + i.preco * i.quantidade, 0);
  assert.equal(carrinho.quantidade, 8);
  assert.equal(carrinho.preco, Math.round(soma * 100) / 100);

  const frete = 'GET C/compras/checkout/calcular_frete/endereco/2001/total_itens/8';
  const [tipo]: TipoEntrega[] = (await call(frete)).data;
  const [horario] = tipo.horarios_formatados;
  // Both sides are dates written year first, so comparing them as text compares them in time.
  // Today is taken in UTC, and the slot has to be on a later day.
  assert.ok(horario.date > new Date().toISOString().slice(0, 10));
  // Asking again must give the same key, because the order below names its slot by the key from
  // the first answer.
  assert.equal((await call(frete)).data[0].horarios_formatados[0].key, horario.key);

  const { data: compra } = await call('POST C/compras/add', {
    carrinho_id: carrinho.carrinho_id,
    data_entrega: horario.key,
    endereco_id: 2001,
    tipo_entrega_id: tipo.id,
  });
  assert.equal(compra.valor_inicial, carrinho.preco);
  assert.equal((await call('GET F/compra-em-processo')).data.id, compra.id);
  assert.equal((await call('GET C/carrinhos')).data.quantidade, 8, 'kept until the order is sent');

  // Multiplying by 10, rounding and dividing by 100 gives a tenth in whole cents: 80.40 becomes
  // 804, then 8.04. The tenth is taken from `valor_inicial`, not from `valor_final`. The coupon
  // and the code together make up that tenth and the 10; the 5 is the cashback sent below.
  const desconto = Math.round(compra.valor_inicial * 10) / 100 + 10 + 5;
  const valor = Math.round((compra.valor_final - desconto) * 100) / 100;
  const pago = {
    id: compra.id,
    compra_pagamentos: [{ forma_pagamento_id: PIX.id, parcelas: 1, valor }],
    cupons: [{ id: 3001 }],
    codigo: 'bemvindo10',
    valor_cashback: 5,
  };
  // Goes first and for the same order, so the accepted payment that follows also shows that a
  // refused one leaves the order payable.
  const errado = [{ ...pago.compra_pagamentos[0], valor: valor + 0.01 }];
  const outra = { ...pago, compra_pagamentos: errado };
  assert.equal((await call('POST W/compras/processo/5', outra)).error, true, 'a cent too much');
  const enviada = await call('POST W/compras/processo/5', pago);
  assert.equal(enviada.pedido.efetuar_pagamento, true);
  // Each call is one more poll of the payment. The first must still say no and the fourth yes; the
  // two between are not checked, so the test does not fix where exactly the change comes.
  const verificar = () => call(`POST W/compras/verificar-pagamento/5/${compra.id}`, {});
  assert.equal((await verificar()).success, false);
  await verificar();
  await verificar();
  assert.equal((await verificar()).success, true);

  const { data: final } = await call(`GET F/compra/${compra.id}`);
  assert.equal(final.compra_status_id, 9);
  assert.equal(final.valor_final, valor);
  assert.equal(final.compra_pagamentos[0].valor, final.valor_final);
  assert.equal((await call('GET W/cashback/saldo')).saldo.saldo, 32.5);
  assert.equal((await call('GET F/compra-em-processo')).data, null);
  assert.equal((await call('GET C/carrinhos')).data.quantidade, 0);

  // Unlike the synchronisation, repeating an order adds to the cart: 8 units after the first call,
  // 16 after the second.
  const { data: repetida } = await call('POST C/carrinhos/incluir_compra_anterior', {
    compra_id: compra.id,
  });
  assert.equal(repetida.carrinho.quantidade, 8);
  await call('POST C/carrinhos/incluir_compra_anterior', { compra_id: compra.id });
  assert.equal((await call('GET C/carrinhos')).data.quantidade, 16, 'sent twice, it shows');
});

test('what a customer sends back becomes an order of its own', async () => {
  const { call, login } = (await openStore())('s1');
  await login('ana');
  const { pedido } = await call('GET W/compras/detalhe-troca-devolucao/5/4998');
  assert.equal(pedido.endereco.titulo, 'Jardim das Acácias', 'picked up at the store');
  const frete = `calcular_frete/endereco/${pedido.endereco.id}/total_itens/0/compra/4998`;
  const [tipo] = (await call(`GET C/compras/checkout/${frete}/tipo_entrega_padrao`)).data;
  // A line of more than one unit, so that sending back a single one is a partial return.
  const linha = pedido.produtos_formatados.find((p: CarrinhoItem) => p.quantidade > 1);
  // Only the parent order differs between the two calls; slot, delivery type and product line stay
  // the same.
  const pedir = (parent_id: number) =>
    call('POST W/compras/add/5/12', {
      parent_id,
      tipo_compra: 'D',
      tipo_entrega_id: tipo.id,
      data_entrega: tipo.horarios_formatados[0].key,
      produtos_formatados: [{ ...linha, quantidade_informada: 1 }],
    });
  assert.equal((await pedir(5000)).success, false, 'not delivered yet');
  assert.equal((await pedir(4998)).pedido.tipo_compra, 'D');
  const [devolucao] = (await call('GET F/compras/T,D/17,15,35')).data;
  // One unit at its sale price: neither the rest of the line nor a freight charge enters the
  // value.
  assert.equal(devolucao.valor_final, linha.preco_venda);
});

test('a cart has one owner, and one store', async () => {
  const program = await openStore();
  const [um, outro, semSessao] = [program('s1'), program('s2'), program('')];
  await um.add(umProduto.id, 4);
  await um.add(Number(faltaNoCentro), 1);
  const { data: carrinho } = await um.call('GET C/carrinhos');
  assert.equal((await outro.call('GET C/carrinhos')).data.quantidade, 0);
  assert.equal((await semSessao.add(umProduto.id, 1)).status, 400);
  assert.equal((await semSessao.call('GET C/carrinhos')).data.quantidade, 0);
  // The answer is not looked at. What counts is that the owner still has 4 + 1 = 5 units, though
  // the other session named the right cart id.
  await outro.call(`DELETE L/carrinhos/${carrinho.carrinho_id}`);
  assert.equal((await um.call('GET C/carrinhos')).data.quantidade, 5);

  // `C7` addresses centre 7 while the cart is in 12. The error names the cart and the centre it
  // belongs to.
  const estrangeiro = await um.call('GET C7/carrinhos');
  assert.equal(estrangeiro.error.carrinho_id, carrinho.carrinho_id);
  assert.equal(estrangeiro.error.centro_distribuicao_id, 12);
  const mudar = 'carrinhos/alterar_centro_distribuicao/omnichannel';
  // The move has to be addressed to the centre that holds the cart now: through `C7` it is
  // refused, through `C`, which stands for 12, it succeeds.
  const recusada = await um.call(`POST C7/${mudar}`, { novo_cd_id: 9 });
  assert.equal(recusada.error.carrinho.centro_distribuicao_id, 12);
  assert.equal((await um.call(`POST C/${mudar}`, { novo_cd_id: 7 })).status, 200);
  const novo = (await um.call('GET C7/carrinhos')).data;
  // NaN cannot arrive in a JSON answer, so a product missing from centre 7 would fail the
  // comparison instead of passing unnoticed.
  const preco = produto(umProduto.id, 7)?.preco ?? NaN;
  assert.equal(novo.itens[0].preco, preco, 'at the prices of the new store');
  // The product that centre 7 lacks keeps its line but adds nothing to the total. Multiplying by 4
  // is exact in floating point, so no rounding is needed here.
  assert.deepEqual([novo.itens.length, novo.preco], [2, preco * 4], 'what is missing is free');
  assert.equal((await um.add(umProduto.id, 11, '7')).limiteCarrinho, true);
  await um.call(`POST C7/${mudar}`, { novo_cd_id: 8 });
  assert.equal((await um.call('GET C8/carrinhos')).data.quantidade, 0);
});

test('a combo is one line, with a note for each of its products', async () => {
  const { call } = (await openStore())('s1');
  // Kits for which `combo` gives nothing in centre 12 are dropped, and of the others the first
  // with all its products available is taken.
  const kit = KITS.flatMap(({ id }) => combo(id, 12) ?? []).find(({ produtos }) =>
    produtos.every(({ disponivel }) => disponivel),
  );
  assert.ok(kit);
  const [{ produto_id }] = kit.produtos;
  // A combo is addressed by the id of its offer, and its note is an object keyed by product id,
  // where a single product sends plain text.
  const mudanca = { mercadoria_id: kit.oferta_id, tipo: 1, observacao: { [produto_id]: 'Maduro' } };
  const atualizar = (quantidade: number) =>
    call('POST C/carrinhos/atualizar_item/omnichannel', { ...mudanca, quantidade });
  // The second call sets the total to 2 on the same line. Were it added to the first, the price
  // below would be that of 3 combos.
  await atualizar(1);
  const [linha] = (await atualizar(2)).data;
  assert.equal(linha.combo.produtos[0].observacao, 'Maduro');
  assert.equal((await call('GET C/carrinhos')).data.preco, kit.preco_oferta * 2);
});

test('a wholesale price counts as an offer from its quantity on', async () => {
  const { add } = (await openStore())('s1');
  // The second price band has to begin at exactly 6, as the loop below expects the change between
  // 5 and 6.
  const atacado = PRODUTOS_IDS.map((id) => produto(id, 12)).find(
    (p) => p?.disponivel && p.oferta?.faixas_precos?.[1]?.quantidade === 6,
  );
  // Each pass replaces the quantity of the same line, so the line grows from 1 to 6 and becomes an
  // offer only at the last step.
  for (const quantidade of [1, 3, 5, 6]) {
    const { data } = await add(atacado?.id ?? 0, quantidade);
    assert.equal(data[0].em_oferta, quantidade === 6, `${quantidade}`);
  }
});

test('the home of a branch without a shop has no showcases', async () => {
  // Both values are tried, each in a fresh store, since a home that never had showcases would pass
  // the first check alone.
  for (const filial_sem_ecommerce of [true, false]) {
    const { call } = (await openStore({ filial: { filial_sem_ecommerce } }))('s1');
    const { data }: { data: ConfiguracaoHomeOmnichannel[] } = await call(
      'GET C/omnichannel/home/dispositivo/1',
    );
    const temVitrine = data.some(({ tipo_visualizacao: { id } }) => id === Tipo.VITRINE);
    assert.equal(temVitrine, !filial_sem_ecommerce);
  }
});

test('after a login the customer keeps one of two carts', async () => {
  const program = await openStore();
  const [casa, rua] = [program('s1'), program('s2')];
  // This session logs in before it adds, the other one after. That order is what leaves the
  // customer with a cart and the second session with another.
  await casa.login('caio');
  await casa.add(umProduto.id, 2);
  await rua.add(cerveja.id, 1);
  await rua.add(outroProduto.id, 1);
  await rua.login('caio');
  const { data } = await rua.call('GET C/carrinhos/situacao_carrinho_sessao_cliente');
  assert.equal(data.possui_carrinho_cliente, true);
  assert.equal(data.bebida_alcoolica_menor_idade_removida, true);
  assert.equal(data.itensCarrinhoAntigo[0].quantidade, 2);

  // The cart of the session that synchronises wins and nothing is merged. The first session then
  // sees it too: its own 2 units are gone, and so is the alcoholic drink, which leaves a single
  // product.
  await rua.call('POST C/carrinhos/sincroniza_carrinho_sessao_cliente');
  const { itens } = (await casa.call('GET C/carrinhos')).data;
  assert.deepEqual(
    itens.map(({ produto_id }: CarrinhoItem) => produto_id),
    [outroProduto.id],
  );
});

test('refusals have the form that the program acts on', async () => {
  // The limit of one attempt serves the card payments at the end, and the switched-off PIN serves
  // the refusal of `solicitar_pin_para_login`.
  const program = await openStore({
    parametros: { limite_tentativas_pre_pago: 1, pin_ativo: false },
  });
  const visitante = program('s1');
  const ana = program('s2');
  await ana.login('ana');
  await ana.add(umProduto.id, 10);
  const { carrinho_id } = (await ana.call('GET C/carrinhos')).data;
  const [tipo] = (await ana.call('GET F/tipo_entregas/calcular_frete_cep/cep/04101300')).data;
  // Left without a slot, so that one case can add an impossible one and the orders after the table
  // the real one.
  const compra = { carrinho_id, endereco_id: 2001, tipo_entrega_id: tipo.id };
  const data_entrega = tipo.horarios_formatados[0].key;
  const cep = { cep: '99999999', email: 'a@b.c' };
  // Registers the request once beforehand; only then is the same body in the table a duplicate.
  await visitante.call('POST L/solicitacao_ceps', cep);

  // Each row is the caller, the call, its body, the expected status and the part of the answer
  // that matters. For a GET the empty body merely fills its place.
  const cases: [caller: typeof ana, call: string, body: object, status: number, answer: object][] =
    [
      [
        visitante,
        'POST F/logar',
        { usuario: 'ana@loja.localhost', password: 'x' },
        401,
        { error: 'Autorização negada. Credenciais inválidas.' },
      ],
      [
        visitante,
        'POST F/logar',
        { usuario: 'davi@loja.localhost' },
        400,
        { error: { marketplace: 'Entrega Ligeira' } },
      ],
      [visitante, 'GET L/cliente/index', {}, 401, { success: false }],
      [visitante, 'GET L/omnichannel/1', {}, 200, { success: false, error: '' }],
      [
        visitante,
        'POST L/solicitacao_ceps',
        cep,
        400,
        { error: 'Solicitação já cadastrada para este CEP.' },
      ],
      [
        visitante,
        'POST F/solicitar_pin_para_login',
        { cpf: '1' },
        400,
        { error: 'Login por celular não permitido' },
      ],
      [
        visitante,
        'POST F/clientes/add',
        { email: 'ana@loja.localhost', cpf: '390.533.447-05' },
        400,
        { errors: [{ message: 'E-mail já cadastrado' }, { message: 'CPF já cadastrado' }] },
      ],
      [
        ana,
        'POST C/carrinhos/atualizar_item/omnichannel',
        { mercadoria_id: emFalta, quantidade: 1 },
        400,
        { message: 'Produto indisponível', error: 'Produto indisponível' },
      ],
      [
        ana,
        'POST F/listas/personalizadas/aceitar_convite',
        { slug: 'churrasco-da-turma' },
        400,
        { error: 'Cliente já cadastrado.' },
      ],
      [ana, 'GET F/compra/1', {}, 400, { error: 'Compra não encontrada.' }],
      [
        ana,
        'POST C/compras/add',
        { ...compra, data_entrega: 'ontem' },
        400,
        { error: 'O horário escolhido não está mais disponível. Escolha outro.' },
      ],
      [
        ana,
        'POST W/forma_pagamentos/cd/12/tipo_pagamento/credito',
        { bin: '3782 8224' },
        200,
        {
          success: false,
          message: 'Bandeira não aceita para esta loja. Favor informar outro cartão!',
        },
      ],
    ];
  for (const [{ call }, what, body, status, answer] of cases) {
    const received = await call(what, what.startsWith('GET') ? undefined : body);
    // `call` spreads the answer's body after the status code, so a body with a `status` field of
    // its own would replace the code compared here.
    assert.equal(received.status, status, what);
    // Compares only the fields named in the row; whatever else the answer holds is ignored.
    assert.partialDeepStrictEqual(received, answer, what);
  }

  // Works only while the customer has no order in progress, so the case with the slot `ontem` must
  // not have left one behind.
  const { id, valor_final: valor } = (
    await ana.call('POST C/compras/add', { ...compra, data_entrega })
  ).data;
  const outra = await ana.call('POST C/compras/add', { ...compra, data_entrega });
  assert.equal(outra.error, 'Você já tem uma compra em andamento.');
  const pedido = {
    id,
    compra_pagamentos: [{ forma_pagamento_id: VISA.id, parcelas: 1, valor }],
    portador: { cc_number: '4000 0000 0000 0002' },
    cupons: [],
    codigo: null,
  };
  // Uses up the single attempt allowed: the first refusal is an ordinary payment error, and the
  // same payment sent again gets 401 with the advice to pay another way.
  assert.equal((await ana.call('POST W/compras/processo/5', pedido)).error, true);
  const excedida = await ana.call('POST W/compras/processo/5', pedido);
  assert.equal(excedida.status, 401);
  assert.match(
    excedida.message,
    /Por favor, utilize uma forma de pagamento na entrega ou entre em/,
  );
});
