/*
 * Puts the whole checkout choice on one page for wide windows: it loads the service fee,
 * discounts, questions and types of delivery, and turns the main button into either a confirmation
 * or the making of the purchase. Loading follows the page's entries, so coming back to a page that
 * was kept refreshes it. The choice itself lives in the services it shares with the tabs, while
 * the facades hold what has been loaded. When no type of delivery is on offer, the customer is
 * asked whether to change the address or switch to pickup.
 */
import { Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { FormaEntrega } from '@core/enums';
import { freteCobrado } from '@core/format/entrega';
import { PageView } from '@core/navigation/page-view';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { CriarCompraService } from '@state/purchase/compra-em-processo/criar-compra.service';
import { DescontoFacade } from '@state/purchase/desconto/desconto.facade';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { CabecalhoCheckoutComponent } from '@widgets/checkout/cabecalho-checkout.component';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { passosCheckout } from '@widgets/checkout/passos-checkout';
import {
  asapScheduler,
  auditTime,
  combineLatest,
  distinctUntilChanged,
  filter,
  first,
  map,
  switchMap,
} from 'rxjs';
import { EscolhaEntregaService } from '../escolha/escolha-entrega.service';
import { EscolhaTipoService } from '../escolha/escolha-tipo.service';
import { SEM_TIPO_DE_ENTREGA } from '../escolha/perguntas-da-escolha';
import { TabsEntregaRetiradaComponent } from './tabs-entrega-retirada.component';

/** In a wide window one page asks for all that a purchase needs, and makes it. */
@Component({
  selector: 'orv-entrega-retirada-desktop',
  imports: [
    CabecalhoCheckoutComponent,
    CardDetalhesCobrancaComponent,
    TabsEntregaRetiradaComponent,
  ],
  templateUrl: './entrega-retirada-desktop.component.html',
  styleUrl: './entrega-retirada-desktop.component.scss',
  host: { class: 'orv-page-content', role: 'main' },
})
export class EntregaRetiradaDesktopComponent {
  private readonly router = inject(Router);
  private readonly dialog = inject(DialogService);
  /**
   * The container provides this instance, so both components follow the same entries and the same
   * visibility.
   */
  private readonly pageView = inject(PageView);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly escolhaTipo = inject(EscolhaTipoService);
  private readonly isEntrega = toSignal(this.tipoEntregaFacade.isEntrega$);
  protected readonly escolha = inject(EscolhaEntregaService);
  private readonly criarCompra = inject(CriarCompraService);

  /** The customer is on the way to the payment. */
  readonly showStepper = input(false);

  protected readonly passos = passosCheckout('Entrega');
  protected readonly carrinho = toSignal(inject(CarrinhoFacade).carrinhoOuNada$);
  protected readonly taxaServico = toSignal(inject(CompraEmProcessoFacade).taxaServico$);
  private readonly descontoFacade = inject(DescontoFacade);
  protected readonly descontos = toSignal(this.descontoFacade.descontosDaFilial$, {
    initialValue: [],
  });
  /**
   * Undefined while no type is selected or the choice is still pending, since a fee belongs to a
   * choice that holds.
   */
  protected readonly taxaEntrega = computed(() => {
    const tipo = this.escolhaTipo.selecionado();
    return tipo && !this.escolha.isPendente() ? freteCobrado(tipo) : undefined;
  });
  /**
   * An empty or unread cart counts as busy too: a quantity of 0 and a missing cart both give true.
   */
  protected readonly isOcupado = computed(
    () =>
      !this.carrinho()?.quantidade ||
      this.criarCompra.isCriando() ||
      this.escolha.isConferindo() ||
      this.escolha.isAplicando(),
  );

  /**
   * The old answers have to go before the subscription below: it waits on each entry until there
   * are none, so leftovers from an earlier purchase would hold the questions back. The checkout is
   * reported once for each time the component is created, not on each entry.
   */
  constructor() {
    const compra = inject(CompraEmProcessoFacade);
    const perguntas = inject(PerguntasFacade);
    perguntas.limparRespostas();
    this.pageView.onEnter(() => {
      compra.getTaxaServico();
      this.descontoFacade.getDescontos();
    });
    // Not over answers that the customer has just given.
    this.pageView
      .entries$()
      .pipe(
        switchMap(() => perguntas.temRespostas$.pipe(first((temRespostas) => !temRespostas))),
        takeUntilDestroyed(),
      )
      .subscribe(() => perguntas.getPerguntas());
    inject(AnalyticsFacade).iniciarCheckout();
    this.buscarTipos();
    this.tipoEntregaFacade.semEntrega$
      .pipe(this.pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => void this.avisarSemEntrega());
  }

  /** What has only been picked comes first, and a centre that delivers. */
  protected irParaPagamento() {
    // One press does one of the two. Where confirmar runs, this method does not go on to criar.
    if (this.escolha.isPendente() || this.escolha.faltaCd()) void this.escolha.confirmar();
    else void this.criarCompra.criar();
  }

  /**
   * The selected type is dropped before leaving, so that it does not wait in the store for the
   * next visit.
   */
  protected continuarComprando() {
    this.tipoEntregaFacade.resetTiposEntregaSelecionada();
    void this.router.navigateByUrl('/loja');
  }

  /** What is offered depends on where the purchase goes and which branch it comes from. */
  private buscarTipos() {
    // The three sources are boiled down to one key, and a new key asks again. Entry 2, address 7,
    // postcode 12345678 and centre 3 give "2,7,12345678,3"; the same four values again ask
    // nothing, while a new centre does. auditTime lets changes that arrive together settle into
    // one request. Without an address the key is empty, and because the filter comes after
    // distinctUntilChanged, picking the same address again afterwards does ask anew.
    combineLatest([
      this.pageView.entries$(),
      this.enderecoFacade.enderecoEntrega$,
      inject(CdFacade).cd$,
    ])
      .pipe(
        this.pageView.whenInView(),
        auditTime(0, asapScheduler),
        map(([entrada, endereco, cd]) =>
          endereco ? [entrada, endereco.id, endereco.cep, cd.id].join() : '',
        ),
        distinctUntilChanged(),
        filter(Boolean),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.tipoEntregaFacade.getTiposEntregasEndereco());
  }

  /**
   * The check of the address takes time, so the missing centre, an open dialog and the visibility
   * of the page are looked at only after it, when they are current. The answer 'nao' switches to
   * pickup, 'sim' lets go of the address, and any other answer changes nothing.
   */
  private async avisarSemEntrega() {
    if (!this.isEntrega() || !(await this.escolha.conferirEndereco())) return;
    if (this.escolha.faltaCd() || this.dialog.isOpened() || !this.pageView.isInView()) return;
    const resposta = await this.escolha.perguntarSemEntrega(SEM_TIPO_DE_ENTREGA);
    if (resposta === 'nao') this.escolha.escolherForma(FormaEntrega.TIPO_RETIRADA);
    if (resposta === 'sim') this.enderecoFacade.selectEnderecoEntrega(null);
  }
}
