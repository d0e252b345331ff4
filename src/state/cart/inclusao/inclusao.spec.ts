/*
 * Tests how a set of products goes into a customer's cart as one request through
 * `InclusaoService`. `abrir` opens a simulated shop, runs the service's operator on each `incluir`
 * action and sends the resulting actions back into the store. A test then adjusts `resposta`,
 * dispatches `incluir`, lets time go by with `passar`, and reads the server's log, the dialog
 * titles and the messages. The log is emptied after the login, so that it holds only what the test
 * itself sets off.
 */
import { TestBed } from '@angular/core/testing';
import { RETRY_PAUSE } from '@core/failures/patience';
import type { ItemNaoAtualizado, ResultadoInclusaoCarrinho } from '@core/records/carrinho';
import { Actions, ofType } from '@ngrx/effects';
import { createAction, props } from '@ngrx/store';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { DialogConfig } from '@ui/dialog/dialog.service';
import { defer, map, of, timer } from 'rxjs';
import { openCart } from '../../../testing/cart-shop';
import { InclusaoService } from './inclusao.service';

const incluir = createAction('incluir', props<{ id: number }>());
const success = createAction('incluiu');
const failure = createAction('não incluiu');
const FINALIZAR = 'Itens adicionados ao carrinho!';
/**
 * One number serves as both line id and product id, so that a test can name a line by its product.
 */
const linha = (mercadoria_id: number) => ({ item_id: mercadoria_id, mercadoria_id, quantidade: 1 });
const falta = (produto_id: number) => ({ mercadoria: { produto_id }, quantidade: 1 });

/** Product 8 is in a customer's cart; a set of products is put in beside it. */
async function abrir({ vazio = false } = {}) {
  const shop = openCart();
  if (!vazio) shop.server.encher('cliente', { 8: 1 });
  shop.login()();
  await shop.passar();
  shop.server.log = [];
  // Tests change this object in place. The request reads it afresh at each subscription, so a
  // second attempt can end differently from the first.
  const resposta = {
    erro: 0,
    entrou: false,
    faltam: [] as unknown[],
    incluidos: [linha(7)] as unknown[],
  };
  const request = (_filialId: number, _cdId: number, { id }: ReturnType<typeof incluir>) =>
    defer(() => {
      // Logged inside `defer`, so an entry stands for a request that was really subscribed to, not
      // merely built.
      shop.server.log.push(`incluir ${id}`);
      const { erro, entrou, faltam: itemNaoAtualizados, incluidos: itemAtualizado } = resposta;
      // The set enters the cart before the outcome is decided. Together with `erro` this plays a
      // request that worked but whose answer got lost.
      if (entrou) shop.server.encher('cliente', { 7: 1, 8: 1 });
      const data = { itemAtualizado, itemNaoAtualizados } as unknown as ResultadoInclusaoCarrinho;
      return timer(100).pipe(
        map(() => {
          // `erro` is the status plus one, so that 0 can mean success: 1 throws status 0, a lost
          // answer, and 401 throws status 400.
          if (erro) throw { status: erro - 1, error: {} };
          return { success: true, data };
        }),
      );
    });
  const fins: string[] = [];
  TestBed.inject(Actions)
    .pipe(
      ofType(incluir),
      TestBed.inject(InclusaoService).incluir({
        request,
        // The set that is asked for: 7 and 9. With `entrou` the cart holds 7 and 8, which leaves 9
        // missing.
        produtos: () => of([falta(7), falta(9)] as ItemNaoAtualizado[]),
        success: () => success(),
        failure: () => failure(),
        nome: 'itens',
      }),
    )
    .subscribe((action) => {
      // The outcome has to reach the store as well, or whatever reacts to `success` and `failure`
      // would not hear of it.
      shop.store.dispatch(action);
      fins.push(action.type);
    });
  const titulos = () => shop.perguntar.mock.calls.map(([{ title }]) => title);
  return { ...shop, resposta, fins, titulos };
}

describe('a whole set goes into the cart', () => {
  it('alone, once, and with the way to the checkout at its end', async () => {
    const { store, server, pressionar, passar, titulos, navigate, analytics } = await abrir();
    pressionar(8);
    store.dispatch(incluir({ id: 1 }));
    // Comes while the first is still under way and must not lead to a second request.
    store.dispatch(incluir({ id: 1 }));
    await passar();
    const mudancas = server.log.filter((chamada) => /^(set|incluir)/.test(chamada));
    // The press on 8 goes out first, raising 1 to 2, and the set follows: the two changes keep
    // their order.
    expect(mudancas).toEqual(['setItemCarrinho 8=2', 'incluir 1']);
    expect(server.log.slice(-3)).toContain('getItensCarrinho');
    expect(titulos()).toEqual([FINALIZAR]);
    expect(navigate).toHaveBeenLastCalledWith('/carrinho');
    expect(analytics.addToCarrinho).toHaveBeenLastCalledWith(
      expect.objectContaining({ mercadoria_id: 7 }),
    );
    // Once the first has ended, the same set may go in again, which makes two requests in all.
    store.dispatch(incluir({ id: 1 }));
    await passar();
    expect(server.log.filter((chamada) => chamada === 'incluir 1')).toHaveLength(2);
  });

  it('once a store is chosen for an empty cart, and then only the latest', async () => {
    const { store, server, passar, navigate } = await abrir({ vazio: true });
    store.dispatch(incluir({ id: 1 }));
    await passar();
    store.dispatch(incluir({ id: 2 }));
    await passar();
    // Nothing has reached the server, and the customer has been sent to choose a centre.
    expect([server.log, navigate.mock.calls[0][0]]).toEqual([[], '/entrega-retirada']);
    store.dispatch(CentroDistribuicaoActions.confirmarCd());
    await passar();
    // The second request took the place of the first while both waited, so the confirmation sends
    // out only `incluir 2`.
    expect(server.log.filter((chamada) => chamada.startsWith('incluir'))).toEqual(['incluir 2']);
  });

  it.each([
    ['declines substitutes', 'nao', [linha(7)], ['Produto Indisponível', FINALIZAR]],
    ['declines, and nothing else went in', 'nao', [], ['Produto Indisponível']],
    ['just leaves', 'fechou', [linha(7)], ['Produto Indisponível', FINALIZAR]],
  ] as const)('a customer who %s', async (_, resposta, incluidos, esperados) => {
    const shop = await abrir();
    Object.assign(shop.resposta, { faltam: [falta(9)], incluidos });
    // Only the question about substitutes gets the row's answer. The closing dialog is always just
    // closed, so that it leads nowhere.
    shop.perguntar.mockImplementation(({ title }: DialogConfig) =>
      Promise.resolve(title === FINALIZAR ? 'fechou' : resposta),
    );
    shop.store.dispatch(incluir({ id: 1 }));
    await shop.passar();
    // Where `incluidos` is empty, the closing dialog must stay away, as nothing went in that could
    // be paid for.
    expect(shop.titulos()).toEqual(esperados);
  });

  it.each([
    ['a refusal', 400, false],
    ['a lost answer', 0, true],
  ])('tells of %s, and reads the cart where it may have changed', async (_, status, relido) => {
    const { store, server, resposta, fins, messages, passar, titulos } = await abrir();
    resposta.erro = status + 1;
    store.dispatch(incluir({ id: 1 }));
    await passar();
    expect(fins.at(-1)).toBe(failure.type);
    // Leaves room for a retry, so that the single message below also rules out a second one after
    // the pause.
    await passar(RETRY_PAUSE);
    expect(messages.openErrorMessage).toHaveBeenCalledTimes(1);
    // A 400 is an answer: the cart is as it was. Status 0 leaves open whether the set went in, so
    // the cart has to be read.
    expect(server.log.includes('getItensCarrinho')).toBe(relido);
    expect(titulos()).toEqual([]);
    // A failure must not end the stream or leave the set marked as under way: the next attempt has
    // to succeed.
    resposta.erro = 0;
    store.dispatch(incluir({ id: 1 }));
    await passar();
    expect(titulos()).toEqual([FINALIZAR]);
  });

  it('and is told of after a lost answer, too, with what is missing', async () => {
    const shop = await abrir();
    Object.assign(shop.resposta, { erro: 1, entrou: true });
    shop.perguntar.mockResolvedValue('nao');
    shop.store.dispatch(incluir({ id: 1 }));
    await shop.passar();
    // The cart read afterwards holds 7 but not 9, so the lost answer counts as a partial success,
    // without an error message.
    expect(shop.titulos()).toEqual(['Produto Indisponível', FINALIZAR]);
    expect(shop.messages.openErrorMessage).not.toHaveBeenCalled();
  });

  it('but is not taken for what the customer adds after a lost request', async () => {
    const shop = await abrir();
    shop.resposta.erro = 1;
    // The reading after the lost request gets no answer either, so it stays unknown whether the
    // set went in.
    shop.server.viagens = { getCarrinho: [{ semResposta: true }] };
    shop.store.dispatch(incluir({ id: 1 }));
    await shop.passar(200);
    shop.pressionar(7);
    await shop.passar(200);
    // The press on 7 is held back while the cart is unknown.
    expect(shop.server.quantidades()).toEqual({ 8: 1 });

    // A further press reads the cart at once.
    shop.store.dispatch(incluir({ id: 1 }));
    expect(shop.messages.openInfoMessage).toHaveBeenCalledTimes(2);
    await shop.passar(200);
    // This 7 comes from the customer's own press. Taking it for the set would open the dialogs,
    // which the next line rules out.
    expect(shop.server.quantidades()).toEqual({ 7: 1, 8: 1 });
    expect(shop.titulos()).toEqual([]);
    expect(shop.messages.openErrorMessage).toHaveBeenCalledOnce();
    // The second dispatch led to a reading of the cart, not to another request for the set.
    expect(shop.server.log.filter((chamada) => chamada === 'incluir 1')).toHaveLength(1);
  });
});
