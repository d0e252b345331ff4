/*
 * Serves the page that lists the collections at the empty child path, along with the state modules
 * for banners, cart items and collections. It doesn't bring in the filter state.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { ColecaoStateModule } from '@state/catalogue/colecao/colecao-state.module';
import { ColecoesContainerComponent } from './colecoes-container.component';

@NgModule({
  imports: [
    BannerStoreModule,
    CarrinhoItensStoreModule,
    ColecaoStateModule,
    RouterModule.forChild([{ path: '', component: ColecoesContainerComponent }]),
  ],
})
export default class ColecoesContainerModule {}
