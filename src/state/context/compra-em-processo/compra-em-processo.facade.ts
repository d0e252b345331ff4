import { inject, Service } from '@angular/core';
import { semResposta } from '@core/failures/failure';
import type { FinalizarCompraPayload, Portador } from '@core/records/compra';
import { Actions, ofType } from '@ngrx/effects';
import { MemoizedSelector, Store } from '@ngrx/store';
import {
  filter,
  firstValueFrom,
  ignoreElements,
  map,
  merge,
  Observable,
  share,
  take,
  tap,
} from 'rxjs';
import { CompraEmProcessoActions } from './compra-em-processo.actions';
import { CompraEmProcessoSelectors as selectors } from './compra-em-processo.selectors';

/** The purchase that the customer has begun and not yet sent. */
@Service()
export class CompraEmProcessoFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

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
  /** Whether the wallet has paid; nothing without an answer. */
  readonly verificarPagamentoResponse$ = this.actions$.pipe(
    ofType(
      CompraEmProcessoActions.verificarPagamentoDigitalSuccess,
      CompraEmProcessoActions.verificarPagamentoDigitalFailure,
    ),
    map((resposta) => ('success' in resposta ? resposta.success : undefined)),
  );
  /** Whether the branch has given the wallet's payment up; nothing without an answer. */
  readonly cancelarPagamentoResponse$ = this.actions$.pipe(
    ofType(
      CompraEmProcessoActions.cancelarPagamentoDigitalSuccess,
      CompraEmProcessoActions.cancelarPagamentoDigitalFailure,
    ),
    map((resposta) => {
      if (!('error' in resposta)) return true;
      return semResposta(resposta.error) ? undefined : false;
    }),
  );
  /** The answer to the question for the service fee, whichever it is. */
  readonly taxaServicoResponse$ = this.actions$.pipe(
    ofType(
      CompraEmProcessoActions.getTaxaServicoSuccess,
      CompraEmProcessoActions.getTaxaServicoFailure,
    ),
  );
  /** The answer to a creation, whichever it is. */
  readonly criarCompraResponse$ = this.actions$.pipe(
    ofType(
      CompraEmProcessoActions.criarCompraSuccess,
      CompraEmProcessoActions.criarCompraFailure,
      CompraEmProcessoActions.criarCompraEmpty,
    ),
  );
  /** The answer to an order: whether the branch has it. */
  readonly finalizarCompraResponse$ = this.actions$.pipe(
    ofType(
      CompraEmProcessoActions.finalizarCompraSuccess,
      CompraEmProcessoActions.finalizarCompraFailure,
    ),
    map(({ type }) => type === CompraEmProcessoActions.finalizarCompraSuccess.type),
  );
  /** The answer to the wish to go on shopping: whether the purchase has ended. */
  readonly continuarComprandoResponse$ = this.actions$.pipe(
    ofType(
      CompraEmProcessoActions.continuarComprandoSuccess,
      CompraEmProcessoActions.continuarComprandoFailure,
    ),
    map(({ type }) => type === CompraEmProcessoActions.continuarComprandoSuccess.type),
  );

  /** The record of a customer who is already known has asked before. */
  init() {
    this.compraEmProcesso$.pipe(take(1)).subscribe();
  }

  getCompraEmProcesso() {
    this.store.dispatch(CompraEmProcessoActions.getCompraEmProcesso());
  }

  criarCompra() {
    this.store.dispatch(CompraEmProcessoActions.criarCompra());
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

  /** Tells whether there is none any more. The cart that it was made of stays. */
  encerrarCompra(): Promise<boolean> {
    const resposta = firstValueFrom(
      this.actions$.pipe(
        ofType(
          CompraEmProcessoActions.getCompraEmProcessoEmpty,
          CompraEmProcessoActions.continuarComprandoFailure,
        ),
        map(({ type }) => type === CompraEmProcessoActions.getCompraEmProcessoEmpty.type),
      ),
    );
    this.store.dispatch(CompraEmProcessoActions.encerrarCompra());
    return resposta;
  }

  getTaxaServico(valorInicial?: number) {
    this.store.dispatch(CompraEmProcessoActions.getTaxaServico({ valorInicial }));
  }

  setCashbackSuccess(valorCashback: number) {
    this.store.dispatch(CompraEmProcessoActions.setCashbackSuccess({ valorCashback }));
  }

  recriarCarrinhoContinuarComprando(compraId: number, filialId: number, cdId: number) {
    this.store.dispatch(
      CompraEmProcessoActions.recriarCarrinhoContinuarComprando({ compraId, filialId, cdId }),
    );
  }

  finalizarCompra(filialId: number, payload: FinalizarCompraPayload) {
    this.store.dispatch(CompraEmProcessoActions.finalizarCompra({ filialId, payload }));
  }

  cancelarPagamentoDigital(filialId: number, compraId: number, compraPagamentoId: number) {
    this.store.dispatch(
      CompraEmProcessoActions.cancelarPagamentoDigital({ filialId, compraId, compraPagamentoId }),
    );
  }

  verificarPagamentoDigital(filialId: number, compraId: number, compraPagamentoId: number) {
    this.store.dispatch(
      CompraEmProcessoActions.verificarPagamentoDigital({ filialId, compraId, compraPagamentoId }),
    );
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

  private read<T>(selector: MemoizedSelector<object, T>): Observable<T> {
    return merge(this.loadWhenPending$, this.store.select(selector));
  }
}
