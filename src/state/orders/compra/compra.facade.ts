import { inject, Service } from '@angular/core';
import type { CompraStatus } from '@core/enums';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ask } from '@state/base/ask';
import { CompraActions } from './compra.actions';
import { CompraSelectors as selectors } from './compra.selectors';

/** The customer's orders, and their requests for exchanges and returns. */
@Service()
export class CompraFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

  /** Of the latest request, whatever it asked for. */
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly error$ = this.store.select(selectors.getError());

  /** Normal orders: as many pages as have been asked for. */
  readonly compras$ = this.store.select(selectors.getCompras);
  readonly statusCompras$ = this.store.select(selectors.getStatusCompras);
  readonly paginator$ = this.store.select(selectors.getPaginator);
  readonly comprasEmAberto$ = this.store.select(selectors.getComprasEmAberto);
  readonly trocaDevolucao$ = this.store.select(selectors.getTrocaDevolucao);
  readonly statusTrocaDevolucao$ = this.store.select(selectors.getStatusTrocaDevolucao);
  readonly comprasTrocasDevolucao$ = this.store.select(selectors.getComprasTrocasDevolucao);
  /** Days; null until they are known. */
  readonly prazoTroca$ = this.store.select(selectors.getPrazoTroca);
  readonly prazoDevolucao$ = this.store.select(selectors.getPrazoDevolucao);

  readonly compraSelecionadaId$ = this.store.select(selectors.getCompraSelecionadaId);
  /** The order on show; null while it is on its way, and when `compraFalhou$`. */
  readonly compra$ = this.store.select(selectors.getCompraSelecionada);
  readonly compraFalhou$ = this.store.select(selectors.isCompraSelecionadaComFalha);
  readonly taxaServico$ = this.store.select(selectors.getTaxaServico);
  /** By department. */
  readonly produtosCompraSelecionada$ = this.store.select(
    selectors.getProdutosCompraSelecionadaAgrupadosPorDepartamento,
  );
  /** Of the order on show; null until they are known. */
  readonly perguntas$ = this.store.select(selectors.getPerguntasCompra);
  readonly perguntasFalharam$ = this.store.select(selectors.isPerguntasComFalha);
  readonly temRespostas$ = this.store.select(selectors.temRespostas);

  readonly getComprasSuccess$ = this.actions$.pipe(ofType(CompraActions.getComprasSuccess));
  readonly getCompraError$ = this.actions$.pipe(ofType(CompraActions.getComprasFailure));
  readonly getTrocaDevolucaoSuccess$ = this.actions$.pipe(
    ofType(CompraActions.getTrocaDevolucaoSuccess),
  );
  readonly getTrocaDevolucaoFailure$ = this.actions$.pipe(
    ofType(CompraActions.getTrocaDevolucaoFailure),
  );

  /** From the first page. */
  getCompras() {
    this.store.dispatch(CompraActions.getCompras());
  }

  /** May be called as often as the end of the list comes into view. */
  nextPage() {
    this.store.dispatch(CompraActions.nextPage());
  }

  getComprasEmAberto() {
    this.store.dispatch(CompraActions.getComprasEmAberto());
  }

  getTrocaDevolucao() {
    this.store.dispatch(CompraActions.getTrocaDevolucao());
  }

  /** All that isn't over. */
  getComprasTrocasDevolucao() {
    this.store.dispatch(CompraActions.getComprasTrocasDevolucao());
  }

  getPrazoTrocaDevolucao() {
    this.store.dispatch(CompraActions.getPrazoTrocaDevolucao());
  }

  getCompra(compraId: number) {
    this.store.dispatch(CompraActions.getCompra({ compraId }));
  }

  selectCompra(compraSelecionadaId: number) {
    this.store.dispatch(CompraActions.select({ compraSelecionadaId }));
  }

  /** The answers that were saved with an order reach the questions that are asked after it. */
  getPerguntasCompraComResposta(compraId: number) {
    this.store.dispatch(CompraActions.getPerguntasCompraComResposta({ compraId }));
  }

  /** Tells whether the order is cancelled. */
  async cancelarCompra(
    compraId: number,
    compra_status_id: CompraStatus,
    observacao: string,
  ): Promise<boolean> {
    const comando = CompraActions.cancelarCompra({ compraId, compra_status_id, observacao });
    const { answer } = await ask(this.store, comando, CompraActions.cancelarCompraSuccess);
    return !!answer;
  }

  /** Puts the products of an order into the cart, and tells the customer how that ends. */
  repetirCompra(compraId: number) {
    this.store.dispatch(CompraActions.repetirCompra({ compraId }));
  }
}
