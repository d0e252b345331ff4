/*
 * Finds out whether the customer has a purchase in progress, brings address, delivery and centre
 * in line with it, and ends or shows a purchase on request. A question leads through `load` to a
 * success, empty or failure action. The success selects the address and dispatches
 * `selectTipoEntrega`, from which another effect fills in the delivery. Changes of the cart can
 * start the question again. The class itself stores nothing: what lasts is in the store and behind
 * the facades.
 */
import { inject, Service } from '@angular/core';
import { describeFailure, Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { answer } from '@state/base/ask';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { MessageService } from '@ui/message/message.service';
import {
  combineLatest,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { EncerrarCompraService } from './encerrar-compra.service';

/**
 * A purchase created just now counts as well as one that was read: `criarCompraSuccess` uses up
 * the `take(1)` of `setEnderecoComCompraEmProcesso$`, so a later reading of the same purchase
 * can't replace the address chosen in the meantime.
 */
const {
  criarCompraSuccess,
  getCompraEmProcessoSuccess,
  getCompraEmProcessoEmpty,
  getCompraEmProcessoFailure,
} = CompraEmProcessoActions;

@Service()
export class CompraEmProcessoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CompraApiService);
  private readonly ws = inject(CompraWSService);
  private readonly encerrarCompra = inject(EncerrarCompraService);
  private readonly messageService = inject(MessageService);
  /**
   * Changed by `voltarALojaAutonoma$` only if the ids differ: a purchase in centre 8 while the
   * shop is at 3 sets 8, and one in centre 3 changes nothing.
   */
  private readonly cdFacade = inject(CdFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly facade = inject(CompraEmProcessoFacade);
  /**
   * Each emission begins a new turn for the address and delivery of a purchase, and ends the wait
   * of the one before.
   */
  private readonly compraId$ = inject(CompraEmProcessoProviderFacade).compraId$;
  private readonly filialFacade = inject(FilialFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly bucketsFacade = inject(BucketsFacade);
  private readonly bucketsService = inject(BucketsService);

  /**
   * The arrival of a customer's record asks as well: until then the question stays open. Without the
   * record the login still tells whose purchase it is.
   */
  readonly getCompraEmProcesso$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        CompraEmProcessoActions.getCompraEmProcesso,
        ClienteActions.getClienteSuccess,
        ClienteActions.getClienteFailure,
        CarrinhoActions.manterCarrinhoClienteSuccess,
      ),
      switchMap(() =>
        this.clienteFacade.quem$.pipe(
          take(1),
          switchMap((cliente) => {
            // It isn't known yet who is buying. Calling it empty now could hide a purchase, so
            // nothing is dispatched; the customer's record, or its failure, asks again.
            if (cliente === undefined) return EMPTY;
            // The token decides and not the record, which may be missing after `getClienteFailure`
            // although the login holds. Logging out stops the request, so its answer can't bring
            // back the purchase of someone who has left; as `takeUntil` is within the outer
            // `switchMap`, the effect itself goes on.
            return this.clienteToken.getToken() ? this.load() : of(getCompraEmProcessoEmpty());
          }),
          takeUntil(this.actions$.pipe(ofType(ClienteActions.logoutSuccess))),
        ),
      ),
    ),
  );

  /**
   * The back end cancels it for the visitor's cart. If that has had no answer, it is known once the
   * carts are settled.
   */
  readonly relerAposTrocaDoCarrinho$ = createEffect(() =>
    merge(
      this.actions$.pipe(
        ofType(CarrinhoActions.manterCarrinhoAnonimoSuccess),
        filter(({ pedidoCancelado }) => !!pedidoCancelado),
      ),
      this.actions$.pipe(
        ofType(CarrinhoActions.manterCarrinhoAnonimoFailure),
        switchMap(() => this.actions$.pipe(ofType(CarrinhoActions.conciliado), take(1))),
      ),
    ).pipe(map(() => CompraEmProcessoActions.getCompraEmProcesso())),
  );

  /** Once for each purchase: what is chosen while paying is newer than what it says. */
  readonly setEnderecoComCompraEmProcesso$ = createEffect(() =>
    this.compraId$.pipe(
      switchMap(() =>
        this.actions$.pipe(ofType(criarCompraSuccess, getCompraEmProcessoSuccess), take(1)),
      ),
      ofType(getCompraEmProcessoSuccess),
      tap(({ compra }) => this.enderecoFacade.selectEnderecoEntrega(compra.endereco.id)),
      map(({ compra }) => CompraEmProcessoActions.selectTipoEntrega({ compra })),
    ),
  );

  /** After a restart the shop begins at another centre than the autonomous store that was paid in. */
  readonly voltarALojaAutonoma$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(getCompraEmProcessoSuccess),
        filter(({ compra }) => compra.loja_autonoma),
        withLatestWhenReady(this.cdFacade.cd$),
        filter(([{ compra }, cd]) => compra.centro_distribuicao_id !== cd.id),
        tap(([{ compra }]) =>
          this.cdFacade.setCentroDistribuicaoDoCarrinho(compra.centro_distribuicao_id),
        ),
      ),
    { dispatch: false },
  );

  /**
   * The second half of taking over a purchase: the address has been selected before this action is
   * dispatched. Nothing is dispatched from here, or the same action would come round again without
   * end.
   */
  readonly setEntregaRetiradaComCompraEmProcesso$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CompraEmProcessoActions.selectTipoEntrega),
        tap(({ compra: { tipo_entrega, endereco, total_itens } }) => {
          this.tipoEntregaFacade.getTipoEntrega(tipo_entrega.id, endereco.id, total_itens);
          const horario = tipo_entrega.horario_selecionado;
          // Without a chosen time no selection is made.
          if (horario) this.tipoEntregaFacade.selectHorarioTipoEntrega(horario);
          // The purchase says whether it is picked up, the facade wants to know whether it is
          // delivered: `retirada` true becomes false.
          this.tipoEntregaFacade.setFormaEntrega(!tipo_entrega.retirada);
        }),
      ),
    { dispatch: false },
  );

  /**
   * `take(1)` settles the branch at the moment of asking, so a later change of branch doesn't end
   * a purchase again.
   */
  readonly encerrarCompra$ = createEffect(() =>
    this.actions$.pipe(
      answer(CompraEmProcessoActions.encerrarCompra, () =>
        this.filialFacade.filial$.pipe(
          take(1),
          switchMap(({ id }) => this.encerrarCompra.encerrar(id)),
          filter(Boolean),
          mapResponse({
            // Reached only if `encerrar` gives something truthy: the filter drops anything else,
            // and then no action follows.
            next: () => getCompraEmProcessoEmpty(),
            // Shared with the return to shopping, so `explicarFalha$` shows the reason without
            // being called from here.
            error: (error: Failure) => CompraEmProcessoActions.continuarComprandoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Hears the action whichever effect it comes from. With `dispatch` left on, the failure would be
   * sent again after each message, in an endless loop.
   */
  readonly explicarFalha$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CompraEmProcessoActions.continuarComprandoFailure),
        tap(({ error }) => this.messageService.openErrorMessage(describeFailure(error), 2)),
      ),
    { dispatch: false },
  );

  /**
   * `mergeMap` lets several purchases be read side by side: a new request doesn't cancel an
   * earlier one, and the answers may come in a different order.
   */
  readonly getCompraView$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraEmProcessoActions.getCompraView),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ compraId }, { id }]) =>
        this.ws.viewCompra(id, compraId).pipe(
          mapResponse({
            // The answer calls the purchase `pedido`, the store calls it `compra`.
            next: ({ pedido }) => CompraEmProcessoActions.getCompraViewSuccess({ compra: pedido }),
            error: (error: Failure) => CompraEmProcessoActions.getCompraViewFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Asks for the purchase once the branch and both buckets are known, and returns the resulting
   * action, which `getCompraEmProcesso$` dispatches. `combineLatest` waits for a value of each,
   * and `take(1)` keeps a later change of any of them from asking again.
   */
  private load() {
    const { bucketProduto$, bucketS3$ } = this.bucketsFacade;
    return combineLatest([this.filialFacade.filial$, bucketProduto$, bucketS3$]).pipe(
      take(1),
      switchMap(([filial, produtos, logos]) =>
        this.api.getCompraEmProcesso(filial.id).pipe(
          mapResponse({
            // An answer without content is no failure: there is no purchase. Otherwise the buckets
            // are applied before the purchase is stored, so its readers don't need them.
            next: (answer) =>
              answer
                ? getCompraEmProcessoSuccess({
                    compra: this.bucketsService.addBucketCompra(answer.data, produtos, logos),
                  })
                : getCompraEmProcessoEmpty(),
            // Handled within the request: an error that reached the outer stream would end it, and
            // the next question would find nobody listening.
            error: (error: Failure) => getCompraEmProcessoFailure({ error }),
          }),
        ),
      ),
    );
  }
}
