import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/banner/banner-store.module';
import { CarrinhoItensStoreModule } from '@state/carrinho-itens/carrinho-itens-store.module';
import { FiltroStoreModule } from '@state/filtro/filtro-store.module';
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
