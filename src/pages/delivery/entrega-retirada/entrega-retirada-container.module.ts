import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EntregaRetiradaContainerComponent } from './entrega-retirada-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: EntregaRetiradaContainerComponent }])],
})
export default class EntregaRetiradaContainerModule {}
