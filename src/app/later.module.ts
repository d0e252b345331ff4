/*
 * Brings the pages and slices that the first screen does without. Building the environment that
 * holds `LaterModule` runs `begin`, which adds the icon styles, arranges for the delivery, address
 * and purchase state to start once the branch is open, and then calls `lerMenu`. That one prepares
 * its stream at once but asks for nothing until `LaterService` reports that it is complete.
 */
import { DOCUMENT, inject, NgModule, provideEnvironmentInitializer } from '@angular/core';
import { Routes } from '@angular/router';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { clienteId } from '@state/context/cliente/quem-compra';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { IframeStoreModule } from '@state/context/iframe/iframe-store.module';
import { IframeFacade } from '@state/context/iframe/iframe.facade';
import { NotificacaoStoreModule } from '@state/context/notificacao/notificacao-store.module';
import { TelevendasStoreModule } from '@state/context/televendas/televendas-store.module';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { ListaItensStoreModule } from '@state/lists/lista-itens/lista-itens-store.module';
import { ListaStoreModule } from '@state/lists/lista/lista-store.module';
import { AnalyticsModule } from '@state/purchase/analytics/analytics.module';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { CompraEmProcessoStoreModule } from '@state/purchase/compra-em-processo/compra-em-processo-store.module';
import { RetomarPedidoService } from '@state/purchase/compra-em-processo/retomar-pedido.service';
import { asapScheduler, auditTime, combineLatest, filter, firstValueFrom } from 'rxjs';
import { ACCOUNT_ROUTES } from './routes/account.routes';
import { STORE_ROUTES } from './routes/store.routes';
import { LaterService } from './startup/later.service';
import icons from '../styles/icons-later.css' with { loader: 'text' };

/** All pages but the first screen. */
export const LATER_ROUTES: Routes = [...STORE_ROUTES, ...ACCOUNT_ROUTES];

/**
 * The slices that every page finds there, though the first screen can do without them. They miss
 * nothing of what happens before.
 */
@NgModule({
  imports: [
    AnalyticsModule,
    CarrinhoItensStoreModule,
    CompraEmProcessoStoreModule,
    IframeStoreModule,
    ListaItensStoreModule,
    ListaStoreModule,
    NotificacaoStoreModule,
    TelevendasStoreModule,
  ],
  providers: [provideEnvironmentInitializer(begin)],
})
export class LaterModule {}

function begin() {
  const document = inject(DOCUMENT);
  // The import gives the style sheet as plain text, which has no effect until it stands in a style
  // element.
  document.head.append(Object.assign(document.createElement('style'), { textContent: icons }));

  // These are injected now and not in the callback below: by the time that runs, the injection
  // context is gone and `inject` would throw.
  const tipoEntregaFacade = inject(TipoEntregaFacade);
  const enderecoFacade = inject(EnderecoFacade);
  const compraEmProcessoFacade = inject(CompraEmProcessoFacade);
  const retomarPedido = inject(RetomarPedidoService);
  const { aberta$, filialId$ } = inject(FilialFacade);
  // The first truthy value of `aberta$` ends the wait, so the `init` calls run once per
  // environment. They come before `retomar`, which also waits for the first value of `filialId$`.
  void firstValueFrom(aberta$.pipe(filter(Boolean))).then(async () => {
    tipoEntregaFacade.init();
    enderecoFacade.init();
    compraEmProcessoFacade.init();
    void retomarPedido.retomar(await firstValueFrom(filialId$));
  });
  lerMenu();
}

/** What comes by the services has its row before the menu opens. The first page goes first. */
function lerMenu() {
  const iframeFacade = inject(IframeFacade);
  const cashbackFacade = inject(CashbackFacade);
  // Lets a pair through when there is a customer and the balance is still pending: `[null, true]`
  // and `[7, false]` are dropped, `[7, true]` passes. The audit waits until the running code is
  // done and then judges the newest pair, so a page that has turned `pendente$` false by then
  // prevents a second request.
  const saldoFalta$ = combineLatest([clienteId(), cashbackFacade.pendente$]).pipe(
    // The page on screen may ask by itself.
    auditTime(0, asapScheduler),
    filter(([cliente, isPendente]) => cliente !== null && isPendente),
  );
  // `saldoFalta$` does nothing before it is subscribed to here. The subscription stays open, so a
  // customer who logs in later with a pending balance gets the request too.
  void inject(LaterService).isComplete.then(() => {
    iframeFacade.getIframes();
    saldoFalta$.subscribe(() => cashbackFacade.getSaldoCashback());
  });
}
