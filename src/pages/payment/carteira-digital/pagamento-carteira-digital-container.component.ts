import { Component, computed, DOCUMENT, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { CompraEmProcesso } from '@core/records/compra';
import { LateCodeService } from '@services/program/late-code.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { PagamentoDigitalService } from '@state/context/compra-em-processo/pagamento-digital.service';
import {
  TEMPO_EXPIRADO,
  ValidaEntregaService,
} from '@state/delivery/tipo-entrega/valida-entrega.service';
import { DESFECHO } from '@state/purchase/compra-em-processo/desfecho';
import { PedidoPendenteService } from '@state/purchase/compra-em-processo/pedido-pendente.service';
import { RelogioDaCompraService } from '@state/purchase/compra-em-processo/relogio-da-compra.service';
import {
  SituacaoDaCompra,
  SituacaoDaCompraService,
} from '@state/purchase/compra-em-processo/situacao-da-compra.service';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import { ImageComponent } from '@ui/image/image.component';
import { MessageService } from '@ui/message/message.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { CabecalhoCheckoutComponent } from '@widgets/checkout/cabecalho-checkout.component';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { passosCheckout } from '@widgets/checkout/passos-checkout';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { parseISO } from 'date-fns';
import { EMPTY, filter, firstValueFrom, interval, merge, switchMap, tap } from 'rxjs';
import { TEMPO_LIMITE } from './pagamento-carteira-digital-base.directive';
import { PagamentoCarteiraDigitalDesktopComponent } from './pagamento-carteira-digital-desktop.component';
import { PagamentoCarteiraDigitalComponent } from './pagamento-carteira-digital.component';

/** The branch may need a moment until the order tells of its payment. */
const LEITURAS = 3;
/** The purchase itself is asked about after so many questions about its payment. */
const CONSULTA = 5;
/** Where nobody waits for the payment, one of so many questions is asked. */
const CALMA = 10;

const CANCELAR: DialogConfig = {
  title: 'Cancelar pagamento',
  subTitle: 'Cancelar pagamento e retornar ao passo anterior?',
  buttonConfirmText: 'Sim',
  buttonCancelText: 'Agora não',
  showCloseButton: true,
};

/**
 * Waits until the customer has paid in the wallet's own app. Until the payment has arrived or has
 * been given up the page can't be left: the order would be paid twice.
 */
@Component({
  selector: 'orv-pagamento-carteira-digital-container',
  imports: [
    CabecalhoCheckoutComponent,
    CardBasicoComponent,
    CardDetalhesCobrancaComponent,
    FalhaComponent,
    ImageComponent,
    PagamentoCarteiraDigitalComponent,
    PagamentoCarteiraDigitalDesktopComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './pagamento-carteira-digital-container.component.html',
  styleUrl: './pagamento-carteira-digital-container.component.scss',
  providers: [PageView],
})
export class PagamentoCarteiraDigitalContainerComponent {
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly dialogService = inject(DialogService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly pagamentoDigital = inject(PagamentoDigitalService);
  private readonly situacaoDaCompra = inject(SituacaoDaCompraService);
  private readonly relogio = inject(RelogioDaCompraService);
  private readonly pedidoPendente = inject(PedidoPendenteService);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  private readonly validaEntrega = inject(ValidaEntregaService);
  private readonly messageService = inject(MessageService);
  protected readonly isDesktop = inject(LayoutUtilsService).isDesktop();
  protected readonly passos = passosCheckout('Pagamento');

  private readonly compraAtual = toSignal(this.facade.compraEmProcesso$, { initialValue: null });
  private readonly loading = toSignal(this.facade.loading$);
  protected readonly error = toSignal(this.facade.error$);
  /** A purchase that is over stays on screen until the next page is there. */
  protected readonly compra = linkedSignal<CompraEmProcesso | null, CompraEmProcesso | null>({
    source: this.compraAtual,
    computation: (compra, anterior) => compra ?? anterior?.value ?? null,
  });
  protected readonly linha = computed(() =>
    this.compra()?.compra_pagamentos?.find(({ carteira_digital }) => carteira_digital),
  );

  private readonly agora = signal(Date.now());
  private readonly adiantamento = computed(() =>
    this.relogio.getAdiantamento(this.compra()?.id ?? 0),
  );
  /** Of the time limit, where this device can't tell when the payment has begun. */
  private readonly inicio = signal<number | undefined>(undefined);
  /** In seconds. Goes by the clock, as phones stop their timers while another app is open. */
  private readonly faltam = computed(() => {
    const created = parseISO(this.linha()?.created ?? '').getTime();
    const passou = this.agora() - (this.inicio() ?? created - (this.adiantamento() ?? 0));
    return Math.min(Math.ceil(TEMPO_LIMITE - passou / 1000) || 0, TEMPO_LIMITE);
  });
  /** Only the branch can say so: a clock may be wrong. */
  protected readonly expirou = signal(false);
  protected readonly tempoRestante = computed(() =>
    this.expirou() ? 0 : Math.max(this.faltam(), 1),
  );

  /** The customer's wish to leave is at work. */
  protected readonly isOcupado = signal(false);
  /** What has become of the payment leads on to another page. */
  private isResolvido = false;
  private isConferindo = false;
  private pergunta?: AbortController;
  private leituras = 0;
  private verificacoes = 0;

  constructor() {
    // Whoever has paid is told so, even if the connection is lost by then.
    inject(LateCodeService).ahead(
      () => import('../compra-finalizada/compra-resumo-final-container.module'),
    );
    inject(PageView)
      .isInView$.pipe(
        tap((isInView) => isInView && this.comecar()),
        switchMap((isInView) =>
          isInView
            ? merge(
                interval(1000).pipe(tap(() => this.agora.set(Date.now()))),
                interval(2000).pipe(
                  filter((vez) => this.isEsperado() || vez % CALMA === 0),
                  tap(() => void this.acompanhar()),
                ),
              )
            : EMPTY,
        ),
        takeUntilDestroyed(),
      )
      .subscribe();
    this.facade.pagamentoDigitalEfetuado$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.resolver());
  }

  /** A press on any other way out is taken for the wish to give the payment up. */
  podeSair(): boolean {
    if (!this.compraAtual() || !this.linha()) return true;
    void this.sair();
    return false;
  }

  protected async sair() {
    if (this.isOcupado()) return;
    if (this.expirou() || (await this.perguntar(CANCELAR))) await this.desistir();
  }

  protected buscar() {
    this.facade.getCompraEmProcesso();
  }

  private comecar() {
    this.isResolvido = false;
    this.leituras = 0;
    this.pagamentoDigital.desistiuDe = null;
    this.agora.set(Date.now());
    // The slot is booked with the order.
    this.validaEntrega.stopTimer();
    this.buscar();
  }

  /** Within its time, and by a customer who looks at the page. */
  private isEsperado() {
    return !this.expirou() && !this.document.hidden;
  }

  /** One question at a time. */
  private async acompanhar() {
    if (this.isResolvido || this.isOcupado() || this.isConferindo || this.loading()) return;
    this.isConferindo = true;
    const semPagamento = !!this.compraAtual() && !this.linha();
    if (semPagamento) await this.procurarPagamento();
    else if (!this.compraAtual() || (await this.verificar()) === false) await this.conferir();
    this.isConferindo = false;
  }

  private async procurarPagamento() {
    if (this.error()) return;
    if (++this.leituras < LEITURAS) this.buscar();
    else await this.irParaPagamento();
  }

  /** Another device may have ended the purchase, or its payment; and the time may be up. */
  private async conferir() {
    const acabou = this.faltam() <= 0 && !this.expirou();
    if (this.compraAtual() && !acabou && ++this.verificacoes % CONSULTA) return;
    const situacao = await this.consultar();
    if (!situacao || this.isOcupado() || this.concluir(situacao)) return;
    const isDevido = typeof situacao === 'object';
    const isRelogioIncerto = this.adiantamento() === undefined && this.inicio() === undefined;
    if (!acabou) {
      if (!isDevido) this.buscar();
    } else if (isDevido && isRelogioIncerto) {
      this.inicio.set(Date.now());
    } else {
      this.expirou.set(true);
      if (!this.isDesktop) void this.avisarTempoExpirado();
    }
  }

  private async avisarTempoExpirado() {
    if (await this.perguntar(TEMPO_EXPIRADO)) await this.desistir();
  }

  private async desistir() {
    if (this.isOcupado() || this.isResolvido) return;
    this.isOcupado.set(true);
    let desistiu = await this.responder((...pagamento) =>
      this.facade.cancelarPagamentoDigital(...pagamento),
    );
    const situacao = desistiu === undefined ? undefined : await this.consultar();
    if (this.expirou() && situacao) desistiu = (await this.verificar()) === false;
    if (!this.isResolvido && !this.concluir(situacao)) {
      if (situacao === 'em processo' || (situacao && desistiu)) await this.irParaPagamento();
      else {
        this.messageService.openErrorMessage(
          'O cancelamento do pagamento não foi confirmado. Tente novamente.',
        );
        this.buscar();
      }
    }
    this.isOcupado.set(false);
  }

  private verificar() {
    return this.responder((...pagamento) => this.facade.verificarPagamentoDigital(...pagamento));
  }

  private async responder<T>(
    perguntar: (filialId: number, compraId: number, pagamentoId: number) => Promise<T>,
  ): Promise<T | undefined> {
    const compra = this.compra();
    const linha = this.linha();
    if (!compra || !linha) return undefined;
    return perguntar(compra.filial_id, compra.id, linha.id);
  }

  /** Nothing without an answer. */
  private async consultar(): Promise<SituacaoDaCompra | undefined> {
    const compra = this.compra();
    if (!compra) return undefined;
    const situacao$ = this.situacaoDaCompra.consultar(compra.filial_id, compra.id);
    return firstValueFrom(situacao$).catch(() => undefined);
  }

  /** Whether there is an order now, or none any more: the outcome leads on. */
  private concluir(situacao?: SituacaoDaCompra): boolean {
    if (situacao === 'cancelada') {
      this.resolver();
      this.facade.avisarCancelamento();
    } else if (typeof situacao === 'object' && !situacao.efetuar_pagamento) {
      this.facade.concluirPagamentoDigital(situacao.id);
    } else return false;
    return true;
  }

  private resolver() {
    this.isResolvido = true;
    this.pergunta?.abort();
  }

  private async irParaPagamento() {
    this.resolver();
    this.pagamentoDigital.desistiuDe = this.linha()?.id ?? null;
    this.pedidoPendente.esquecer();
    this.formaPagamentosFacade.resetFormaPagamentoSelecionada();
    this.facade.getCompraEmProcesso();
    this.isResolvido = await this.router.navigate(['/pagamento'], {
      ...DESFECHO,
      queryParams: this.expirou() ? { isFrom: 'carteira-digital' } : {},
      replaceUrl: true,
    });
  }

  private async perguntar(config: DialogConfig) {
    const { signal } = (this.pergunta = new AbortController());
    return (await this.dialogService.perguntar(config, { signal })) === 'sim';
  }
}
