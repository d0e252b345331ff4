import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { EntregaRetiradaContainerComponent } from './entrega-retirada-container.component';

const children = [
  { path: '', component: EntregaRetiradaContainerComponent },
  {
    path: 'alterar-entrega-retirada',
    loadComponent: () =>
      import('../alterar-entrega-retirada/alterar-entrega-retirada-container.component').then(
        (m) => m.AlterarEntregaRetiradaContainerComponent,
      ),
  },
  {
    path: 'alterar-horario',
    loadComponent: () =>
      import('../alterar-horario/alterar-horario-container.component').then(
        (m) => m.AlterarHorarioContainerComponent,
      ),
  },
];

@NgModule({ imports: [PerguntasStoreModule, RouterModule.forChild(children)] })
export default class EntregaRetiradaContainerModule {}
