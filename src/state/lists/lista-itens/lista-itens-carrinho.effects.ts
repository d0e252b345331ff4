/*
 * Turns a request to buy a list into an order for the cart, once no change of that list is
 * pending. Each request first passes through aposAlteracoes, which holds it back while the store
 * still has entries in desejadas and drops it if one of them fails. What gets through goes to the
 * operator from InclusaoService, which is given the request itself, a way to collect the list's
 * products and the actions for both outcomes.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ListaItensApiService } from '@services/store/lista-itens-api.service';
import { InclusaoService } from '@state/cart/inclusao/inclusao.service';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { MessageService } from '@ui/message/message.service';
import {
  asapScheduler,
  EMPTY,
  exhaustMap,
  expand,
  filter,
  map,
  merge,
  mergeMap,
  Observable,
  observeOn,
  take,
  tap,
  toArray,
} from 'rxjs';
import { ListaItensActions } from './lista-itens.actions';
import { ListaItensSelectors } from './lista-itens.selectors';

/** Puts a whole list into the cart. */
@Service()
export class ListaItensCarrinhoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ListaItensApiService);
  private readonly inclusao = inject(InclusaoService);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly messageService = inject(MessageService);
  private readonly saidaDoCliente$ = saidaDoCliente();
  private readonly store = inject(Store);

  /**
   * While one request waits for its changes, exhaustMap ignores further ones, so pressing twice
   * doesn't order twice in that time.
   */
  readonly addItensListaCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaItensActions.addItensListaCarrinho),
      exhaustMap((pedido) => this.aposAlteracoes(pedido)),
      this.inclusao.incluir({
        request: (filialId, cdId, { listaId }) =>
          this.api.adicionarItensListaNoCarrinho(filialId, cdId, listaId),
        produtos: (filialId, cdId, { listaId }) => {
          // Null stands in the place of the department, so the one chosen on the page has no
          // influence here.
          const getPagina = (page: number) =>
            this.api.getItensMinhaLista(filialId, cdId, listaId, null, page);
          // Each answer leads to the next request: with 3 pages it reads 1, 2 and 3, then 3 < 3 is
          // false and EMPTY ends it. An answer without a paginator ends it after the first page.
          // toArray gives a single array, after the last page.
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
    const chegaram$ = this.store.select(ListaItensSelectors.createFeatureSelector).pipe(
      // The state changes before its failure is told.
      observeOn(asapScheduler),
      filter(
        ({ listaId, desejadas }) => listaId !== pedido.listaId || !Object.keys(desejadas).length,
      ),
      map(() => true),
    );
    // One failed change of this list is enough to give up, even if others are still on their way.
    const falhou$ = this.actions$.pipe(
      ofType(ListaItensActions.editItemListaFailure),
      filter(({ alteracao }) => alteracao.listaId === pedido.listaId),
      tap(() =>
        this.messageService.openErrorMessage(
          'Não foi possível salvar uma alteração da lista, e nada foi para o carrinho. Confira a lista e tente novamente.',
        ),
      ),
      map(() => false),
    );
    this.loadingFacade.setLoading('Adicionando ao carrinho');
    // Whichever stream is first ends the wait, and the loading state goes with it. Only true
    // passes the filter; after false the stream completes without a value, so nothing is ordered
    // and exhaustMap is free for the next request.
    return merge(chegaram$, falhou$, this.saidaDoCliente$.pipe(map(() => false))).pipe(
      take(1),
      tap(() => this.loadingFacade.disableLoading()),
      filter(Boolean),
      map(() => pedido),
    );
  }
}
