import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CashbackStoreModule } from '@state/cashback/cashback-store.module';
import { ConfiguracaoOmnichannelStoreModule } from '@state/configuracao-omnichannel/configuracao-omnichannel-store.module';
import { ProdutosDestaquesStore } from '@state/produto/produtos-destaques.store';
import { ProdutosFavoritosStore } from '@state/produto/produtos-favoritos.store';
import { ProdutosMaisVendidosStore } from '@state/produto/produtos-mais-vendidos.store';
import { ProdutosOfertasExclusivasStore } from '@state/produto/produtos-ofertas-exclusivas.store';
import { ProdutosVitrineDedicadaStore } from '@state/produto/produtos-vitrine-dedicada.store';
import { ProdutosVitrinesEspecificasStore } from '@state/produto/produtos-vitrines-especificas.store';
import { ProdutosVitrinesPatrocinadosStore } from '@state/produto/produtos-vitrines-patrocinados.store';
import { VitrineDedicadaStoreModule } from '@state/vitrine-dedicada/vitrine-dedicada-store.module';
import { HomeOmnichannelContainerComponent } from './home-omnichannel-container.component';

/** The lists outlive the page, so that a customer who comes back sees them at once. */
@NgModule({
  imports: [
    CashbackStoreModule,
    ConfiguracaoOmnichannelStoreModule,
    VitrineDedicadaStoreModule,
    RouterModule.forChild([{ path: '', component: HomeOmnichannelContainerComponent }]),
  ],
  providers: [
    ProdutosDestaquesStore,
    ProdutosFavoritosStore,
    ProdutosMaisVendidosStore,
    ProdutosOfertasExclusivasStore,
    ProdutosVitrineDedicadaStore,
    ProdutosVitrinesEspecificasStore,
    ProdutosVitrinesPatrocinadosStore,
  ],
})
export default class HomeOmnichannelContainerModule {}
