import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { DescontoFidelidade } from '@core/records/pagamento';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { FidelidadeWsService } from '@services/ws/fidelidade-ws.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { combineLatest, map, switchMap } from 'rxjs';
import { FidelidadeActions } from './fidelidade.actions';
import { FidelidadeFacade } from './fidelidade.facade';

@Service()
export class FidelidadeEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(FidelidadeWsService);
  private readonly filial$ = inject(FilialFacade).filial$;
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  private readonly isAtivo$ = inject(FidelidadeFacade).isFidelidadeAtivo$;
  private readonly compraId$ = inject(CompraEmProcessoProviderFacade).compraId$;

  readonly getDescontoFidelidadeCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FidelidadeActions.getDescontosFidelidadeCompra),
      withLatestWhenReady(this.filial$, this.bucketProduto$),
      switchMap(([{ compraId }, { id }, bucket]) =>
        this.ws.getOfertasFidelidade(id, compraId).pipe(
          mapResponse({
            next: ({ desconto }) =>
              FidelidadeActions.getDescontosFidelidadeCompraSuccess({
                descontoFidelidade: this.comImagens(desconto, bucket),
              }),
            error: (error: Failure) =>
              FidelidadeActions.getDescontosFidelidadeCompraFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** Stands below its handler, which would miss the first question. */
  readonly lerDescontos$ = createEffect(() =>
    combineLatest([this.compraId$, this.isAtivo$]).pipe(
      map(([compraId, isAtivo]) =>
        compraId && isAtivo
          ? FidelidadeActions.getDescontosFidelidadeCompra({ compraId })
          : FidelidadeActions.resetDescontosFidelidadeCompra(),
      ),
    ),
  );

  private comImagens(desconto: DescontoFidelidade, bucket?: string): DescontoFidelidade {
    const { addBucketProduto } = this.bucketsService;
    return { ...desconto, produtos: desconto.produtos.map((p) => addBucketProduto(p, bucket)) };
  }
}
