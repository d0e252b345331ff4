/*
 * Serves the favourites page at the empty path and imports the filter store module, on which its
 * department filters draw.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { FavoritosContainerComponent } from './favoritos-container.component';

@NgModule({
  imports: [
    FiltroStoreModule,
    RouterModule.forChild([{ path: '', component: FavoritosContainerComponent }]),
  ],
})
export default class FavoritosContainerModule {}
