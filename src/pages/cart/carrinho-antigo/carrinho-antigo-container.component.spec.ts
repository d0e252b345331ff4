/*
 * Tests the decision between two carts on the container class alone, with its template emptied and
 * its facades faked. `open` builds the page and returns a log of the facade commands, the dialog
 * mock and a subject that announces a failed choice. The cases press a button or ask
 * `canDeactivate`, then compare the log and the number of dialogs.
 */
import { TestBed } from '@angular/core/testing';
import { PageView } from '@core/navigation/page-view';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ManterCarrinhoService } from '@state/cart/carrinho/manter-carrinho.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { DialogService, Resposta } from '@ui/dialog/dialog.service';
import { firstValueFrom, NEVER, of, Subject } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { CarrinhoAntigoContainerComponent } from './carrinho-antigo-container.component';

/**
 * Two different ids, so the expected commands show which one was passed: the centre to switch to,
 * or the cart to remove.
 */
const emOutraLoja = { carrinho_id: 7, centro_distribuicao_id: 13 };

/**
 * By default there is no cart at another centre, the old cart has one group, and the dialog is
 * closed without an answer.
 */
function open({ outro = null as typeof emOutraLoja | null, grupos = [{}], resposta = 'fechou' }) {
  const done: string[] = [];
  // Logs a command with its id, as in "removerCarrinho 7"; without an id the trim drops the
  // trailing space.
  const tell = (name: string) => (id?: number) => done.push([name, id].join(' ').trim());
  // A subject, so that a test chooses the moment at which the choice fails.
  const escolhaFalhou$ = new Subject<void>();
  const perguntar = vi.fn(() => Promise.resolve(resposta as Resposta));
  TestBed.configureTestingModule({
    providers: [
      {
        provide: CarrinhoFacade,
        useValue: {
          itensCarrinhoAntigo$: of(grupos),
          carrinhoEmOutroCD$: of(outro),
          removeItemSuccess$: NEVER,
          escolhaFalhou$,
          manterCarrinhoCliente: tell('manterCarrinhoCliente'),
          manterCarrinhoAnonimo: tell('manterCarrinhoAnonimo'),
          removerCarrinho: tell('removerCarrinho'),
        },
      },
      {
        provide: CdFacade,
        useValue: {
          cd$: NEVER,
          todosCds$: NEVER,
          setCentroDistribuicaoDoCarrinhoSuccess$: NEVER,
          setCentroDistribuicaoDoCarrinho: tell('setCentroDistribuicaoDoCarrinho'),
        },
      },
      { provide: ManterCarrinhoService, useValue: { seguir: vi.fn() } },
      { provide: DialogService, useValue: { perguntar } },
    ],
  });
  TestBed.overrideComponent(CarrinhoAntigoContainerComponent, {
    set: { template: '', imports: [], providers: [PageView] },
  });
  const page = TestBed.createComponent(CarrinhoAntigoContainerComponent).componentInstance;
  return { done, escolhaFalhou$, page, perguntar };
}

// Whether a cart exists at another centre decides which command each button sends.
it.each([
  ['onClickManterCarrinho', null, 'manterCarrinhoCliente'],
  ['onClickManterCarrinho', emOutraLoja, 'setCentroDistribuicaoDoCarrinho 13'],
  ['onClickExcluirCarrinho', null, 'manterCarrinhoAnonimo'],
  ['onClickExcluirCarrinho', emOutraLoja, 'removerCarrinho 7'],
] as const)('%s with %j does %s, and the page may be left', async (button, outro, expected) => {
  const { done, page, perguntar } = open({ outro });
  await page[button]();
  expect(done).toEqual([expected]);
  // The press has already marked the decision as taken, so leaving asks nothing more.
  expect(await firstValueFrom(page.canDeactivate())).toBe(true);
  expect(perguntar).not.toHaveBeenCalled();
});

it.each([
  ['sim', ['manterCarrinhoCliente']],
  ['nao', ['manterCarrinhoAnonimo']],
  ['fechou', []],
])('who leaves without a decision is asked for it: "%s"', async (resposta, expected) => {
  const { done, page, perguntar } = open({ resposta });
  // The guard refuses at once and does not wait for the dialog, so the command turns up in the log
  // only later.
  expect(await firstValueFrom(page.canDeactivate())).toBe(false);
  await eventually(() => expect(done).toEqual(expected));
  expect(perguntar).toHaveBeenCalledOnce();
});

it('a decision that the server has not taken is still due', async () => {
  const { escolhaFalhou$, page, perguntar } = open({});
  await page['onClickManterCarrinho']();
  // Delivered synchronously: the decision is open again before the guard is asked.
  escolhaFalhou$.next();
  expect(await firstValueFrom(page.canDeactivate())).toBe(false);
  expect(perguntar).toHaveBeenCalledOnce();
});

it('an old cart without lines needs no decision', async () => {
  const { page, perguntar } = open({ grupos: [] });
  expect(await firstValueFrom(page.canDeactivate())).toBe(true);
  expect(perguntar).not.toHaveBeenCalled();
});
