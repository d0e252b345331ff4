import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { LoadStatus } from '@state/base/load-status';
import { CLIENTE_KEY, ClienteState } from './cliente.reducer';

class Selectors extends BaseSelectors<ClienteState> {
  readonly getCliente = createSelector(this.getData(), ({ cliente }) => cliente);

  /** Known before the customer's record is. */
  readonly getToken = createSelector(this.getData(), ({ token }) => token);

  readonly isLogged = createSelector(this.getData(), ({ cliente, token }) => !!cliente && !!token);

  /** Undefined until the record has been read; null when that failed. */
  readonly getCarregado = createSelector(this.createFeatureSelector, ({ data, status }) =>
    status === LoadStatus.ERROR ? data.cliente : (data.cliente ?? undefined),
  );

  /** A customer has come in, but who it is has yet to be read. */
  readonly isReconhecendo = createSelector(
    this.createFeatureSelector,
    ({ data, status }) =>
      !data.cliente &&
      (status === LoadStatus.LOADING || (!!data.token && status !== LoadStatus.ERROR)),
  );

  readonly getSolicitacaoPin = createSelector(
    this.getData(),
    ({ solicitacaoPin }) => solicitacaoPin,
  );
}

export const ClienteSelectors = new Selectors(CLIENTE_KEY);
