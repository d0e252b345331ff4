import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { CompraStatus } from '@core/enums';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { navigateAfter } from '@core/navigation/navigation-settled';
import type { FinalizarCompraPayload, PedidoFinalizado } from '@core/records/compra';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosActions } from '@state/context/parametros/parametros.actions';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { MessageService } from '@ui/message/message.service';
import {
  catchError,
  exhaustMap,
  filter,
  map,
  merge,
  mergeMap,
  Observable,
  of,
  pairwise,
  switchMap,
  tap,
  throwError,
  timeout,
  timer,
} from 'rxjs';
import { CupomFacade } from '../cupom/cupom.facade';
import { DescontoFacade } from '../desconto/desconto.facade';
import { FormaPagamentosFacade } from '../forma-pagamentos/forma-pagamentos.facade';
import { PerguntasFacade } from '../perguntas/perguntas.facade';

const { finalizarCompra, finalizarCompraSuccess, finalizarCompraFailure } = CompraEmProcessoActions;
const { verificarPagamentoDigital, cancelarPagamentoDigital } = CompraEmProcessoActions;
const { continuarComprandoSuccess, pagamentoDigitalEfetuado } = CompraEmProcessoActions;

/** So long a request without an answer may still be at work. */
const TEMPO_DO_PEDIDO = 10_000;

/** So long the customer waits for an answer. */
const ESPERA = 60_000;

/** An answer that says neither yes nor no. */
const SEM_PEDIDO: Failure = {
  status: 200,
  error: { message: 'A loja não confirmou o pedido. Favor tentar novamente.' },
};

interface Enviado {
  pedido: PedidoFinalizado;
  current_date?: string;
}

/** Sends the order, follows its payment by digital wallet, and clears the table afterwards. */
@Service()
export class FinalizarCompraEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly ws = inject(CompraWSService);
  private readonly router = inject(Router);
  private readonly messageService = inject(MessageService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly compraId$ = inject(CompraEmProcessoProviderFacade).compraId$;
  private readonly filial$ = inject(FilialFacade).filial$;
  private readonly tentativas$ = inject(ParametrosFacade).tentativasRealizadas$;
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly cupomFacade = inject(CupomFacade);
  private readonly descontoFacade = inject(DescontoFacade);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly perguntasFacade = inject(PerguntasFacade);

  /** The purchase of which nobody knows whether it was sent. */
  private incerta: number | null = null;

  /** One order at a time, and never the same one twice. */
  readonly finalizarCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(finalizarCompra),
      exhaustMap(({ filialId, payload }) => {
        const antes$ =
          this.incerta === payload.id ? this.esclarecer(filialId, payload.id) : of(null);
        return antes$.pipe(
          switchMap((enviado) => (enviado ? of(enviado) : this.enviar(filialId, payload))),
          mapResponse({
            next: ({ pedido, current_date }) =>
              finalizarCompraSuccess({ pedido, current_date, id: pedido.id }),
            error: (error: Failure) =>
              finalizarCompraFailure({
                error,
                compra_pagamentos: semResposta(error) ? undefined : payload.compra_pagamentos,
              }),
          }),
        );
      }),
    ),
  );

  readonly explicarFalha$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(finalizarCompraFailure),
        tap(({ error }) => this.messageService.openErrorMessage(describeFailure(error), 2)),
      ),
    { dispatch: false },
  );

  /** The branch allows only so many cards to be refused. */
  readonly setTentativaPagamentoPre$ = createEffect(() =>
    this.actions$.pipe(
      ofType(finalizarCompraFailure),
      filter(({ compra_pagamentos }) => !!compra_pagamentos?.some(({ online }) => online)),
      concatLatestFrom(() => this.tentativas$),
      map(([, tentativas]) =>
        ParametrosActions.setTentativasRealizadas({ tentativas: (tentativas ?? 0) + 1 }),
      ),
    ),
  );

  readonly redirectFinalizarCompra$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(finalizarCompraSuccess),
        tap(({ id, pedido }) => {
          this.perguntasFacade.salvarRespostas(id);
          if (isConcluido(pedido)) return this.mostrarResumo(id);
          this.carrinhoFacade.getCarrinho();
          void this.abrir('/pagamento/carteira-digital');
        }),
      ),
    { dispatch: false },
  );

  readonly pagamentoDigitalEfetuado$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(pagamentoDigitalEfetuado),
        tap(({ compraId }) => this.mostrarResumo(compraId)),
      ),
    { dispatch: false },
  );

  readonly encerrarCompra$ = createEffect(
    () =>
      merge(
        this.actions$.pipe(ofType(continuarComprandoSuccess, pagamentoDigitalEfetuado)),
        this.actions$.pipe(
          ofType(finalizarCompraSuccess),
          filter(({ pedido }) => isConcluido(pedido)),
        ),
      ).pipe(
        tap(() => {
          this.facade.resetCompraEmProcesso();
          this.tipoEntregaFacade.resetTiposEntregaSelecionada();
        }),
      ),
    { dispatch: false },
  );

  /** Nothing of a purchase that is over is to reach the next one, however it has ended. */
  readonly limparDadosDaCompra$ = createEffect(
    () =>
      this.compraId$.pipe(
        pairwise(),
        filter(([anterior]) => anterior !== undefined),
        tap(() => {
          this.cupomFacade.resetCupons();
          this.descontoFacade.resetDescontos();
          this.formaPagamentosFacade.resetFormaPagamentoSelecionada();
          this.perguntasFacade.limparRespostas();
        }),
      ),
    { dispatch: false },
  );

  /** Asked every other second: a check waits until the one before has been answered. */
  readonly verificarPagamentoDigital$ = createEffect(() =>
    this.actions$.pipe(
      ofType(verificarPagamentoDigital),
      exhaustMap(({ filialId, compraId, compraPagamentoId }) =>
        this.ws.verificarPagamentoDigital(filialId, compraId, compraPagamentoId).pipe(
          mapResponse({
            next: ({ success = false, message = '' }) =>
              CompraEmProcessoActions.verificarPagamentoDigitalSuccess({
                success,
                message,
                compraId,
              }),
            error: (error: Failure) =>
              CompraEmProcessoActions.verificarPagamentoDigitalFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly verificarPagamentoDigitalSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraEmProcessoActions.verificarPagamentoDigitalSuccess),
      filter(({ success }) => success),
      map(({ compraId }) => pagamentoDigitalEfetuado({ compraId })),
    ),
  );

  readonly cancelarPagamentoDigital$ = createEffect(() =>
    this.actions$.pipe(
      ofType(cancelarPagamentoDigital),
      exhaustMap(({ filialId, compraId, compraPagamentoId }) =>
        this.ws.cancelarPagamentoDigital(filialId, compraId, compraPagamentoId).pipe(
          mapResponse({
            next: ({ message = '' }) =>
              CompraEmProcessoActions.cancelarPagamentoDigitalSuccess({ message }),
            error: (error: Failure) =>
              CompraEmProcessoActions.cancelarPagamentoDigitalFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly getCompraView$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CompraEmProcessoActions.getCompraView),
      withLatestWhenReady(this.filial$),
      mergeMap(([{ compraId }, { id }]) =>
        this.ws.viewCompra(id, compraId).pipe(
          mapResponse({
            next: ({ pedido }) => CompraEmProcessoActions.getCompraViewSuccess({ compra: pedido }),
            error: (error: Failure) => CompraEmProcessoActions.getCompraViewFailure({ error }),
          }),
        ),
      ),
    ),
  );

  private enviar(filialId: number, payload: FinalizarCompraPayload): Observable<Enviado> {
    const { id } = payload;
    return this.ws.finalizarCompra(filialId, payload).pipe(
      timeout({ first: ESPERA, with: () => throwError(() => SEM_PEDIDO) }),
      map(({ pedido, current_date }): Enviado => {
        if (!pedido || !isEnviado(pedido)) throw SEM_PEDIDO;
        return { pedido, current_date };
      }),
      catchError((failure: Failure) => {
        if (semResposta(failure)) this.incerta = id;
        // After a refusal, too: another window may have sent the order before.
        const busca$ =
          this.incerta === id ? this.esclarecer(filialId, id) : this.procurar(filialId, id);
        return busca$.pipe(
          catchError(() => of(null)),
          switchMap((enviado) => (enviado ? of(enviado) : throwError(() => failure))),
        );
      }),
    );
  }

  /** Without an answer the request may still be at work: a no counts if it is the same later. */
  private esclarecer(filialId: number, compraId: number) {
    const busca$ = this.procurar(filialId, compraId);
    return busca$.pipe(
      switchMap((enviado) =>
        enviado ? of(enviado) : timer(TEMPO_DO_PEDIDO).pipe(switchMap(() => busca$)),
      ),
      tap(() => (this.incerta = null)),
    );
  }

  /** The order, if the branch has it. */
  private procurar(filialId: number, compraId: number): Observable<Enviado | null> {
    return this.ws
      .viewCompra(filialId, compraId)
      .pipe(map(({ pedido }) => (isEnviado(pedido) ? { pedido } : null)));
  }

  private mostrarResumo(compraId: number) {
    this.carrinhoFacade.resetCarrinho();
    this.carrinhoItensFacade.resetItensCarrinho();
    void this.abrir(`/compra-finalizada/${compraId}`);
  }

  /** Whoever steps back at the same moment still hears of the order. */
  private async abrir(page: string) {
    const abriu = await this.router.navigateByUrl(page, { replaceUrl: true });
    if (!abriu) await navigateAfter(this.router, page);
  }
}

const isConcluido = ({ efetuar_pagamento, compra_status_id }: PedidoFinalizado) =>
  !efetuar_pagamento && compra_status_id !== CompraStatus.EM_PROCESSO_DE_COMPRA;

/** The branch has the order, paid for or waiting for its payment. */
const isEnviado = (pedido: PedidoFinalizado) => isConcluido(pedido) || pedido.efetuar_pagamento;
