/*
 * Binds the module's empty path to the questions page and imports the questions store module along
 * with it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { PerguntasContainerComponent } from './perguntas-container.component';

@NgModule({
  imports: [
    PerguntasStoreModule,
    RouterModule.forChild([{ path: '', component: PerguntasContainerComponent }]),
  ],
})
export default class PerguntasContainerModule {}
