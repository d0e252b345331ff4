import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LoginContainerComponent } from './login-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: LoginContainerComponent }])],
})
export default class LoginContainerModule {}
