/*
 * Loads the list of collections or a single one, and acts on the outcome. Both loads complete the
 * product pictures with the bucket and report failure through the same action, told apart by
 * colecaoId. A change of centre becomes an action of its own, which loads the list again. A
 * failure may then lead away from the page that shows what is missing, and a loaded list reports
 * its products as seen.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { type Failure, semResposta } from '@core/failures/failure';
import type { Colecao } from '@core/records/produto';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { ColecaoApiService } from '@services/store/colecao-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import {
  centroSelecionado,
  outroCentro,
} from '@state/context/centro-distribuicao/centro-selecionado';
import { filter, map, switchMap, tap } from 'rxjs';
import { IndisponivelService } from '../produto/indisponivel.service';
import { ProdutoFacade } from '../produto/produto.facade';
import { ColecaoActions } from './colecao.actions';

@Service()
export class ColecaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ColecaoApiService);
  private readonly router = inject(Router);
  private readonly bucketsService = inject(BucketsService);
  private readonly produtoFacade = inject(ProdutoFacade);
  private readonly indisponivel = inject(IndisponivelService);
  private readonly centro$ = centroSelecionado();
  /**
   * The pictures need a bucket, so undefined is held back here and comImagens can count on a text.
   */
  private readonly bucket$ = inject(BucketsFacade).bucketProduto$.pipe(
    filter((bucket) => bucket !== undefined),
  );

  /**
   * Serves the first request and the renewal for another centre alike; whichever comes later
   * cancels the one under way.
   */
  readonly getColecoes$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ColecaoActions.getColecoes, ColecaoActions.outroCentro),
      withLatestWhenReady(this.centro$, this.bucket$),
      switchMap(([, centro, bucket]) =>
        this.api.getColecoes(...centro).pipe(
          mapResponse({
            next: ({ data }) =>
              ColecaoActions.getColecoesSuccess({
                colecoes: data.map((colecao) => this.comImagens(colecao, bucket)),
              }),
            error: (error: Failure) => ColecaoActions.getColecoesFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Starts from getColecoes alone and not from the action it sends, so it can't set itself off.
   * The list is then fetched by getColecoes$.
   */
  readonly outroCentro$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ColecaoActions.getColecoes),
      outroCentro(this.centro$),
      map(() => ColecaoActions.outroCentro()),
    ),
  );

  /**
   * A newer request cancels the older, so quick moves between collections end with the last one
   * asked for.
   */
  readonly getColecao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ColecaoActions.getColecao),
      withLatestWhenReady(this.bucket$),
      switchMap(([{ colecaoId }, bucket]) =>
        this.api.getColecao(Number(colecaoId)).pipe(
          mapResponse({
            next: ({ data }) =>
              ColecaoActions.getColecaoSuccess({ colecao: this.comImagens(data, bucket) }),
            // The id goes along so that indisponivel$ can tell this failure from one of the list,
            // which carries none.
            error: (error: Failure) => ColecaoActions.getColecoesFailure({ error, colecaoId }),
          }),
        ),
      ),
    ),
  );

  /** Only the page that shows what has failed is left. */
  readonly indisponivel$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ColecaoActions.getColecoesFailure),
        // Without an answer it may well be there: the page says so, and offers to try again.
        filter(({ colecaoId, error }) => {
          if (semResposta(error)) return false;
          // '/colecoes/12?a=1' loses its query and splits into '', 'colecoes' and '12'. For
          // '/colecoes' the id falls back to empty text.
          const [, pagina, id = ''] = this.router.url.split('?')[0].split('/');
          // Compared as text, since an id may be a number. A failure of 12 doesn't touch the page
          // of 13, and one of the list, without an id, matches '/colecoes' alone.
          return pagina === 'colecoes' && id === String(colecaoId ?? '');
        }),
        tap(({ error }) =>
          this.indisponivel.sair(error, {
            title: 'Coleção Indisponível',
            subTitle: 'Infelizmente esta coleção não está disponível no momento.',
          }),
        ),
      ),
    { dispatch: false },
  );

  /**
   * Each loaded list is reported, also one renewed for another centre; a collection loaded by
   * itself is not reported here.
   */
  readonly impressoes$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ColecaoActions.getColecoesSuccess),
        tap(({ colecoes }) =>
          colecoes.forEach(({ produtos }) => this.produtoFacade.enviaImpressao(produtos)),
        ),
      ),
    { dispatch: false },
  );

  /**
   * Returns a copy with a new list of products, leaving the collection object and the list from
   * the API as they were.
   */
  private comImagens(colecao: Colecao, bucket: string): Colecao {
    const { produtos } = colecao;
    return {
      ...colecao,
      produtos: produtos.map((produto) => this.bucketsService.addBucketProduto(produto, bucket)),
    };
  }
}
