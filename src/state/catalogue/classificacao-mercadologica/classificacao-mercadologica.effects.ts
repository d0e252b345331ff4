/*
 * Loads the department tree for the selected centre and completes its picture addresses before the
 * reducer stores it. After the first loadArvore, a new centre or bucket repeats the load without
 * another action. The newest load wins, as switchMap drops one that is still under way.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { ClassificacaoMercadologicaApiService } from '@services/store/classificacao-mercadologica-api.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { combineLatestWith, switchMap } from 'rxjs';
import { ClassificacaoMercadologicaActions } from './classificacao-mercadologica.actions';

@Service()
export class ClassificacaoMercadologicaEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ClassificacaoMercadologicaApiService);
  private readonly centro$ = centroSelecionado();
  private readonly bucket$ = inject(BucketsFacade).bucketCategoria$;

  readonly loadArvore$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClassificacaoMercadologicaActions.loadArvore),
      combineLatestWith(this.centro$, this.bucket$),
      switchMap(([, centro, bucket]) =>
        this.api.loadArvore(...centro).pipe(
          mapResponse({
            next: ({ data }) =>
              ClassificacaoMercadologicaActions.loadArvoreSuccess({
                arvore: data.map(comImagem(bucket)),
              }),
            // Caught within the inner stream, so a failed load doesn't keep the next centre from
            // loading.
            error: (error: Failure) =>
              ClassificacaoMercadologicaActions.loadArvoreFailure({ error }),
          }),
        ),
      ),
    ),
  );
}

/**
 * Completes the picture of a department itself; its children are passed on as they came.
 */
const comImagem =
  (bucket = '') =>
  (departamento: ClassificacaoMercadologica) => {
    const { imagem } = departamento;
    // An empty picture stays empty instead of becoming a bare bucket address: 'a.png' with bucket
    // 'c:' gives 'c:/a.png', '' gives ''.
    return { ...departamento, imagem: imagem && `${bucket}/${imagem}` };
  };
