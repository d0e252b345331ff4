/*
 * Turns calls from the app into analytics actions on the NgRx store. Callers need no knowledge of
 * the store or the action names, and each method hands its arguments on unchanged. Dispatching
 * returns nothing, so a caller learns nothing of what listeners do with the event.
 */
import { inject, Service } from '@angular/core';
import type { CarrinhoItem } from '@core/records/carrinho';
import type { Compra, CompraEmProcesso } from '@core/records/compra';
import type { Produto } from '@core/records/produto';
import { Store } from '@ngrx/store';
import { AnalyticsActions } from './analytics.actions';

/** What customers do, for the services that count it. */
@Service()
export class AnalyticsFacade {
  private readonly store = inject(Store);

  visualizaCarrinho() {
    this.store.dispatch(AnalyticsActions.visualizaCarrinho());
  }

  addToCarrinho(item: CarrinhoItem | Produto) {
    this.store.dispatch(AnalyticsActions.addToCarrinho({ item }));
  }

  /**
   * One removed item still has to be passed as a list of one.
   */
  removerDoCarrinho(itens: CarrinhoItem[]) {
    this.store.dispatch(AnalyticsActions.removerDoCarrinho({ itens }));
  }

  iniciarCheckout() {
    this.store.dispatch(AnalyticsActions.iniciarCheckout());
  }

  addEntregaInfo(compra: CompraEmProcesso) {
    this.store.dispatch(AnalyticsActions.addEntregaInfo({ compra }));
  }

  addPagamentoInfo(tipoPagamentoId: number, compraEmProcesso: CompraEmProcesso) {
    this.store.dispatch(AnalyticsActions.addPagamentoInfo({ tipoPagamentoId, compraEmProcesso }));
  }

  pagamento(pedido: Compra) {
    this.store.dispatch(AnalyticsActions.pagamento({ pedido }));
  }

  addMinhaLista(product: Produto) {
    this.store.dispatch(AnalyticsActions.addMinhaLista({ product }));
  }

  visualizarItem(product: Produto) {
    this.store.dispatch(AnalyticsActions.visualizarItem({ product }));
  }

  buscarItem(searchTerm: string) {
    // Blank searches such as "  " are not reported. The trim serves the test alone: " leite " is
    // dispatched with its spaces.
    if (searchTerm.trim()) this.store.dispatch(AnalyticsActions.buscarItem({ searchTerm }));
  }

  cadastrar() {
    this.store.dispatch(AnalyticsActions.cadastrar());
  }

  login() {
    this.store.dispatch(AnalyticsActions.login());
  }
}
