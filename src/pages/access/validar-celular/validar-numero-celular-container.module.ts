/*
 * Maps the empty child path to ValidarNumeroCelularContainerComponent; the default export lets a
 * parent route load the module without picking a name.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ValidarNumeroCelularContainerComponent } from './validar-numero-celular-container.component';

@NgModule({
  imports: [
    RouterModule.forChild([{ path: '', component: ValidarNumeroCelularContainerComponent }]),
  ],
})
export default class ValidarNumeroCelularContainerModule {}
