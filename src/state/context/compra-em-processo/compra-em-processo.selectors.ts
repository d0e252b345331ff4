/*
 * Derives the views of the purchase state from its feature slice. The current purchase is found by
 * joining the entity map with the current id, and cashback and card validity build on that result.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { COMPRA_EM_PROCESSO_KEY, CompraEmProcessoState } from './compra-em-processo.reducer';

class Selectors extends BaseSelectors<CompraEmProcessoState> {
  /**
   * Has to stay the first field: the initialisers below read it while the instance is being built.
   */
  private readonly state = this.createFeatureSelector;

  readonly getAllCompras = createSelector(this.state, ({ entities }) => entities);
  readonly getCompraEmProcessoId = createSelector(
    this.state,
    ({ compraEmProcessoId }) => compraEmProcessoId,
  );
  /**
   * Gives null both without an id and for an id that the map lacks.
   */
  readonly getCompraEmProcesso = createSelector(
    this.getAllCompras,
    this.getCompraEmProcessoId,
    (compras, id) => (id === null ? null : (compras[id] ?? null)),
  );
  readonly getCashbackUtilizadoCompraEmProcesso = createSelector(
    this.getCompraEmProcesso,
    (compra) => compra?.valor_cashback ?? 0,
  );
  /**
   * Tells that a card is present; its contents are not checked.
   */
  readonly hasPortadorValido = createSelector(
    this.getCompraEmProcesso,
    (compra) => !!compra?.portador,
  );
  readonly taxaServico = createSelector(this.state, ({ taxaServico }) => taxaServico);
  readonly currentDate = createSelector(this.state, ({ current_date }) => current_date);
  readonly gAdWords = createSelector(this.state, ({ gAdWords }) => gAdWords);
}

export const CompraEmProcessoSelectors = new Selectors(COMPRA_EM_PROCESSO_KEY);
