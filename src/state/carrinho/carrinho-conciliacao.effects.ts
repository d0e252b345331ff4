/*
 * Runs from a successful read of the customer to the action conciliado. If visitors may have a
 * cart and theirs holds something, the server is asked how the two carts stand; the answer leads
 * either straight to manterCarrinhoAnonimo or to a dialog. A dialog ends the chain here, and it
 * goes on once manterCarrinhoCliente or manterCarrinhoAnonimo is dispatched. Both requests end in
 * conciliado, whether they succeed or fail, so a failure can't leave the settling open. The last
 * question is the one thing remembered between runs.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import type { SituacaoCarrinhoSessao } from '@core/records/carrinho';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { MessageService } from '@ui/message/message.service';
import {
  EMPTY,
  filter,
  map,
  mergeMap,
  Observable,
  of,
  retry,
  switchMap,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { withLatestWhenReady } from '../base/with-latest-when-ready';
import { CarrinhoItensSelectors } from '../carrinho-itens/carrinho-itens.selectors';
import { CdFacade } from '../centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '../centro-distribuicao/centro-distribuicao.actions';
import { ClienteActions } from '../cliente/cliente.actions';
import { FilialFacade } from '../filial/filial.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { CarrinhoActions } from './carrinho.actions';
import { ManterCarrinhoService } from './manter-carrinho.service';
import { ESPERA, semResposta } from './recusa';

/**
 * After a login the server may hold two carts, the visitor's and the customer's. One of them is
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
  private readonly manterCarrinhoService = inject(ManterCarrinhoService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);

  /** The old-cart question that was asked last; it isn't repeated while nothing has changed. */
  private pergunta = '';

  /** A visitor without a cart simply goes on with the customer's. */
  readonly conciliar$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.getClienteSuccess),
      withLatestWhenReady(
        this.cdFacade.filialECdSelecionado$,
        this.parametrosFacade.permitirCarrinhoAnonimo$,
        // The visitor's last change still reaches the visitor's cart.
        this.store.select(CarrinhoItensSelectors.isEnviando).pipe(filter((is) => !is)),
      ),
      concatLatestFrom(() => this.store.select(CarrinhoItensSelectors.isCarrinhoVazio)),
      switchMap(([[, [filial, cd], permitirCarrinhoAnonimo], vazio]) =>
        permitirCarrinhoAnonimo && !vazio
          ? this.carrinhoService.situacaoCarrinhoSessaoCliente(filial.id, cd.id).pipe(
              // Without it the visitor's cart would stay behind.
              retry({
                count: 5,
                // A request without an answer is made again after ESPERA, up to five times, so six
                // attempts in all. A failure that did bring an answer is thrown on at once, since
                // asking again would hardly change it, and reaches the error branch below.
                delay: (failure: Failure) =>
                  semResposta(failure) ? timer(ESPERA) : throwError(() => failure),
              }),
              mapResponse({
                // The kind of store travels with the answer. The choice is thus made for the
                // centre the question was asked about, even if another one is selected by then.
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

  /**
   * Passes on what the choice yields. Where a dialog was opened that is nothing at all, so no
   * conciliado follows until the customer has answered.
   */
  readonly escolher$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.situacaoCarrinhoSessaoClienteSuccess),
      mergeMap(({ situacao, isLojaAutonoma }) => this.escolher(situacao, isLojaAutonoma)),
    ),
  );

  readonly manterCarrinhoCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.manterCarrinhoCliente),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([, filial]) =>
        this.carrinhoService.manterCarrinhoCliente(filial.id).pipe(
          mapResponse({
            // The centre comes from the answer because the customer's cart may belong to another
            // one than the visitor has selected; clienteMantido$ then selects it.
            next: ({ data }) => CarrinhoActions.manterCarrinhoClienteSuccess({ cd: data.cd }),
            error: (error: Failure) => CarrinhoActions.manterCarrinhoClienteFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * The flag perguntou is carried through the request unchanged, because anonimoMantido$ needs it
   * to decide whether to leave the page.
   */
  readonly manterCarrinhoAnonimo$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.manterCarrinhoAnonimo),
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      mergeMap(([{ perguntou }, [filial, cd]]) =>
        this.carrinhoService.manterCarrinhoSessao(filial.id, cd.id).pipe(
          mapResponse({
            next: ({ data }) =>
              CarrinhoActions.manterCarrinhoAnonimoSuccess({
                pedidoCancelado: data.pedido_cancelado,
                perguntou,
              }),
            error: (error: Failure) => CarrinhoActions.manterCarrinhoAnonimoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * This class never dispatches manterCarrinhoCliente itself, so whoever gets here counts as asked
   * and is sent to the home page. The order of the two actions matters: the centre is selected
   * before conciliado, so that a read of the cart begun by the latter finds the right centre.
   */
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
        // Without a number of a cancelled order there is nothing to tell.
        if (pedidoCancelado) this.avisarCancelamento(pedidoCancelado);
      }),
      map(() => CarrinhoActions.conciliado()),
    ),
  );

  /** Where the carts could not be settled, the server has one in use. */
  readonly naoConciliado$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        ClienteActions.getClienteFailure,
        CarrinhoActions.situacaoCarrinhoSessaoClienteFailure,
        CarrinhoActions.manterCarrinhoClienteFailure,
        CarrinhoActions.manterCarrinhoAnonimoFailure,
      ),
      map(() => CarrinhoActions.conciliado()),
    ),
  );

  /**
   * Chooses by situation. A customer's cart outside an autonomous store asks which cart to keep;
   * in an autonomous store it asks only if an order is in process. In the remaining cases the
   * visitor's cart is kept without a question.
   */
  private escolher(situacao: SituacaoCarrinhoSessao, isLojaAutonoma: boolean): Observable<Action> {
    const { possui_carrinho_cliente, pedido_em_processo } = situacao;
    const { bebida_alcoolica_menor_idade_removida: bebidasRemovidas } = situacao;
    if (possui_carrinho_cliente && !isLojaAutonoma) {
      // The whole situation is compared as text, so a change in a single field is enough to ask
      // again. The same situation twice in a row opens one dialog, and the second time goes
      // straight to conciliado.
      const pergunta = JSON.stringify(situacao);
      if (pergunta === this.pergunta) return of(CarrinhoActions.conciliado());
      this.pergunta = pergunta;
      void this.manterCarrinhoService.openDialogManterCarrinho(bebidasRemovidas);
      return EMPTY;
    }
    // With a customer's cart this is reached only in an autonomous store, as the branch above has
    // returned for the others.
    if (possui_carrinho_cliente && pedido_em_processo) {
      void this.manterCarrinhoService.openDialogManterCompraEmProcesso();
      return EMPTY;
    }
    // This dialog only informs. Nothing waits for it, and the visitor's cart is kept below while
    // it is open.
    if (!possui_carrinho_cliente && bebidasRemovidas) {
      void this.manterCarrinhoService.openDialogProdutos18MaisRemovidos();
    }
    return of(CarrinhoActions.manterCarrinhoAnonimo({ perguntou: false }));
  }

  /** Who was not asked goes on where the login has led. */
  private concluir(perguntou: boolean) {
    // Once a cart is settled for, the same situation is a new question at the next login. After a
    // failed request the text stays, and the question isn't repeated.
    this.pergunta = '';
    if (perguntou) void this.router.navigateByUrl('/home');
  }

  private avisarCancelamento(pedido: number) {
    this.messageService.openSuccessMessage(
      `A compra em processo Nº ${pedido} foi cancelada.
            Você pode realizá-la novamente acessando o histórico de compras.`,
      1.5,
    );
  }
}
