/*
 * Runs the telesales flow against a simulated shop: requests are caught and answered by hand, then
 * the facade's streams, the device storage and the navigation are checked. The cases cover a
 * session restored from the device, the way from the operator's login through one customer to the
 * next, and a customer login that is refused.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { openShop } from '../../../testing/customer-shop';
import { ClienteFacade } from '../cliente/cliente.facade';
import { TelevendasFacade } from './televendas.facade';

describe('telesales', () => {
  let shop: ReturnType<typeof openShop>;
  let televendas: TelevendasFacade;

  // The storage is filled before the shop opens and the facade is injected, so that code reading
  // it at the start finds the entries.
  function open(stored: Record<string, string> = {}) {
    Object.entries(stored).forEach(([key, text]) => localStorage.setItem(key, text));
    shop = openShop();
    televendas = TestBed.inject(TelevendasFacade);
  }

  // Both halves are needed: a token alone, an operator alone, or a token with an empty operator
  // object does not count as an operator at work.
  it.each([
    [{ 'operador-token': 'op' }, false],
    [{ 'operador-token': 'op', operador: '{}' }, false],
    [{ operador: '{"id":1}' }, false],
    [{ 'operador-token': 'op', operador: '{"id":1}' }, true],
  ])('with %j stored, an operator is at work: %s', async (stored, expected) => {
    open(stored as Record<string, string>);
    expect(televendas.isTelevendas).toBe(expected);
    // Only the last row reads the streams. With no operator stored, `operador$` emits nothing and
    // `firstValueFrom` would wait for ever.
    if (expected) {
      expect(await firstValueFrom(televendas.token$)).toBe('op');
      expect(await firstValueFrom(televendas.operador$)).toEqual({ id: 1 });
    }
  });

  it('go from the operator’s login to a customer and on to the next one', async () => {
    open();
    televendas.logar('op', 'x');
    shop.answer('/operador/logar', { data: { token: 'op', operador: { id: 1 } } });
    expect(televendas.isTelevendas).toBe(true);
    expect(shop.navigate.mock.calls).toEqual([['/', { replaceUrl: true }]]);

    televendas.getClienteTelevendas('ana');
    shop.answer('/buscas/listar-clientes?term=ana', { clientes: [{ id: 10 }] });
    expect(await firstValueFrom(televendas.clientesTelevenda$)).toMatchObject([{ id: 10 }]);
    // Not awaited, because the promise can settle only after the request has been answered further
    // down.
    televendas.logarClienteTelevendas(10, 5);
    const [logar] = shop.pending('/filial/5/cliente/logar');
    // The operator's own token authorises the login as the customer.
    expect(logar.request.headers.get('Authorization')).toBe('Bearer op');
    logar.flush({ data: 123 });
    // The token arrives as the number 123 and is stored as text.
    expect(localStorage.getItem('cliente-token')).toBe('123');
    expect(shop.ask).not.toHaveBeenCalled();

    // When the customer is logged out, the operator's branches are requested, ready for the next
    // customer.
    TestBed.inject(ClienteFacade).logout();
    shop.answer('/loja/clientes/logout');
    shop.answer('/televendas/filiais', { data: [{ orvalis_filial_id: 205, filial_id: 5 }] });
    expect(await firstValueFrom(televendas.filiaisTelevendas$)).toMatchObject({
      filiais: [{ id: 5 }],
    });
  });

  it('lead back home when the operator can’t act as the customer', async () => {
    open({ 'operador-token': 'op', operador: '{"id":1}' });
    televendas.logarClienteTelevendas(10, 5);
    shop.answer('/cliente/logar', { error: 'Não vinculado' }, 400);
    expect(shop.navigate).toHaveBeenCalledWith('/', { replaceUrl: true });
    expect(await firstValueFrom(televendas.loading$)).toBe(false);
  });
});
