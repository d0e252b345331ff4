/*
 * Derives what the views show from the cart's slice of the store. Every selector starts from the
 * feature state, directly or through another selector, and `getQuantidadeLida` combines two of
 * them so that a cart not yet read gives null instead of 0.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CARRINHO_KEY, CarrinhoState, LeituraCarrinho } from './carrinho.reducer';
import { itensPorDepartamento } from './itens-por-departamento';

class Selectors extends BaseSelectors<CarrinhoState> {
  private readonly state = this.createFeatureSelector;

  readonly getQuantidade = createSelector(this.state, ({ data }) => data?.quantidade || 0);
  /**
   * A missing list counts as empty and gives no groups. Memoizing keeps the grouped arrays the
   * same until the state changes.
   */
  readonly getItensCarrinhoAntigo = createSelector(this.state, ({ itensCarrinhoAntigo }) =>
    itensPorDepartamento(itensCarrinhoAntigo ?? []),
  );
  readonly getCarrinhoEmOutroCD = createSelector(
    this.state,
    ({ carrinhoEmOutroCD }) => carrinhoEmOutroCD,
  );
  readonly getDestino = createSelector(this.state, ({ destino }) => destino);
  readonly getLeitura = createSelector(this.state, ({ leitura }) => leitura);
  /** Nothing until the cart has been read, or could not be. */
  readonly getQuantidadeLida = createSelector(
    this.getLeitura,
    this.getQuantidade,
    (leitura, quantidade) => (leitura === LeituraCarrinho.LIDO ? quantidade : null),
  );
}

export const CarrinhoSelectors = new Selectors(CARRINHO_KEY);
