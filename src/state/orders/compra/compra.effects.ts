/*
 * Carries out what is asked about a customer's orders: it reads lists and single orders, loads
 * their questions, cancels orders and puts their products into the cart again. Most reads wait for
 * the branch, complete the image addresses from the buckets and stop when the customer leaves.
 * Errors are turned into failure actions inside the inner streams, so that one failed request
 * doesn't end the effect. Some effects feed others: a cancellation leads to a fresh read of the
 * order, and a new list of open orders to a read of those that are missing from it.
 */
import { inject, Service } from '@angular/core';
import { CompraStatus } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { Compra } from '@core/records/compra';
import { type ApiResponse, PAGINA_UNICA } from '@core/records/comum';
import type { Produto } from '@core/records/produto';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, ActionCreator, Store } from '@ngrx/store';
import { mapData } from '@services/clients/api.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { answer } from '@state/base/ask';
import { failAndPause } from '@state/base/fail-and-pause';
import { loadFor } from '@state/base/load-for';
import { LostAnswers } from '@state/base/lost-answers';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { InclusaoService } from '@state/cart/inclusao/inclusao.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { PerguntasActions } from '@state/purchase/perguntas/perguntas.actions';
import { MessageService } from '@ui/message/message.service';
import {
  concat,
  EMPTY,
  exhaustMap,
  filter,
  forkJoin,
  map,
  mergeMap,
  MonoTypeOperatorFunction,
  Observable,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { CompraActions } from './compra.actions';
import { CompraSelectors } from './compra.selectors';

const { getPerguntasCompraComRespostaSuccess, getPerguntasCompraComRespostaFailure } =
  CompraActions;
const { cancelarCompraSuccess, cancelarCompraFailure } = CompraActions;

/** Where the back end's own words have been lost. */
const CANCELADA = 'Compra cancelada com sucesso!';

@Service()
export class CompraEffects {
  /**
   * The effects below are built while the class is being constructed and use these fields at once,
   * so the fields have to stay above them.
   */
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CompraApiService);
  private readonly lostAnswers = inject(LostAnswers);
  private readonly filialId$ = inject(FilialFacade).filialId$;
  private readonly bucketsFacade = inject(BucketsFacade);
  private readonly bucketsService = inject(BucketsService);
  private readonly compraEmProcessoFacade = inject(CompraEmProcessoFacade);
  private readonly inclusao = inject(InclusaoService);
  private readonly messageService = inject(MessageService);
  private readonly store = inject(Store);
  /**
   * A signal, so that the page is looked up when a request is made and not when the effect is set
   * up.
   */
  private readonly paginator = this.store.selectSignal(CompraSelectors.getPaginator);
  /**
   * Effects see an action after the reducers have run. An order that is still held as open here,
   * though the answer lacks it, has to be read by itself: with 5 and 6 held and only 6 in the
   * answer, 5 is asked for.
   */
  private readonly emAberto = this.store.selectSignal(CompraSelectors.getComprasEmAberto);
  private readonly saidaDoCliente$ = saidaDoCliente();

  /**
   * nextPage is heard only after the first read has ended, and exhaustMap drops further calls
   * while a page is on its way. So the end of the list may come into view repeatedly without the
   * same page being requested twice.
   */
  readonly getCompras$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.getCompras),
      loadFor(
        this.filialId$,
        (filialId) =>
          concat(
            this.getPaginas(filialId),
            this.actions$.pipe(
              ofType(CompraActions.nextPage),
              exhaustMap(() => this.getSeguinte(filialId)),
            ),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  /**
   * The API method is handed over without its object, so it must not rely on the "this" of the
   * call. The same goes for the two reads below that are built with ler.
   */
  readonly getComprasEmAberto$ = this.ler(
    CompraActions.getComprasEmAberto,
    this.api.getComprasEmAberto,
    CompraActions.getComprasEmAbertoSuccess,
    CompraActions.getComprasEmAbertoFailure,
  );
  /** Orders that were open and aren't any more: how they have ended is in their own records. */
  readonly relerEncerradas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.getComprasEmAbertoSuccess),
      mergeMap(({ compras }) =>
        this.emAberto()
          .filter(({ id }) => !compras.some((compra) => compra.id === id))
          .map(({ id }) => CompraActions.getCompra({ compraId: id })),
      ),
    ),
  );

  readonly getTrocaDevolucao$ = this.ler(
    CompraActions.getTrocaDevolucao,
    this.api.getTrocaDevolucao,
    CompraActions.getTrocaDevolucaoSuccess,
    CompraActions.getTrocaDevolucaoFailure,
  );
  readonly getComprasTrocasDevolucao$ = this.ler(
    CompraActions.getComprasTrocasDevolucao,
    this.api.getComprasTrocasDevolucao,
    CompraActions.getComprasTrocasDevolucaoSuccess,
    CompraActions.getComprasTrocasDevolucaoFailure,
  );

  /**
   * The periods are asked for without a branch or customer, hence the plain switchMap: a newer
   * request replaces one that is still open.
   */
  readonly getPrazoTrocaDevolucao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.getPrazoTrocaDevolucao),
      switchMap(() =>
        this.api.getPrazoTrocaDevolucao().pipe(
          mapResponse({
            next: ({ data: { troca: prazoTroca, devolucao: prazoDevolucao } }) =>
              CompraActions.getPrazoTrocaDevolucaoSuccess({ prazoTroca, prazoDevolucao }),
            error: (error: Failure) => CompraActions.getPrazoTrocaDevolucaoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Several may be on their way. Also where a cancellation fails the order isn't what it was: it has
   * left, or it is cancelled and only the answer was lost.
   */
  readonly getCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.getCompra, cancelarCompraSuccess, cancelarCompraFailure),
      withLatestWhenReady(this.filialId$),
      mergeMap(([{ compraId }, filialId]) =>
        this.api.getCompra(filialId, compraId).pipe(
          mapData((compra) => [compra]),
          this.comImagens(),
          mapResponse({
            // comImagens works on lists, so the order was wrapped into a list of one and is taken
            // out again here.
            next: ({ data: [compra] }) => CompraActions.getCompraSuccess({ compra }),
            // The id tells which of several parallel reads has failed.
            error: (error: Failure) => CompraActions.getCompraFailure({ compraId, error }),
          }),
          takeUntil(this.saidaDoCliente$),
        ),
      ),
    ),
  );

  /**
   * The read also ends when another order is selected. Without that, a late answer would put the
   * questions of the previous order beside the new one.
   */
  readonly getPerguntasCompraComRespostas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.getPerguntasCompraComResposta),
      loadFor(
        this.filialId$,
        (filialId, { compraId }) =>
          this.api.getPerguntasCompraComResposta(filialId, compraId).pipe(
            mapResponse({
              next: ({ data }) => getPerguntasCompraComRespostaSuccess({ perguntas: data }),
              error: (error: Failure) => getPerguntasCompraComRespostaFailure({ error }),
            }),
            takeUntil(this.outraCompra(compraId)),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  /**
   * Copies the saved answers into the state of the questions, keyed by question id. A question
   * without an answer gets an empty text: with 4 answered "Sim" and 5 unanswered, the result is {
   * 4: 'Sim', 5: '' }.
   */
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

  /**
   * take(1) fixes the branch at the start; without it, a change of branch would send the
   * cancellation again. The last argument of settle reads the order and gives a message only if
   * its status is CANCELADA, otherwise undefined. The success message stands before mapResponse,
   * so a failure doesn't show it.
   */
  readonly cancelarCompra$ = createEffect(() =>
    this.actions$.pipe(
      answer(CompraActions.cancelarCompra, ({ compraId, compra_status_id, observacao }) =>
        this.filialId$.pipe(
          take(1),
          switchMap((filialId) =>
            this.lostAnswers.settle(
              `cancelar ${compraId}`,
              this.api.cancelarCompra(filialId, compraId, observacao).pipe(map(({ data }) => data)),
              () =>
                this.api
                  .getCompra(filialId, compraId)
                  .pipe(
                    map(({ data }) =>
                      data.compra_status_id === CompraStatus.CANCELADA ? CANCELADA : undefined,
                    ),
                  ),
            ),
          ),
          tap((mensagem) => this.messageService.openSuccessMessage(mensagem, 2)),
          mapResponse({
            // The status from before the cancellation is passed on, because
            // removerCompraEmProcesso$ decides by it.
            next: () => cancelarCompraSuccess({ compraId, compra_status_id }),
            error: (error: Failure) => cancelarCompraFailure({ compraId, error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Emits the very action it listens to, so without dispatch: false it would set itself off
   * endlessly. The filter looks at the status that the order had before it was cancelled.
   */
  readonly removerCompraEmProcesso$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(cancelarCompraSuccess),
        filter(({ compra_status_id }) => compra_status_id === CompraStatus.EM_PROCESSO_DE_COMPRA),
        tap(() => this.compraEmProcessoFacade.getCompraEmProcesso()),
      ),
    { dispatch: false },
  );

  readonly repetirCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraActions.repetirCompra),
      this.inclusao.incluir({
        request: (filialId, cdId, { compraId }) => this.api.repetirCompra(filialId, cdId, compraId),
        // Builds the list of products from the order itself. Gifts are left out: an order with two
        // of one product and a gift gives a single entry with the quantity 2.
        produtos: (filialId, _cdId, { compraId }) =>
          this.api.getCompra(filialId, compraId).pipe(
            map(({ data: { produtos } }) =>
              produtos
                .filter(({ brinde }) => !brinde)
                .map((produto) => ({
                  // It has all that is shown of a missing product.
                  mercadoria: produto as Partial<Produto> as Produto,
                  quantidade: produto.quantidade,
                })),
            ),
          ),
        success: () => CompraActions.repetirCompraSuccess(),
        failure: CompraActions.repetirCompraFailure,
        nome: 'itens',
      }),
    ),
  );

  /** As many as are held, so that a list that is read again keeps its place. */
  private getPaginas(filialId: number): Observable<Action> {
    // Without a paginator one page is read. With page 3 held, pages 1 to 3 are requested side by
    // side.
    const quantas = this.paginator()?.page ?? 1;
    const paginas = Array.from({ length: quantas }, (_, i) => this.getPagina(filialId, i + 1));
    // forkJoin waits until each page has completed and keeps its last value, so getPagina has to
    // turn an error into an action instead of passing it on.
    return forkJoin(paginas).pipe(
      mergeMap((respostas) => {
        // A single failure replaces the whole result, so that no list is made of pages from
        // different reads. If there is none, the successes go out in page order, whichever answer
        // came first.
        const falha = respostas.find(({ type }) => type === CompraActions.getComprasFailure.type);
        return falha ? [falha] : respostas;
      }),
    );
  }

  /** A page that has failed is asked for again. */
  private getSeguinte(filialId: number): Observable<Action> {
    const { page, total_pages } = this.paginator() ?? PAGINA_UNICA;
    // Page 2 of 2 ends here without an action. Page 1 of 2 goes on: pedePagina is sent first, so
    // the state knows of the request before page 2 is asked for.
    if (page >= total_pages) return EMPTY;
    return concat(of(CompraActions.pedePagina()), this.getPagina(filialId, page + 1));
  }

  /**
   * A missing paginator becomes null, which the success action takes to mean that the list is
   * complete.
   */
  private getPagina(filialId: number, page: number): Observable<Action> {
    return this.api.getCompras(filialId, page).pipe(
      this.comImagens(),
      map(({ data, paginator = null }) =>
        CompraActions.getComprasSuccess({ compras: data, paginator }),
      ),
      failAndPause(CompraActions.getComprasFailure),
    );
  }

  /**
   * Builds the effect for a list that comes in one piece; the callers differ only in the request
   * and the actions. It is called from field initialisers, so what it uses has to be set above
   * them.
   */
  private ler(
    pedido: ActionCreator,
    request: (filialId: number) => Observable<ApiResponse<Compra[]>>,
    success: (props: { compras: Compra[] }) => Action,
    failure: (props: { error: Failure }) => Action,
  ) {
    return createEffect(() =>
      this.actions$.pipe(
        ofType(pedido),
        loadFor(
          this.filialId$,
          (filialId) =>
            request(filialId).pipe(
              this.comImagens(),
              mapResponse({
                next: ({ data }) => success({ compras: data }),
                // Caught within the inner stream; an error that reached the outer one would end
                // it, and later requests would go unanswered.
                error: (error: Failure) => failure({ error }),
              }),
            ),
          this.saidaDoCliente$,
        ),
      ),
    );
  }

  /**
   * Takes the answer together with both bucket addresses and rebuilds each order with them. The
   * rest of the answer is copied along, which getPagina needs for the paginator.
   */
  private comImagens(): MonoTypeOperatorFunction<ApiResponse<Compra[]>> {
    const { bucketProduto$, bucketS3$ } = this.bucketsFacade;
    return (answer$) =>
      answer$.pipe(
        withLatestWhenReady(bucketProduto$, bucketS3$),
        map(([answer, produtos, logos]) => ({
          ...answer,
          data: answer.data.map((compra) =>
            this.bucketsService.addBucketCompra(compra, produtos, logos),
          ),
        })),
      );
  }

  /** From here on the questions would be shown with another order. */
  private outraCompra(compraId: number) {
    // Selecting the same order again doesn't count. While the questions of 5 are being read, a
    // select of 5 passes unnoticed, but 6 or null ends the read.
    return this.actions$.pipe(
      ofType(CompraActions.select),
      filter(({ compraSelecionadaId }) => compraSelecionadaId !== compraId),
    );
  }
}
