import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/banner/banner-store.module';
import { CarrinhoItensStoreModule } from '@state/carrinho-itens/carrinho-itens-store.module';
import { ColecaoStateModule } from '@state/colecao/colecao-state.module';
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
