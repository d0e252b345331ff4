/*
 * Serves the page of one collection at the empty child path, along with the state modules for
 * banners, cart items, collections and filters. The store of its products isn't among them, since
 * the component provides that itself.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { ColecaoStateModule } from '@state/catalogue/colecao/colecao-state.module';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { ColecaoContainerComponent } from './colecao-container.component';

@NgModule({
  imports: [
    BannerStoreModule,
    CarrinhoItensStoreModule,
    ColecaoStateModule,
    FiltroStoreModule,
    RouterModule.forChild([{ path: '', component: ColecaoContainerComponent }]),
  ],
})
export default class ColecaoContainerModule {}
