/*
 * Runs action sequences through the real reducer and reads the outcome directly or through the
 * selectors, without a store. `after` folds the actions into a state, and `select` wraps that
 * state under its feature key so that a selector accepts it. The cases cover what survives a
 * second read, what ends a purchase, and how failures and missing values are recorded.
 */
import { HttpErrorResponse } from '@angular/common/http';
import type { CompraEmProcesso, Portador } from '@core/records/compra';
import { Action } from '@ngrx/store';
import { ClienteActions } from '../cliente/cliente.actions';
import { CompraEmProcessoActions as Actions } from './compra-em-processo.actions';
import {
  COMPRA_EM_PROCESSO_KEY,
  CompraEmProcessoState,
  compraEmProcessoReducer,
} from './compra-em-processo.reducer';
import { CompraEmProcessoSelectors as selectors } from './compra-em-processo.selectors';

const compra = (id: number, more: Partial<CompraEmProcesso> = {}) =>
  ({ id, valor_final: 100, ...more }) as CompraEmProcesso;
const pedido = { id: 1, compra_status_id: 2, efetuar_pagamento: false } as const;
const portador = { cc_holder: 'ANA' } as Portador;
const failure = (body: unknown) => new HttpErrorResponse({ status: 400, error: body });

const emProcesso = Actions.getCompraEmProcessoSuccess({ compra: compra(1) });

/**
 * Starting from `undefined` makes the reducer fall back on its own initial state, so each call
 * begins afresh and the order of the arguments is the history.
 */
const after = (...actions: Action[]) =>
  actions.reduce<CompraEmProcessoState>(
    compraEmProcessoReducer,
    undefined as unknown as CompraEmProcessoState,
  );
const select = <T>(
  selector: (state: { [COMPRA_EM_PROCESSO_KEY]: CompraEmProcessoState }) => T,
  ...actions: Action[]
) => selector({ [COMPRA_EM_PROCESSO_KEY]: after(...actions) });

describe('the state of the purchase in progress', () => {
  it('keeps the card and the cashback when the same purchase is read again', () => {
    // The second read carries neither card nor cashback. The upsert merges it into purchase 1, so
    // `valor_final` goes from 100 to 90 and the two additions remain.
    const read = select(
      selectors.getCompraEmProcesso,
      emProcesso,
      Actions.setPortador({ portador }),
      Actions.setCashbackSuccess({ valorCashback: 12.5 }),
      Actions.getCompraEmProcessoSuccess({ compra: compra(1, { valor_final: 90 }) }),
    );
    expect(read).toEqual({ id: 1, valor_final: 90, portador, valor_cashback: 12.5 });
  });

  // Looking at order 2 leaves purchase 1 in place, and does not make order 2 the purchase in
  // progress when there is none.
  it.each([
    [
      'an order that is looked at',
      [emProcesso, Actions.getCompraViewSuccess({ compra: compra(2) })],
      1,
    ],
    [
      'an order without a purchase',
      [Actions.getCompraViewSuccess({ compra: compra(2) })],
      undefined,
    ],
    ['an empty answer', [emProcesso, Actions.getCompraEmProcessoEmpty()], undefined],
    ['a reset', [emProcesso, Actions.resetCompraEmProcesso()], undefined],
    ['a login', [emProcesso, ClienteActions.loginSuccess({ token: 'abc' })], undefined],
    ['a card without a purchase', [Actions.setPortador({ portador })], undefined],
  ])('holds the right purchase after %s', (_, actions, id) => {
    // The selector gives null without a purchase, which `?.id` turns into the `undefined` of the
    // table.
    expect(select(selectors.getCompraEmProcesso, ...actions)?.id).toBe(id);
  });

  it('never holds cashback below 0', () => {
    const setCashback = Actions.setCashbackSuccess({ valorCashback: -5 });
    expect(select(selectors.getCashbackUtilizadoCompraEmProcesso, emProcesso, setCashback)).toBe(0);
  });

  it.each([
    ['the text of the store', { error: 'Carrinho vazio' }, 'Carrinho vazio'],
    ['words for a failure without one', null, 'A requisição não pode ser concluida.'],
  ])('of a failure keeps %s', (_, body, error) => {
    expect(after(Actions.criarCompraFailure({ error: failure(body) }))).toMatchObject({
      status: 'error',
      error,
    });
  });

  it('goes on without a service fee that can’t be had', () => {
    // The failure text is kept although the status is a success, so a missing fee does not block
    // the purchase.
    expect(after(Actions.getTaxaServicoFailure({ error: failure({ error: 'x' }) }))).toMatchObject({
      taxaServico: { valor_taxa: null, mensagem: '' },
      status: 'success',
      error: 'x',
    });
  });

  it.each([
    ['abc', 'abc'],
    [undefined, null],
  ])('tells the advertisers %s of an order', (adwords, expected) => {
    // A missing `adwords` has to become null, as does the `current_date` that this action leaves
    // out.
    const sent = Actions.finalizarCompraSuccess({ pedido: { ...pedido, adwords }, id: 1 });
    expect(after(sent)).toMatchObject({ gAdWords: expected, current_date: null });
  });
});
