/*
 * Puts one component on the empty path, for a route that loads this module through its default
 * export.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NaoEncontradoContainerComponent } from './nao-encontrado-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: NaoEncontradoContainerComponent }])],
})
export default class NaoEncontradoContainerModule {}
