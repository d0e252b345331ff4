/*
 * Adds two things to the inherited selectors: the purchase held, and whether its request was
 * accepted, which a purchase that has merely been loaded does not fulfil.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { LoadStatus } from '@state/base/load-status';
import { TROCA_DEVOLUCAO_KEY, TrocaDevolucaoState } from './troca-devolucao.reducer';

class Selectors extends BaseSelectors<TrocaDevolucaoState> {
  readonly getCompra = this.getData();
  /** The request has been accepted. */
  readonly getFinished = createSelector(
    this.createFeatureSelector,
    ({ status }) => status === LoadStatus.FINISHED,
  );
}

export const TrocaDevolucaoSelectors = new Selectors(TROCA_DEVOLUCAO_KEY);
