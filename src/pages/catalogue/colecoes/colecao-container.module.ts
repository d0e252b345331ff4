import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/banner/banner-store.module';
import { CarrinhoItensStoreModule } from '@state/carrinho-itens/carrinho-itens-store.module';
import { ColecaoStateModule } from '@state/colecao/colecao-state.module';
import { FiltroStoreModule } from '@state/filtro/filtro-store.module';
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
