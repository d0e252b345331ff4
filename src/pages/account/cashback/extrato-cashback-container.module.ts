/*
 * Routes the statement at the empty path and the change of the cashback password below it, at the
 * path that the statement's alterarSenha navigates to.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AlterarSenhaCashbackContainerComponent } from './alterar-senha-cashback-container.component';
import { ExtratoCashbackContainerComponent } from './extrato-cashback-container.component';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: ExtratoCashbackContainerComponent },
      { path: 'alterar-senha', component: AlterarSenhaCashbackContainerComponent },
    ]),
  ],
})
export default class ExtratoCashbackContainerModule {}
