/*
 * Binds the empty child path to RecuperarSenhaContainerComponent, so the parent route alone
 * decides the address of the page.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { RecuperarSenhaContainerComponent } from './recuperar-senha-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: RecuperarSenhaContainerComponent }])],
})
export default class RecuperarSenhaContainerModule {}
