/*
 * Exposes the session's state as observables and starts what depends on it. `init()` looks first
 * at the session id that `SessaoService` gives: without one it dispatches the action that asks for
 * a session, and with one it may load the cart through the two cart facades. `sessaoId$` gives
 * undefined for as long as the state has no data.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { map } from 'rxjs';
import { BaseSelectors } from '../base/base-selectors';
import { CarrinhoItensFacade } from '../carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '../carrinho/carrinho.facade';
import { SessaoActions } from './sessao.actions';
import { SESSAO_KEY, SessaoState } from './sessao.reducer';
import { SessaoService } from './sessao.service';

const selectors = new BaseSelectors<SessaoState>(SESSAO_KEY);

@Service()
export class SessaoFacade {
  private readonly store = inject(Store);
  private readonly sessaoService = inject(SessaoService);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);

  readonly loaded$ = this.store.select(selectors.isLoaded());
  readonly sessaoId$ = this.store.select(selectors.getData()).pipe(map((data) => data?.sessaoId));

  /** Asks for a session where the device has none; a visitor's cart hangs on it. */
  init() {
    if (!this.sessaoService.getSessaoId()) this.store.dispatch(SessaoActions.init());
    else if (!this.clienteToken.getToken()) {
      // A session without a customer token loads header and items here; with a token `init()` does
      // nothing.
      this.carrinhoFacade.getCarrinho();
      this.carrinhoItensFacade.getItensCarrinho();
    }
  }
}
