import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PerfilContainerComponent } from './perfil-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: PerfilContainerComponent }])],
})
export default class PerfilContainerModule {}
