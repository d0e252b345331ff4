/*
 * Shows the about container on the empty child path; the default export suits lazy loading.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SobreContainerComponent } from './sobre-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: SobreContainerComponent }])],
})
export default class SobreContainerModule {}
