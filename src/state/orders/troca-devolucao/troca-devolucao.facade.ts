import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { CompraTipo } from '@core/enums';
import { takePlace } from '@core/navigation/take-place';
import type { PedidoTrocaDevolucao } from '@core/records/compra';
import { Store } from '@ngrx/store';
import { TextoWsService } from '@services/ws/texto-ws.service';
import { TrocaDevolucaoService } from '@services/ws/troca-devolucao.service';
import { TrocaDevolucaoActions } from './troca-devolucao.actions';
import { TrocaDevolucaoSelectors as selectors } from './troca-devolucao.selectors';

/** Products of a purchase that go back: for others, or for the money. */
@Service()
export class TrocaDevolucaoFacade {
  private readonly store = inject(Store);
  private readonly textoService = inject(TextoWsService);
  private readonly trocaDevolucaoService = inject(TrocaDevolucaoService);
  private readonly router = inject(Router);
  private readonly window = inject(DOCUMENT).defaultView;

  readonly loading$ = this.store.select(selectors.isLoading());
  readonly isFinished$ = this.store.select(selectors.getFinished);
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly error$ = this.store.select(selectors.getError());
  readonly compra$ = this.store.select(selectors.getCompra);

  /** What the branch says of exchanges, or of returns. */
  getTextoPorSlug(slug: string) {
    return this.textoService.getTextoPorSlug(slug);
  }

  getMotivos(tipo: CompraTipo) {
    return this.trocaDevolucaoService.getMotivos(tipo);
  }

  getCompra(compraId: number) {
    this.store.dispatch(TrocaDevolucaoActions.getCompra({ compraId }));
  }

  confirmaTrocaDevolucao(payload: PedidoTrocaDevolucao) {
    this.store.dispatch(TrocaDevolucaoActions.confirmaTrocaDevolucao({ payload }));
  }

  /** The order history takes the place of the page on screen, with its exchanges and returns. */
  verSolicitacoes() {
    try {
      this.window?.sessionStorage.setItem('historico-de-compras-tab', 'tab-trocas-e-devolucoes');
    } catch {
      // Where the browser refuses, the history opens with its first tab.
    }
    void takePlace(this.router, '/minha-conta/historico-de-compras');
  }
}
