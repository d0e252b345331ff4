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
import { first, map } from 'rxjs';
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

  private readonly carrinho$ = inject(CarrinhoFacade).carrinho$;
  protected readonly carrinho = toSignal(this.carrinho$, { initialValue: null });
  protected readonly taxaServico = toSignal(this.compraFacade.taxaServico$, { initialValue: null });
  protected readonly taxaEntrega = toSignal(
    inject(TipoEntregaFacade).tipoEntregaSelecionado$.pipe(
      map((tipo) => (tipo ? freteCobrado(tipo) : undefined)),
    ),
  );
  private readonly descontoFacade = inject(DescontoFacade);
  protected readonly descontos = toSignal(this.descontoFacade.descontosDaFilial$, {
    initialValue: [],
  });

  constructor() {
    inject(EnderecoFacade).getEnderecos();
    this.compraFacade.getTaxaServico();
    // Not over answers that the customer has just given.
    const perguntasFacade = inject(PerguntasFacade);
    perguntasFacade.temRespostas$
      .pipe(
        first((temRespostas) => !temRespostas),
        takeUntilDestroyed(),
      )
      .subscribe(() => perguntasFacade.getPerguntas());
    const pageView = inject(PageView);
    const validaEntrega = inject(ValidaEntregaService);
    pageView.onEnter(() => validaEntrega.startTimer());
    // They depend on what is in the cart.
    this.carrinho$
      .pipe(pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => this.descontoFacade.getDescontos());
    inject(DestroyRef).onDestroy(() => validaEntrega.stopTimer());

    const analyticsFacade = inject(AnalyticsFacade);
    if (this.layoutUtils.isDesktop()) analyticsFacade.visualizaCarrinho();
    else analyticsFacade.iniciarCheckout();
    if (this.layoutUtils.isDesktopResponsive()) {
      const layoutStore = inject(LayoutStore);
      // The end of the navigation would show the header again.
      afterNextRender(() => layoutStore.setHeaderVisibility(false));
    }
  }
}
