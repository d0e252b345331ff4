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
  /** Undefined until they are known. */
  readonly getQuantidadeNaoLidas = createSelector(
    this.getData(),
    this.getNotificacoesArray,
    (conhecidas, notificacoes) => (conhecidas ? notificacoes.filter(isNaoLida).length : undefined),
  );
}

export const NotificacaoSelectors = new Selectors(NOTIFICACAO_KEY);
