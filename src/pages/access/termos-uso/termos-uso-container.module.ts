/*
 * Binds the empty child path to TermosUsoContainerComponent, leaving the address to the parent
 * route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TermosUsoContainerComponent } from './termos-uso-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: TermosUsoContainerComponent }])],
})
export default class TermosUsoContainerModule {}
