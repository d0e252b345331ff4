/*
 * Routes the empty path to the page with the customer's shopping lists.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ListaContainerComponent } from './lista-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ListaContainerComponent }])],
})
export default class MinhasListasContainerModule {}
