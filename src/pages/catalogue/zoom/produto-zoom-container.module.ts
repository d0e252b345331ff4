import { inject, NgModule } from '@angular/core';
import { Router, RouterModule } from '@angular/router';
import { StepBackService } from '@core/navigation/step-back.service';
import { ProdutoZoomContainerComponent } from './produto-zoom-container.component';

/** Without a product there is nothing to show: the address was opened by itself. */
function hasProduto() {
  if (inject(Router).currentNavigation()?.extras.state?.['produto']) return true;
  inject(StepBackService).back();
  return false;
}

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: ProdutoZoomContainerComponent, canActivate: [hasProduto] },
    ]),
  ],
})
export default class ProdutoZoomContainerModule {}
