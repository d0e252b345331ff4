import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/banner/banner-store.module';
import { EnderecoStoreModule } from '@state/endereco/endereco-store.module';
import { ProdutoStoreModule } from '@state/produto/produto-store.module';
import { VitrineDedicadaStoreModule } from '@state/vitrine-dedicada/vitrine-dedicada-store.module';
import { HomeEcommerceContainerComponent } from './home-ecommerce-container.component';

@NgModule({
  imports: [
    BannerStoreModule,
    EnderecoStoreModule,
    ProdutoStoreModule,
    VitrineDedicadaStoreModule,
    RouterModule.forChild([{ path: '', component: HomeEcommerceContainerComponent }]),
  ],
})
export default class HomeEcommerceContainerModule {}
