import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { provideStore } from '@ngrx/store';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { CarrinhoStoreModule } from '@state/cart/carrinho/carrinho-store.module';
import { SelecaoCdStoreModule } from '@state/cart/selecao-cd/selecao-cd-store.module';
import { ClassificacaoMercadologicaStoreModule } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica-store.module';
import { AplicativoStoreModule } from '@state/context/aplicativo/aplicativo-store.module';
import { CentroDistribuicaoStoreModule } from '@state/context/centro-distribuicao/centro-distribuicao-store.module';
import { CepStoreModule } from '@state/context/cep/cep-store.module';
import { ClienteStoreModule } from '@state/context/cliente/cliente-store.module';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { FilialStoreModule } from '@state/context/filial/filial-store.module';
import { LoadingStoreModule } from '@state/context/loading/loading-store.module';
import { SessaoStoreModule } from '@state/context/sessao/sessao-store.module';
import { TelevendasStoreModule } from '@state/context/televendas/televendas-store.module';
import { AnalyticsModule } from '@state/purchase/analytics/analytics.module';
import { CompraEmProcessoStoreModule } from '@state/purchase/compra-em-processo/compra-em-processo-store.module';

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
