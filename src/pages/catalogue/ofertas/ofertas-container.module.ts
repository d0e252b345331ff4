/*
 * Routes the empty path to the page of all offers. It brings along the state for banners, cart
 * items and filters, so that these are registered when the route loads.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/banner/banner-store.module';
import { CarrinhoItensStoreModule } from '@state/carrinho-itens/carrinho-itens-store.module';
import { FiltroStoreModule } from '@state/filtro/filtro-store.module';
import { OfertasContainerComponent } from './ofertas-container.component';

@NgModule({
  imports: [
    BannerStoreModule,
    CarrinhoItensStoreModule,
    FiltroStoreModule,
    RouterModule.forChild([{ path: '', component: OfertasContainerComponent }]),
  ],
})
export default class OfertasContainerModule {}
