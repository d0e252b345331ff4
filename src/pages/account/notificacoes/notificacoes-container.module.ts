/*
 * Routes the empty path to the notifications list and imports NotificacaoStoreModule with it, so
 * the store module is loaded along with the page.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NotificacaoStoreModule } from '@state/context/notificacao/notificacao-store.module';
import { NotificacoesContainerComponent } from './notificacoes-container.component';

@NgModule({
  imports: [
    NotificacaoStoreModule,
    RouterModule.forChild([{ path: '', component: NotificacoesContainerComponent }]),
  ],
})
export default class NotificacoesContainerModule {}
