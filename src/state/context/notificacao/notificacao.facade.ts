/*
 * Gives components the notifications, the number unread and the load status, and passes on what
 * they ask: reading and marking go through the store, opening goes straight to the push service.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import type { DadosNotificacao } from '@services/phone/push-targets';
import { lateService } from '@services/program/late-code.service';
import { NotificacaoActions } from './notificacao.actions';
import { NotificacaoSelectors } from './notificacao.selectors';

/** What the branch has told the customer. */
@Service()
export class NotificacaoFacade {
  private readonly store = inject(Store);
  /**
   * Imported on demand, so this facade doesn't pull in the push code; DadosNotificacao is a type
   * import and leaves nothing at run time.
   */
  private readonly pushNotificationService = lateService(() =>
    import('@services/phone/push-notification.service').then((m) => m.PushNotificationService),
  );

  readonly notificacoes$ = this.store.select(NotificacaoSelectors.getNotificacoesArray);
  readonly loading$ = this.store.select(NotificacaoSelectors.isLoading());
  readonly loaded$ = this.store.select(NotificacaoSelectors.isLoaded());
  readonly hasError$ = this.store.select(NotificacaoSelectors.hasError());
  readonly quantidadeNaoLidas$ = this.store.select(NotificacaoSelectors.getQuantidadeNaoLidas);

  getNotificacoes() {
    this.store.dispatch(NotificacaoActions.getNotificacoes());
  }

  /**
   * Only dispatches; the outcome comes as a later action, not from this call.
   */
  registrarNotificacaoVisualizada(id: number) {
    this.store.dispatch(NotificacaoActions.setNotificationRead({ id }));
  }

  /**
   * Has to wait for the service itself, as its code may still be loading on the first call.
   */
  async abrirPaginaNotificacao(dados: DadosNotificacao) {
    (await this.pushNotificationService()).performAction(dados);
  }
}
