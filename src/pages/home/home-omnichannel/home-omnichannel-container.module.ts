import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CashbackStoreModule } from '@state/cashback/cashback-store.module';
import { ConfiguracaoOmnichannelStoreModule } from '@state/configuracao-omnichannel/configuracao-omnichannel-store.module';
import { ProdutoStoreModule } from '@state/produto/produto-store.module';
import { VitrineDedicadaStoreModule } from '@state/vitrine-dedicada/vitrine-dedicada-store.module';
import { HomeOmnichannelContainerComponent } from './home-omnichannel-container.component';

@NgModule({
  imports: [
    CashbackStoreModule,
    ConfiguracaoOmnichannelStoreModule,
    ProdutoStoreModule,
    VitrineDedicadaStoreModule,
    RouterModule.forChild([{ path: '', component: HomeOmnichannelContainerComponent }]),
  ],
})
export class HomeOmnichannelContainerModule {}
