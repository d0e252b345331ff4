/*
 * Entry of a route: the empty child path shows the container, and the store module is imported
 * beside it. The default export lets a lazy route load it without naming the class.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CampanhaIndicacaoStoreModule } from '@state/context/campanha-indicacao/campanha-indicacao-store.module';
import { ConvideAmigosContainerComponent } from './convide-amigos-container.component';

@NgModule({
  imports: [
    CampanhaIndicacaoStoreModule,
    RouterModule.forChild([{ path: '', component: ConvideAmigosContainerComponent }]),
  ],
})
export default class ConvideAmigosContainerModule {}
