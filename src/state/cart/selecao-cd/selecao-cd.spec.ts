/*
 * Tests the gate that holds back requests to the cart until a centre is chosen or the customer has
 * logged in. Presses and actions go into a simulated shop, and the tests compare what the screen
 * shows, what reached the server and which pages were opened. The screen and the server may differ
 * on purpose: a kept product is already shown while nothing has been sent. `passar` has to run
 * between the steps, because release and navigation happen asynchronously.
 */
import { TestBed } from '@angular/core/testing';
import { NavigationEnd, Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { createAction, props } from '@ngrx/store';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import type { Subject } from 'rxjs';
import { cd, openCart } from '../../../testing/cart-shop';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { SelecaoCdFacade } from './selecao-cd.facade';

const { confirmarCd, migrarCdSuccess, getCdPorIdSuccess } = CentroDistribuicaoActions;
/**
 * Both arguments of the navigation, since it is compared with whole entries of `mock.calls`.
 */
const ESCOLHA = ['/entrega-retirada', { state: { data: { headerDesktopIsVisible: true } } }];

describe('the gate of the cart', () => {
  // A logged-in customer with an empty cart, the case in which a centre has to be chosen. The
  // calls made by the login are dropped from the log.
  const openForCustomer = async () => {
    const shop = openCart();
    shop.login()();
    await shop.passar();
    shop.server.log = [];
    return shop;
  };
  // Ends a navigation by hand. The effects compare each page with the one before, so the first
  // call alone changes nothing.
  const abrir = (pagina: string) =>
    (TestBed.inject(Router).events as Subject<unknown>).next(new NavigationEnd(1, pagina, pagina));
  const changes = ({ log }: { log: string[] }) => log.filter((call) => call.startsWith('setItem'));

  it('keeps what goes into an empty cart until the customer has chosen a store', async () => {
    const shop = await openForCustomer();
    shop.pressionar(7);
    shop.pressionar(8);
    await shop.passar();
    // Two presses, one question: the second arrives while the first is still being put to the
    // customer.
    expect(shop.navigate.mock.calls).toEqual([ESCOLHA]);
    shop.pressionar(7, 2);
    await shop.passar();
    // The later press adds 2 to the 1 that waits, so 3 goes out as one request. The screen shows
    // it before the server knows.
    expect([shop.tela(), shop.server.log]).toEqual([{ 7: 3, 8: 1 }, []]);

    // The new centre's cart is read, still empty, before these answers arrive.
    shop.server.viagens = { setItemCarrinho: [{ volta: 200 }, { volta: 200 }] };
    shop.store.dispatch(migrarCdSuccess({ cd: cd(2) }));
    shop.store.dispatch(confirmarCd());
    await shop.passar(100);
    expect(shop.tela()).toEqual({ 7: 3, 8: 1 });
    shop.pressionar(9);
    await shop.passar();
    expect(changes(shop.server)).toEqual([
      'setItemCarrinho 7=3',
      'setItemCarrinho 8=1',
      'setItemCarrinho 9=1',
    ]);
    // The second question came from the later press on 7, after the first had been put. The press
    // on 9 asks nothing more.
    expect(shop.navigate).toHaveBeenCalledTimes(2);

    // Nothing is kept any more after the release, so a repeated confirmation sends nothing.
    shop.store.dispatch(confirmarCd());
    await shop.passar();
    expect(changes(shop.server)).toHaveLength(3);
  });

  it('does not repeat what the server has refused', async () => {
    const shop = await openForCustomer();
    shop.pressionar(7);
    await shop.passar();
    shop.server.viagens = { setItemCarrinho: [{ recusa: {} }] };
    shop.store.dispatch(confirmarCd());
    await shop.passar();
    // The refused request left the store when it was released. This confirmation finds nothing to
    // send, which keeps the count at one.
    shop.store.dispatch(confirmarCd());
    await shop.passar();
    expect(changes(shop.server)).toHaveLength(1);
  });

  it.each([
    ['a cart with goods', 'cliente', {}, { 7: 1, 8: 5 }, []],
    [
      'a cart that can’t be read',
      'cliente',
      { getCarrinho: [{ recusa: {} }] },
      { 7: 1 },
      [ESCOLHA],
    ],
  ])(
    'decides for a customer when the cart is known: %s',
    async (_, dono, viagens, tela, paginas) => {
      const shop = openCart();
      shop.server.encher(dono, { 8: 5 });
      shop.server.viagens = viagens;
      // The login has begun but isn't complete until `identificar` is called, so the press on 7
      // falls in between.
      const identificar = shop.login();
      shop.pressionar(7);
      await shop.passar();
      identificar();
      // Up to here nobody knows whose cart the product belongs in, so nothing may have been sent.
      expect(changes(shop.server)).toEqual([]);
      await shop.passar();
      expect(shop.tela()).toEqual(tela);
      // A cart with goods has its centre already and asks nothing. One that can't be read counts
      // as empty, so the customer has to choose.
      expect(shop.navigate.mock.calls).toEqual(paginas);
    },
  );

  it('sends a visitor to the login, and puts the product in afterwards', async () => {
    const shop = openCart({ permitirCarrinhoAnonimo: false });
    shop.pressionar(7);
    await shop.passar();
    // Marks the kept request as having its centre. What still holds it back is the login, which
    // opens next.
    shop.store.dispatch(confirmarCd());
    await shop.passar();
    expect(shop.navigate.mock.calls).toEqual([ESCOLHA, ['/login']]);
    expect(shop.server.log).toEqual([]);

    shop.login()();
    await shop.passar();
    expect(shop.server.quantidades('cliente')).toEqual({ 7: 1 });
    expect(changes(shop.server)).toHaveLength(1);
    // The login takes back the general permission, but the mark on the request stays, so the
    // choice isn't asked for again.
    expect(shop.navigate).toHaveBeenCalledTimes(2);
  });

  it('puts in after the login what a visitor added at a store chosen before', async () => {
    const shop = openCart({ permitirCarrinhoAnonimo: false });
    // Chosen before anything is kept: the request gets its mark at the moment it is stored, not
    // through a later confirmation.
    shop.store.dispatch(confirmarCd());
    shop.pressionar(7);
    await shop.passar();
    expect(shop.navigate.mock.calls).toEqual([['/login']]);
    shop.login()();
    await shop.passar();
    expect(shop.server.quantidades('cliente')).toEqual({ 7: 1 });
  });

  it.each([
    ['a choice', true, ['/home', '/entrega-retirada', '/home']],
    ['a login', false, ['/home', '/login', '/cadastrar', '/home']],
  ])('forgets the product when the customer leaves without %s', async (_, isCliente, caminho) => {
    const shop = isCliente ? await openForCustomer() : openCart({ permitirCarrinhoAnonimo: false });
    // The visitor settles the centre first, so that only the login is left to wait for.
    if (!isCliente) shop.store.dispatch(confirmarCd());
    shop.pressionar(7);
    await shop.passar();
    const vistas = [];
    for (const pagina of caminho) {
      abrir(pagina);
      vistas.push(shop.tela()[7] ?? 0);
    }
    // The product stays on the screen up to the last page: 1, 1, 0 for the three pages of the
    // choice and 1, 1, 1, 0 for the four of the login.
    expect(vistas).toEqual([...caminho.slice(1).map(() => 1), 0]);

    // Now comes what the product had waited for. Nothing may go out, because leaving has emptied
    // the kept requests.
    shop.store.dispatch(confirmarCd());
    if (!isCliente) shop.login()();
    await shop.passar();
    expect(changes(shop.server)).toEqual([]);
  });

  it('asks nothing at an autonomous store', async () => {
    const shop = await openForCustomer();
    // The customer is logged in and the cart empty, so only the kind of centre makes the question
    // fall away.
    shop.store.dispatch(getCdPorIdSuccess({ cd: cd(1, true) }));
    shop.pressionar(7);
    await shop.passar();
    expect(shop.server.quantidades()).toEqual({ 7: 1 });
    expect(shop.navigate).not.toHaveBeenCalled();
  });

  it('asks again for the first product after the cart was emptied', async () => {
    const shop = await openForCustomer();
    shop.store.dispatch(confirmarCd());
    shop.pressionar(7);
    await shop.passar();
    expect(shop.navigate).not.toHaveBeenCalled();
    const carrinhoId = shop.server.carrinhos.get('cliente')?.id ?? 0;
    // Removing the cart takes back the permission that `confirmarCd` gave, so the next first
    // product has to ask again.
    shop.store.dispatch(CarrinhoActions.removeCarrinho({ carrinhoId }));
    await shop.passar();
    shop.pressionar(7);
    await shop.passar();
    expect(shop.navigate.mock.calls).toEqual([ESCOLHA]);
  });

  it('serves whatever else fills the cart; the latest of a kind waits', async () => {
    const shop = await openForCustomer();
    const repetir = createAction('repetir', props<{ compraId: number }>());
    const sent: number[] = [];
    // The gate takes any action with a type. Without a name both requests share one key, so number
    // 2 overwrites number 1.
    TestBed.inject(Actions)
      .pipe(ofType(repetir), TestBed.inject(SelecaoCdFacade).quandoPermitido())
      .subscribe(({ compraId }) => sent.push(compraId));
    shop.store.dispatch(repetir({ compraId: 1 }));
    shop.store.dispatch(repetir({ compraId: 2 }));
    await shop.passar();
    expect([sent, shop.navigate.mock.calls]).toEqual([[], [ESCOLHA]]);
    // Whoever answers an action with the confirmation may change the centre in the same breath.
    const escolheu = createAction('escolheu');
    TestBed.inject(Actions)
      .pipe(ofType(escolheu))
      .subscribe(() => {
        shop.store.dispatch(confirmarCd());
        // Changes the centre while the release is still pending, so the released requests are
        // worked out a second time. `auditTime` merges both into one.
        shop.store.dispatch(getCdPorIdSuccess({ cd: cd(1) }));
      });
    shop.store.dispatch(escolheu());
    await shop.passar();
    // Exactly one entry: 1 was replaced while it waited, and 2 went out once despite the two
    // changes.
    expect(sent).toEqual([2]);
  });
});
