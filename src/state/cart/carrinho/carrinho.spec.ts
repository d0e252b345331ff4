/*
 * Plays through what happens to a visitor's cart and a customer's cart around login, logout, a
 * change of store, emptying and purchase. `openCart` supplies a shop with a simulated server,
 * mocked questions and mocked navigation; a test prepares the server's answers, presses products
 * or dispatches actions, and lets time run with `passar`. It then compares three things: the
 * questions asked, the calls in the server's log, and the quantities on screen. Answers and delays
 * have to be set before the step that uses them, because requests start as soon as time passes.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import type { SituacaoCarrinhoSessao } from '@core/records/carrinho';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { Despedida } from '@state/context/cliente/despedida';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { firstValueFrom, Observable } from 'rxjs';
import { cd, openCart } from '../../../testing/cart-shop';
import { CarrinhoNaoVazioGuard } from './carrinho-nao-vazio.guard';
import { CarrinhoActions } from './carrinho.actions';
import { CarrinhoFacade } from './carrinho.facade';

const { getCompraEmProcessoSuccess, getCompraEmProcessoEmpty } = CompraEmProcessoActions;
const { getCdPorIdSuccess, setCentroDistribuicaoDoCarrinhoSuccess } = CentroDistribuicaoActions;

describe('the carts of a customer', () => {
  // Tells questions apart by the text of their confirm button, in the order asked, since several
  // dialogs share the title "Atenção".
  const titles = ({ perguntar }: ReturnType<typeof openCart>) =>
    perguntar.mock.calls.map(([{ buttonConfirmText }]) => buttonConfirmText);
  // Only the calls that settle which cart stays, such as `manterCarrinhoSessao` or
  // `manterCarrinhoCliente`; reading the carts does not count.
  const mantidos = ({ server }: ReturnType<typeof openCart>) =>
    server.log.filter((call) => call.startsWith('manter'));
  const visitadas = ({ navigate }: ReturnType<typeof openCart>) =>
    navigate.mock.calls.map(([pagina]) => pagina);

  /** A visitor has filled a cart and logs in. */
  async function login(
    shop: ReturnType<typeof openCart>,
    situacao: Partial<SituacaoCarrinhoSessao> = {},
    redirectTo?: string,
  ) {
    // Product 7 has to reach the server before the login, or there would be no visitor's cart to
    // decide about.
    shop.pressionar(7);
    await shop.passar();
    // Set before the login, because the situation is looked up as soon as the login starts. The
    // function that `login` returns then delivers the customer's record.
    shop.server.situacao = situacao;
    shop.login(redirectTo)();
    await shop.passar();
  }

  it('become one without a question where the customer had none, and the way goes on', async () => {
    const shop = openCart();
    await login(shop);
    expect(shop.server.quantidades('cliente')).toEqual({ 7: 1 });
    expect(shop.tela()).toEqual({ 7: 1 });
    expect([titles(shop), shop.navigate.mock.calls]).toEqual([[], []]);
  });

  // After the name come the answer, whether the store is autonomous, the situation, the expected
  // question, the cart kept and the page visited. In the third row the prepared "sim" is never
  // used: an autonomous store keeps the session's cart unasked. An unfinished purchase is asked
  // about even there. Choosing to see the old cart only opens its page, so no keeping call is
  // expected.
  it.each([
    ['the new one', 'nao', false, {}, 'Ver itens do carrinho antigo', 'Sessao', '/home'],
    ['the old one', 'sim', false, {}, 'Ver itens do carrinho antigo', '', '/carrinho-antigo'],
    ['a new one in an autonomous store', 'sim', true, {}, undefined, 'Sessao', undefined],
    [
      'an unfinished purchase',
      'sim',
      true,
      { pedido_em_processo: true },
      'Manter compra em processo',
      'Cliente',
      '/home',
    ],
  ] as const)(
    'are two when there was one before: %s',
    async (_, resposta, autonoma, situacao, pergunta, mantido, destino) => {
      const shop = openCart();
      // The kind of store must be known before the login, since it decides whether a question is
      // asked at all.
      shop.store.dispatch(getCdPorIdSuccess({ cd: cd(1, autonoma) }));
      shop.perguntar.mockResolvedValue(resposta);
      await login(shop, { possui_carrinho_cliente: true, ...situacao });
      expect(titles(shop)).toEqual(pergunta ? [pergunta] : []);
      expect(mantidos(shop)).toEqual(mantido ? [`manterCarrinho${mantido}`] : []);
      expect(visitadas(shop)).toEqual(destino ? [destino] : []);
    },
  );

  // The target of a login serves one decision. The first goes to `/resumo-compra`; the later
  // `manterCarrinhoCliente` finds no target left and falls back to `/home`.
  it('are decided about on the way that the login leads, and only on that', async () => {
    const shop = openCart();
    const facade = TestBed.inject(CarrinhoFacade);
    shop.perguntar.mockResolvedValue('nao');
    await login(shop, { possui_carrinho_cliente: true }, '/resumo-compra');
    expect(visitadas(shop)).toEqual(['/resumo-compra']);
    facade.manterCarrinhoCliente();
    await shop.passar();
    expect(visitadas(shop)).toEqual(['/resumo-compra', '/home']);
  });

  // The lookup runs alongside the reading of the record to save time, but the question must wait
  // for the record. Asking early would fail the empty list of titles; looking up again would fail
  // the check after it.
  it('are looked up while the record is read, and decided about once it is there', async () => {
    const shop = openCart();
    shop.server.encher('cliente', { 5: 1 });
    shop.perguntar.mockResolvedValue('nao');
    shop.pressionar(7);
    await shop.passar();
    const receberCliente = shop.login();
    await shop.passar();
    expect(shop.server.log).toContain('situacaoCarrinhoSessaoCliente');
    expect(titles(shop)).toEqual([]);
    // Emptied so that the next check sees only calls made after the record arrived.
    shop.server.log = [];
    receberCliente();
    await shop.passar();
    expect(shop.server.log).not.toContain('situacaoCarrinhoSessaoCliente');
    expect([titles(shop).length, shop.tela()]).toEqual([1, { 7: 1 }]);
  });

  // With a 503 for the record, no keeping call may go out and the screen shows nothing. A later
  // successful reading settles the carts with exactly one such call, and product 7 comes back.
  it('are the back end’s business while the record can’t be read, and are settled later', async () => {
    const shop = openCart();
    shop.pressionar(7);
    await shop.passar();
    shop.login();
    await shop.passar();
    shop.store.dispatch(ClienteActions.getClienteFailure({ error: { status: 503, error: {} } }));
    await shop.passar();
    expect([mantidos(shop), shop.tela()]).toEqual([[], {}]);
    shop.lerCliente()();
    await shop.passar();
    expect([mantidos(shop).length, shop.tela()]).toEqual([1, { 7: 1 }]);
  });

  // The second complete login must not repeat the question. The notice about drinks comes second
  // because `openDialogManterCarrinho` awaits the decision before opening it.
  it('are not asked about twice for one login, and drinks are explained afterwards', async () => {
    const shop = openCart();
    await login(shop, {
      possui_carrinho_cliente: true,
      bebida_alcoolica_menor_idade_removida: true,
    });
    shop.login()();
    await shop.passar();
    expect(titles(shop)).toEqual(['Ver itens do carrinho antigo', 'Ok, entendi']);
  });

  // `dono` is whose cart the server's session holds when this tab reads the customer. In both
  // cases the customer's own cart, two of product 5, is shown without a question or a keeping
  // call.
  it.each([
    ['another tab', 'visitante'],
    ['an earlier visit, when the record could not be read at first', 'cliente'],
  ])('are none of this tab’s business after a login in %s', async (_, dono) => {
    const shop = openCart();
    shop.server.encher('cliente', { 5: 2 });
    shop.server.dono = dono;
    if (dono === 'cliente') {
      shop.lerCliente();
      shop.store.dispatch(ClienteActions.getClienteFailure({ error: { status: 503, error: {} } }));
    } else shop.pressionar(7);
    await shop.passar();
    shop.lerCliente()();
    await shop.passar();
    expect(shop.tela()).toEqual({ 5: 2 });

    // Reading the same customer once more must cost no request at all, hence the empty log.
    shop.server.log = [];
    shop.lerCliente()();
    await shop.passar();
    expect([titles(shop), mantidos(shop), shop.server.log]).toEqual([[], [], []]);
  });

  // A pending wallet payment blocks the decision. Known beforehand, it prevents the question;
  // arriving while the question is open, it overrules the answer "nao" and leads to the payment
  // page. Either way nothing is kept or deleted, and the customer's cart with product 5 stays on
  // screen.
  it.each([
    ['before', 0, []],
    ['while the customer decides', 1, ['/pagamento/carteira-digital']],
  ])(
    'stay two while a digital wallet may pay what was made of the old one, since %s',
    async (_, perguntas, paginas) => {
      const shop = openCart();
      shop.server.encher('cliente', { 5: 1 });
      const compra = { id: 9, compra_pagamentos: [{ id: 1, carteira_digital: true }] } as never;
      const pagar = () => {
        shop.server.compraEmProcesso = compra;
        shop.store.dispatch(getCompraEmProcessoSuccess({ compra }));
      };
      if (!perguntas) pagar();
      // The purchase turns up inside the question, after it was asked and before its answer is
      // returned.
      shop.perguntar.mockImplementation(async () => {
        pagar();
        return 'nao';
      });
      await login(shop);
      expect([titles(shop).length, visitadas(shop)]).toEqual([perguntas, paginas]);
      expect([mantidos(shop), shop.tela()]).toEqual([[], { 5: 1 }]);

      // The purchase is over and the old cart is empty, so the visitor's product 7 can take its
      // place without a further question: the count stays at 0 or 1.
      shop.server.compraEmProcesso = null;
      shop.server.encher('cliente', {});
      shop.store.dispatch(getCompraEmProcessoSuccess({ compra }));
      shop.store.dispatch(getCompraEmProcessoEmpty());
      await shop.passar();
      expect([titles(shop).length, shop.tela()]).toEqual([perguntas, { 7: 1 }]);
    },
  );

  // Only the first keeping call is refused with 500. The question is put again, and the second
  // attempt leaves product 7 alone on screen.
  it('are asked about again when the server has not done what was chosen', async () => {
    const shop = openCart();
    shop.server.encher('cliente', { 5: 1 });
    shop.perguntar.mockResolvedValue('nao');
    shop.server.viagens = { manterCarrinhoSessao: [{ recusa: { status: 500 } }] };
    await login(shop);
    expect(titles(shop)).toEqual(['Ver itens do carrinho antigo', 'Ver itens do carrinho antigo']);
    expect(shop.tela()).toEqual({ 7: 1 });
  });

  // Here the server has carried out the choice and merely its answer is missing, so repeating the
  // question would be wrong.
  it('are not asked about again when only the answer was lost', async () => {
    const shop = openCart();
    shop.server.encher('cliente', { 5: 1 });
    shop.perguntar.mockResolvedValue('nao');
    shop.server.viagens = { manterCarrinhoSessao: [{ semResposta: true }] };
    await login(shop);
    expect(titles(shop)).toEqual(['Ver itens do carrinho antigo']);
    expect(shop.tela()).toEqual({ 7: 1 });
  });

  it('are asked about again after a reload', async () => {
    localStorage['sessao-id'] = 'visita';
    const antes = openCart();
    antes.server.encher('cliente', { 5: 1 });
    // A promise that never resolves leaves the question open while the page is reloaded.
    antes.perguntar.mockReturnValue(new Promise(() => undefined));
    await login(antes);
    TestBed.resetTestingModule();

    // Stands for the page after the reload. The new shop has its own server, so both carts are
    // filled in again.
    const shop = openCart();
    shop.server.encher('cliente', { 5: 1 });
    shop.server.encher('visitante', { 7: 1 });
    shop.perguntar.mockResolvedValue('nao');
    shop.login()();
    await shop.passar();
    expect(titles(shop)).toEqual(['Ver itens do carrinho antigo']);
    expect(shop.tela()).toEqual({ 7: 1 });
    expect(localStorage).toHaveLength(1);
  });

  describe('when one is at another store', () => {
    /** The first "+" is refused for its sake, and the question answered. */
    async function pressionar(resposta: 'sim' | 'nao') {
      const shop = openCart();
      const outro = shop.server.encher('visitante', { 5: 1 }, 2);
      // The answer takes 100 ms, so both presses are made while it is outstanding. They must still
      // lead to a single question.
      shop.perguntar.mockImplementation(
        () => new Promise((resolve) => setTimeout(() => resolve(resposta), 100)),
      );
      shop.pressionar(7);
      shop.pressionar(8);
      await shop.passar();
      expect(titles(shop)).toEqual(['Ver itens do carrinho']);
      return { shop, outro, facade: TestBed.inject(CarrinhoFacade) };
    }

    it('and is deleted, everything refused goes in', async () => {
      const { shop } = await pressionar('nao');
      expect(shop.server.quantidades()).toEqual({ 7: 1, 8: 1 });
      expect(shop.tela()).toEqual({ 7: 1, 8: 1 });
    });

    // The deletion needs 3000 ms on its way, and 5000 ms are allowed to pass. Until it is done the
    // other cart still exists, which must not open the dialog anew.
    it('and takes long to be deleted, nobody is asked again', async () => {
      const shop = openCart();
      shop.server.encher('visitante', { 5: 1 }, 2);
      shop.server.viagens = { removeCarrinho: [{ ida: 3000 }] };
      shop.perguntar.mockResolvedValue('nao');
      TestBed.inject(CarrinhoFacade).getCarrinho();
      await shop.passar(5000);
      expect(titles(shop)).toEqual(['Ver itens do carrinho']);
    });

    // Choosing the old cart gives up the refused presses. Once centre 2 is selected, its cart is
    // shown and no longer counts as being elsewhere. After emptying it, products 7 and 8 must not
    // be sent again.
    it('and is kept, nothing comes back when it is emptied later', async () => {
      const { shop, outro, facade } = await pressionar('sim');
      expect(await firstValueFrom(facade.carrinhoEmOutroCD$)).toMatchObject({
        carrinho_id: outro.id,
      });
      shop.store.dispatch(setCentroDistribuicaoDoCarrinhoSuccess({ cd: cd(2) }));
      const podeComprar = firstValueFrom(TestBed.inject(CarrinhoNaoVazioGuard).canActivate());
      await shop.passar();
      expect(await podeComprar).toBe(true);
      expect(shop.tela()).toEqual({ 5: 1 });
      expect(await firstValueFrom(facade.carrinhoEmOutroCD$)).toBeNull();
      facade.removerCarrinho(outro.id);
      await shop.passar();
      expect([shop.tela(), shop.server.quantidades()]).toEqual([{}, {}]);
    });
  });

  // The failure's `error` holds a plain text and no `carrinho_id`, so `getCarrinhoEmOutroCd` gives
  // null and no question follows.
  it('are never taken for one at another store by a failure that names none', async () => {
    const shop = openCart();
    shop.server.viagens = { getCarrinho: [{ recusa: { error: { error: 'Fora do ar' } } }] };
    const facade = TestBed.inject(CarrinhoFacade);
    facade.getCarrinho();
    await shop.passar();
    expect(await firstValueFrom(facade.carrinhoEmOutroCD$)).toBeNull();
    expect(titles(shop)).toEqual([]);
  });

  // The screen is emptied at once, before any answer. When the deletion fails and the first
  // reading after it does too, the lines must return and the loading state must end.
  it('come back on screen when they could not be emptied', async () => {
    const shop = openCart();
    shop.pressionar(7);
    await shop.passar();
    shop.server.viagens = {
      removeCarrinho: [{ semResposta: true, recusa: {} }],
      getCarrinho: [{ recusa: { status: 0 } }],
    };
    shop.store.dispatch(CarrinhoActions.removeCarrinho({ carrinhoId: 1 }));
    expect(shop.tela()).toEqual({});
    await shop.passar(5000);
    expect(shop.tela()).toEqual({ 7: 1 });
    expect(await firstValueFrom(TestBed.inject(CarrinhoFacade).loading$)).toBe(false);
  });

  // The change to product 8 needs 300 ms. If the deletion overtook it, product 8 would land in a
  // cart already emptied.
  it('are emptied after the changes that are under way', async () => {
    const shop = openCart();
    shop.pressionar(7);
    await shop.passar();
    const carrinhoId = shop.server.carrinhos.get('visitante')?.id ?? 0;
    shop.server.viagens = { setItemCarrinho: [{ ida: 300 }] };
    shop.pressionar(8);
    shop.store.dispatch(CarrinhoActions.removeCarrinho({ carrinhoId }));
    await shop.passar();
    expect([shop.tela(), shop.server.quantidades()]).toEqual([{}, {}]);
  });

  // Both trips take 300 ms. At 50 and 250 ms the change cannot have arrived yet; at 400 ms a
  // deletion that waited for it is still under way. Product 9, pressed at any of these moments,
  // must survive, while both presses of 8 disappear.
  it.each([50, 250, 400])('are emptied of what was pressed before, not %i ms later', async (ms) => {
    const shop = openCart();
    shop.pressionar(7);
    await shop.passar();
    const carrinhoId = shop.server.carrinhos.get('visitante')?.id ?? 0;
    shop.server.viagens = { setItemCarrinho: [{ ida: 300 }], removeCarrinho: [{ ida: 300 }] };
    shop.pressionar(8);
    shop.pressionar(8);
    shop.store.dispatch(CarrinhoActions.removeCarrinho({ carrinhoId }));
    expect(shop.tela()).toEqual({});
    await shop.passar(ms);
    shop.pressionar(9);
    await shop.passar();
    expect([shop.tela(), shop.server.quantidades()]).toEqual([{ 9: 1 }, { 9: 1 }]);
  });

  // "O produto" in the message selects the singular title, anything else the plural. The angle
  // brackets check that the server's text is escaped before it is shown, and the lines may be
  // fetched only once.
  it.each([
    ['O produto Arroz foi <desativado>.', 'Um item foi removido do seu carrinho!'],
    ['Arroz e Café foram removidos.', 'Alguns itens foram removidos do carrinho!'],
  ])('lose what is no longer sold: %s', async (mensagem, title) => {
    const shop = openCart();
    shop.server.mensagem = mensagem;
    shop.pressionar(7);
    await shop.passar();
    expect(shop.perguntar.mock.calls).toMatchObject([[{ title }]]);
    expect(shop.perguntar.mock.calls[0][0].subTitle).not.toContain('<');
    expect(shop.server.log.filter((call) => call === 'getItensCarrinho')).toHaveLength(1);
  });

  // The same failure has two outcomes. A visitor is taken back to centre 14, where the cart is;
  // for a customer who has logged in, that cart is deleted and no centre is selected.
  it.each([
    ['goes on there after a restart', false, []],
    ['goes with a login', true, ['removeCarrinho']],
  ])('one at an autonomous store %s', async (_, entrou, removidos) => {
    const shop = openCart();
    // The spy records the call and still runs the real method.
    const select = vi.spyOn(TestBed.inject(CdFacade), 'setCentroDistribuicaoDoCarrinho');
    if (entrou) shop.login()();
    const error = { carrinho_id: 9, loja_autonoma: true, centro_distribuicao_id: 14 };
    shop.store.dispatch(
      CarrinhoActions.getCarrinhoFailure({ error: { status: 400, error: { error } } }),
    );
    await shop.passar();
    expect(select.mock.calls).toEqual(entrou ? [] : [[14]]);
    expect(shop.server.log.filter((call) => call === 'removeCarrinho')).toEqual(removidos);
  });

  it('end with the logout at an autonomous store', async () => {
    const shop = openCart();
    const carrinho = { carrinho_id: 9, quantidade: 1, loja_autonoma: true };
    shop.store.dispatch(CarrinhoActions.setCarrinho({ carrinho: carrinho as never }));
    // Runs each farewell task as the logout would; the deletion must be the first call to reach
    // the server.
    TestBed.inject(Despedida).forEach((tarefa) => tarefa().subscribe());
    await shop.passar();
    expect(shop.server.log[0]).toBe('removeCarrinho');
  });

  it.each([
    ['with goods', { 7: 1 }, {}, true],
    ['that is empty', {}, {}, '/loja'],
    ['that can’t be had', { 7: 1 }, { getCarrinho: [{ recusa: {} }] }, '/loja'],
  ])('are reviewed before a purchase: one %s', async (_, quantidades, viagens, expected) => {
    const shop = openCart();
    shop.server.encher('visitante', quantidades);
    shop.server.viagens = viagens;
    // Asked before the cart is read, so the guard has to wait for the reading instead of judging
    // the initial state.
    const answer = firstValueFrom(
      TestBed.inject(CarrinhoNaoVazioGuard).canActivate() as Observable<unknown>,
    );
    TestBed.inject(CarrinhoFacade).getCarrinho();
    await shop.passar();
    const target = await answer;
    // The guard gives true or a URL tree; the tree is turned into text to compare it with `/loja`.
    expect(target === true || TestBed.inject(Router).serializeUrl(target as never)).toBe(expected);
  });
});
