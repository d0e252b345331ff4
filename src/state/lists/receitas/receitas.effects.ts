/*
 * Reads recipes from the API and turns the answers into actions for the reducer, completing the
 * image names on the way. Single recipes are read side by side, while the list goes page by page.
 * Which page comes next is taken from the store, so a page has to pass the reducer before the
 * following one can be worked out.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { PAGINA_UNICA } from '@core/records/comum';
import type { Receita } from '@core/records/lista';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { ReceitasService } from '@services/store/receitas.service';
import { BaseSelectors } from '@state/base/base-selectors';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { concat, EMPTY, exhaustMap, forkJoin, mergeMap, Observable, of, switchMap } from 'rxjs';
import { ReceitasActions } from './receitas.actions';
import { RECEITAS_KEY, ReceitasState } from './receitas.reducer';

const { createFeatureSelector } = new BaseSelectors<ReceitasState>(RECEITAS_KEY);

/**
 * An empty name stays empty instead of becoming the address of a folder. With the bucket "b",
 * "a.jpg" becomes "b/files/receitas/a.jpg".
 */
const comEndereco = (receita: Receita, bucket = ''): Receita => {
  const endereco = (imagem: string) => imagem && `${bucket}/files/receitas/${imagem}`;
  return { ...receita, imagem: endereco(receita.imagem), icone: endereco(receita.icone) };
};

@Service()
export class ReceitasEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ReceitasService);
  private readonly bucketS3$ = inject(BucketsFacade).bucketS3$;
  private readonly state = inject(Store).selectSignal(createFeatureSelector);

  /** Several may be open, one above the other. */
  readonly getReceita$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ReceitasActions.getReceita),
      mergeMap(({ receitaId }) =>
        this.api.getReceita(receitaId).pipe(
          withLatestWhenReady(this.bucketS3$),
          mapResponse({
            next: ([{ data }, bucket]) =>
              ReceitasActions.getReceitaSuccess({ receita: comEndereco(data, bucket) }),
            error: (error: Failure) => ReceitasActions.getReceitaFailure({ receitaId, error }),
          }),
        ),
      ),
    ),
  );

  /**
   * The concat starts to listen for buscarMais once the first read has ended, so earlier calls are
   * dropped, not queued. exhaustMap ignores further calls while a page is on its way, and a new
   * getReceitas ends both parts.
   */
  readonly getReceitas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ReceitasActions.getReceitas),
      switchMap(() =>
        concat(
          this.getPaginas(),
          this.actions$.pipe(
            ofType(ReceitasActions.buscarMais),
            exhaustMap(() => this.getSeguinte()),
          ),
        ),
      ),
    ),
  );

  /** As many as are held, so that a list that is read again keeps its place. */
  private getPaginas(): Observable<Action> {
    // Before the first answer the page is 0. Without the minimum of 1, forkJoin would get an empty
    // array and complete without asking for anything.
    const quantas = Math.max(1, this.state().pagina.page);
    return forkJoin(Array.from({ length: quantas }, (_, i) => this.getPagina(i + 1))).pipe(
      mergeMap((paginas) => {
        // One failed page discards the whole read, so the list is never put together from old and
        // new pages. Otherwise the pages go out in order, 1 first, as the reducer needs.
        const falha = paginas.find(({ type }) => type === ReceitasActions.getReceitasFailure.type);
        return falha ? [falha] : paginas;
      }),
    );
  }

  private getSeguinte(): Observable<Action> {
    const { page, total_pages } = this.state().pagina;
    // After a failed first read the state still says page 0 of 1, so this asks for page 1 again.
    if (page >= total_pages) return EMPTY;
    return concat(of(ReceitasActions.pedePagina()), this.getPagina(page + 1));
  }

  private getPagina(page: number): Observable<Action> {
    return this.api.getReceitas(page).pipe(
      withLatestWhenReady(this.bucketS3$),
      mapResponse({
        next: ([{ data, paginator: pagina = PAGINA_UNICA }, bucket]): Action =>
          ReceitasActions.getReceitasSuccess({
            receitas: data.map((receita) => comEndereco(receita, bucket)),
            pagina,
          }),
        error: (error: Failure) => ReceitasActions.getReceitasFailure({ error }),
      }),
    );
  }
}
