/*
 * Shows the state of the session and decides at the start what to ask for. Without an id on the
 * device a session is requested; with an id but no customer token a returning visitor is
 * announced; with both, nothing is dispatched.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { BaseSelectors } from '@state/base/base-selectors';
import { map } from 'rxjs';
import { SessaoActions } from './sessao.actions';
import { SESSAO_KEY, SessaoState } from './sessao.reducer';
import { SessaoService } from './sessao.service';

const selectors = new BaseSelectors<SessaoState>(SESSAO_KEY);

@Service()
export class SessaoFacade {
  private readonly store = inject(Store);
  private readonly sessaoService = inject(SessaoService);
  private readonly clienteToken = inject(ClienteTokenService);

  readonly loaded$ = this.store.select(selectors.isLoaded());
  /**
   * Undefined until the slice has received an id.
   */
  readonly sessaoId$ = this.store.select(selectors.getData()).pipe(map((data) => data?.sessaoId));

  /** Asks for a session where the device has none; a visitor's cart hangs on it. */
  init() {
    // Checks what the device has stored, not the slice.
    if (!this.sessaoService.getSessaoId()) this.store.dispatch(SessaoActions.init());
    else if (!this.clienteToken.getToken()) this.store.dispatch(SessaoActions.visitanteVoltou());
  }
}
