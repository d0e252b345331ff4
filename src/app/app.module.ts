import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { provideStore } from '@ngrx/store';
import { AnalyticsModule } from '@state/analytics/analytics.module';
import { AplicativoStoreModule } from '@state/aplicativo/aplicativo-store.module';
import { CarrinhoItensStoreModule } from '@state/carrinho-itens/carrinho-itens-store.module';
import { CarrinhoStoreModule } from '@state/carrinho/carrinho-store.module';
import { CentroDistribuicaoStoreModule } from '@state/centro-distribuicao/centro-distribuicao-store.module';
import { CepStoreModule } from '@state/cep/cep-store.module';
import { ClassificacaoMercadologicaStoreModule } from '@state/classificacao-mercadologica/classificacao-mercadologica-store.module';
import { ClienteStoreModule } from '@state/cliente/cliente-store.module';
import { logoutMetaReducer } from '@state/cliente/logout.meta-reducer';
import { CompraEmProcessoStoreModule } from '@state/compra-em-processo/compra-em-processo-store.module';
import { FilialStoreModule } from '@state/filial/filial-store.module';
import { LoadingStoreModule } from '@state/loading/loading-store.module';
import { SelecaoCdStoreModule } from '@state/selecao-cd/selecao-cd-store.module';
import { SessaoStoreModule } from '@state/sessao/sessao-store.module';
import { TelevendasStoreModule } from '@state/televendas/televendas-store.module';

@NgModule({
  providers: [
    provideStore(
      { router: routerReducer },
      {
        metaReducers: [logoutMetaReducer],
        runtimeChecks: { strictActionImmutability: true, strictStateImmutability: true },
      },
    ),
    provideEffects(),
    provideRouterStore(),
  ],
})
class RootStoreModule {}

/** The slices that are there from the start; others come with the pages that need them. */
@NgModule({
  imports: [
    RootStoreModule,
    AnalyticsModule,
    AplicativoStoreModule,
    ClienteStoreModule,
    CarrinhoStoreModule,
    CarrinhoItensStoreModule,
    CepStoreModule,
    ClassificacaoMercadologicaStoreModule,
    CentroDistribuicaoStoreModule,
    FilialStoreModule,
    CompraEmProcessoStoreModule,
    SelecaoCdStoreModule,
    SessaoStoreModule,
    LoadingStoreModule,
    TelevendasStoreModule,
  ],
})
export class AppModule {}
