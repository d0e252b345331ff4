/*
 * Checks the terms of use from the facade down to the requests, with a shop whose branch and
 * device kind the test controls. The cases show that terms are requested once for each branch,
 * that a pending approval opens either the page or the modal, and that the pending question ends
 * with a logout.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { openShop } from '../../../testing/customer-shop';
import { ClienteFacade } from '../cliente/cliente.facade';
import { TermosUsoModalService } from './termos-uso-modal.service';
import { TermosUsoFacade } from './termos-uso.facade';

describe('the terms of use', () => {
  let shop: ReturnType<typeof openShop>;
  let termos: TermosUsoFacade;

  function open(isApp: boolean) {
    shop = openShop({ isApp });
    termos = TestBed.inject(TermosUsoFacade);
  }
  // Returns how many requests were waiting and got this answer, so 0 proves that none was made.
  const answerTermos = (id: number) => shop.answer('/termos_uso/vigente', { data: { id } });
  const logout = () => {
    TestBed.inject(ClienteFacade).logout();
    shop.answer('/loja/clientes/logout');
  };

  it('are asked for once for each branch, and are there again after a logout', async () => {
    open(true);
    // No terms are loaded yet, so this approval sends no request; the answer to the next call ends
    // the loading it has started.
    termos.aprovarTermosUso();
    termos.getTermosUso();
    expect(answerTermos(1)).toBe(1);
    logout();
    termos.getTermosUso();
    // The second call is served from the answer kept for the branch, even after the logout.
    expect(answerTermos(1)).toBe(0);
    expect(await firstValueFrom(termos.termosUso$)).toEqual({ id: 1 });
    expect(await firstValueFrom(termos.loading$)).toBe(false);

    // A new branch is enough to fetch its terms; nobody calls `getTermosUso` again.
    shop.filial.next({ id: 6 });
    expect(answerTermos(2)).toBe(1);
    expect(await firstValueFrom(termos.termosUso$)).toEqual({ id: 2 });
  });

  // The columns are whether it runs as the app, the expected navigations and the expected modal
  // openings.
  it.each([
    [true, 1, 0],
    [false, 0, 1],
  ])('open for approval once, in the app (%s) on their page', async (isApp, pages, modals) => {
    open(isApp);
    const opened = vi.fn();
    // The subscription has to come first, since the service's `Subject` does not repeat an opening
    // to latecomers.
    TestBed.inject(TermosUsoModalService).openModalTermosUso$.subscribe(opened);
    termos.getTermosUso();
    answerTermos(1);
    termos.getAprovacaoPendente();
    shop.answer('/termos_uso/aprovacao_pendente', { data: true });
    expect(await firstValueFrom(termos.aprovacaoPendente$)).toBe(true);
    termos.aprovarTermosUso();
    shop.answer('/termos_uso/1/aprovar', { data: true });
    // The approval's answer carries no pending flag, and the state falls back to false.
    expect(await firstValueFrom(termos.aprovacaoPendente$)).toBe(false);
    expect(shop.navigate).toHaveBeenCalledTimes(pages);
    expect(opened).toHaveBeenCalledTimes(modals);
  });

  it('are no question for a visitor in another branch', () => {
    open(true);
    termos.getAprovacaoPendente();
    shop.answer('/filial/5/loja/termos_uso/aprovacao_pendente', { data: false });
    shop.filial.next({ id: 6 });
    expect(shop.answer('/filial/6/loja/termos_uso/aprovacao_pendente', { data: false })).toBe(1);
    // Before the logout a change of branch repeated the question; afterwards the same change must
    // leave no request behind.
    logout();
    shop.filial.next({ id: 5 });
    expect(shop.pending('/termos_uso/aprovacao_pendente')).toHaveLength(0);
  });
});
