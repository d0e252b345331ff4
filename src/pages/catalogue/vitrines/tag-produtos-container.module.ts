/*
 * Routes the module's empty path to the page of a tag's products and imports the cart items store
 * module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { TagProdutosComponent } from './tag-produtos.component';

@NgModule({
  imports: [
    CarrinhoItensStoreModule,
    RouterModule.forChild([{ path: '', component: TagProdutosComponent }]),
  ],
})
export default class TagProdutosContainerModule {}
