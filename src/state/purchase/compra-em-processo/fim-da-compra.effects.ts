/*
 * Reacts to the four actions that take a purchase out of the checkout and does what follows:
 * saving the answers, emptying or rereading the cart, dropping the purchase's state and moving the
 * customer on. No effect here dispatches an action; they work through the injected facades and the
 * router. Where a page is opened after clearing, the clearing comes first. One more stream watches
 * the purchase's id instead of the actions, so data tied to a purchase goes even when none of the
 * four has been dispatched.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { navigateAfter } from '@core/navigation/navigation-settled';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { MessageService } from '@ui/message/message.service';
import { filter, pairwise, tap } from 'rxjs';
import { CupomFacade } from '../cupom/cupom.facade';
import { DescontoFacade } from '../desconto/desconto.facade';
import { FormaPagamentosFacade } from '../forma-pagamentos/forma-pagamentos.facade';
import { PerguntasFacade } from '../perguntas/perguntas.facade';
import { DESFECHO } from './desfecho';
import { PedidoPendenteService } from './pedido-pendente.service';
import { RelogioDaCompraService } from './relogio-da-compra.service';

const { finalizarCompraSuccess, pagamentoDigitalEfetuado } = CompraEmProcessoActions;
const { continuarComprandoSuccess, compraCancelada } = CompraEmProcessoActions;

/** So often a page is opened that the customer's steps back keep from opening. */
const TENTATIVAS = 10;

/** Leads on from a purchase that is sent or over, and clears the table behind it. */
@Service()
export class FimDaCompraEffects {
  private readonly actions$ = inject(Actions);
  private readonly router = inject(Router);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly messageService = inject(MessageService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly relogio = inject(RelogioDaCompraService);
  private readonly pedidoPendente = inject(PedidoPendenteService);
  private readonly compraId$ = inject(CompraEmProcessoProviderFacade).compraId$;
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly cupomFacade = inject(CupomFacade);
  private readonly descontoFacade = inject(DescontoFacade);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly perguntasFacade = inject(PerguntasFacade);

  /**
   * An accepted order splits here: without `efetuar_pagamento` the purchase is over at once; with
   * it, the purchase stays in the state until `pagamentoDigitalEfetuado` concludes it.
   */
  readonly redirectFinalizarCompra$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(finalizarCompraSuccess),
        tap(({ id, pedido, current_date }) => {
          // Has to come first: `concluir` resets the purchase, and a change of its id makes
          // `limparDadosDaCompra$` clear these answers.
          this.perguntasFacade.salvarRespostas(id);
          if (!pedido.efetuar_pagamento) return this.concluir(id);
          // An order found by asking, not by the answer to sending it, brings no date; the clock
          // is then left as it is.
          if (current_date) this.relogio.acertar(id, current_date);
          // Read again, not reset, since this purchase has yet to be paid.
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
        tap(({ compraId }) => this.concluir(compraId)),
      ),
    { dispatch: false },
  );

  /**
   * Unlike `concluir`, this leaves the cart untouched, as the customer is told to start again from
   * it.
   */
  readonly compraCancelada$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(compraCancelada),
        tap(() => {
          this.pedidoPendente.esquecer();
          this.esquecer();
          void this.messageService.openInfoMessage(
            'Esta compra foi cancelada. Para comprar, comece de novo pelo carrinho.',
          );
          void this.abrir(this.layoutUtils.isDesktop() ? '/resumo-compra' : '/carrinho');
        }),
      ),
    { dispatch: false },
  );

  /**
   * No page is opened here: whoever asked to go on shopping decides where that leads.
   */
  readonly continuarComprandoSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(continuarComprandoSuccess),
        tap(() => {
          this.pedidoPendente.esquecer();
          this.esquecer();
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
          // Runs for each pair of ids whose first one is set: from undefined to 70 clears nothing,
          // from 70 to undefined or to 71 clears all four.
          this.cupomFacade.resetCupons();
          this.descontoFacade.resetDescontos();
          this.formaPagamentosFacade.resetFormaPagamentoSelecionada();
          this.perguntasFacade.limparRespostas();
        }),
      ),
    { dispatch: false },
  );

  /**
   * Shared by orders that need no further payment and those a digital wallet has paid.
   */
  private concluir(compraId: number) {
    this.carrinhoFacade.resetCarrinho();
    this.carrinhoItensFacade.resetItensCarrinho();
    this.esquecer();
    void this.abrir(`/compra-finalizada/${compraId}`);
  }

  private esquecer() {
    this.relogio.esquecer();
    this.facade.resetCompraEmProcesso();
    this.tipoEntregaFacade.resetTiposEntregaSelecionada();
  }

  /** Whoever steps back at the same moment still hears of it, however often they do. */
  private async abrir(page: string) {
    // The `info` lets `isDesfecho` recognise this navigation, and `replaceUrl` keeps the page
    // being left out of the history, so that Back does not return to it.
    const options = { ...DESFECHO, replaceUrl: true };
    for (let i = 0; i < TENTATIVAS; i++) {
      // Each attempt is awaited before the next, so they never compete. A falsy result means
      // another round; after the tenth the method ends without an error.
      if (await navigateAfter(this.router, page, options)) return;
    }
  }
}
