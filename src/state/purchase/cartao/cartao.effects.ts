/*
 * Reads and deletes the saved cards and keeps the chosen payment in step with them. getCartoes$
 * and deletarCartao$ call the web service and answer with a success or a failure; either success
 * then reaches esquecerCartao$, which resets the payment if the selected card is no longer in the
 * list. That works because NgRx runs the reducer before the effects, so cartoes$ already holds the
 * new list.
 */
import { inject, Service } from '@angular/core';
import { announce } from '@core/dom/announce';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { CartoesWsService } from '@services/ws/cartoes-ws.service';
import { answer } from '@state/base/ask';
import { LostAnswers } from '@state/base/lost-answers';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { filter, first, map, switchMap } from 'rxjs';
import { FormaPagamentosActions } from '../forma-pagamentos/forma-pagamentos.actions';
import { CartaoActions } from './cartao.actions';
import { CartaoFacade } from './cartao.facade';

@Service()
export class CartaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(CartoesWsService);
  private readonly bucketsService = inject(BucketsService);
  private readonly facade = inject(CartaoFacade);
  private readonly lostAnswers = inject(LostAnswers);
  /** Which cards can be used depends on where and how the purchase is delivered. */
  private readonly compra$ = inject(CompraEmProcessoProviderFacade).compraEmProcesso$.pipe(
    filter((compra) => compra !== null),
  );
  private readonly bucketS3$ = inject(BucketsFacade).bucketS3$;

  /**
   * A newer request cancels the one under way. Errors are mapped inside the inner stream, so a
   * failure leaves the effect listening for the next request.
   */
  readonly getCartoes$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CartaoActions.getCartoes),
      switchMap(() =>
        this.lerCartoes().pipe(
          withLatestWhenReady(this.bucketS3$),
          mapResponse({
            next: ([cartoes, bucket]) =>
              CartaoActions.getCartoesSuccess({
                cartoes: cartoes.map((cartao) =>
                  this.bucketsService.addBucketCartao(cartao, bucket),
                ),
              }),
            error: (error: Failure) => CartaoActions.getCartoesFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * settle gets the deletion and a second way to learn its outcome, which is to read the list
   * again. every() is true when no card has the id, and || undefined turns a false into no
   * verdict. For card 7, a list of 4 and 7 gives undefined, while 4 alone or an empty list gives
   * true.
   */
  readonly deletarCartao$ = createEffect(() =>
    this.actions$.pipe(
      answer(CartaoActions.deletarCartao, ({ id }) =>
        this.lostAnswers
          .settle(`excluir cartão ${id}`, this.ws.deletarCartao(id).pipe(map(() => true)), () =>
            this.lerCartoes().pipe(
              map((cartoes) => cartoes.every((cartao) => cartao.id !== id) || undefined),
            ),
          )
          .pipe(
            mapResponse({
              next: () => {
                announce('Cartão excluído');
                return CartaoActions.deletarCartaoSuccess({ id });
              },
              error: (error: Failure) => CartaoActions.deletarCartaoFailure({ error }),
            }),
          ),
      ),
    ),
  );

  /** A card that is gone pays nothing. */
  readonly esquecerCartao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CartaoActions.deletarCartaoSuccess, CartaoActions.getCartoesSuccess),
      concatLatestFrom(() => [this.facade.cartaoSelecionadoId$, this.facade.cartoes$]),
      filter(([, id, cartoes]) => !!id && !cartoes.some((cartao) => cartao.id === id)),
      map(() => FormaPagamentosActions.resetFormaPagamentoSelecionada()),
    ),
  );

  /**
   * The service needs the branch, the distribution centre and the delivery type of a purchase, so
   * no request goes out until there is one. first() then ends the wait, and later changes to the
   * purchase don't start another read.
   */
  private lerCartoes() {
    return this.compra$.pipe(
      first(),
      switchMap(({ filial_id, centro_distribuicao_id, tipo_entrega }) =>
        this.ws.getCartoesSalvos(filial_id, centro_distribuicao_id, tipo_entrega.id),
      ),
      map(({ cartoes }) => cartoes),
    );
  }
}
