/*
 * Collects cart, delivery fee, service fee and discounts as signals and passes the same four to
 * the phone or the desktop summary. Entering the page refreshes addresses and the service fee and
 * starts the delivery timer, which destruction stops. Questions and discounts have their own
 * triggers, because each depends on more than the entry.
 */
import { afterNextRender, Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { freteCobrado } from '@core/format/entrega';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { LayoutStore } from '@state/context/layout/layout.store';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { ValidaEntregaService } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { DescontoFacade } from '@state/purchase/desconto/desconto.facade';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { asapScheduler, auditTime, combineLatest, first, map, switchMap } from 'rxjs';
import { ResumoCompraDesktopComponent } from './resumo-compra-desktop.component';
import { ResumoCompraComponent } from './resumo-compra.component';

/** The last look at a purchase before it is paid; in a wide window before its delivery is chosen. */
@Component({
  selector: 'orv-resumo-compra-container',
  imports: [ResumoCompraComponent, ResumoCompraDesktopComponent],
  template: `
    @if (layoutUtils.isDesktop()) {
      <orv-resumo-compra-desktop
        [carrinho]="carrinho()"
        [taxaEntrega]="taxaEntrega()"
        [taxaServico]="taxaServico()"
        [descontos]="descontos()"
      />
    } @else {
      <orv-resumo-compra
        [carrinho]="carrinho()"
        [taxaEntrega]="taxaEntrega()"
        [taxaServico]="taxaServico()"
        [descontos]="descontos()"
      />
    }
  `,
  providers: [PageView],
})
export class ResumoCompraContainerComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  private readonly compraFacade = inject(CompraEmProcessoFacade);

  private readonly carrinhoFacade = inject(CarrinhoFacade);
  /**
   * Needs a stream that emits on subscription, since toSignal throws otherwise.
   */
  protected readonly carrinho = toSignal(this.carrinhoFacade.carrinhoOuNada$, {
    requireSync: true,
  });
  protected readonly taxaServico = toSignal(this.compraFacade.taxaServico$, { initialValue: null });
  /**
   * Without a chosen delivery type the fee is undefined, not 0, so that unknown can be told from
   * free.
   */
  protected readonly taxaEntrega = toSignal(
    inject(TipoEntregaFacade).tipoEntregaSelecionado$.pipe(
      map((tipo) => (tipo ? freteCobrado(tipo) : undefined)),
    ),
  );
  /**
   * Discounts are requested once the cart has emitted and the page has been entered, then again
   * after a change of either. Zero-delay auditing on asapScheduler merges emissions from the same
   * turn: a new cart arriving together with an entry leads to one request, not two.
   */
  private readonly descontoFacade = inject(DescontoFacade);
  protected readonly descontos = toSignal(this.descontoFacade.descontosDaFilial$, {
    initialValue: [],
  });

  constructor() {
    const enderecoFacade = inject(EnderecoFacade);
    // At each entry the questions are requested as soon as temRespostas$ gives false. If it gives
    // true, the request waits until that turns false; a new entry drops the old wait through
    // switchMap, so waits do not pile up.
    const perguntasFacade = inject(PerguntasFacade);
    const pageView = inject(PageView);
    const validaEntrega = inject(ValidaEntregaService);
    pageView.onEnter(() => {
      enderecoFacade.getEnderecos();
      this.compraFacade.getTaxaServico();
      validaEntrega.startTimer();
    });
    // Not over answers that the customer has just given.
    pageView
      .entries$()
      .pipe(
        switchMap(() => perguntasFacade.temRespostas$.pipe(first((temRespostas) => !temRespostas))),
        takeUntilDestroyed(),
      )
      .subscribe(() => perguntasFacade.getPerguntas());
    // They depend on what is in the cart.
    combineLatest([this.carrinhoFacade.carrinho$, pageView.entries$()])
      .pipe(pageView.whenInView(), auditTime(0, asapScheduler), takeUntilDestroyed())
      .subscribe(() => this.descontoFacade.getDescontos());
    // Tied to destruction, not to leaving the view, so the timer is not stopped here while the
    // component merely stays in the background.
    inject(DestroyRef).onDestroy(() => validaEntrega.stopTimer());

    const analyticsFacade = inject(AnalyticsFacade);
    // Decided once, at construction. Resizing the window swaps the template's branch but does not
    // report the other event.
    if (this.layoutUtils.isDesktop()) analyticsFacade.visualizaCarrinho();
    else analyticsFacade.iniciarCheckout();
    if (this.layoutUtils.isDesktopResponsive()) {
      // Fetched before the callback, since inject() works only while the constructor is running.
      const layoutStore = inject(LayoutStore);
      // The end of the navigation would show the header again.
      afterNextRender(() => layoutStore.setHeaderVisibility(false));
    }
  }
}
