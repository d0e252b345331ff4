import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { quietly } from '@services/clients/http-error.interceptor';
import { CompraApiService } from '@services/store/compra-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CarrinhoSelectors } from '@state/cart/carrinho/carrinho.selectors';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { MessageService } from '@ui/message/message.service';
import { catchError, map, mergeMap, of, tap } from 'rxjs';

const { recriarCarrinhoContinuarComprando, continuarComprando } = CompraEmProcessoActions;
const { continuarComprandoSuccess, continuarComprandoFailure } = CompraEmProcessoActions;

/** The way back from the payment: the purchase ends, and the customer has a cart again. */
@Service()
export class ContinuarComprandoEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(CompraApiService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);

  readonly recriarCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(recriarCarrinhoContinuarComprando),
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      concatLatestFrom(() => this.store.select(CarrinhoSelectors.getData())),
      mergeMap(([[{ type: _, ...compra }, [filial, cd]], carrinho]) => {
        if (carrinho?.carrinho_id) return of(continuarComprando(compra));
        return this.api.repetirCompra(filial.id, cd.id, compra.compraId).pipe(
          tap(({ data }) => this.carrinhoFacade.setCarrinho(data.carrinho)),
          mapResponse({
            next: () => continuarComprando(compra),
            error: (error: Failure) => {
              // The products may be in it: twice they would be too many.
              if (semResposta(error)) this.carrinhoFacade.getCarrinho();
              return continuarComprandoFailure({ error });
            },
          }),
        );
      }),
    ),
  );

  readonly continuarComprando$ = createEffect(() =>
    this.actions$.pipe(
      ofType(continuarComprando),
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      mergeMap(([{ compraId }, [filial, cd]]) =>
        this.api.continuarComprando(filial.id, compraId).pipe(
          quietly,
          catchError((failure: Failure) => this.conferir(filial.id, compraId, failure)),
          mapResponse({
            next: () => continuarComprandoSuccess({ compraId, cdId: cd.id, filialId: filial.id }),
            error: (error: Failure) => continuarComprandoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly continuarComprandoSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(continuarComprandoSuccess),
        tap(() => {
          this.facade.getTaxaServico();
          this.carrinhoFacade.getCarrinho();
          this.carrinhoItensFacade.getItensCarrinho();
          void this.router.navigateByUrl(this.layoutUtils.isDesktop() ? '/loja' : '/resumo-compra');
        }),
      ),
    { dispatch: false },
  );

  /** The purchase may have ended without an answer, or in another window. */
  private conferir(filialId: number, compraId: number, failure: Failure) {
    return this.api.getCompraEmProcesso(filialId).pipe(
      map((answer) => answer?.data.id === compraId),
      catchError(() => of(true)),
      map((continua) => {
        if (!continua) return;
        this.messageService.openErrorMessage(describeFailure(failure), 2);
        throw failure;
      }),
    );
  }
}
