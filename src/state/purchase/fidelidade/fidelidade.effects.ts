/*
 * Reads the loyalty discounts of the purchase in progress and keeps them in step with it. One
 * effect decides: with a purchase id and loyalty switched on it asks for the discounts, otherwise
 * it resets them. The other takes up the request, adds the branch and the product bucket, calls
 * the service and prepares the product images before the reducer sees the answer. The decision
 * waits until the purchase, the switch and the refusal stream have each emitted once; after that
 * any of them triggers it again.
 */
import { inject, Service } from '@angular/core';
import type { DescontoFidelidade } from '@core/records/pagamento';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { FidelidadeWsService } from '@services/ws/fidelidade-ws.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { combineLatest, map, switchMap } from 'rxjs';
import { ReleituraService } from '../pagamento/releitura.service';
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
  private readonly releitura = inject(ReleituraService);
  private readonly compraId$ = inject(CompraEmProcessoProviderFacade).compraId$;

  /**
   * A newer request drops the one still on its way, so a late answer can't overwrite the newer
   * one.
   */
  readonly getDescontoFidelidadeCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FidelidadeActions.getDescontosFidelidadeCompra),
      withLatestWhenReady(this.filial$, this.bucketProduto$),
      switchMap(([{ compraId }, { id }, bucket]) =>
        this.ws.getOfertasFidelidade(id, compraId).pipe(
          map(({ desconto }) =>
            FidelidadeActions.getDescontosFidelidadeCompraSuccess({
              descontoFidelidade: this.comImagens(desconto, bucket),
            }),
          ),
          this.releitura.insistir(compraId, FidelidadeActions.getDescontosFidelidadeCompraFailure),
        ),
      ),
    ),
  );

  /** Stands below its handler, which would miss the first question. */
  readonly lerDescontos$ = createEffect(() =>
    combineLatest([this.compraId$, this.isAtivo$, this.releitura.pedidoRecusado$]).pipe(
      map(([compraId, isAtivo]) =>
        compraId && isAtivo
          ? FidelidadeActions.getDescontosFidelidadeCompra({ compraId })
          : FidelidadeActions.resetDescontosFidelidadeCompra(),
      ),
    ),
  );

  /**
   * Builds new objects and leaves the answer as it came; the bucket may be undefined and is passed
   * on like that.
   */
  private comImagens(desconto: DescontoFidelidade, bucket?: string): DescontoFidelidade {
    // The function is called apart from its service, so it has to work without `this`.
    const { addBucketProduto } = this.bucketsService;
    return { ...desconto, produtos: desconto.produtos.map((p) => addBucketProduto(p, bucket)) };
  }
}
