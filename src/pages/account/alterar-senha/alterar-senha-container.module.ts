/*
 * Maps the empty child path to AlterarSenhaContainerComponent, exported as default for a lazy
 * route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AlterarSenhaContainerComponent } from './alterar-senha-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: AlterarSenhaContainerComponent }])],
})
export default class AlterarSenhaContainerModule {}
