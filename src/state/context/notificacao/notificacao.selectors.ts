import type { Notificacao } from '@core/records/atendimento';
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { NOTIFICACAO_KEY, notificacaoAdapter, NotificacaoState } from './notificacao.reducer';

/** One that was sent to everybody has no receipt, and counts as read. */
export const isNaoLida = ({ cliente_notificacoes: [recibo] }: Notificacao) =>
  !!recibo && !recibo.visualizada;

class Selectors extends BaseSelectors<NotificacaoState> {
  readonly getNotificacoesArray = createSelector(
    this.createFeatureSelector,
    notificacaoAdapter.getSelectors().selectAll,
  );
  readonly getQuantidadeNaoLidas = createSelector(
    this.getNotificacoesArray,
    (notificacoes) => notificacoes.filter(isNaoLida).length,
  );
}

export const NotificacaoSelectors = new Selectors(NOTIFICACAO_KEY);
