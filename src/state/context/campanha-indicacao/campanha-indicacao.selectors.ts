/*
 * Reads the referral slice for the facade and joins the campaign with the customer, who is kept in
 * another slice.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { ClienteSelectors } from '../cliente/cliente.selectors';
import { CAMPANHA_INDICACAO_KEY, CampanhaIndicacaoState } from './campanha-indicacao.reducer';

const getState = createFeatureSelector<CampanhaIndicacaoState>(CAMPANHA_INDICACAO_KEY);

/**
 * A step of its own, so that a change in the discounts does not build the joined campaign anew for
 * its subscribers.
 */
const getCampanha = createSelector(getState, ({ campanhaIndicacao }) => campanhaIndicacao);

export const CampanhaIndicacaoSelectors = {
  /** The branch's campaign with the customer's own code and link, as soon as both are known. */
  getCampanhaIndicacaoSelector: createSelector(
    getCampanha,
    ClienteSelectors.getCliente,
    ({ data, ...course }, cliente) => ({
      ...course,
      data: data && { ...data, codigo: cliente?.codigo, url_codigo: cliente?.url_codigo },
    }),
  ),
  getCampanhaIndicacaoDescontosSelector: createSelector(
    getState,
    ({ cuponsDesconto }) => cuponsDesconto,
  ),
};
