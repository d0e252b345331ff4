/*
 * Puts the container on the empty child path together with its store module; as the default
 * export, the class can be loaded lazily without being named.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TrocaDevolucaoStoreModule } from '@state/orders/troca-devolucao/troca-devolucao-store.module';
import { TrocaDevolucaoContainerComponent } from './troca-devolucao-container.component';

@NgModule({
  imports: [
    TrocaDevolucaoStoreModule,
    RouterModule.forChild([{ path: '', component: TrocaDevolucaoContainerComponent }]),
  ],
})
export default class TrocaDevolucaoContainerModule {}
