/*
 * Hosts the phone or the desktop payment page and keeps what both share: loading data on entry,
 * the delivery timer, the fraud-check session, swipe-back and analytics. It provides the PageView
 * that its child pages use too, so that all follow the same entries. Whether the page may be left
 * is decided in canDeactivate, which also stops the timer that coming into view started.
 */
import { afterNextRender, Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { AntifraudeService, CAMPO_SESSAO } from '@services/antifraude/antifraude.service';
import { SwipeBackService } from '@services/phone/swipe-back.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { ValidaEntregaService } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { isDesfecho } from '@state/purchase/compra-em-processo/desfecho';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { OpcaoFaturamentoFacade } from '@state/purchase/opcao-faturamento/opcao-faturamento.facade';
import { ModalPerguntasService } from '@widgets/checkout/modal-perguntas.service';
import { combineLatest, distinctUntilChanged, finalize } from 'rxjs';
import { FinalizarService } from '../finalizar/finalizar.service';
import { PagamentoDesktopComponent } from '../pagamento-desktop/pagamento-desktop.component';
import { PagamentoComponent } from './pagamento.component';

/** Where the purchase is paid. */
@Component({
  selector: 'orv-pagamento-container',
  imports: [PagamentoComponent, PagamentoDesktopComponent],
  template: `
    <input type="hidden" [id]="campoSessao" />
    @if (layoutUtils.isDesktop()) {
      <orv-pagamento-desktop />
    } @else {
      <orv-pagamento />
    }
  `,
  providers: [PageView],
})
export class PagamentoContainerComponent {
  private readonly router = inject(Router);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly finalizar = inject(FinalizarService);
  private readonly validaEntrega = inject(ValidaEntregaService);
  private readonly analyticsFacade = inject(AnalyticsFacade);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly compra = toSignal(this.compraFacade.compraEmProcesso$);
  protected readonly campoSessao = CAMPO_SESSAO;
  /**
   * Taken as a field because contarPassos, called at the end of the constructor, combines it with
   * the purchase.
   */
  private readonly forma$ = inject(FormaPagamentosFacade).formaPagamentosSelecionadas$;

  constructor() {
    const antifraude = inject(AntifraudeService);
    const pageView = inject(PageView);
    const faturamentoFacade = inject(OpcaoFaturamentoFacade);
    const enderecoFacade = inject(EnderecoFacade);
    const cashbackFacade = inject(CashbackFacade);
    pageView.onEnter(() => {
      faturamentoFacade.getOpcaoFaturamento();
      enderecoFacade.getEnderecos();
      cashbackFacade.getSaldoCashback();
      this.compraFacade.getTaxaServico();
    });
    // The id is read once, at construction; 0 is passed if the signal holds no purchase by then.
    inject(ModalPerguntasService).preparar(this.compra()?.id ?? 0);
    this.validaEntrega.validaEntrega();
    const swipeBack = inject(SwipeBackService);
    // In view, swiping back is blocked and the timer runs; out of view, swiping is allowed again
    // and the session id is requested for the purchase. The finalize step gives swiping back when
    // the component is destroyed, whatever the last value was.
    pageView.isInView$
      .pipe(
        finalize(() => swipeBack.allow(true)),
        takeUntilDestroyed(),
      )
      .subscribe((isInView) => {
        // Stepping back ends the purchase, and is asked about first.
        swipeBack.allow(!isInView);
        if (isInView) this.validaEntrega.startTimer();
        else antifraude.getSessionId(this.compra()?.id ?? 0);
      });
    // Waits for a render, so that the hidden input carrying the CAMPO_SESSAO id is in the DOM by
    // then.
    afterNextRender(() => antifraude.iniciar());
    this.contarPassos();
  }

  /**
   * The order of the checks matters. A busy finalization refuses even the payment sub-pages; after
   * that, any url such as /pagamento/cupons passes with the timer still running. A browser step
   * back with a purchase, outside the desktop layout, is refused and handed to finalizar.voltar.
   */
  canDeactivate(destino: string): boolean {
    // The end of the login, or of the purchase, ends the wait for an order, too.
    const espera = this.finalizar.isOcupado() && !!this.clienteToken.getToken() && !!this.compra();
    // All three must hold to wait: finalization busy, a token present and a purchase present. Even
    // then, a navigation that isDesfecho recognises is not held back here.
    if (espera && !isDesfecho(this.router)) return false;
    if (/^\/pagamento\b/.test(destino)) return true;
    const isPassoAtras = this.router.currentNavigation()?.trigger === 'popstate';
    if (isPassoAtras && this.compra() && !this.layoutUtils.isDesktop()) {
      void this.finalizar.voltar();
      return false;
    }
    // Reached only when the payment area is really being left, so moving between its sub-pages
    // does not stop the timer.
    this.validaEntrega.stopTimer();
    return true;
  }

  private contarPassos() {
    // Compares ids only, so a purchase that is emitted again with a new total but the same id and
    // method is not reported twice. Going from method 1 to method 2 is reported.
    combineLatest([this.compraFacade.compraEmProcesso$, this.forma$])
      .pipe(
        distinctUntilChanged(
          ([a, formaA], [b, formaB]) => a?.id === b?.id && formaA?.id === formaB?.id,
        ),
        takeUntilDestroyed(),
      )
      .subscribe(([compra, forma]) => {
        if (!compra) return;
        // No method yet means the customer is at the delivery step of the funnel. A chosen method
        // is reported from here only in the desktop layout.
        if (!forma) this.analyticsFacade.addEntregaInfo(compra);
        else if (this.layoutUtils.isDesktop()) {
          this.analyticsFacade.addPagamentoInfo(forma.id, compra);
        }
      });
  }
}
