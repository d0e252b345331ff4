/*
 * Routes the empty path to MeusDadosContainerComponent and exports the module as default, ready
 * for lazy loading.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MeusDadosContainerComponent } from './meus-dados-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: MeusDadosContainerComponent }])],
})
export default class MeusDadosContainerModule {}
