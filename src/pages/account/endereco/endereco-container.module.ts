/*
 * Entry of a route: shows the address page at the empty child path.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EnderecoContainerComponent } from './endereco-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: EnderecoContainerComponent }])],
})
export default class EnderecoContainerModule {}
