import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { CarrinhoItemPayload } from '@core/records/carrinho';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import {
  catchError,
  combineLatest,
  concatMap,
  debounceTime,
  EMPTY,
  filter,
  groupBy,
  map,
  merge,
  mergeMap,
  MonoTypeOperatorFunction,
  Observable,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  throwError,
} from 'rxjs';
import { withLatestWhenReady } from '../base/with-latest-when-ready';
import { BucketsFacade } from '../buckets/buckets.facade';
import { BucketsService } from '../buckets/buckets.service';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { CarrinhoFacade } from '../carrinho/carrinho.facade';
import { ENTRADAS, LeituraCarrinho } from '../carrinho/carrinho.reducer';
import { CarrinhoSelectors } from '../carrinho/carrinho.selectors';
import { CdFacade } from '../centro-distribuicao/cd.facade';
import { ClienteActions } from '../cliente/cliente.actions';
import type { Pedido } from '../selecao-cd/selecao-cd.actions';
import { SelecaoCdFacade } from '../selecao-cd/selecao-cd.facade';
import { CarrinhoItensActions } from './carrinho-itens.actions';
import { CarrinhoItensSelectors as selectors } from './carrinho-itens.selectors';
import { comImagens, linhaDe } from './linhas';
import { mercadoria, MudancaDeItem } from './mudanca';

/** Before the cart is read again when that has failed. */
const ESPERA = 2000;

/**
 * The road of a press on "+": the action `setItemCarrinho` shows the new quantity at once (the
 * selectors lay it over the lines), `enviar$` brings it to the server, and the answer becomes the
 * line. What else follows from the answers is in `CarrinhoItensRespostasEffects`.
 */
@Service()
export class CarrinhoItensEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly selecaoCdFacade = inject(SelecaoCdFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly carrinho$ = inject(CarrinhoFacade).carrinho$;
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  private readonly mudancas = this.store.selectSignal(selectors.getMudancas);
  private readonly linhas = this.store.selectSignal(selectors.getLinhas);
  private readonly incerto = this.store.selectSignal(selectors.isIncerto);
  private readonly leitura = this.store.selectSignal(CarrinhoSelectors.getLeitura);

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

  /** Pages take out a line by its id; to the server it is a change like any other. */
  readonly remover$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoItensActions.removeItemCarrinho),
      map(({ itemId }) => this.linhas().find(({ item_id }) => item_id === itemId)),
      filter((linha) => !!linha),
      map(({ mercadoria_id, item_id, tipo, combo }) =>
        CarrinhoItensActions.setItemCarrinho({
          payload: { mercadoria_id, quantidade: 0, observacao: combo ? {} : '', tipo, item_id },
          exibirMensagemAdicionado: false,
        }),
      ),
    ),
  );

  /** A list goes out alone, so that no answer for one of its products comes late. */
  readonly enviarLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoItensActions.setListaItensCarrinho),
      this.selecaoCdFacade.quandoPermitido(),
      withLatestWhenReady(this.store.select(selectors.isEnviando).pipe(filter((is) => !is))),
      concatMap(([{ payload, buscaCarrinhoAposConclusao }]) =>
        this.naLoja((filialId, cdId) =>
          this.carrinhoService.setListaItensCarrinho(filialId, cdId, payload),
        ).pipe(
          withLatestWhenReady(this.bucketProduto$),
          mapResponse({
            next: ([{ carrinho, itemAtualizado }, bucket]) =>
              CarrinhoItensActions.setListaItensCarrinhoSuccess({
                carrinho,
                itens: comImagens(itemAtualizado, this.bucketsService, bucket),
                buscaCarrinhoAposConclusao,
              }),
            error: (error: Failure) => CarrinhoActions.getCarrinhoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** The store in use, once no change of store is under way. */
  private readonly cdDecidido$ = combineLatest([this.cdFacade.cd$, this.cdFacade.loading$]).pipe(
    filter(([, mudando]) => !mudando),
    take(1),
    map(([cd]) => cd),
  );
  private readonly mudou$ = this.actions$.pipe(
    ofType(
      CarrinhoItensActions.setItemCarrinhoSuccess,
      CarrinhoItensActions.removeItemCarrinhoSuccess,
      CarrinhoItensActions.setListaItensCarrinhoSuccess,
    ),
  );
  private readonly ficouVazio$ = this.actions$.pipe(
    ofType(CarrinhoActions.getCarrinhoSuccess),
    filter(({ carrinho }) => carrinho.quantidade === 0),
  );
  /** From here on an answer would tell of another cart. */
  private readonly outroCarrinho$ = this.actions$.pipe(
    ofType(CarrinhoActions.removeCarrinho, ClienteActions.logoutSuccess, ...ENTRADAS),
  );

  /** Begins again when a change is confirmed meanwhile: the answer might be older than it. */
  readonly getItens$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoItensActions.getItensCarrinho, CarrinhoActions.getAllCarrinho),
      filter(() => this.leitura() !== LeituraCarrinho.CONCILIANDO),
      switchMap(() =>
        combineLatest([
          this.cdFacade.filialECdSelecionado$,
          this.bucketProduto$,
          this.carrinho$.pipe(filter(({ quantidade }) => quantidade > 0)),
        ]).pipe(
          take(1),
          switchMap(([[filial, cd], bucket]) =>
            this.mudou$.pipe(
              startWith(null),
              switchMap(() => this.carrinhoService.getItensCarrinho(filial.id, cd.id)),
              take(1),
              mapResponse({
                next: ({ data }) =>
                  CarrinhoItensActions.getItensCarrinhoSuccess({
                    itens: comImagens(data, this.bucketsService, bucket),
                  }),
                error: (error: Failure) => CarrinhoItensActions.getItensCarrinhoFailure({ error }),
              }),
            ),
          ),
          takeUntil(merge(this.ficouVazio$, this.outroCarrinho$)),
        ),
      ),
    ),
  );

  readonly esvaziar$ = createEffect(() =>
    this.ficouVazio$.pipe(map(() => CarrinhoItensActions.getItensCarrinhoSuccess({ itens: [] }))),
  );

  /** Without an answer nobody knows what the server has: the cart is read until it can be had. */
  readonly conferir$ = createEffect(() =>
    merge(
      this.actions$.pipe(
        ofType(
          CarrinhoItensActions.setItemCarrinhoFailure,
          CarrinhoItensActions.removeItemCarrinhoFailure,
        ),
      ),
      this.actions$.pipe(
        ofType(CarrinhoItensActions.getItensCarrinhoFailure),
        debounceTime(ESPERA),
      ),
    ).pipe(
      filter(() => this.incerto() && this.leitura() !== LeituraCarrinho.CONCILIANDO),
      map(() => CarrinhoActions.getAllCarrinho()),
    ),
  );

  /** Sends nothing when the request before has brought the newest quantity, or was refused. */
  private enviarMaisNova(pedido: Pedido, produto: string): Observable<Action> {
    const maisNova = (): MudancaDeItem | undefined => this.mudancas()[produto];
    return of(pedido).pipe(
      filter(() => !!maisNova()),
      this.selecaoCdFacade.quandoPermitido(produto),
      map(maisNova),
      filter((mudanca) => !!mudanca),
      concatMap((mudanca) => this.enviar(mudanca)),
    );
  }

  private enviar(mudanca: MudancaDeItem): Observable<Action> {
    const { payload } = mudanca;
    const linha = linhaDe(payload, this.linhas());
    if (payload.quantidade) return this.alterar(mudanca, linha?.item_id ?? payload.item_id);
    return linha ? this.remover(payload, linha.item_id) : EMPTY;
  }

  private alterar({ payload, exibirMensagemAdicionado }: MudancaDeItem, item_id?: number) {
    return this.naLoja((filialId, cdId) =>
      this.carrinhoService.setItemCarrinho(filialId, cdId, { ...payload, item_id }),
    ).pipe(
      withLatestWhenReady(this.bucketProduto$),
      mapResponse({
        next: ([itens, bucket]): Action =>
          CarrinhoItensActions.setItemCarrinhoSuccess({
            itens: comImagens(itens, this.bucketsService, bucket),
            payload,
            exibirMensagemAdicionado,
          }),
        error: (error: Failure) => CarrinhoItensActions.setItemCarrinhoFailure({ error, payload }),
      }),
      this.comoEnvio(payload),
    );
  }

  private remover(payload: CarrinhoItemPayload, itemId: number) {
    return this.naLoja((filialId, cdId) =>
      this.carrinhoService.removeItemCarrinho(filialId, cdId, itemId),
    ).pipe(
      mapResponse({
        next: ({ data }): Action =>
          CarrinhoItensActions.removeItemCarrinhoSuccess({
            itemId,
            itens: data.itens_atualizados,
            payload,
          }),
        error: (error: Failure) =>
          CarrinhoItensActions.removeItemCarrinhoFailure({ error, payload }),
      }),
      this.comoEnvio(payload),
    );
  }

  /** Tells that the request leaves. An answer after the logout is nobody's. */
  private comoEnvio(payload: CarrinhoItemPayload): MonoTypeOperatorFunction<Action> {
    return (resposta$) =>
      resposta$.pipe(
        takeUntil(this.actions$.pipe(ofType(ClienteActions.logoutSuccess))),
        startWith(CarrinhoItensActions.enviaItemCarrinho({ payload })),
      );
  }

  /** Sends to the store in use; what a change of store has overtaken goes to the new one. */
  private naLoja<T>(pedir: (filialId: number, cdId: number) => Observable<T>): Observable<T> {
    return this.cdFacade.filialECdSelecionado$.pipe(
      take(1),
      switchMap(([filial, cd]) =>
        pedir(filial.id, cd.id).pipe(
          catchError((failure) =>
            this.cdDecidido$.pipe(
              switchMap((cdAtual) =>
                cdAtual.id === cd.id ? throwError(() => failure) : this.naLoja(pedir),
              ),
            ),
          ),
        ),
      ),
    );
  }
}
