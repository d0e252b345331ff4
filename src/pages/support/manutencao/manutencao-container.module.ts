/*
 * Puts the maintenance screen on the empty child path, so the route that loads this module sets
 * the address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ManutencaoContainerComponent } from './manutencao-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ManutencaoContainerComponent }])],
})
export default class ManutencaoContainerModule {}
