/*
 * Registers the notifications' slice directly, but their effects through a dynamic import tied to
 * the notifications' actions. Object.values takes in every action, so a new one needs no change
 * here.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { NotificacaoActions } from './notificacao.actions';
import { NOTIFICACAO_KEY, notificacaoReducer } from './notificacao.reducer';

@NgModule({
  providers: [
    provideState(NOTIFICACAO_KEY, notificacaoReducer),
    provideLateEffects(
      anyOf(...Object.values(NotificacaoActions)),
      () => import('./notificacao.effects').then((m) => m.NotificacaoEffects),
      NotificacaoActions,
    ),
  ],
})
export class NotificacaoStoreModule {}
