/*
 * Maps its own empty path to `IframeContainerComponent`, as a default export that `loadChildren`
 * can import directly.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IframeContainerComponent } from './iframe-container.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: IframeContainerComponent }])],
})
export default class IframeContainerModule {}
