/*
 * Ties the cart page to the empty path of a lazy route and brings in the stores it needs; being
 * the default export, the module can be loaded by a router import without naming it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { ClassificacaoMercadologicaStoreModule } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica-store.module';
import { CarrinhoContainerComponent } from './carrinho-container.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    // The analytics events name departments.
    ClassificacaoMercadologicaStoreModule,
    RouterModule.forChild([{ path: '', component: CarrinhoContainerComponent }]),
  ],
})
export default class CarrinhoContainerModule {}
