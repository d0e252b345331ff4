/*
 * Puts the filter screen on this module's empty child path, together with the state module that
 * its facade belongs to.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { FiltroContainerComponent } from './filtro-container.component';

@NgModule({
  imports: [
    FiltroStoreModule,
    RouterModule.forChild([{ path: '', component: FiltroContainerComponent }]),
  ],
})
export default class FiltroContainerModule {}
