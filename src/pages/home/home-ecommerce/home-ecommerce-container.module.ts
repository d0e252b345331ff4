/*
 * Serves HomeEcommerceContainerComponent at the empty child path, with four store modules of the
 * state layer imported beside it. The module class is the default export, so a lazy route can load
 * it without naming it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { ProdutoStoreModule } from '@state/catalogue/produto/produto-store.module';
import { VitrineDedicadaStoreModule } from '@state/catalogue/vitrine-dedicada/vitrine-dedicada-store.module';
import { EnderecoStoreModule } from '@state/delivery/endereco/endereco-store.module';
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
