/*
 * Sends changed quantities of a list's products to the back end and turns each answer into a
 * success or failure action. A change arrives as editItemLista, queues behind others of its
 * product, passes through editar, which checks with the store whether it still counts, and leaves
 * through enviar. The success action then feeds the message, the removal of products at 0 and a
 * new read of the list's record; a failure without an answer has the open list read again. The
 * reducer handles an action before these effects see it, so they can rely on desejadas and
 * antesDaLeitura being up to date.
 */
import { inject, Service } from '@angular/core';
import { announce } from '@core/dom/announce';
import { type Failure, semResposta } from '@core/failures/failure';
import { RETRY_PAUSE } from '@core/failures/patience';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { ListaApiService } from '@services/store/lista-api.service';
import { ListaItensApiService } from '@services/store/lista-itens-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { Centro, centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { MessageService } from '@ui/message/message.service';
import {
  concat,
  concatMap,
  EMPTY,
  filter,
  groupBy,
  map,
  mergeMap,
  Observable,
  of,
  switchMap,
  take,
  takeUntil,
  takeWhile,
  tap,
  timer,
} from 'rxjs';
import { ListaActions } from '../lista/lista.actions';
import { AlteracaoNaLista, ListaItensActions, produtoDaLista } from './lista-itens.actions';
import { ListaItensSelectors } from './lista-itens.selectors';

const { editItemListaSuccess, editItemListaFailure } = ListaItensActions;

/** Changes the products of a list, and finds out what has become of a change without an answer. */
@Service()
export class ListaItensAlteracoesEffects {
  /**
   * createEffect runs its function while the fields are being set, so whatever an effect uses
   * straight away, such as actions$ and centro$, has to stand above it.
   */
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ListaItensApiService);
  private readonly listaApi = inject(ListaApiService);
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  private readonly filtroFacade = inject(FiltroFacade);
  private readonly messageService = inject(MessageService);
  private readonly centro$ = centroSelecionado();
  private readonly saidaDoCliente$ = saidaDoCliente();
  private readonly store = inject(Store);
  /**
   * A signal, so isAberta and reler see the list that is open when they are called, not the one
   * that was open when the change was sent.
   */
  private readonly state = this.store.selectSignal(ListaItensSelectors.createFeatureSelector);

  /** The changes of one product go out one after another; only the latest of those that wait. */
  readonly editItemLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaItensActions.editItemLista),
      withLatestWhenReady(this.centro$),
      groupBy(([{ alteracao }]) => `${alteracao.listaId}/${alteracao.produto_id}`),
      mergeMap((alteracoes$) =>
        alteracoes$.pipe(concatMap(([{ alteracao }, centro]) => this.editar(alteracao, centro))),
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
            switchMap(() => timer(RETRY_PAUSE)),
            takeWhile(() => this.isAberta(listaId)),
            map(() => this.reler(listaId)),
            takeUntil(this.actions$.pipe(ofType(ListaItensActions.getItensListaSuccess))),
          ),
        ).pipe(takeUntil(this.saidaDoCliente$)),
      ),
    ),
  );

  /**
   * Without dispatch: false the success action would be dispatched again by its own effect, and go
   * round without end.
   */
  readonly editItemListaSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(editItemListaSuccess),
        filter(({ alteracao }) => alteracao.showMessage),
        tap(() => this.messageService.openSuccessMessage('Item adicionado à lista!', 1.5)),
      ),
    { dispatch: false },
  );

  /**
   * The quantity in the answer decides, not the one asked for. The success action may just have
   * stored the product with 0; the action sent from here takes it out and marks the pages as
   * shifted.
   */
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
                // Both outcomes become actions inside the inner stream, so a failed read doesn't
                // end the effect. A newer change of the same list drops the read under way, whose
                // totals would be out of date; reads of other lists go on.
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

  private isAberta(listaId: number) {
    return this.state().listaId === listaId;
  }

  /**
   * List and department are those of the state, so the reducer keeps the page count and as many
   * pages are read again as were held.
   */
  private reler(listaId: number) {
    const { departamentoId } = this.state();
    return ListaItensActions.getItensLista({ listaId, departamentoId });
  }

  /** A list that is being read may hold another quantity than the customer saw. */
  private editar(alteracao: AlteracaoNaLista, centro: Centro): Observable<Action> {
    const { listaId, produto_id } = alteracao;
    // The store gives its current state at once, so a change only waits while its own list is
    // being read. The wait ends when the reducer sets antesDaLeitura to null, after a success or a
    // failure; an empty object there still means waiting.
    return this.store.select(ListaItensSelectors.createFeatureSelector).pipe(
      filter((state) => state.listaId !== listaId || !state.antesDaLeitura),
      take(1),
      mergeMap((state) => {
        const ultima = state.listaId === listaId && state.desejadas[produto_id];
        // With another list open, or no entry left for the product, there is nothing to compare
        // with: the change goes out as it was made.
        if (!ultima) return this.enviar(alteracao, centro);
        // Compared by reference, with pedida standing for the original where a read has adjusted
        // the entry. If 3 and 4 are chosen while 2 is on its way, 3 finds 4 in the store and ends
        // in EMPTY, then 4 is sent. What goes out is ultima, with the adjusted quantity.
        return (ultima.pedida ?? ultima) === alteracao ? this.enviar(ultima, centro) : EMPTY;
      }),
      takeUntil(this.saidaDoCliente$),
    );
  }

  /**
   * The actions carry back the very object that was sent, because the reducer finds the entry in
   * desejadas by reference; a copy would leave it pending. Errors become actions here, so the
   * queue of the product moves on to its next change.
   */
  private enviar(alteracao: AlteracaoNaLista, centro: Centro): Observable<Action> {
    const { listaId, produto_id, quantidade, seletor_medida_id } = alteracao;
    return this.api
      .atualizarItensMinhaLista(
        { minha_lista_id: listaId, quantidade, produto_id, seletor_medida_id },
        ...centro,
      )
      .pipe(
        withLatestWhenReady(this.bucketProduto$),
        mapResponse({
          next: ([{ data }, bucket]) =>
            editItemListaSuccess({
              alteracao,
              produto: this.bucketsService.addBucketProduto(produtoDaLista(data), bucket),
            }),
          error: (error: Failure) => editItemListaFailure({ alteracao, error }),
        }),
      );
  }
}
