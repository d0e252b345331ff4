import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { answer } from '@state/base/ask';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { of } from 'rxjs';
import { cd, openCart } from '../../../testing/cart-shop';
import { MigrarCdService } from './migrar-cd.service';

const { getCdsRetiradaSuccess, migrarCd, migrarCdSuccess, confirmarCd } = CentroDistribuicaoActions;

@Component({ template: '' })
class EmptyPage {}

describe('a link that names a store', () => {
  afterEach(() => vi.useRealTimers());

  /** Opens an address with so many items in the cart; centres 1 (in use) and 7 exist. */
  async function abrir(url: string, itens: number, resposta: 'sim' | 'nao' = 'sim') {
    const shop = openCart();
    shop.navigate.mockRestore();
    shop.perguntar.mockResolvedValue(resposta);
    shop.server.encher('visitante', itens ? { 3: itens } : {});
    const router = TestBed.inject(Router);
    router.resetConfig([{ path: '**', component: EmptyPage }]);
    const seen: string[] = [];
    const { store } = shop;
    TestBed.inject(Actions)
      .pipe(ofType(migrarCd, confirmarCd))
      .subscribe(({ type }) => seen.push(type));
    TestBed.inject(Actions)
      .pipe(
        answer(migrarCd, ({ novoCd }) => {
          shop.server.mover(novoCd.id);
          return of(migrarCdSuccess({ cd: novoCd }));
        }),
      )
      .subscribe(store);

    TestBed.inject(MigrarCdService).selecionarCdViaParametro();
    store.dispatch(CarrinhoActions.getCarrinho({ enviaGa4: false }));
    void router.navigateByUrl(url);
    await shop.passar(5);
    const cds = [cd(1), { ...cd(7), limite_itens_carrinho: 10 }];
    store.dispatch(getCdsRetiradaSuccess({ cds }));
    await shop.passar();
    return {
      address: router.url,
      asked: shop.perguntar.mock.calls.map(([{ subTitle }]) => subTitle),
      moved: seen.length > 0 && seen.join() === [migrarCd.type, confirmarCd.type].join(),
    };
  }

  it.each([
    ['/home?cd=7&x=1', 0, 'sim', [], true],
    ['/home?cd=7', 3, 'sim', [/^A confirmação desta alteração/], true],
    ['/home?cd=7', 3, 'nao', [/^A confirmação desta alteração/], false],
    ['/home?cd=7', 12, 'sim', [/um limite de 10 itens/], false],
    ['/home?cd=1', 3, 'sim', [], false],
    ['/home?cd=9', 3, 'sim', [/^A Loja está inativa/], false],
  ] as const)('%s with %i items (%s)', async (url, itens, resposta, asked, moved) => {
    const result = await abrir(url, itens, resposta);
    expect(result.address).toBe(url.includes('x=1') ? '/home?x=1' : '/home');
    expect(result.asked).toEqual(asked.map((text) => expect.stringMatching(text)));
    expect(result.moved).toBe(moved);
  });

  it('counts only as the first parameter', async () => {
    expect(await abrir('/home?x=1&cd=7', 0)).toMatchObject({
      address: '/home?x=1&cd=7',
      moved: false,
    });
  });
});
