/*
 * Puts the department container on this module's empty child path and brings in the banner, cart
 * item and filter state modules with it, so that whoever loads the route loads the state it is
 * registered with.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { ClassificacaoMercadologicaContainerComponent } from './classificacao-mercadologica-container.component';

@NgModule({
  imports: [
    BannerStoreModule,
    CarrinhoItensStoreModule,
    FiltroStoreModule,
    RouterModule.forChild([{ path: '', component: ClassificacaoMercadologicaContainerComponent }]),
  ],
})
export default class ClassificacaoMercadologicaContainerModule {}
