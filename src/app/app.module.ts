/*
 * Sets up the state that the first screen works with. `RootStoreModule` creates the store with the
 * router's slice, and `AppModule` imports it together with the modules that bring the other
 * slices. An initializer creates `LaterService` along with the environment, although nothing here
 * uses the instance. `AdicionarNaLista` is bound with `useExisting`, so whoever injects that token
 * shares one instance with those who inject `AddToListContainerService`.
 */
import { inject, NgModule, provideEnvironmentInitializer } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { provideStore } from '@ngrx/store';
import { AddToListContainerService } from '@pages/lists/add-to-list/add-to-list-container.service';
import { CartStateModule } from '@state/cart/cart-state.module';
import { ClassificacaoMercadologicaStoreModule } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica-store.module';
import { AplicativoStoreModule } from '@state/context/aplicativo/aplicativo-store.module';
import { CentroDistribuicaoStoreModule } from '@state/context/centro-distribuicao/centro-distribuicao-store.module';
import { ClienteStoreModule } from '@state/context/cliente/cliente-store.module';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { FilialStoreModule } from '@state/context/filial/filial-store.module';
import { LoadingStoreModule } from '@state/context/loading/loading-store.module';
import { SessaoStoreModule } from '@state/context/sessao/sessao-store.module';
import { CashbackStoreModule } from '@state/purchase/cashback/cashback-store.module';
import { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import { LaterService } from './startup/later.service';

/**
 * The root of the store, on which the modules of the slices build. `logoutMetaReducer` wraps the
 * combined reducer, slices added later included, so it sees an action before the reducers do. With
 * the two runtime checks NgRx freezes actions and state in development: code that writes `state.x
 * = 1` on them throws there instead of changing shared data unseen.
 */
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

/** The slices that the first screen needs; the others come with `LaterModule`, or with their pages. */
@NgModule({
  imports: [
    RootStoreModule,
    AplicativoStoreModule,
    ClienteStoreModule,
    CartStateModule,
    ClassificacaoMercadologicaStoreModule,
    CentroDistribuicaoStoreModule,
    FilialStoreModule,
    CompraEmProcessoProviderModule,
    SessaoStoreModule,
    LoadingStoreModule,
    CashbackStoreModule,
  ],
  providers: [
    provideEnvironmentInitializer(() => void inject(LaterService)),
    { provide: AdicionarNaLista, useExisting: AddToListContainerService },
  ],
})
export class AppModule {}
