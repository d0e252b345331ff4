/*
 * Routes its empty path to the replacement page behind a guard that admits while the service lists
 * at least one unavailable product; with an empty list, the guard steps back and cancels the
 * navigation.
 */
import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { StepBackService } from '@core/navigation/step-back.service';
import { SubstituirProdutoService } from '@state/cart/substituir-produto/substituir-produto.service';
import { SubstituirProdutoContainerComponent } from './substituir-produto-container.component';

/** Nothing is missing: the address was opened by itself. */
function faltaAlgo() {
  if (inject(SubstituirProdutoService).produtosIndisponiveis().length) return true;
  inject(StepBackService).back();
  return false;
}

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: SubstituirProdutoContainerComponent, canActivate: [faltaAlgo] },
    ]),
  ],
})
export default class SubstituirProdutoContainerModule {}
