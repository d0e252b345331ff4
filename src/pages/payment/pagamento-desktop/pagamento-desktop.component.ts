/*
 * Feeds the wide-window payment template: state stays in the injected facades and services, and
 * the class turns their streams into signals and derives when the pay button is blocked. Building
 * the component starts the fetch of the payment options, while the coupons are asked for through
 * PageView when the page is entered. PageView is not provided here, so the one from the
 * surrounding container is shared.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageView } from '@core/navigation/page-view';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { CabecalhoCheckoutComponent } from '@widgets/checkout/cabecalho-checkout.component';
import { CardCashbackDesktopComponent } from '@widgets/checkout/card-cashback-desktop.component';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { passosCheckout } from '@widgets/checkout/passos-checkout';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { FaturamentoDaCompraComponent } from '../cartoes-da-compra/faturamento-da-compra.component';
import { FinalizarService } from '../finalizar/finalizar.service';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import { OpcoesPagamentoComponent } from './opcoes-pagamento.component';

/** In a wide window one page holds all ways to pay, beside the bill. */
@Component({
  selector: 'orv-pagamento-desktop',
  imports: [
    CabecalhoCheckoutComponent,
    CardCashbackDesktopComponent,
    CardDetalhesCobrancaComponent,
    FalhaComponent,
    FaturamentoDaCompraComponent,
    OpcoesPagamentoComponent,
  ],
  templateUrl: './pagamento-desktop.component.html',
  styleUrl: './pagamento-desktop.component.scss',
  host: { class: 'orv-page-content', role: 'main' },
})
export class PagamentoDesktopComponent {
  /**
   * Source of the fields now on show, whose validity counts for the button. Only an explicit false
   * blocks: with no fields registered, isValid is undefined and the press goes through.
   */
  private readonly opcoes = inject(OpcoesPagamentoService);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  protected readonly cashbackFacade = inject(CashbackFacade);
  protected readonly finalizarService = inject(FinalizarService);
  protected readonly pagamentoService = inject(PagamentoService);

  protected readonly steps = passosCheckout('Pagamento');
  /**
   * With a total of 50 and invalid fields the button is blocked. With a total of 0, or no bill
   * yet, the fields' validity is left out.
   */
  protected readonly conta = this.pagamentoService.conta;
  protected readonly taxaServico = toSignal(this.compraFacade.taxaServico$);
  protected readonly faltaSaldo = toSignal(this.cashbackFacade.faltaSaldo$);
  protected readonly exibeCashback = toSignal(this.cashbackFacade.exibeCashback$);
  /**
   * requireSync makes toSignal throw unless the stream emits on subscription; in return the
   * signal's type has no undefined.
   */
  protected readonly esperaSaldo = toSignal(this.cashbackFacade.esperaSaldo$, {
    requireSync: true,
  });
  protected readonly saldoCashback = toSignal(this.cashbackFacade.saldoCashback$);
  protected readonly valorMinimoCashback = toSignal(this.cashbackFacade.valorMinimo$, {
    requireSync: true,
  });
  /** Without a method the press tells that one is missing. */
  protected readonly disablePagamentoButton = computed(
    () =>
      this.finalizarService.isOcupado() ||
      this.pagamentoService.isCalculando() ||
      (!!this.conta()?.total && this.opcoes.campos()?.isValid() === false),
  );

  constructor() {
    this.opcoes.buscar();
    // Injected here and not in the callback, which runs later, outside the injection context.
    const cupomFacade = inject(CupomFacade);
    inject(PageView).onEnter(() => cupomFacade.getCuponsDisponiveis());
  }
}
