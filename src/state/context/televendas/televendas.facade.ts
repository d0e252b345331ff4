/*
 * Puts the telesales slice of the store behind observables and methods, so that callers neither
 * select nor dispatch by themselves. The token and the operator live in two places, the slice and
 * `TelevendasTokenService`; `token$` and `operador$` copy the stored one into the slice when it
 * has none, which happens only while somebody subscribes. Plain methods dispatch and return at
 * once, their outcome showing in the streams. The two that act for a customer wait for an answer
 * instead and return a boolean.
 */
import { inject, Service } from '@angular/core';
import type { OperadorTelevendas } from '@core/records/atendimento';
import { createSelector, Store } from '@ngrx/store';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { ask } from '@state/base/ask';
import { BaseSelectors } from '@state/base/base-selectors';
import { filter, tap } from 'rxjs';
import { ClienteActions } from '../cliente/cliente.actions';
import { TelevendasActions } from './televendas.actions';
import { TELEVENDAS_KEY, TelevendasState } from './televendas.reducer';

const selectors = new BaseSelectors<TelevendasState>(TELEVENDAS_KEY);
const getToken = createSelector(selectors.getData(), ({ token }) => token);
const getOperador = createSelector(selectors.getData(), ({ operador }) => operador);
const getClientes = createSelector(selectors.getData(), ({ clientes }) => clientes);

/** An operator who buys for the customers that call. */
@Service()
export class TelevendasFacade {
  private readonly store = inject(Store);
  private readonly televendasTokenService = inject(TelevendasTokenService);

  /** The operator's; after a start it comes back from the device. */
  readonly token$ = this.store.select(getToken).pipe(
    tap((token) => {
      // The tap has to stand before the filter, which would hide the empty token from it. With
      // "op" stored and an empty slice, the first value dispatches `setToken` and is dropped; the
      // slice then emits "op", which passes. With nothing stored the stream stays silent until a
      // token is set.
      const stored = this.televendasTokenService.getToken();
      if (!token && stored) this.setTokenInState(stored);
    }),
    filter((token) => !!token),
  );
  readonly operador$ = this.store.select(getOperador).pipe(
    tap((operador) => {
      const stored = this.televendasTokenService.getOperador();
      if (!operador && stored) this.setOperadorInState(stored);
    }),
    filter((operador) => !!operador),
  );
  /**
   * Emits the whole data object of the slice, not a list: the branches are in its `filiais` field.
   */
  readonly filiaisTelevendas$ = this.store.select(selectors.getData());
  readonly clientesTelevenda$ = this.store.select(getClientes);
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly hasError$ = this.store.select(selectors.hasError());

  /** An operator is at work. */
  get isTelevendas() {
    // Asks the token service and not the slice, so the answer is there before either stream has
    // refilled the slice.
    return this.televendasTokenService.isTelevendas();
  }

  logar(id: string, password: string) {
    this.store.dispatch(TelevendasActions.logar({ id, password }));
  }

  setTokenInState(token: string) {
    this.store.dispatch(TelevendasActions.setToken({ token }));
  }

  setOperadorInState(operador: OperadorTelevendas['operador']) {
    this.store.dispatch(TelevendasActions.setOperador({ operador }));
  }

  encerrarSessao() {
    this.store.dispatch(TelevendasActions.encerrarSessao());
  }

  getFiliaisTelevendas() {
    this.store.dispatch(TelevendasActions.getFiliais());
  }

  /** `term` is a name, a document, a phone or an e-mail. */
  getClienteTelevendas(term: string) {
    this.store.dispatch(TelevendasActions.getClientes({ term }));
  }

  /** True once the operator buys for the customer. */
  async logarClienteTelevendas(clienteId: number, filialId: number) {
    // Success is announced by an action of the customer's context, not by one of telesales, hence
    // `ClienteActions.loginSuccess`. The double negation turns a missing answer into false.
    const comando = TelevendasActions.logarCliente({ cliente_id: clienteId, filial_id: filialId });
    return !!(await ask(this.store, comando, ClienteActions.loginSuccess)).answer;
  }

  /** `id` is the customer's. True once the branch knows them. */
  async vincularFilial(id: number, filialId: number) {
    const comando = TelevendasActions.vincularFilial({ id, filial_id: filialId });
    return !!(await ask(this.store, comando, TelevendasActions.vincularFilialSuccess)).answer;
  }
}
