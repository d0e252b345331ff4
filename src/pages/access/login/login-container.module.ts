/*
 * Routes the empty path to the login page and, as soon as the module is created, hands
 * LateCodeService a loader that imports the login and phone effects together.
 */
import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LateCodeService } from '@services/program/late-code.service';
import { LoginContainerComponent } from './login-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: LoginContainerComponent }])],
})
export default class LoginContainerModule {
  constructor() {
    inject(LateCodeService).ahead(() =>
      Promise.all([
        import('@state/context/cliente/cliente-login.effects'),
        import('@state/context/cliente/cliente-celular.effects'),
      ]),
    );
  }
}
