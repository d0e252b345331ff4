/*
 * Checks the preferences against local storage and a shop whose answers each test gives by hand,
 * which makes visible what happens before and after the customer's record arrives.
 */
import { TestBed } from '@angular/core/testing';
import { openShop } from '../../../testing/customer-shop';
import { ClienteFacade } from './cliente.facade';
import { Preferencias, PreferenciasService } from './preferencias.service';

describe('PreferenciasService', () => {
  let shop: ReturnType<typeof openShop>;
  let service: PreferenciasService;
  const stored = () => JSON.parse(localStorage.getItem('preferencias') ?? 'null');
  const read = (isEntrega?: boolean) => {
    const seen: (Preferencias | null)[] = [];
    service.getPreferencias(isEntrega).subscribe((preferencias) => seen.push(preferencias));
    return seen;
  };

  // Storage is filled before the shop opens and the facade starts, so that both find the token and
  // the preferences in place.
  function open(token: string, preferencias: string) {
    localStorage.setItem('cliente-token', token);
    localStorage.setItem('preferencias', preferencias);
    shop = openShop();
    service = TestBed.inject(PreferenciasService);
    TestBed.inject(ClienteFacade).init();
  }

  it('keeps the choice until the customer who made it has loaded', () => {
    // The id is stored as text and answered as a number, and still counts as the same customer.
    open('ana', '{"clienteId":"10","isEntrega":false}');
    const seen = read();
    service.setIsEntrega(true);
    // Reading and changing both wait for the customer. The reading subscribed first, so it gets
    // the old choice before the change is written.
    expect(seen).toEqual([]);
    expect(stored()).toMatchObject({ isEntrega: false });

    shop.answer('/loja/cliente/index', { data: { id: 10 } });
    expect(seen).toEqual([{ clienteId: '10', isEntrega: false }]);
    expect(stored()).toMatchObject({ isEntrega: true });
  });

  it('keeps it also when the customer can’t be loaded', () => {
    open('ana', '{"clienteId":10,"isEntrega":false}');
    const seen = read();
    shop.answer('/loja/cliente/index', {}, 500);
    expect(seen).toEqual([null]);
    // The token is still there, so a failed loading neither applies a change nor clears the
    // record.
    expect(stored()).toMatchObject({ isEntrega: false });
  });

  // Another customer's record and unreadable text end alike, in a new record with the choice
  // passed to `read`.
  it.each(['{"clienteId":10,"isEntrega":true}', 'no JSON'])('starts again over %s', (text) => {
    open('bia', text);
    const seen = read(false);
    shop.answer('/loja/cliente/index', { data: { id: 11 } });
    expect(seen).toEqual([{ clienteId: 11, isEntrega: false }]);
    expect(stored()).toEqual(seen[0]);
  });

  it('keeps nothing of a visitor', () => {
    open('', '{"clienteId":10}');
    // The change finds no customer and writes nothing; reading the preferences for it removes the
    // old record.
    service.setIsEntrega(false);
    expect(read()).toEqual([null]);
    expect(stored()).toBeNull();
  });
});
