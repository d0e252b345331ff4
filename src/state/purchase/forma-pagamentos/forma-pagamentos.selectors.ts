/*
 * Derives from the stored answer what can be chosen, what is chosen and how the methods divide by
 * kind. The offered list follows the reducer's own rule, so a choice the reducer drops can't be
 * found here either. The online and delivery groups are sorted by kind in one object, which the
 * card lookup uses to find its candidates.
 */
import { TituloPagamento } from '@core/enums';
import type { FormaPagamento, GrupoPagamentos } from '@core/records/pagamento';
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import {
  FORMA_PAGAMENTOS_KEY,
  FormaPagamentosState,
  formasOferecidas,
} from './forma-pagamentos.reducer';

/** The methods by their kind, and all of them together. */
export type PagamentosPorTipo = Record<TituloPagamento, FormaPagamento[]>;

/**
 * Applies the group's own switch but not the block on prepaid methods, which `getRemoverPrePagos`
 * tells separately. A missing or inactive group still gives every kind an empty list, so callers
 * can index without a check.
 */
const porTipo = (grupo?: GrupoPagamentos): PagamentosPorTipo => {
  const tipos = grupo?.ativo ? grupo.tipos : [];
  // Several entries with the same title are joined in their order; none gives an empty list.
  const formasDe = (titulo: TituloPagamento) =>
    tipos.flatMap((tipo) => (tipo.titulo === titulo ? tipo.disponiveis : []));
  return {
    credito: formasDe(TituloPagamento.CREDITO),
    debito: formasDe(TituloPagamento.DEBITO),
    cartao_da_loja: formasDe(TituloPagamento.CARTAO_DA_LOJA),
    voucher: formasDe(TituloPagamento.VOUCHER),
    carteira_digital: formasDe(TituloPagamento.CARTEIRA_DIGITAL),
    todos_pagamentos: tipos.flatMap(({ disponiveis }) => disponiveis),
  };
};

class Selectors extends BaseSelectors<FormaPagamentosState> {
  /**
   * Fields are set from top to bottom, so this one has to stand above the selectors that take it
   * as input. The same goes for `getFormaPagamentos` and the two group selectors.
   */
  private readonly state = this.createFeatureSelector;

  readonly getFormaPagamentos = createSelector(this.getData(), formasOferecidas);
  /**
   * An id that is no longer on offer gives null, the same as no choice.
   */
  readonly getFormaPagamentoSelecionada = createSelector(
    this.getFormaPagamentos,
    createSelector(this.state, (state) => state.formaPagamentoSelecionadaId),
    (formas, id) => formas.find((forma) => forma.id === id) ?? null,
  );
  readonly getRemoverPrePagos = createSelector(this.getData(), (data) => !!data?.remover_prepagos);
  readonly getPagamentosOnline = createSelector(this.getData(), (data) => data?.pagamentos_online);
  readonly getPagamentosEntrega = createSelector(
    this.getData(),
    (data) => data?.pagamentos_na_entrega,
  );
  /**
   * The result is memoized: the lists are rebuilt only when one of the two groups changes, not
   * when a choice is made.
   */
  readonly getPagamentos = createSelector(
    this.getPagamentosOnline,
    this.getPagamentosEntrega,
    (online, entrega) => ({ online: porTipo(online), entrega: porTipo(entrega) }),
  );
  readonly getParcelas = createSelector(this.state, ({ parcelas }) => parcelas);
  readonly getValorTroco = createSelector(this.state, ({ valorTroco }) => valorTroco);
  readonly getPermiteSelecaoManual = createSelector(
    this.state,
    ({ permiteSelecaoManual }) => permiteSelecaoManual,
  );
  readonly getBandeiraNaoAtendida = createSelector(
    this.state,
    ({ bandeiraNaoAtendida }) => bandeiraNaoAtendida,
  );
}

/**
 * One shared instance, so all callers share the memoized results.
 */
export const FormaPagamentosSelectors = new Selectors(FORMA_PAGAMENTOS_KEY);
