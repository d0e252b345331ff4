/*
 * Binds the module's empty path to the purchase summary and imports the cart line, payment and
 * questions stores with it.
 */
import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LateCodeService } from '@services/program/late-code.service';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { PagamentoStoreModule } from '@state/purchase/pagamento/pagamento-store.module';
import { PerguntasStoreModule } from '@state/purchase/perguntas/perguntas-store.module';
import { ResumoCompraContainerComponent } from './resumo-compra-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    PagamentoStoreModule,
    PerguntasStoreModule,
    RouterModule.forChild([{ path: '', component: ResumoCompraContainerComponent }]),
  ],
})
export default class ResumoCompraContainerModule {
  /**
   * Hands LateCodeService a function, not a started import, so the service decides when the code
   * for creating a purchase is loaded.
   */
  constructor() {
    inject(LateCodeService).ahead(
      () => import('@state/purchase/compra-em-processo/criar-compra.effects'),
    );
  }
}
