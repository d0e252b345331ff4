/*
 * Reads the items of a list and hands them to the store as pages. getItensLista first reads as
 * many pages as the store already holds, and only then listens for nextPage, which reads on from
 * there. How far to read comes from the state: paginator says which page was the latest, and
 * deslocada whether products have left so that the pages have moved. Both ways go through
 * getPagina, which adds the bucket to the products.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { PAGINA_UNICA } from '@core/records/comum';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { ListaItensApiService } from '@services/store/lista-itens-api.service';
import { failAndPause } from '@state/base/fail-and-pause';
import { loadFor } from '@state/base/load-for';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { Centro, centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import {
  concat,
  EMPTY,
  exhaustMap,
  forkJoin,
  map,
  mergeMap,
  Observable,
  of,
  startWith,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { ListaItensActions, Pagina, produtoDaLista } from './lista-itens.actions';
import { ListaItensSelectors } from './lista-itens.selectors';

const { nextPageSuccess, nextPageFailure, editItemListaSuccess } = ListaItensActions;

/** Reads a list, page by page. */
@Service()
export class ListaItensEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ListaItensApiService);
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  private readonly produtoFacade = inject(ProdutoFacade);
  private readonly centro$ = centroSelecionado();
  private readonly saidaDoCliente$ = saidaDoCliente();
  private readonly state = inject(Store).selectSignal(ListaItensSelectors.createFeatureSelector);

  /**
   * Because of concat, a nextPage that comes before the first answer is dropped. A failed read
   * becomes an action and completes, so nextPage is heard after it as well. While a further page
   * is being read, exhaustMap ignores more requests for one.
   */
  readonly getItensLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaItensActions.getItensLista),
      loadFor(
        this.centro$,
        (centro, { listaId, departamentoId }) => {
          const getPagina = (page: number) => this.getPagina(centro, listaId, departamentoId, page);
          return concat(
            this.getPaginas(getPagina).pipe(
              mapResponse({
                next: (pagina): Action => ListaItensActions.getItensListaSuccess(pagina),
                error: (error: Failure) => ListaItensActions.getItensListaFailure({ error }),
              }),
            ),
            this.actions$.pipe(
              ofType(ListaItensActions.nextPage),
              exhaustMap(() => this.getSeguinte(getPagina)),
            ),
          );
        },
        this.saidaDoCliente$,
      ),
    ),
  );

  readonly enviaImpressao$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ListaItensActions.getItensListaSuccess, nextPageSuccess),
        tap(({ itens }) => this.produtoFacade.enviaImpressao(itens)),
      ),
    { dispatch: false },
  );

  /**
   * As many as are held, so that a list that is read again keeps its place. An answer may not know of
   * a change that has been confirmed since it was asked for: then it is asked for again.
   */
  private getPaginas(getPagina: (page: number) => Observable<Pagina>): Observable<Pagina> {
    // The reducer has run already: for another list or department it has set the page to 0, which
    // makes 1 here. With 3 pages held, pages 1 to 3 are read.
    const quantas = Math.max(1, this.state().paginator.page);
    // startWith asks right away. A change confirmed before all pages are in makes switchMap drop
    // them and ask again; take(1) ends this with the first full set, so later changes cause no
    // read.
    return this.actions$.pipe(
      ofType(editItemListaSuccess),
      startWith(null),
      switchMap(() => forkJoin(Array.from({ length: quantas }, (_, i) => getPagina(i + 1)))),
      take(1),
      map((paginas) => ({
        itens: paginas.flatMap(({ itens }) => itens),
        paginator: paginas[quantas - 1].paginator,
      })),
    );
  }

  /** Where products have left the list, the first of the next page has moved to the latest one. */
  private getSeguinte(getPagina: (page: number) => Observable<Pagina>): Observable<Action> {
    // Has to be read before pedePagina goes out, since the reducer sets deslocada back to false on
    // it.
    const { paginator, deslocada } = this.state();
    const { page, total_pages } = paginator;
    // With two to a page and 11 and 12 held, taking out 11 moves 13 to page 1. Page 2 alone would
    // bring 14 and 15 and miss 13, so page 1 is read again and then page 2. Products already held
    // are not added twice.
    const ler = (page: number, eSeguinte: boolean): Observable<Action> =>
      getPagina(page).pipe(
        mergeMap((pagina) => {
          // The total comes from the fresh answer, as the list may have fewer pages than the state
          // knows of.
          const haSeguinte = eSeguinte && page < pagina.paginator.total_pages;
          return concat(of(nextPageSuccess(pagina)), haSeguinte ? ler(page + 1, false) : EMPTY);
        }),
      );
    // At the end of the list nothing is dispatched, so the loading state doesn't flicker.
    if (page >= total_pages) return EMPTY;
    return concat(
      of(ListaItensActions.pedePagina()),
      deslocada ? ler(page, true) : ler(page + 1, false),
    ).pipe(failAndPause(nextPageFailure));
  }

  private getPagina(
    centro: Centro,
    listaId: number,
    departamentoId: number,
    page: number,
  ): Observable<Pagina> {
    // An answer without a paginator counts as PAGINA_UNICA, so that the state has page numbers to
    // go by.
    return this.api.getItensMinhaLista(...centro, listaId, departamentoId, page).pipe(
      withLatestWhenReady(this.bucketProduto$),
      map(([{ data, paginator }, bucket]) => ({
        itens: data.map((item) =>
          this.bucketsService.addBucketProduto(produtoDaLista(item), bucket),
        ),
        paginator: paginator ?? PAGINA_UNICA,
      })),
    );
  }
}
