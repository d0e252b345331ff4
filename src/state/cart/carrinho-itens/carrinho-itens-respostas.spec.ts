/*
 * Checks what the customer and analytics are told once a change of the cart has been answered or
 * refused. Each test opens its own shop, presses products or sends a list through the facade,
 * waits with passar and then reads the calls of the mocks. Where a refusal matters, it is put in
 * viagens before the press.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { openCart } from '../../../testing/cart-shop';
import { CarrinhoItensFacade } from './carrinho-itens.facade';

describe('what follows from a change of the cart', () => {
  it('is told to the customer and to analytics', async () => {
    const shop = openCart();
    const { openPageMessage } = shop.messages;
    const { addToCarrinho, removerDoCarrinho } = shop.analytics;
    shop.pressionar(7, 3);
    await shop.passar();
    expect(openPageMessage.mock.calls).toEqual([['Item adicionado ao carrinho!', 1.5]]);
    expect([addToCarrinho.mock.calls.length, removerDoCarrinho.mock.calls.length]).toEqual([1, 0]);

    // The second argument is a step, not a total: 3 and then -1 leaves 2. Going down brings no
    // second message, yet both analytics calls are made.
    shop.pressionar(7, -1);
    await shop.passar();
    expect(openPageMessage).toHaveBeenCalledOnce();
    expect(addToCarrinho).toHaveBeenCalledTimes(2);
    expect(removerDoCarrinho.mock.lastCall).toMatchObject([[{ quantidade: 2 }]]);

    // 2 less 2 is 0, so only the removal is reported and the count of additions stays at 2.
    shop.pressionar(7, -2);
    await shop.passar();
    expect(addToCarrinho).toHaveBeenCalledTimes(2);
    expect(removerDoCarrinho.mock.lastCall).toMatchObject([[{ mercadoria_id: 7 }]]);
  });

  it('is not told over the cart that the customer has opened since', async () => {
    const shop = openCart();
    const url = vi.spyOn(TestBed.inject(Router), 'url', 'get');
    shop.pressionar(7);
    // Set after the press, so the page changes between request and answer. The second press starts
    // on /carrinho itself and is told.
    url.mockReturnValue('/carrinho');
    await shop.passar();
    expect(shop.messages.openPageMessage).not.toHaveBeenCalled();
    shop.pressionar(7);
    await shop.passar();
    expect(shop.messages.openPageMessage).toHaveBeenCalledOnce();
  });

  it.each([
    ['in the body', { limiteCarrinho: true, message: 'Cheio' }],
    ['in its error', { error: { limiteCarrinho: true, message: 'Cheio' } }],
  ])('is the limit of the cart: told %s', async (_, error) => {
    const shop = openCart();
    shop.server.viagens = { setItemCarrinho: [{ recusa: { error } }] };
    shop.pressionar(7);
    await shop.passar();
    expect(shop.messages.openErrorMessage.mock.calls).toEqual([['Cheio', 2]]);
  });

  it('is an explanation when the first product can’t be had, and only then', async () => {
    const shop = openCart();
    const recusa = { error: { message: 'Produto indisponível' } };
    // The first refusal meets an empty cart, the later one a cart that holds product 8, so three
    // presses give one question.
    shop.server.viagens = { setItemCarrinho: [{ recusa }, {}, { recusa }] };
    for (const produto of [7, 8, 9]) {
      shop.pressionar(produto);
      await shop.passar();
    }
    expect(shop.perguntar.mock.calls).toMatchObject([[{ title: 'Produto Indisponível' }]]);
  });

  it('of a whole list is one header and one message', async () => {
    const shop = openCart();
    const facade = TestBed.inject(CarrinhoItensFacade);
    facade.setListaItensCarrinho([
      { mercadoria_id: 7, quantidade: 1, tipo: 1 },
      { mercadoria_id: 8, quantidade: 2, tipo: 1 },
    ]);
    await shop.passar();
    expect(shop.tela()).toEqual({ 7: 1, 8: 2 });
    // The whole log is compared, so a further read of the header or the lines would fail here.
    expect(shop.server.log).toEqual(['setListaItensCarrinho']);
    expect(shop.messages.openPageMessage.mock.calls).toEqual([
      ['Itens adicionados ao carrinho!', 1.5],
    ]);
  });

  it('of a list is a choice where the customer has a cart at another store', async () => {
    const shop = openCart();
    shop.server.encher('visitante', { 5: 1 }, 2);
    TestBed.inject(CarrinhoItensFacade).setListaItensCarrinho([
      { mercadoria_id: 7, quantidade: 1, tipo: 1 },
    ]);
    await shop.passar();
    // Without a question this destructuring throws, which fails the test as well.
    const [[pergunta]] = shop.perguntar.mock.calls;
    expect(pergunta.buttonConfirmText).toBe('Ver itens do carrinho');
  });
});
