/*
 * Routes the empty child path to the account deletion page, as a default-exported module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ExcluirContaComponent } from './excluir-conta.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ExcluirContaComponent }])],
})
export default class ExcluirContaContainerModule {}
