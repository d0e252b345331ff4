import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Failure } from '@core/failures/failure';
import { askAgain } from '@core/failures/patience';
import type { SituacaoCarrinhoSessao } from '@core/records/carrinho';
import type { CompraEmProcesso } from '@core/records/compra';
import type { CentroDistribuicao } from '@core/records/filial';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { PagamentoDigitalService } from '@state/context/compra-em-processo/pagamento-digital.service';
import { PagamentoPendenteService } from '@state/context/compra-em-processo/pagamento-pendente.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { MessageService } from '@ui/message/message.service';
import {
  catchError,
  delayWhen,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  Observable,
  of,
  pairwise,
  shareReplay,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { CarrinhoItensSelectors } from '../carrinho-itens/carrinho-itens.selectors';
import { CarrinhoAConciliarService } from './carrinho-a-conciliar.service';
import { CarrinhoActions } from './carrinho.actions';
import { ENTRADAS, LeituraCarrinho } from './carrinho.reducer';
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
  private readonly compraApi = inject(CompraApiService);
  private readonly pagamentoDigital = inject(PagamentoDigitalService);
  private readonly pagamentoPendente = inject(PagamentoPendenteService);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly carrinhoAConciliar = inject(CarrinhoAConciliarService);
  private readonly manterCarrinhoService = inject(ManterCarrinhoService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);

  private readonly compraTerminou$ = inject(CompraEmProcessoProviderFacade).compraId$.pipe(
    pairwise(),
    filter(([antes, agora]) => !!antes && !agora && this.carrinhoAConciliar.existe()),
  );
  private readonly leitura = this.store.selectSignal(CarrinhoSelectors.getLeitura);

  /** This tab serves a visitor: whoever logs in in another one is asked there. */
  private acompanha = false;
  /** The old-cart question that was asked last; it isn't repeated while nothing has changed. */
  private pergunta = '';
  /** The answer to it may not have been carried out. */
  private semConfirmacao = false;
  /** The purchase in progress, asked for along with the two carts. */
  private compra$: Observable<{ data: CompraEmProcesso } | null> = of(null);

  /** Whose login the device has remembered. */
  private readonly reconhecido$ = this.actions$.pipe(
    ofType(ClienteActions.getClienteData, ...ENTRADAS),
    switchMap(({ type }) =>
      type === ClienteActions.getClienteData.type
        ? this.actions$.pipe(ofType(ClienteActions.getClienteSuccess), take(1))
        : EMPTY,
    ),
  );

  /** The customer has chosen a cart, and nobody knows whether the back end has taken it. */
  private readonly incerto$ = this.actions$.pipe(
    ofType(
      CarrinhoActions.manterCarrinhoClienteFailure,
      CarrinhoActions.manterCarrinhoAnonimoFailure,
    ),
    tap(() => this.carrinhoAConciliar.lembrar()),
    filter((falha) => !('perguntou' in falha) || falha.perguntou),
  );

  /** A login may come before the visitor's cart has been read again. */
  readonly lembrar$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CarrinhoActions.getCarrinhoSuccess),
        filter(() => !this.clienteToken.getToken()),
        tap(({ carrinho }) => {
          this.acompanha = true;
          if (carrinho.quantidade) this.carrinhoAConciliar.lembrar();
          else this.carrinhoAConciliar.esquecer();
        }),
      ),
    { dispatch: false },
  );

  /** The page may be left before the customer's record has come. */
  readonly entrar$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(...ENTRADAS),
        concatLatestFrom(() => this.store.select(CarrinhoItensSelectors.isCarrinhoVazio)),
        tap(([, vazio]) => {
          this.acompanha = false;
          if (!vazio) this.carrinhoAConciliar.lembrar();
          void this.carrinhoAConciliar.assumir();
        }),
      ),
    { dispatch: false },
  );

  /**
   * Only a login in which the visitor had a cart leaves two. A record that is read after any other
   * one tells whose cart is to be read. What had no answer is asked again: else the visitor's cart
   * would stay behind. A login's record is read meanwhile.
   */
  readonly conciliar$ = createEffect(() =>
    merge(
      merge(
        this.actions$.pipe(ofType(...ENTRADAS)),
        this.reconhecido$.pipe(filter(() => this.leitura() === LeituraCarrinho.CONCILIANDO)),
        this.compraTerminou$,
      ).pipe(map(() => false)),
      this.incerto$.pipe(map(() => true)),
    ).pipe(
      tap((semConfirmacao) => (this.semConfirmacao = semConfirmacao)),
      withLatestWhenReady(
        this.cdFacade.filialECdSelecionado$,
        this.parametrosFacade.permitirCarrinhoAnonimo$,
        // The visitor's last change still reaches the visitor's cart.
        this.store.select(CarrinhoItensSelectors.isEnviando).pipe(filter((is) => !is)),
      ),
      switchMap(async ([, filialECd, permitirCarrinhoAnonimo]) => ({
        filialECd,
        saoDois:
          permitirCarrinhoAnonimo && !this.acompanha && (await this.carrinhoAConciliar.assumir()),
      })),
      tap(({ filialECd: [filial], saoDois }) => {
        if (!saoDois) return;
        this.compra$ = this.getCompra(filial.id).pipe(shareReplay(1));
        this.compra$.subscribe({ error: () => undefined });
      }),
      switchMap(({ filialECd: [filial, cd], saoDois }) =>
        (saoDois ? this.getSituacao(filial.id, cd) : of(CarrinhoActions.conciliado())).pipe(
          delayWhen(() => this.clienteFacade.isAusente$.pipe(filter((isAusente) => !isAusente))),
          takeUntil(this.actions$.pipe(ofType(ClienteActions.getClienteFailure))),
        ),
      ),
    ),
  );

  readonly escolher$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.situacaoCarrinhoSessaoClienteSuccess),
      mergeMap(({ situacao, isLojaAutonoma }) =>
        this.esperaPagamento(situacao).pipe(
          switchMap((espera) =>
            espera ? of(this.adiar()) : this.escolher(situacao, isLojaAutonoma),
          ),
        ),
      ),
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
        // The back end cancels whatever purchase is in progress. A decision takes time.
        (perguntou ? this.getCompra(filial.id) : this.compra$).pipe(
          switchMap((compra) =>
            this.pagamentoPendente.impede(compra?.data)
              ? of(null)
              : this.carrinhoService.manterCarrinhoSessao(filial.id, cd.id),
          ),
          mapResponse({
            next: (resposta): Action => {
              if (!resposta) return this.adiar();
              return CarrinhoActions.manterCarrinhoAnonimoSuccess({
                pedidoCancelado: resposta.data.pedido_cancelado,
                perguntou,
              });
            },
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
      filter(() => this.leitura() === LeituraCarrinho.CONCILIANDO),
      map(() => CarrinhoActions.conciliado()),
    ),
  );

  private getSituacao(filialId: number, cd: CentroDistribuicao): Observable<Action> {
    return this.carrinhoService.situacaoCarrinhoSessaoCliente(filialId, cd.id).pipe(
      askAgain(5),
      mapResponse({
        next: ({ data: situacao }) =>
          CarrinhoActions.situacaoCarrinhoSessaoClienteSuccess({
            situacao,
            isLojaAutonoma: cd.loja_autonoma,
          }),
        error: (error: Failure) => CarrinhoActions.situacaoCarrinhoSessaoClienteFailure({ error }),
      }),
    );
  }

  private getCompra(filialId: number) {
    return this.compraApi.getCompraEmProcesso(filialId).pipe(askAgain(5));
  }

  /** While a digital wallet may pay what was made of the customer's cart, no other takes its place. */
  private esperaPagamento(situacao: SituacaoCarrinhoSessao): Observable<boolean> {
    if (!situacao.possui_carrinho_cliente || !situacao.pedido_em_processo) return of(false);
    return this.compra$.pipe(
      map((compra) => this.pagamentoDigital.isPendente(compra?.data)),
      catchError(() => of(false)),
    );
  }

  /** The visitor's cart waits until the purchase has ended. */
  private adiar() {
    this.carrinhoAConciliar.lembrar();
    return CarrinhoActions.conciliado();
  }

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
