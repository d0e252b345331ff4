/*
 * Tests what happens when a link with ?cd= opens the shop: whether the customer is asked, whether
 * the centre changes and which address remains. A helper builds the shop, starts the service,
 * follows the link and lets the centres arrive late; the tests compare what it returns. The change
 * of centre itself is answered by the helper, which stands in for the effect.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { answer } from '@state/base/ask';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { SessaoService } from '@state/context/sessao/sessao.service';
import { of } from 'rxjs';
import { cd, openCart } from '../../../testing/cart-shop';
import { MigrarCdService } from './migrar-cd.service';

const { getCdsRetiradaSuccess, migrarCd, migrarCdSuccess, confirmarCd } = CentroDistribuicaoActions;

@Component({ template: '' })
class EmptyPage {}

describe('a link that names a store', () => {
  /** A visitor who returns opens an address with so many items in the cart, which has yet to be read. */
  async function abrir(
    url: string,
    itens: number,
    resposta: 'sim' | 'nao' = 'sim',
    { sessao = 's', recusa = undefined as object | undefined } = {},
  ) {
    const shop = openCart();
    shop.server.viagens = { getCarrinho: [{ volta: 500, recusa }] };
    TestBed.inject(SessaoService).setSessaoId(sessao);
    // The address on screen is checked here, so navigation has to be real.
    shop.navigate.mockRestore();
    shop.perguntar.mockResolvedValue(resposta);
    shop.server.encher('visitante', itens ? { 3: itens } : {});
    const router = TestBed.inject(Router);
    // Takes any address, so the links need no routes of their own.
    router.resetConfig([{ path: '**', component: EmptyPage }]);
    const seen: string[] = [];
    const { store } = shop;
    // Keeps the order too: the confirmation has to come after the change.
    TestBed.inject(Actions)
      .pipe(ofType(migrarCd, confirmarCd))
      .subscribe(({ type }) => seen.push(type));
    // Has to listen before the link is followed, as the service waits for the answer to migrarCd
    // before it confirms.
    TestBed.inject(Actions)
      .pipe(
        answer(migrarCd, ({ novoCd }) => {
          shop.server.mover(novoCd.id);
          return of(migrarCdSuccess({ cd: novoCd }));
        }),
      )
      .subscribe(store);

    // Started before the navigation, so the link reaches it through a router event and not as the
    // first address.
    TestBed.inject(MigrarCdService).selecionarCdViaParametro();
    void router.navigateByUrl(url);
    await shop.passar(5);
    const cds = [cd(1), { ...cd(7), limite_itens_carrinho: 10 }];
    // The centres come after the link, so the service has to wait for a list that is not empty.
    // Centre 7 takes at most 10 items.
    store.dispatch(getCdsRetiradaSuccess({ cds }));
    await shop.passar();
    return {
      address: router.url,
      asked: shop.perguntar.mock.calls.map(([{ subTitle }]) => subTitle),
      moved: seen.length > 0 && seen.join() === [migrarCd.type, confirmarCd.type].join(),
    };
  }

  // An empty cart moves without a question and 3 items need a yes. With 12 items, over the limit
  // of 10, there is a notice and no choice. Centre 1 is the current one, and 9 is not in the list.
  it.each([
    ['/home?cd=7&x=1', 0, 'sim', [], true],
    ['/home?cd=7', 3, 'sim', [/^A confirmação desta alteração/], true],
    ['/home?cd=7', 3, 'nao', [/^A confirmação desta alteração/], false],
    ['/home?cd=7', 12, 'sim', [/um limite de 10 itens/], false],
    ['/home?cd=1', 3, 'sim', [], false],
    ['/home?cd=9', 3, 'sim', [/^A Loja está inativa/], false],
  ] as const)('%s with %i items (%s)', async (url, itens, resposta, asked, moved) => {
    const result = await abrir(url, itens, resposta);
    // Just cd is taken out of the address, whether or not the centre changes; x=1 stays.
    expect(result.address).toBe(url.includes('x=1') ? '/home?x=1' : '/home');
    expect(result.asked).toEqual(asked.map((text) => expect.stringMatching(text)));
    expect(result.moved).toBe(moved);
  });

  // A cart that can't be read might hold items, so the customer is asked although the count is 0.
  // Without a session no reading is started, so the refusal never shows and the centre changes
  // unasked.
  it('asks where the cart can’t be read, and reads none without a session', async () => {
    const recusado = await abrir('/home?cd=7', 0, 'nao', { recusa: {} });
    expect([recusado.asked.length, recusado.moved]).toEqual([1, false]);
    // The helper builds a whole shop, so a second call in one test needs a fresh TestBed.
    TestBed.resetTestingModule();
    const novo = await abrir('/home?cd=7', 0, 'nao', { sessao: '', recusa: {} });
    expect([novo.asked.length, novo.moved]).toEqual([0, true]);
  });

  // The service looks for ?cd= in the address; here it reads &cd=, so the link is neither followed
  // nor shortened.
  it('counts only as the first parameter', async () => {
    expect(await abrir('/home?x=1&cd=7', 0)).toMatchObject({
      address: '/home?x=1&cd=7',
      moved: false,
    });
  });
});
