/*
 * Binds the empty child path to TelevendasComponent, leaving the address to the parent route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TelevendasComponent } from './televendas.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: TelevendasComponent }])],
})
export default class TelevendasContainerModule {}
