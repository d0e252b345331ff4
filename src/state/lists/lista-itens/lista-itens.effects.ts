import { inject, Service } from '@angular/core';
import { announce } from '@core/dom/announce';
import { type Failure, semResposta } from '@core/failures/failure';
import { PAUSE } from '@core/failures/patience';
import { PAGINA_UNICA } from '@core/records/comum';
import type { ListaItem } from '@core/records/lista';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { ListaApiService } from '@services/store/lista-api.service';
import { ListaItensApiService } from '@services/store/lista-itens-api.service';
import { failAndPause } from '@state/base/fail-and-pause';
import { loadFor } from '@state/base/load-for';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { InclusaoService } from '@state/cart/inclusao/inclusao.service';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { Centro, centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { MessageService } from '@ui/message/message.service';
import {
  concat,
  concatMap,
  asapScheduler,
  EMPTY,
  exhaustMap,
  expand,
  filter,
  forkJoin,
  groupBy,
  map,
  merge,
  mergeMap,
  Observable,
  observeOn,
  of,
  switchMap,
  take,
  takeUntil,
  takeWhile,
  tap,
  timer,
  toArray,
} from 'rxjs';
import { ListaActions } from '../lista/lista.actions';
import { AlteracaoNaLista, ListaItensActions, Pagina, ProdutoDaLista } from './lista-itens.actions';
import { ListaItensSelectors } from './lista-itens.selectors';

const { nextPageSuccess, nextPageFailure, editItemListaSuccess, editItemListaFailure } =
  ListaItensActions;

@Service()
export class ListaItensEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ListaItensApiService);
  private readonly listaApi = inject(ListaApiService);
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  private readonly produtoFacade = inject(ProdutoFacade);
  private readonly filtroFacade = inject(FiltroFacade);
  private readonly inclusao = inject(InclusaoService);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly messageService = inject(MessageService);
  private readonly centro$ = centroSelecionado();
  private readonly saidaDoCliente$ = saidaDoCliente();
  private readonly store = inject(Store);
  private readonly state = this.store.selectSignal(ListaItensSelectors.createFeatureSelector);
  /** How many changes the back end has confirmed. */
  private confirmadas = 0;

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

  /** The changes of one product go out one after another; only the latest of those that wait. */
  readonly editItemLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaItensActions.editItemLista),
      withLatestWhenReady(this.centro$),
      groupBy(([{ listaId, produto_id }]) => `${listaId}/${produto_id}`),
      mergeMap((alteracoes$) =>
        alteracoes$.pipe(concatMap(([alteracao, centro]) => this.editar(alteracao, centro))),
      ),
    ),
  );

  /** Whether the list holds it after all, only the back end can tell: it is asked until it does. */
  readonly relerItens$ = createEffect(() =>
    this.actions$.pipe(
      ofType(editItemListaFailure),
      filter(({ alteracao, error }) => semResposta(error) && this.isAberta(alteracao.listaId)),
      switchMap(({ alteracao: { listaId } }) =>
        concat(
          of(this.reler(listaId), ListaActions.getLista({ listaId })),
          this.actions$.pipe(
            ofType(ListaItensActions.getItensListaFailure),
            switchMap(() => timer(PAUSE)),
            takeWhile(() => this.isAberta(listaId)),
            map(() => this.reler(listaId)),
            takeUntil(this.actions$.pipe(ofType(ListaItensActions.getItensListaSuccess))),
          ),
        ).pipe(takeUntil(this.saidaDoCliente$)),
      ),
    ),
  );

  readonly editItemListaSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(editItemListaSuccess),
        filter(({ alteracao }) => alteracao.showMessage),
        tap(() => this.messageService.openSuccessMessage('Item adicionado à lista!', 1.5)),
      ),
    { dispatch: false },
  );

  readonly deleteItemListaSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(editItemListaSuccess),
      filter(({ produto }) => !produto.quantidade),
      tap(({ produto }) => announce(`${produto.descricao ?? 'Item'} saiu da lista`)),
      tap(({ alteracao }) => this.filtroFacade.getFiltroMinhasLista(alteracao.listaId)),
      map(({ alteracao: { produto_id, listaId } }) =>
        ListaItensActions.editItemListaDeleteSuccess({ produto_id, listaId }),
      ),
    ),
  );

  /** The list's own record counts its products and adds up their prices. */
  readonly atualizarLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(editItemListaSuccess),
      map(({ alteracao }) => alteracao.listaId),
      withLatestWhenReady(this.centro$),
      groupBy(([listaId]) => listaId),
      mergeMap((alteracoes$) =>
        alteracoes$.pipe(
          switchMap(([listaId, centro]) =>
            this.listaApi.getMinhaLista(...centro, listaId).pipe(
              mapResponse({
                next: ({ data }) => ListaActions.getListaSuccess({ lista: data }),
                error: (error: Failure) => ListaActions.getListaFailure({ listaId, error }),
              }),
              takeUntil(this.saidaDoCliente$),
            ),
          ),
        ),
      ),
    ),
  );

  readonly addItensListaCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaItensActions.addItensListaCarrinho),
      exhaustMap((pedido) => this.aposAlteracoes(pedido)),
      this.inclusao.incluir({
        request: (filialId, cdId, { listaId }) =>
          this.api.adicionarItensListaNoCarrinho(filialId, cdId, listaId),
        produtos: (filialId, cdId, { listaId }) => {
          const getPagina = (page: number) =>
            this.api.getItensMinhaLista(filialId, cdId, listaId, null, page);
          return getPagina(1).pipe(
            expand(({ paginator }) =>
              paginator && paginator.page < paginator.total_pages
                ? getPagina(paginator.page + 1)
                : EMPTY,
            ),
            mergeMap(({ data }) => data),
            map(({ produto, quantidade }) => ({ mercadoria: produto, quantidade })),
            toArray(),
          );
        },
        success: () => ListaItensActions.addItensListaCarrinhoSuccess(),
        failure: ListaItensActions.addItensListaCarrinhoFailure,
        nome: 'itens',
      }),
    ),
  );

  /** The list is bought as it reads: its changes have to arrive first. */
  private aposAlteracoes<P extends { listaId: number }>(pedido: P): Observable<P> {
    const chegaram$ = this.store.select(ListaItensSelectors.getDesejadas).pipe(
      // The state changes before its failure is told.
      observeOn(asapScheduler),
      filter((desejadas) => !this.isAberta(pedido.listaId) || !Object.keys(desejadas).length),
      map(() => true),
    );
    const falhou$ = this.actions$.pipe(
      ofType(editItemListaFailure),
      filter(({ alteracao }) => alteracao.listaId === pedido.listaId),
      tap(() =>
        this.messageService.openErrorMessage(
          'Não foi possível salvar uma alteração da lista, e nada foi para o carrinho. Confira a lista e tente novamente.',
        ),
      ),
      map(() => false),
    );
    this.loadingFacade.setLoading('Adicionando ao carrinho');
    return merge(chegaram$, falhou$, this.saidaDoCliente$.pipe(map(() => false))).pipe(
      take(1),
      tap(() => this.loadingFacade.disableLoading()),
      filter(Boolean),
      map(() => pedido),
    );
  }

  private isAberta(listaId: number) {
    return this.state().listaId === listaId;
  }

  private reler(listaId: number) {
    const { departamentoId } = this.state();
    return ListaItensActions.getItensLista({ listaId, departamentoId });
  }

  /** A list that is being read may hold another quantity than the customer saw. */
  private editar(alteracao: AlteracaoNaLista, centro: Centro): Observable<Action> {
    const { listaId, produto_id } = alteracao;
    return this.store.select(ListaItensSelectors.createFeatureSelector).pipe(
      filter((state) => state.listaId !== listaId || !state.antesDaLeitura),
      take(1),
      mergeMap((state) => {
        const ultima = state.listaId === listaId && state.desejadas[produto_id];
        if (!ultima) return this.enviar(alteracao, centro);
        return (ultima.pedida ?? ultima) === alteracao ? this.enviar(ultima, centro) : EMPTY;
      }),
      takeUntil(this.saidaDoCliente$),
    );
  }

  private enviar(alteracao: AlteracaoNaLista, centro: Centro): Observable<Action> {
    const { listaId, produto_id, quantidade, seletor_medida_id } = alteracao;
    return this.api
      .atualizarItensMinhaLista(
        { minha_lista_id: listaId, quantidade, produto_id, seletor_medida_id },
        ...centro,
      )
      .pipe(
        tap(() => this.confirmadas++),
        withLatestWhenReady(this.bucketProduto$),
        mapResponse({
          next: ([{ data }, bucket]) =>
            editItemListaSuccess({ alteracao, produto: this.produtoDaLista(data, bucket) }),
          error: (error: Failure) => editItemListaFailure({ alteracao, error }),
        }),
      );
  }

  /**
   * As many as are held, so that a list that is read again keeps its place. An answer may not know of
   * a change that has been confirmed since it was asked for.
   */
  private getPaginas(getPagina: (page: number) => Observable<Pagina>): Observable<Pagina> {
    const { confirmadas } = this;
    const quantas = Math.max(1, this.state().paginator.page);
    return forkJoin(Array.from({ length: quantas }, (_, i) => getPagina(i + 1))).pipe(
      mergeMap((paginas) =>
        confirmadas === this.confirmadas
          ? of({
              itens: paginas.flatMap(({ itens }) => itens),
              paginator: paginas[quantas - 1].paginator,
            })
          : this.getPaginas(getPagina),
      ),
    );
  }

  /** Where products have left the list, the first of the next page has moved to the latest one. */
  private getSeguinte(getPagina: (page: number) => Observable<Pagina>): Observable<Action> {
    const { paginator, deslocada } = this.state();
    const { page, total_pages } = paginator;
    const ler = (page: number, eSeguinte: boolean): Observable<Action> =>
      getPagina(page).pipe(
        mergeMap((pagina) => {
          const haSeguinte = eSeguinte && page < pagina.paginator.total_pages;
          return concat(of(nextPageSuccess(pagina)), haSeguinte ? ler(page + 1, false) : EMPTY);
        }),
      );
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
    return this.api.getItensMinhaLista(...centro, listaId, departamentoId, page).pipe(
      withLatestWhenReady(this.bucketProduto$),
      map(([{ data, paginator }, bucket]) => ({
        itens: data.map((item) => this.produtoDaLista(item, bucket)),
        paginator: paginator ?? PAGINA_UNICA,
      })),
    );
  }

  private produtoDaLista(
    { produto, quantidade, seletor_medida_id }: ListaItem,
    bucket?: string,
  ): ProdutoDaLista {
    return this.bucketsService.addBucketProduto(
      { ...produto, quantidade, seletor_medida_id },
      bucket,
    );
  }
}
