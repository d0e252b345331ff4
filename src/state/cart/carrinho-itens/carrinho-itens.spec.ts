/*
 * Runs changes to cart items against a simulated shop and compares what the customer sees with
 * what the server holds. A test opens its own shop, may fill the server's cart or set the course
 * of coming requests, presses, and lets time pass with `passar`. What is expected before the next
 * `passar` has to hold without an answer. `viagens` has to be set before the press whose request
 * it is meant for. The last test mixes all of this at random and asks only that both sides agree
 * in the end.
 */
import { TestBed } from '@angular/core/testing';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { firstValueFrom } from 'rxjs';
import { cd, openCart } from '../../../testing/cart-shop';
import { seeded } from '../../../testing/seeded';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { CarrinhoFacade } from '../carrinho/carrinho.facade';
import { CarrinhoItensActions } from './carrinho-itens.actions';
import { CarrinhoItensFacade } from './carrinho-itens.facade';

/**
 * Leaves out the reads, so that a test can state what was sent without listing what was looked up
 * afterwards: 'setItemCarrinho 7=1' stays, 'getCarrinho' goes.
 */
const changes = ({ log }: { log: string[] }) =>
  log.filter((call) => /^(setItem|removeItem)/.test(call));

describe('a press on "+"', () => {
  it('shows at once and takes three requests', async () => {
    const shop = openCart();
    shop.pressionar(7);
    // No time has passed yet, so this quantity can only come from the press itself.
    expect(shop.tela()).toEqual({ 7: 1 });
    await shop.passar();
    expect(shop.tela()).toEqual({ 7: 1 });
    expect(shop.server.quantidades()).toEqual({ 7: 1 });
    // The whole log is compared, in order: a second write or one more read would fail here.
    expect(shop.server.log).toEqual([
      'setItemCarrinho 7=1',
      'getCarrinho',
      'verificaItensDesativados',
    ]);
  });

  it('counts for each product, however quickly others follow', async () => {
    const shop = openCart();
    // The first answer takes 500 to come back and the second 50, so the one about 8 can overtake
    // the one about 7. Neither may undo the other's line.
    shop.server.viagens = { setItemCarrinho: [{ volta: 500 }, { volta: 50 }] };
    shop.pressionar(7);
    await shop.passar(5);
    shop.pressionar(8);
    expect(shop.tela()).toEqual({ 7: 1, 8: 1 });
    await shop.passar();
    expect(shop.tela()).toEqual({ 7: 1, 8: 1 });
    expect(shop.server.quantidades()).toEqual({ 7: 1, 8: 1 });
  });

  it('waits for the answer to the press before, and only the newest goes out', async () => {
    const shop = openCart();
    for (let i = 0; i < 5; i++) shop.pressionar(7);
    expect(shop.tela()).toEqual({ 7: 5 });
    await shop.passar();
    // The first press leaves as 1 and the other four wait for its answer. Each request carries the
    // quantity wanted, not a step, so 2, 3 and 4 can be skipped and 5 alone is sent.
    expect(changes(shop.server)).toEqual(['setItemCarrinho 7=1', 'setItemCarrinho 7=5']);
    expect(shop.tela()).toEqual({ 7: 5 });
  });

  it.each([
    [
      'another device has put in while the customer was elsewhere',
      60_000,
      () => document.dispatchEvent(new Event('visibilitychange')),
    ],
    [
      'another tab has put in',
      1000,
      () => dispatchEvent(new StorageEvent('storage', { key: 'carrinho-mudou', newValue: 'x' })),
    ],
  ])('adds to what %s', async (_, ms, avisar) => {
    const shop = openCart();
    shop.pressionar(7, 2);
    await shop.passar(ms);
    // The server goes from 2 to 9 without this tab's doing. The press right after the signal has
    // to end at 9 + 1 = 10; counting from the 2 still known here would write 3 over the other
    // device's items.
    shop.server.encher('visitante', { 7: 9 });
    avisar();
    shop.pressionar(7);
    await shop.passar();
    expect([shop.tela(), shop.server.quantidades()]).toEqual([{ 7: 10 }, { 7: 10 }]);
  });

  it('can be taken back before the server has answered', async () => {
    const shop = openCart();
    shop.pressionar(7);
    shop.pressionar(7, -1);
    expect(shop.tela()).toEqual({});
    await shop.passar();
    // The removal names 101, the line's own number, and not product 7. That number isn't known
    // before the first write is answered, so the removal can't leave earlier.
    expect(changes(shop.server)).toEqual(['setItemCarrinho 7=1', 'removeItemCarrinho 101']);
    expect([shop.tela(), shop.server.quantidades()]).toEqual([{}, {}]);

    shop.pressionar(8);
    shop.server.viagens = { setItemCarrinho: [{ recusa: {} }] };
    // Product 9 gets one press up and two down, with a refusal on the way. Just the agreement of
    // both sides is checked, not a fixed quantity.
    shop.pressionar(9);
    shop.pressionar(9, -1);
    shop.pressionar(9, -1);
    await shop.passar();
    expect(shop.tela()).toEqual(shop.server.quantidades());
  });

  it('leaves the server’s quantity when it is refused, and the next one counts from there', async () => {
    const shop = openCart();
    shop.server.encher('visitante', { 7: 2 });
    shop.store.dispatch(CarrinhoActions.getAllCarrinho());
    await shop.passar();
    shop.server.viagens = { setItemCarrinho: [{ recusa: {} }] };
    shop.pressionar(7);
    expect(shop.tela()).toEqual({ 7: 3 });
    await shop.passar();
    // The refused 3 falls back to the server's 2, and the next press sends 2 + 1 = 3. Counting on
    // from the refused quantity would send 4.
    expect(shop.tela()).toEqual({ 7: 2 });
    shop.pressionar(7);
    await shop.passar();
    expect(shop.server.quantidades()).toEqual({ 7: 3 });
  });

  it('that gets no answer is looked up until the server can be reached', async () => {
    const shop = openCart();
    shop.server.viagens = {
      setItemCarrinho: [{ semResposta: true }],
      getCarrinho: [{ semResposta: true }],
    };
    shop.pressionar(7);
    await shop.passar(100);
    // Without an answer the press isn't shown as if it had succeeded; the line comes back once a
    // later read finds it.
    expect(shop.tela()).toEqual({});
    await shop.passar(5000);
    expect(shop.tela()).toEqual({ 7: 1 });
    // The count is taken after the cart has been read, and a minute later it must be the same: the
    // asking ends with the first good answer.
    const calls = shop.server.log.length;
    await shop.passar(60_000);
    expect(shop.server.log).toHaveLength(calls);
  });

  it('counts at the tab bar, too, when the number had no answer at first', async () => {
    const shop = openCart();
    shop.server.encher('visitante', { 7: 2 });
    const lost = { semResposta: true };
    shop.server.viagens = { getCarrinho: [lost, lost] };
    shop.store.dispatch(CarrinhoActions.getCarrinho({ enviaGa4: false }));
    await shop.passar(8000);
    expect(shop.tela()).toEqual({ 7: 2 });
    // A function, because `firstValueFrom` takes the value of the moment and the number is looked
    // at twice.
    const numero = () => firstValueFrom(TestBed.inject(CarrinhoFacade).qtdItensCarrinho$);
    shop.server.viagens = { getCarrinho: [lost] };
    shop.pressionar(7);
    await shop.passar(4000);
    expect(await numero()).toBe(3);
    // Changed elsewhere; the lines alone can be read.
    shop.server.encher('visitante', { 7: 5 });
    shop.server.viagens = { getCarrinho: [lost] };
    shop.store.dispatch(CarrinhoActions.getAllCarrinho());
    await shop.passar(4000);
    expect(await numero()).toBe(5);
  });

  it('is not hidden by lines that were read before it', async () => {
    const shop = openCart();
    shop.server.encher('visitante', { 7: 1, 8: 1 });
    shop.store.dispatch(CarrinhoActions.getAllCarrinho());
    await shop.passar();
    // The lines are asked for at 0 and come back after 300, with 7 still at 1, while 7 is pressed
    // at 50 and 8 at 150. At 650 the write for 8 is still out, as its answer takes 1000. The old
    // lines may lower neither of the two.
    shop.server.viagens = { getItensCarrinho: [{ volta: 300 }] };
    shop.store.dispatch(CarrinhoItensActions.getItensCarrinho());
    await shop.passar(50);
    shop.pressionar(7);
    await shop.passar(100);
    shop.server.viagens = { setItemCarrinho: [{ volta: 1000 }] };
    shop.pressionar(8);
    await shop.passar(500);
    expect(shop.tela()).toEqual({ 7: 2, 8: 2 });
    await shop.passar();
    expect(shop.tela()).toEqual({ 7: 2, 8: 2 });
  });

  it('never hits another line that has the number of the product', async () => {
    const shop = openCart();
    const [linha] = shop.server.encher('visitante', { 7: 4 }).linhas;
    shop.store.dispatch(CarrinhoActions.getAllCarrinho());
    await shop.passar();
    // The number of product 7's line is used here as a product of its own. A search by line number
    // alone would raise 7 to 5 instead of adding a new line.
    shop.pressionar(linha.item_id);
    expect(shop.tela()).toEqual({ 7: 4, [linha.item_id]: 1 });
    shop.pressionar(linha.item_id, -1);
    expect(shop.tela()).toEqual({ 7: 4 });
    await shop.passar();
    expect(shop.server.quantidades()).toEqual({ 7: 4 });
  });

  it('follows the customer to another store', async () => {
    const shop = openCart();
    shop.server.encher('visitante', { 7: 1 });
    shop.store.dispatch(CarrinhoActions.getAllCarrinho());
    await shop.passar();
    shop.store.dispatch(CentroDistribuicaoActions.migrarCd({ cdAtualId: 1, novoCd: cd(2) }));
    shop.server.mover(2);
    // Pressed between the start and the end of the change of centre. If a request to centre 1
    // fails, `naLoja` holds the failure until the change is over and then sends to centre 2.
    shop.pressionar(7);
    await shop.passar(100);
    shop.store.dispatch(CentroDistribuicaoActions.migrarCdSuccess({ cd: cd(2) }));
    await shop.passar();
    expect(shop.server.quantidades()).toEqual({ 7: 2 });
    expect(shop.tela()).toEqual({ 7: 2 });
    expect(shop.perguntar).not.toHaveBeenCalled();
  });

  it('belongs to the customer who logs in before the answer', async () => {
    const shop = openCart();
    shop.server.viagens = { setItemCarrinho: [{ ida: 200, volta: 200 }, { ida: 200 }] };
    shop.pressionar(7);
    shop.pressionar(9);
    await shop.passar(10);
    // `login` begins the login and returns the function that completes it, so the next two presses
    // fall in between. The first writes need 200 to reach the server and are still under way.
    const identificar = shop.login();
    shop.pressionar(7);
    shop.pressionar(8);
    await shop.passar(50);
    identificar();
    await shop.passar();
    expect(shop.server.quantidades('cliente')).toEqual({ 7: 2, 8: 1, 9: 1 });
    expect(shop.tela()).toEqual({ 7: 2, 8: 1, 9: 1 });
  });

  it('of a customer who has left changes nothing for the next', async () => {
    const shop = openCart();
    shop.pressionar(7);
    await shop.passar(5);
    // An answer that arrives after this must not bring product 7 back to the screen.
    shop.store.dispatch(ClienteActions.logoutSuccess({}));
    await shop.passar(20);
    expect(shop.tela()).toEqual({});
  });

  it('gives a new index entry to its own product only', async () => {
    const shop = openCart();
    shop.server.encher('visitante', { 7: 1, 8: 1 });
    shop.store.dispatch(CarrinhoActions.getAllCarrinho());
    await shop.passar();
    const before = shop.indice();
    shop.store.dispatch(CarrinhoItensActions.getItensCarrinho());
    await shop.passar();
    // `toBe` and not `toEqual`: a fresh copy with the same content would redraw every card. The
    // same lines read again have to give the very same index.
    expect(shop.indice()).toBe(before);
    shop.pressionar(7);
    expect(shop.indice()[7]).not.toBe(before[7]);
    expect(shop.indice()[8]).toBe(before[8]);
  });

  it('that is refused while the store was to change is told of once that has failed', async () => {
    const shop = openCart();
    shop.store.dispatch(CentroDistribuicaoActions.migrarCd({ cdAtualId: 1, novoCd: cd(2) }));
    shop.server.viagens = { setItemCarrinho: [{}, { recusa: {} }] };
    for (let i = 0; i < 3; i++) shop.pressionar(7);
    await shop.passar();
    const error = { status: 400, error: null };
    // The centre stays the same, so the refusal held back meanwhile is now passed on instead of
    // the request being repeated: the screen returns from 3 to 1, and no third write goes out.
    shop.store.dispatch(CentroDistribuicaoActions.migrarCdFailure({ error }));
    await shop.passar();
    expect([shop.tela(), shop.server.quantidades()]).toEqual([{ 7: 1 }, { 7: 1 }]);
    expect(changes(shop.server)).toEqual(['setItemCarrinho 7=1', 'setItemCarrinho 7=3']);
  });

  it.each([8, 12, 18, 27])(
    'ends, after any number of them, with screen and server in agreement (%i)',
    async (seed) => {
      // A fixed seed repeats the same run. One more or one fewer call of `random` shifts all that
      // follow it.
      const random = seeded(seed * 20240507);
      const shop = openCart();
      const { server } = shop;
      const facade = TestBed.inject(CarrinhoItensFacade);
      shop.perguntar.mockResolvedValue('nao');
      server.viagem = (nome) => ({
        ida: random(400),
        volta: random(400),
        recusa: nome === 'setItemCarrinho' && random(10) === 0 ? {} : undefined,
        semResposta: random(12) === 0,
      });
      for (let i = 0; i < 300; i++) {
        const mercadoria_id = 1 + random(5);
        const passo = shop.tela()[mercadoria_id] && random(3) === 0 ? -1 : 1;
        shop.pressionar(mercadoria_id, passo);
        if (random(40) === 0) shop.store.dispatch(CarrinhoActions.getAllCarrinho());
        if (random(40) === 0) {
          // Not awaited, so that this change overlaps with the presses.
          void facade.setListaItensCarrinho([
            { mercadoria_id, quantidade: 1 + random(5), tipo: 1 },
          ]);
        }
        const carrinhoId = server.carrinhos.get(server.dono)?.id;
        // The cart is removed in the first 100 rounds only, which leaves 200 rounds to fill it
        // again.
        if (carrinhoId && i < 100 && random(40) === 0) {
          shop.store.dispatch(CarrinhoActions.removeCarrinho({ carrinhoId }));
        }
        if (i === 150) shop.login()();
        await shop.passar(random(300));
      }
      // From here on nothing is refused or lost; otherwise there would be no settled state to
      // compare.
      server.viagem = () => ({});
      await shop.passar(20_000);
      expect(shop.tela()).toEqual(server.quantidades());
      // Two empty carts would agree as well and prove nothing.
      expect(Object.keys(shop.tela())).not.toHaveLength(0);
      expect(server.quantidades('visitante')).toEqual({});
    },
  );
});
