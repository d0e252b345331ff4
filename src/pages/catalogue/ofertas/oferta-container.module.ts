/*
 * Serves one component at two addresses, with and without a tag. The component reads the tag when
 * it is created: "leve-3" lists that offer, none lists the highlights. The feature state it
 * injects is imported here too.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { OfertaContainerComponent } from './oferta-container.component';

@NgModule({
  imports: [
    BannerStoreModule,
    CarrinhoItensStoreModule,
    FiltroStoreModule,
    RouterModule.forChild([
      { path: '', component: OfertaContainerComponent },
      { path: ':tag', component: OfertaContainerComponent },
    ]),
  ],
})
export default class OfertaContainerModule {}
