/*
 * Turns what pages ask of the cart into requests, and their answers or errors into success and
 * failure actions. A press is only a trigger: the quantity to send is read from the changes in the
 * store, which the reducer writes before the effect runs and clears when the answer comes.
 * Removals by line id are turned into changes to quantity 0 and so join the queue of their
 * product, while lists take a road of their own through EnvioService.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { CarrinhoItemPayload } from '@core/records/carrinho';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { answer } from '@state/base/ask';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import {
  concatMap,
  EMPTY,
  filter,
  groupBy,
  map,
  mergeMap,
  Observable,
  observeOn,
  of,
  queueScheduler,
  switchMap,
} from 'rxjs';
import type { Pedido } from '../selecao-cd/selecao-cd.actions';
import { SelecaoCdFacade } from '../selecao-cd/selecao-cd.facade';
import { CarrinhoItensActions } from './carrinho-itens.actions';
import { CarrinhoItensSelectors as selectors } from './carrinho-itens.selectors';
import { EnvioService } from './envio.service';
import { comImagens, linhaDe } from './linhas';
import { mercadoria, MudancaDeItem } from './mudanca';

/**
 * The road of a press on "+": the action `setItemCarrinho` shows the new quantity at once (the
 * selectors lay it over the lines), `enviar$` brings it to the back end, and the answer becomes the
 * line. What else follows from the answers is in `CarrinhoItensRespostasEffects`, the reading of
 * the lines in `CarrinhoItensLeituraEffects`.
 */
@Service()
export class CarrinhoItensEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly selecaoCdFacade = inject(SelecaoCdFacade);
  private readonly envio = inject(EnvioService);
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  private readonly mudancas = this.store.selectSignal(selectors.getMudancas);
  /**
   * The back end's lines without the changes laid over them, so the ids found here are those it
   * gave.
   */
  private readonly linhas = this.store.selectSignal(selectors.getLinhas);

  /** One request for a product at a time. Of what is pressed meanwhile the newest goes out next. */
  readonly enviar$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoItensActions.setItemCarrinho),
      groupBy(({ payload }) => mercadoria(payload)),
      mergeMap((doProduto$) =>
        doProduto$.pipe(concatMap((pedido) => this.enviarMaisNova(pedido, doProduto$.key))),
      ),
    ),
  );

  /** Pages take out a line by its id; to the back end it is a change like any other. */
  readonly remover$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoItensActions.removeItemCarrinho),
      // A gift comes and goes with its offer.
      map(({ itemId }) => this.linhas().find((l) => l.item_id === itemId && !l.brinde)),
      filter((linha) => !!linha),
      map(({ mercadoria_id, item_id, tipo, combo }) =>
        CarrinhoItensActions.setItemCarrinho({
          payload: { mercadoria_id, quantidade: 0, observacao: combo ? {} : '', tipo, item_id },
          exibirMensagemAdicionado: false,
        }),
      ),
    ),
  );

  /**
   * A list makes no entry among the changes, so its quantities show only once the answer is in.
   */
  readonly enviarLista$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        CarrinhoItensActions.setListaItensCarrinho,
        (pedido) =>
          this.envio.sozinho(pedido).pipe(switchMap((pedido) => this.alterarVarios(pedido))),
        1,
      ),
    ),
  );

  /** Sends nothing when the request before has brought the newest quantity, or was refused. */
  private enviarMaisNova(pedido: Pedido, produto: string): Observable<Action> {
    // A function, because the change is read twice: it may be replaced or dropped before
    // quandoPermitido lets it through. Say 1, 2 and 3 are pressed quickly. The first request takes
    // 1; its answer leaves the entry with 3, since that payload is another object. The second
    // press then sends 3, whose answer clears the entry, and the third press finds nothing and
    // ends without a request.
    const maisNova = (): MudancaDeItem | undefined => this.mudancas()[produto];
    return of(pedido).pipe(
      // The answer before may have come amid another action: it is reduced first.
      observeOn(queueScheduler),
      filter(() => !!maisNova()),
      this.selecaoCdFacade.quandoPermitido(produto),
      map(maisNova),
      filter((mudanca) => !!mudanca),
      concatMap((mudanca) => this.enviar(mudanca)),
    );
  }

  private enviar(mudanca: MudancaDeItem): Observable<Action> {
    const { payload } = mudanca;
    // Looked up at the moment of sending: the answer to an earlier request may have created the
    // line since the press.
    const linha = linhaDe(payload, this.linhas());
    // Quantity 0 falls through to the removal. The id of the present line goes before the one the
    // page knew, so a second press on a new product changes the line that the first one made.
    if (payload.quantidade) return this.alterar(mudanca, linha?.item_id ?? payload.item_id);
    // With no line there is nothing to take out; EMPTY completes, so the queue of the product
    // moves on.
    return linha ? this.remover(payload, linha.item_id) : EMPTY;
  }

  private alterar({ payload, exibirMensagemAdicionado }: MudancaDeItem, item_id?: number) {
    return this.envio
      .naLoja((filialId, cdId) =>
        this.carrinhoService.setItemCarrinho(filialId, cdId, { ...payload, item_id }),
      )
      .pipe(
        withLatestWhenReady(this.bucketProduto$),
        mapResponse({
          // The payload goes back as the same object, without the item_id added for the request.
          // The reducer compares it by identity to tell whether the customer has wished for
          // something else meanwhile; a copy would leave an answered change standing.
          next: ([itens, bucket]): Action =>
            CarrinhoItensActions.setItemCarrinhoSuccess({
              itens: comImagens(itens, this.bucketsService, bucket),
              payload,
              exibirMensagemAdicionado,
            }),
          // Caught inside the request's own stream: an error let through would break off the
          // queues of all products.
          error: (error: Failure) =>
            CarrinhoItensActions.setItemCarrinhoFailure({ error, payload }),
        }),
        this.envio.comoEnvio(CarrinhoItensActions.enviaItemCarrinho({ payload })),
      );
  }

  private alterarVarios({
    payload,
    buscaCarrinhoAposConclusao,
  }: ReturnType<typeof CarrinhoItensActions.setListaItensCarrinho>): Observable<Action> {
    return this.envio
      .naLoja((filialId, cdId) =>
        this.carrinhoService.setListaItensCarrinho(filialId, cdId, payload),
      )
      .pipe(
        withLatestWhenReady(this.bucketProduto$),
        mapResponse({
          // The header comes with the lines. The reducer upserts these, so lines that the answer
          // does not name stay as they are.
          next: ([{ carrinho, itemAtualizado }, bucket]): Action =>
            CarrinhoItensActions.setListaItensCarrinhoSuccess({
              carrinho,
              itens: comImagens(itemAtualizado, this.bucketsService, bucket),
              buscaCarrinhoAposConclusao,
            }),
          // A failure ends the occupation that ocupaCarrinho began; one without an answer also
          // makes the reducer mark the lines as uncertain and outdated.
          error: (error: Failure) => CarrinhoItensActions.setListaItensCarrinhoFailure({ error }),
        }),
        this.envio.comoEnvio(CarrinhoItensActions.ocupaCarrinho()),
      );
  }

  /**
   * Announced with the same action as a change of quantity, so the entry with quantity 0 counts as
   * being sent and is kept until the answer.
   */
  private remover(payload: CarrinhoItemPayload, itemId: number) {
    return this.envio
      .naLoja((filialId, cdId) => this.carrinhoService.removeItemCarrinho(filialId, cdId, itemId))
      .pipe(
        withLatestWhenReady(this.bucketProduto$),
        mapResponse({
          // On this action the reducer takes out only the line itemId. The other lines that the
          // removal has changed are upserted by its case for removeItemCarrinhoComItenAtualizados.
          next: ([{ data }, bucket]): Action =>
            CarrinhoItensActions.removeItemCarrinhoSuccess({
              itemId,
              itens: comImagens(data.itens_atualizados, this.bucketsService, bucket),
              payload,
            }),
          error: (error: Failure) =>
            CarrinhoItensActions.removeItemCarrinhoFailure({ error, payload }),
        }),
        this.envio.comoEnvio(CarrinhoItensActions.enviaItemCarrinho({ payload })),
      );
  }
}
