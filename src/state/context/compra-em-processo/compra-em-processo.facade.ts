import { inject, Service } from '@angular/core';
import { semResposta } from '@core/failures/failure';
import type { FinalizarCompraPayload, Portador } from '@core/records/compra';
import { Actions, ofType } from '@ngrx/effects';
import { MemoizedSelector, Store } from '@ngrx/store';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { ask } from '@state/base/ask';
import { filter, ignoreElements, merge, Observable, share, take, tap } from 'rxjs';
import { CompraEmProcessoActions } from './compra-em-processo.actions';
import { CompraEmProcessoSelectors as selectors } from './compra-em-processo.selectors';

/** The purchase that the customer has begun and not yet sent. */
@Service()
export class CompraEmProcessoFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly clienteToken = inject(ClienteTokenService);

  /** Asks the back end after the start and after each reset, however many read the purchase. */
  private readonly loadWhenPending$ = this.store.select(selectors.isPending()).pipe(
    filter(Boolean),
    tap(() => this.getCompraEmProcesso()),
    ignoreElements(),
    share(),
  );

  /** Null without one, and until it is known: `isLoaded$` tells. Reading it loads it. */
  readonly compraEmProcesso$ = this.read(selectors.getCompraEmProcesso);
  readonly hasPortadorValido$ = this.read(selectors.hasPortadorValido);
  readonly cashbackUtilizado$ = this.read(selectors.getCashbackUtilizadoCompraEmProcesso);
  readonly taxaServico$ = this.store.select(selectors.taxaServico);
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly isLoaded$ = this.store.select(selectors.isLoaded());
  readonly error$ = this.store.select(selectors.getError());
  readonly currentDate$ = this.store.select(selectors.currentDate);
  readonly gAdWords$ = this.store.select(selectors.gAdWords);
  readonly pagamentoDigitalEfetuado$ = this.actions$.pipe(
    ofType(CompraEmProcessoActions.pagamentoDigitalEfetuado),
  );
  /** Each order that the branch said no to. */
  readonly compraRecusada$ = this.actions$.pipe(
    ofType(CompraEmProcessoActions.finalizarCompraFailure),
    filter(({ compra_pagamentos }) => !!compra_pagamentos),
  );
  /** The answer to a creation, whichever it is. */
  readonly criarCompraResponse$ = this.actions$.pipe(
    ofType(
      CompraEmProcessoActions.criarCompraSuccess,
      CompraEmProcessoActions.criarCompraFailure,
      CompraEmProcessoActions.criarCompraEmpty,
    ),
  );

  /** The record of a customer who is already known has asked before. */
  init() {
    this.compraEmProcesso$.pipe(take(1)).subscribe();
  }

  getCompraEmProcesso() {
    this.store.dispatch(CompraEmProcessoActions.getCompraEmProcesso());
  }

  /** Ends with its outcome, which is told where it arrives. */
  async criarCompra() {
    await ask(
      this.store,
      CompraEmProcessoActions.criarCompra(),
      CompraEmProcessoActions.criarCompraSuccess,
    );
  }

  /** Without a card: forgets the one that was given. */
  setPortador(portador?: Portador) {
    this.store.dispatch(CompraEmProcessoActions.setPortador({ portador }));
  }

  updateParcelas(parcelas: number) {
    this.store.dispatch(CompraEmProcessoActions.updateParcelas({ parcelas }));
  }

  updateCvv(cvv: string) {
    this.store.dispatch(CompraEmProcessoActions.updateCvv({ cvv }));
  }

  /**
   * Tells whether there is none any more. The cart that it was made of stays. One whose payment by
   * digital wallet may still arrive doesn't end.
   */
  async encerrarCompra(): Promise<boolean> {
    // Visitors have none.
    if (!this.clienteToken.getToken()) return true;
    const comando = CompraEmProcessoActions.encerrarCompra();
    return !!(await ask(this.store, comando, CompraEmProcessoActions.getCompraEmProcessoEmpty))
      .answer;
  }

  getTaxaServico(valorInicial?: number) {
    this.store.dispatch(CompraEmProcessoActions.getTaxaServico({ valorInicial }));
  }

  setCashbackSuccess(valorCashback: number) {
    this.store.dispatch(CompraEmProcessoActions.setCashbackSuccess({ valorCashback }));
  }

  /** Tells whether the customer has the cart again in place of the purchase. */
  async recriarCarrinhoContinuarComprando(compraId: number, filialId: number, cdId: number) {
    const comando = CompraEmProcessoActions.recriarCarrinhoContinuarComprando({
      compraId,
      filialId,
      cdId,
    });
    return !!(await ask(this.store, comando, CompraEmProcessoActions.continuarComprandoSuccess))
      .answer;
  }

  /** Tells whether the branch has the order. */
  async finalizarCompra(filialId: number, payload: FinalizarCompraPayload) {
    const comando = CompraEmProcessoActions.finalizarCompra({ filialId, payload });
    return !!(await ask(this.store, comando, CompraEmProcessoActions.finalizarCompraSuccess))
      .answer;
  }

  /** Tells whether the branch has given the wallet's payment up; nothing without an answer. */
  async cancelarPagamentoDigital(filialId: number, compraId: number, compraPagamentoId: number) {
    const { answer, failure } = await ask(
      this.store,
      CompraEmProcessoActions.cancelarPagamentoDigital({ filialId, compraId, compraPagamentoId }),
      CompraEmProcessoActions.cancelarPagamentoDigitalSuccess,
    );
    return answer ? true : failure && !semResposta(failure) ? false : undefined;
  }

  /** Tells whether the wallet has paid; nothing without an answer. */
  async verificarPagamentoDigital(filialId: number, compraId: number, compraPagamentoId: number) {
    const { answer } = await ask(
      this.store,
      CompraEmProcessoActions.verificarPagamentoDigital({ filialId, compraId, compraPagamentoId }),
      CompraEmProcessoActions.verificarPagamentoDigitalSuccess,
    );
    return answer?.success;
  }

  /** The branch says so, however it was asked. */
  concluirPagamentoDigital(compraId: number) {
    this.store.dispatch(CompraEmProcessoActions.pagamentoDigitalEfetuado({ compraId }));
  }

  resetCompraEmProcesso() {
    this.store.dispatch(CompraEmProcessoActions.resetCompraEmProcesso());
  }

  getcompraView(compraId: number) {
    this.store.dispatch(CompraEmProcessoActions.getCompraView({ compraId }));
  }

  /** Another device has ended it without an order. */
  avisarCancelamento() {
    this.store.dispatch(CompraEmProcessoActions.compraCancelada());
  }

  private read<T>(selector: MemoizedSelector<object, T>): Observable<T> {
    return merge(this.loadWhenPending$, this.store.select(selector));
  }
}
