/*
 * Shows the not-found page on the empty child path; the default export suits lazy loading.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PaginaNaoEncontradaComponent } from './pagina-nao-encontrada.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: PaginaNaoEncontradaComponent }])],
})
export default class PaginaNaoEncontradaModule {}
