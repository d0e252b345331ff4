/*
 * Shows the no-connection page on the empty child path; the default export suits lazy loading.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SemConexaoContainerComponent } from './sem-conexao-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: SemConexaoContainerComponent }])],
})
export default class SemConexaoContainerModule {}
