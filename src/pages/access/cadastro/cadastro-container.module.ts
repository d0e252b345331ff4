/*
 * Puts the sign-up at the empty path below its parent route and brings in
 * InstitucionalStoreModule; as a default export it needs no naming in loadChildren.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { InstitucionalStoreModule } from '@state/context/institucional/institucional-store.module';
import { CadastroContainerComponent } from './cadastro-container.component';

@NgModule({
  imports: [
    InstitucionalStoreModule,
    RouterModule.forChild([{ path: '', component: CadastroContainerComponent }]),
  ],
})
export default class CadastroContainerModule {}
