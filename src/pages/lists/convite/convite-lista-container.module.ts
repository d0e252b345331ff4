/*
 * Puts the invitation at the empty child path; as the default export, a lazy route can load it
 * without naming it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ConviteListaContainerComponent } from './convite-lista-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ConviteListaContainerComponent }])],
})
export default class ConviteListaContainerModule {}
