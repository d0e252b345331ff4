/*
 * Routes the empty path to the profile container and imports the coupon store module along with
 * it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CupomStoreModule } from '@state/purchase/cupom/cupom-store.module';
import { PerfilContainerComponent } from './perfil-container.component';

@NgModule({
  imports: [
    CupomStoreModule,
    RouterModule.forChild([{ path: '', component: PerfilContainerComponent }]),
  ],
})
export default class PerfilContainerModule {}
