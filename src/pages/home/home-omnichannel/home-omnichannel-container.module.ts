import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ConfiguracaoOmnichannelStoreModule } from '@state/catalogue/configuracao-omnichannel/configuracao-omnichannel-store.module';
import { ProdutosDestaquesStore } from '@state/catalogue/produto/produtos-destaques.store';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ProdutosOfertasExclusivasStore } from '@state/catalogue/produto/produtos-ofertas-exclusivas.store';
import { ProdutosVitrineDedicadaStore } from '@state/catalogue/produto/produtos-vitrine-dedicada.store';
import { ProdutosVitrinesEspecificasStore } from '@state/catalogue/produto/produtos-vitrines-especificas.store';
import { ProdutosVitrinesPatrocinadosStore } from '@state/catalogue/produto/produtos-vitrines-patrocinados.store';
import { VitrineDedicadaStoreModule } from '@state/catalogue/vitrine-dedicada/vitrine-dedicada-store.module';
import { HomeOmnichannelContainerComponent } from './home-omnichannel-container.component';

/** The lists outlive the page, so that a customer who comes back sees them at once. */
@NgModule({
  imports: [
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
