/*
 * Ends a purchase the customer steps back from, and sees to it that there is a cart afterwards.
 * The first effect asks for the purchase's situation and then reports it as sent, or ends it, or
 * goes on directly if it is already cancelled. The cart is handled as part of the ending, so a
 * cart that can't be read keeps the purchase alive. The second effect follows the success: it
 * reloads fee, cart and items and leaves the payment page.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { StepBackService } from '@core/navigation/step-back.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { quietly } from '@services/clients/http-error.interceptor';
import { CarrinhoService } from '@services/store/carrinho.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { answer, oneAtATime } from '@state/base/ask';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { getCarrinhoEmOutroCd } from '@state/cart/carrinho/recusa';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { catchError, filter, finalize, map, Observable, of, switchMap, take, tap } from 'rxjs';
import { DESFECHO } from './desfecho';
import { EncerrarCompraService } from './encerrar-compra.service';
import { SituacaoDaCompraService } from './situacao-da-compra.service';

const { recriarCarrinhoContinuarComprando, finalizarCompraSuccess } = CompraEmProcessoActions;
const { continuarComprandoSuccess, continuarComprandoFailure } = CompraEmProcessoActions;

/** The way back from the payment: the purchase ends, and the customer has a cart again. */
@Service()
export class ContinuarComprandoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CompraApiService);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly encerrarCompra = inject(EncerrarCompraService);
  private readonly situacao = inject(SituacaoDaCompraService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);

  readonly continuarComprando$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        recriarCarrinhoContinuarComprando,
        oneAtATime(({ type: _, ...compra }) => {
          // Paired with the finalize below, which lifts it on completion, on failure and on
          // unsubscribing alike.
          this.loadingFacade.setLoading('Recuperando o seu carrinho');
          return this.situacao.consultar(compra.filialId, compra.compraId).pipe(
            switchMap((situacao) => {
              // Another device has sent it.
              if (typeof situacao === 'object' && !situacao.efetuar_pagamento) {
                // An object is the order itself. One with efetuar_pagamento set can still be paid
                // and falls through to be ended; this one is reported as finished, without
                // touching the cart.
                return of(finalizarCompraSuccess({ pedido: situacao, id: situacao.id }));
              }
              // A cancelled purchase needs no ending, and its cart is not rebuilt here. Otherwise
              // the rebuilding is handed over as an observable, so that it runs as a part of the
              // ending and its failure stops it.
              const encerrou$ =
                situacao === 'cancelada'
                  ? of(true)
                  : this.encerrarCompra.encerrar(
                      compra.filialId,
                      this.recriarCarrinho(compra.compraId),
                    );
              // If the purchase was not ended, the filter lets nothing through: neither success
              // nor failure follows, and the customer stays on the page.
              return encerrou$.pipe(
                filter(Boolean),
                map(() => continuarComprandoSuccess(compra)),
              );
            }),
            catchError((error: Failure) => of(continuarComprandoFailure({ error }))),
            finalize(() => this.loadingFacade.disableLoading()),
          );
        }),
      ),
    ),
  );

  readonly continuarComprandoSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(continuarComprandoSuccess),
        tap(() => {
          // The cart may have been rebuilt or changed by now, so what the store holds of it is
          // read again before the page changes.
          this.facade.getTaxaServico();
          this.carrinhoFacade.getCarrinho();
          this.carrinhoItensFacade.getItensCarrinho();
          // The payment's own entry would lead nowhere any more.
          if (!this.layoutUtils.isDesktop()) this.stepBack.backTo('/resumo-compra');
          else void this.router.navigateByUrl('/loja', { ...DESFECHO, replaceUrl: true });
        }),
      ),
    { dispatch: false },
  );

  /** The purchase may have taken the cart along. Put into a cart that is there, its goods double. */
  private recriarCarrinho(compraId: number): Observable<unknown> {
    // take(1) settles branch and centre once; a later change of centre would otherwise run all
    // this again. A carrinho_id of 0 means there is no cart, so the goods of the purchase are put
    // into a new one. With an id such as 9 nothing is sent.
    return this.cdFacade.filialECdSelecionado$.pipe(
      take(1),
      switchMap(([filial, cd]) =>
        this.carrinhoService.getCarrinho(filial.id, cd.id).pipe(
          map(({ data }) => !!data.carrinho_id),
          catchError((failure: Failure) => {
            // A cart at another centre is still a cart, so this refusal counts as having one.
            // Other failures are passed on: without knowing about the cart, neither repeating the
            // goods nor ending the purchase would be right.
            if (getCarrinhoEmOutroCd(failure)) return of(true);
            throw failure;
          }),
          switchMap((temCarrinho) =>
            temCarrinho
              ? of(null)
              : this.api.repetirCompra(filial.id, cd.id, compraId).pipe(
                  quietly,
                  tap(({ data }) => this.carrinhoFacade.setCarrinho(data.carrinho)),
                ),
          ),
        ),
      ),
    );
  }
}
