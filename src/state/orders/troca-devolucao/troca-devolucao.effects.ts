/*
 * Sends the two requests of an exchange or return and tells the customer how the second one ended.
 * Reading a purchase needs the branch, and confirming needs the selected centre; both end when the
 * customer leaves. Answers come back as actions, which the reducer uses for the state and the last
 * two effects use for messages, the dialog and the way to the history.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { CompraTipo } from '@core/enums';
import { describeFailure, type Failure, semResposta } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { TrocaDevolucaoService } from '@services/ws/troca-devolucao.service';
import { loadFor } from '@state/base/load-for';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { exhaustMap, groupBy, mergeMap, takeUntil, tap } from 'rxjs';
import { TrocaDevolucaoActions } from './troca-devolucao.actions';
import { TrocaDevolucaoFacade } from './troca-devolucao.facade';

@Service()
export class TrocaDevolucaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly router = inject(Router);
  private readonly api = inject(TrocaDevolucaoService);
  private readonly facade = inject(TrocaDevolucaoFacade);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  /**
   * Its value is spread as the leading arguments of the confirmation call, so its sequence has to
   * match that method's parameters.
   */
  private readonly centro$ = centroSelecionado();
  /**
   * Ends pending requests of both kinds, so that no answer reaches the state after the customer
   * has gone.
   */
  private readonly saidaDoCliente$ = saidaDoCliente();
  private readonly filialId$ = inject(FilialFacade).filialId$;

  /**
   * The success action carries no separate id: once another purchase is asked for, the answer for
   * the former one is dropped.
   */
  readonly getCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TrocaDevolucaoActions.getCompra),
      loadFor(
        this.filialId$,
        (filialId, { compraId }) =>
          this.api.getDetalhesDaCompra(filialId, compraId).pipe(
            mapResponse({
              next: (compra) => TrocaDevolucaoActions.getCompraSuccess({ compra }),
              // The error is turned into an action within the inner stream, so the outer one goes
              // on listening for the next purchase.
              error: (error: Failure) => TrocaDevolucaoActions.getCompraFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  /** One request at a time for each purchase: nobody could take a second one back. */
  readonly confirmaTrocaDevolucao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TrocaDevolucaoActions.confirmaTrocaDevolucao),
      withLatestWhenReady(this.centro$),
      groupBy(([{ payload }]) => payload.parent_id),
      mergeMap((pedidos$) =>
        pedidos$.pipe(
          exhaustMap(([{ payload }, centro]) =>
            this.api.confirmaTrocaDevolucao(...centro, payload).pipe(
              mapResponse({
                // While this request is pending, exhaustMap drops further ones with the same
                // parent_id: two for 70 send one, whereas one for 70 and one for 71 run side by
                // side. The group's key is the parent_id, so the answer names the purchase it was
                // sent for. takeUntil stands on the inner stream, so the customer's leaving ends
                // the request and not the effect.
                next: (pedido) =>
                  TrocaDevolucaoActions.confirmaTrocaDevolucaoSuccess({
                    pedido,
                    compraId: pedidos$.key,
                  }),
                // A failure also ends the inner stream, and the same purchase can then be sent
                // again.
                error: (error: Failure) =>
                  TrocaDevolucaoActions.confirmaTrocaDevolucaoFailure({
                    error,
                    compraId: pedidos$.key,
                  }),
              }),
              takeUntil(this.saidaDoCliente$),
            ),
          ),
        ),
      ),
    ),
  );

  /**
   * Without dispatch: false the same action would be dispatched again, and the effect would answer
   * itself endlessly.
   */
  readonly trocaDevolucaoSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(TrocaDevolucaoActions.confirmaTrocaDevolucaoSuccess),
        tap(({ pedido, compraId }) => {
          // Any other type, even a missing one, is worded as an exchange.
          const isDevolucao = pedido.pedido.tipo_compra === CompraTipo.DEVOLUCAO;
          // The page is looked up when the answer arrives, since the customer may have moved on
          // after sending.
          void this.exibirDialogTrocaDevolucaoSuccess(
            isDevolucao ? 'devolução' : 'troca',
            this.isNaTela(compraId),
          );
        }),
      ),
    { dispatch: false },
  );

  /**
   * Shown wherever the customer is by now, unlike the success dialog, which depends on the page.
   */
  readonly trocaDevolucaoFailure$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(TrocaDevolucaoActions.confirmaTrocaDevolucaoFailure),
        tap(({ error }) => this.messageService.openErrorMessage(motivoDaFalha(error))),
      ),
    { dispatch: false },
  );

  /** Who has gone elsewhere meanwhile is told, and stays there. */
  private async exibirDialogTrocaDevolucaoSuccess(oQue: string, isNaTela: boolean) {
    const title = `Solicitação de ${oQue} enviada`;
    const subTitle = `Sua solicitação de ${oQue} foi enviada com sucesso. Em breve entraremos em contato.`;
    if (!isNaTela) return this.messageService.openSuccessMessage(subTitle, undefined, title);
    const resposta = await this.dialogService.perguntar({
      title,
      subTitle,
      buttonConfirmText: 'Ver minhas solicitações',
      disabled: true,
      showCloseButton: false,
    });
    // Any other answer leaves the customer on the page.
    if (resposta === 'sim') this.facade.verSolicitacoes();
  }

  private isNaTela(compraId: number) {
    // The query and the fragment are cut off first, so a url ending in /70?x=1 still counts for
    // 70. The path segment before the id makes the whole id match: 170 does not pass for 70.
    const [caminho] = this.router.url.split(/[?#]/);
    return caminho.endsWith(`/solicitar-troca-ou-devolucao/${compraId}`);
  }
}

/** Without an answer the request may have been accepted: a second one would go beside it. */
const motivoDaFalha = (failure: Failure) =>
  semResposta(failure)
    ? 'A loja não respondeu. Antes de enviar de novo, veja em Minhas Compras, na aba Trocas e Devoluções, se a solicitação chegou.'
    : describeFailure(failure);
