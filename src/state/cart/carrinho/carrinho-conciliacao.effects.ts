import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Failure } from '@core/failures/failure';
import { askAgain } from '@core/failures/patience';
import type { SituacaoCarrinhoSessao } from '@core/records/carrinho';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { MessageService } from '@ui/message/message.service';
import { EMPTY, filter, map, merge, mergeMap, Observable, of, switchMap, tap } from 'rxjs';
import { CarrinhoItensSelectors } from '../carrinho-itens/carrinho-itens.selectors';
import { CarrinhoAConciliarService } from './carrinho-a-conciliar.service';
import { CarrinhoActions } from './carrinho.actions';
import { ENTRADAS } from './carrinho.reducer';
import { CarrinhoSelectors } from './carrinho.selectors';
import { CARRINHO_ANTIGO, ManterCarrinhoService } from './manter-carrinho.service';

/**
 * After a login the back end may hold two carts, the visitor's and the customer's. One of them is
 * settled for, by the customer where there is a choice, and then read.
 */
@Service()
export class CarrinhoConciliacaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly cdFacade = inject(CdFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly carrinhoAConciliar = inject(CarrinhoAConciliarService);
  private readonly manterCarrinhoService = inject(ManterCarrinhoService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);

  /** The old-cart question that was asked last; it isn't repeated while nothing has changed. */
  private pergunta = '';
  /** The answer to it may not have been carried out. */
  private semConfirmacao = false;

  /** The customer has chosen a cart, and nobody knows whether the back end has taken it. */
  private readonly incerto$ = this.actions$.pipe(
    ofType(
      CarrinhoActions.manterCarrinhoClienteFailure,
      CarrinhoActions.manterCarrinhoAnonimoFailure,
    ),
    tap(() => this.carrinhoAConciliar.lembrar()),
    filter((falha) => !('perguntou' in falha) || falha.perguntou),
  );

  /** The page may be left before the customer's record has come. */
  readonly lembrar$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(...ENTRADAS),
        concatLatestFrom(() => this.store.select(CarrinhoSelectors.getQuantidade)),
        filter(([, quantidade]) => quantidade > 0),
        tap(() => this.carrinhoAConciliar.lembrar()),
      ),
    { dispatch: false },
  );

  /** A visitor without a cart simply goes on with the customer's. */
  readonly conciliar$ = createEffect(() =>
    merge(
      this.actions$.pipe(
        ofType(ClienteActions.getClienteSuccess),
        map(() => false),
      ),
      this.incerto$.pipe(map(() => true)),
    ).pipe(
      tap((semConfirmacao) => (this.semConfirmacao = semConfirmacao)),
      withLatestWhenReady(
        this.cdFacade.filialECdSelecionado$,
        this.parametrosFacade.permitirCarrinhoAnonimo$,
        // The visitor's last change still reaches the visitor's cart.
        this.store.select(CarrinhoItensSelectors.isEnviando).pipe(filter((is) => !is)),
      ),
      concatLatestFrom(() => this.store.select(CarrinhoItensSelectors.isCarrinhoVazio)),
      tap(([, vazio]) => {
        if (!vazio) this.carrinhoAConciliar.lembrar();
      }),
      switchMap(([[, [filial, cd], permitirCarrinhoAnonimo], vazio]) =>
        permitirCarrinhoAnonimo && (!vazio || this.carrinhoAConciliar.existe())
          ? this.carrinhoService.situacaoCarrinhoSessaoCliente(filial.id, cd.id).pipe(
              // Without it the visitor's cart would stay behind.
              askAgain(5),
              mapResponse({
                next: ({ data: situacao }) =>
                  CarrinhoActions.situacaoCarrinhoSessaoClienteSuccess({
                    situacao,
                    isLojaAutonoma: cd.loja_autonoma,
                  }),
                error: (error: Failure) =>
                  CarrinhoActions.situacaoCarrinhoSessaoClienteFailure({ error }),
              }),
            )
          : of(CarrinhoActions.conciliado()),
      ),
    ),
  );

  readonly escolher$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.situacaoCarrinhoSessaoClienteSuccess),
      mergeMap(({ situacao, isLojaAutonoma }) => this.escolher(situacao, isLojaAutonoma)),
    ),
  );

  readonly manterCarrinhoCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.manterCarrinhoCliente),
      tap(() => this.carrinhoAConciliar.esquecer()),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([, filial]) =>
        this.carrinhoService.manterCarrinhoCliente(filial.id).pipe(
          mapResponse({
            next: ({ data }) => CarrinhoActions.manterCarrinhoClienteSuccess({ cd: data.cd }),
            error: (error: Failure) => CarrinhoActions.manterCarrinhoClienteFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly manterCarrinhoAnonimo$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.manterCarrinhoAnonimo),
      tap(() => this.carrinhoAConciliar.esquecer()),
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      mergeMap(([{ perguntou }, [filial, cd]]) =>
        this.carrinhoService.manterCarrinhoSessao(filial.id, cd.id).pipe(
          mapResponse({
            next: ({ data }) =>
              CarrinhoActions.manterCarrinhoAnonimoSuccess({
                pedidoCancelado: data.pedido_cancelado,
                perguntou,
              }),
            error: (error: Failure) =>
              CarrinhoActions.manterCarrinhoAnonimoFailure({ error, perguntou }),
          }),
        ),
      ),
    ),
  );

  readonly clienteMantido$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.manterCarrinhoClienteSuccess),
      tap(() => this.concluir(true)),
      mergeMap(({ cd }) => [
        CentroDistribuicaoActions.setCentroDistribuicaoSelecionado({ cd }),
        CarrinhoActions.conciliado(),
      ]),
    ),
  );

  readonly anonimoMantido$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.manterCarrinhoAnonimoSuccess),
      tap(({ pedidoCancelado, perguntou }) => {
        this.concluir(perguntou);
        if (pedidoCancelado) this.avisarCancelamento(pedidoCancelado);
      }),
      map(() => CarrinhoActions.conciliado()),
    ),
  );

  /** Where the carts could not be settled, the back end has one in use. */
  readonly naoConciliado$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        ClienteActions.getClienteFailure,
        CarrinhoActions.situacaoCarrinhoSessaoClienteFailure,
        CarrinhoActions.manterCarrinhoAnonimoFailure,
      ),
      filter((falha) => !('perguntou' in falha && falha.perguntou)),
      map(() => CarrinhoActions.conciliado()),
    ),
  );

  private escolher(situacao: SituacaoCarrinhoSessao, isLojaAutonoma: boolean): Observable<Action> {
    const { possui_carrinho_cliente, pedido_em_processo } = situacao;
    const { bebida_alcoolica_menor_idade_removida: bebidasRemovidas } = situacao;
    if (possui_carrinho_cliente && !isLojaAutonoma) return this.perguntar(situacao);
    if (possui_carrinho_cliente && pedido_em_processo) {
      void this.manterCarrinhoService.openDialogManterCompraEmProcesso();
      return EMPTY;
    }
    if (!possui_carrinho_cliente && bebidasRemovidas) {
      void this.manterCarrinhoService.openDialogProdutos18MaisRemovidos();
    }
    return of(CarrinhoActions.manterCarrinhoAnonimo({ perguntou: false }));
  }

  private perguntar(situacao: SituacaoCarrinhoSessao): Observable<Action> {
    const pergunta = JSON.stringify(situacao);
    const isRepetida = pergunta === this.pergunta;
    this.pergunta = pergunta;
    if (this.semConfirmacao && !isRepetida) {
      // Only the answer was lost: the cart that was chosen is in use.
      this.carrinhoAConciliar.esquecer();
      this.concluir(true);
      return of(CarrinhoActions.conciliado());
    }
    if (isRepetida && !this.semConfirmacao) return of(CarrinhoActions.conciliado());
    // The page of the old cart still has its buttons.
    if (this.semConfirmacao && this.router.url.startsWith(CARRINHO_ANTIGO)) return EMPTY;
    void this.manterCarrinhoService.openDialogManterCarrinho(
      situacao.bebida_alcoolica_menor_idade_removida,
    );
    return EMPTY;
  }

  /** Who was not asked goes on where the login has led. */
  private concluir(perguntou: boolean) {
    this.pergunta = '';
    if (perguntou) void this.manterCarrinhoService.seguir();
  }

  private avisarCancelamento(pedido: number) {
    this.messageService.openSuccessMessage(
      `A compra em processo Nº ${pedido} foi cancelada.
            Você pode realizá-la novamente acessando o histórico de compras.`,
      1.5,
    );
  }
}
