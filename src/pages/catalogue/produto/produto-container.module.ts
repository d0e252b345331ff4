/*
 * Makes the product page the default route of a lazily loadable module and marks that route with
 * noReuse.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ProdutoContainerComponent } from './produto-container.component';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: ProdutoContainerComponent, data: { noReuse: true } },
    ]),
  ],
})
export default class ProdutoContainerModule {}
