import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CompraApiService } from '@services/store/compra-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { PerguntasActions } from '@state/purchase/perguntas/perguntas.actions';
import { map, mergeMap, switchMap } from 'rxjs';
import { CompraActions } from './compra.actions';

const { getPerguntasCompraComRespostaSuccess, getPerguntasCompraComRespostaFailure } =
  CompraActions;

@Service()
export class CompraEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CompraApiService);
  private readonly filial$ = inject(FilialFacade).filial$;
  private readonly bucketsFacade = inject(BucketsFacade);
  private readonly bucketsService = inject(BucketsService);

  readonly getCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.getCompra),
      withLatestWhenReady(
        this.filial$,
        this.bucketsFacade.bucketProduto$,
        this.bucketsFacade.bucketS3$,
      ),
      mergeMap(([{ compraId }, { id }, produtos, logos]) =>
        this.api.getCompra(id, compraId).pipe(
          mapResponse({
            next: ({ data }) =>
              CompraActions.getCompraSuccess({
                compra: this.bucketsService.addBucketCompra(data, produtos, logos),
              }),
            error: (error: Failure) => CompraActions.getCompraFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly getPerguntasCompraComRespostas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.getPerguntasCompraComResposta),
      withLatestWhenReady(this.filial$),
      switchMap(([{ compraId }, { id }]) =>
        this.api.getPerguntasCompraComResposta(id, compraId).pipe(
          mapResponse({
            next: ({ data }) => getPerguntasCompraComRespostaSuccess({ perguntas: data }),
            error: (error: Failure) => getPerguntasCompraComRespostaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly popularRespostasPerguntasState$ = createEffect(() =>
    this.actions$.pipe(
      ofType(getPerguntasCompraComRespostaSuccess),
      map(({ perguntas }) =>
        PerguntasActions.popularRespostasPerguntasCompra({
          respostas: Object.fromEntries(
            perguntas.map(({ id, cliente_pergunta_resposta: resposta }) => [
              id,
              resposta?.resposta ?? '',
            ]),
          ),
        }),
      ),
    ),
  );
}
