/*
 * Turns a request to order into one of three actions: success, cancelled or failure. The
 * purchase's situation is asked for first, and the order is sent only if that gives no outcome;
 * when sending fails, the situation is asked for again before the failure is told.
 * `situacao.incerta` carries the id of a purchase whose sending went unanswered from one attempt
 * to the next. The other effects follow from the result: they explain a failure, reread what may
 * have changed, and count refused online payments until an order succeeds.
 */
import { inject, Service } from '@angular/core';
import { describeFailure, Failure, Refusal, semResposta } from '@core/failures/failure';
import type { FinalizarCompraPayload } from '@core/records/compra';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { Action } from '@ngrx/store';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { answer, oneAtATime } from '@state/base/ask';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { ParametrosActions } from '@state/context/parametros/parametros.actions';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { MessageService } from '@ui/message/message.service';
import { catchError, filter, map, mergeMap, Observable, of, switchMap, tap } from 'rxjs';
import { CartaoActions } from '../cartao/cartao.actions';
import { CashbackActions } from '../cashback/cashback.actions';
import { CupomActions } from '../cupom/cupom.actions';
import { FormaPagamentosActions } from '../forma-pagamentos/forma-pagamentos.actions';
import { PedidoPendenteService } from './pedido-pendente.service';
import {
  SituacaoDaCompra,
  SituacaoDaCompraService,
  situacaoDe,
} from './situacao-da-compra.service';

const { finalizarCompra, finalizarCompraSuccess, finalizarCompraFailure, compraCancelada } =
  CompraEmProcessoActions;

/** An answer that says neither yes nor no. */
const SEM_PEDIDO: Failure = {
  status: 200,
  error: { message: 'A loja não confirmou o pedido. Favor tentar novamente.' },
};

/** Sends the order: one at a time, and never the same one twice. */
@Service()
export class FinalizarCompraEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(CompraWSService);
  private readonly situacao = inject(SituacaoDaCompraService);
  private readonly pedidoPendente = inject(PedidoPendenteService);
  private readonly messageService = inject(MessageService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly tentativas$ = inject(ParametrosFacade).tentativasRealizadas$;

  /**
   * `desfechoDe` gives null while the purchase still waits, and just then `enviar` runs; an order
   * or a cancellation found here is emitted without sending. The `catchError` sits inside the
   * inner stream, so a failure ends this attempt and not the effect. Payments are passed on for a
   * `Refusal` alone, which keeps lost connections out of the count in `setTentativaPagamentoPre$`.
   */
  readonly finalizarCompra$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        finalizarCompra,
        oneAtATime(({ filialId, payload }) =>
          this.situacao.esclarecer(filialId, payload.id).pipe(
            map((situacao) => desfechoDe(situacao)),
            switchMap((desfecho) => (desfecho ? of(desfecho) : this.enviar(filialId, payload))),
            catchError((error: Failure) =>
              of(
                finalizarCompraFailure({
                  error,
                  compra_pagamentos:
                    error instanceof Refusal ? payload.compra_pagamentos : undefined,
                }),
              ),
            ),
          ),
        ),
      ),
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

  /**
   * The branch may have taken over the order's delivery, or allow no payment online any more. Cards,
   * coupons and cashback may be gone since they were read.
   */
  readonly relerAposRecusa$ = createEffect(() =>
    this.facade.compraRecusada$.pipe(
      mergeMap(() => [
        CompraEmProcessoActions.getCompraEmProcesso(),
        FormaPagamentosActions.getFormaPagamentos(),
        CartaoActions.getCartoes(),
        CupomActions.getCuponsDisponiveis(),
        CashbackActions.getSaldoCashback(),
      ]),
    ),
  );

  /** The branch allows only so many cards to be refused before an order. */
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

  /**
   * Also starts again from 0 when the order was found by asking, because that emits the same
   * success action.
   */
  readonly esquecerTentativas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(finalizarCompraSuccess),
      map(() => ParametrosActions.setTentativasRealizadas({ tentativas: 0 })),
    ),
  );

  /**
   * Emits an outcome or throws the failure of the sending itself, never that of the questions
   * asked afterwards.
   */
  private enviar(filialId: number, payload: FinalizarCompraPayload): Observable<Action> {
    const { id } = payload;
    // Noted before the request leaves, so that the note exists even if no answer comes back.
    this.pedidoPendente.anotar(id);
    return this.ws.finalizarCompra(filialId, payload).pipe(
      map(({ pedido, current_date }) => {
        const desfecho = pedido && desfechoDe(situacaoDe(pedido), current_date);
        // Thrown inside the stream, so it passes through the `catchError` below like a failed
        // request, and the purchase is looked up before anyone is told. It covers an answer
        // without `pedido` as well as one still in process.
        if (!desfecho) throw SEM_PEDIDO;
        return desfecho;
      }),
      catchError((failure: Failure) => {
        // Must be set before the choice below, which reads it. It may also hold this id from an
        // earlier attempt, so a plain refusal now can still lead to `esclarecer`.
        if (semResposta(failure)) this.situacao.incerta = id;
        // After a refusal, too: another device may have sent, cancelled or replaced it before.
        const situacao$ =
          this.situacao.incerta === id
            ? this.situacao.esclarecer(filialId, id)
            : this.situacao.consultar(filialId, id);
        return situacao$.pipe(
          map((situacao) => desfechoDe(situacao)),
          tap((desfecho) => {
            // The doubt ends with an outcome or with a failure that was answered. If the question
            // itself fails, this step is skipped and the doubt stays for the next press.
            if (desfecho || !semResposta(failure)) this.situacao.incerta = null;
            // No order and a clear answer: nothing is pending any more. After a lost answer the
            // note stays, as the order may still arrive.
            if (!desfecho && !semResposta(failure)) this.pedidoPendente.esquecer();
          }),
          catchError(() => of(null)),
          map((desfecho) => {
            // Stands after the inner `catchError`, which would otherwise swallow it. A failed
            // question and a purchase still in process both end here as null, and both report the
            // original failure.
            if (!desfecho) throw failure;
            return desfecho;
          }),
        );
      }),
    );
  }
}

/** Nothing while the purchase waits for its order. */
function desfechoDe(situacao: SituacaoDaCompra, current_date?: string): Action | null {
  // An order is the remaining case: the two texts are handled first, so `situacao` has an `id`
  // below.
  if (situacao === 'em processo') return null;
  if (situacao === 'cancelada') return compraCancelada();
  return finalizarCompraSuccess({ pedido: situacao, current_date, id: situacao.id });
}
