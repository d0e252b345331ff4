import {
  Component,
  computed,
  effect,
  inject,
  linkedSignal,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Failure, semResposta } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { CompraEmProcesso } from '@core/records/compra';
import { LateCodeService } from '@services/program/late-code.service';
import { CompraWSService } from '@services/ws/compra-ws.service';
import { CarteiraDigitalPendenteGuard } from '@state/context/compra-em-processo/carteira-digital-pendente.guard';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { ValidaEntregaService } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import { ImageComponent } from '@ui/image/image.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { CabecalhoCheckoutComponent } from '@widgets/checkout/cabecalho-checkout.component';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { passosCheckout } from '@widgets/checkout/passos-checkout';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { parseISO } from 'date-fns';
import { EMPTY, firstValueFrom, interval, merge, Observable, switchMap, tap } from 'rxjs';
import { TEMPO_LIMITE } from './pagamento-carteira-digital-base.directive';
import { PagamentoCarteiraDigitalDesktopComponent } from './pagamento-carteira-digital-desktop.component';
import { PagamentoCarteiraDigitalComponent } from './pagamento-carteira-digital.component';

/** The branch may need a moment until the order tells of its payment. */
const LEITURAS = 3;

const TEMPO_EXPIRADO: DialogConfig = {
  title: 'Você excedeu o tempo limite para finalizar a compra',
  subTitle: 'Por favor, selecione novamente o tipo de entrega e a forma de pagamento',
  buttonConfirmText: 'Selecionar tipo de entrega',
  disabled: true,
  showCloseButton: false,
};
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
  private readonly router = inject(Router);
  private readonly ws = inject(CompraWSService);
  private readonly dialogService = inject(DialogService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  private readonly pendenteGuard = inject(CarteiraDigitalPendenteGuard);
  private readonly validaEntrega = inject(ValidaEntregaService);
  private readonly adiantamento = inject(PagamentoService).adiantamento;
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
  /** In seconds. Goes by the clock, as phones stop their timers while another app is open. */
  protected readonly tempoRestante = computed(() => {
    const passou =
      this.agora() + this.adiantamento() - parseISO(this.linha()?.created ?? '').getTime();
    return Math.min(Math.max(Math.ceil(TEMPO_LIMITE - passou / 1000), 0) || 0, TEMPO_LIMITE);
  });
  private readonly tempoExpirado = computed(() => !!this.linha() && !this.tempoRestante());

  /** The customer's wish to leave is at work. */
  protected readonly isOcupado = signal(false);
  private isResolvido = false;
  private pergunta?: AbortController;
  private leituras = 0;
  private consulta?: Promise<boolean | undefined>;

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
                interval(2000).pipe(tap(() => this.acompanhar())),
              )
            : EMPTY,
        ),
        takeUntilDestroyed(),
      )
      .subscribe();
    this.facade.pagamentoDigitalEfetuado$.pipe(takeUntilDestroyed()).subscribe(() => {
      this.isResolvido = true;
      this.pergunta?.abort();
    });
    effect(() => {
      if (this.tempoExpirado() && !this.isDesktop) untracked(() => void this.avisarTempoExpirado());
    });
  }

  /** A press on any other way out is taken for the wish to give the payment up. */
  podeSair(): boolean {
    if (this.isResolvido || !this.compraAtual() || !this.linha()) return true;
    void this.sair();
    return false;
  }

  protected async sair() {
    if (this.isOcupado()) return;
    if (this.tempoExpirado() || (await this.perguntar(CANCELAR))) await this.desistir();
  }

  protected buscar() {
    this.facade.getCompraEmProcesso();
  }

  private comecar() {
    this.isResolvido = false;
    this.leituras = 0;
    this.pendenteGuard.desistiu = false;
    this.agora.set(Date.now());
    // The slot is booked with the order.
    this.validaEntrega.stopTimer();
    this.buscar();
  }

  private acompanhar() {
    if (this.isResolvido || this.isOcupado() || this.loading()) return;
    if (!this.compraAtual()) void this.procurarCompra();
    else if (this.linha()) void this.verificar();
    else if (this.error()) return;
    else if (++this.leituras < LEITURAS) this.buscar();
    else void this.irParaPagamento();
  }

  /** One question at a time, so that each has its own answer. */
  private verificar() {
    this.consulta ??= this.responder(this.facade.verificarPagamentoResponse$, (...pagamento) =>
      this.facade.verificarPagamentoDigital(...pagamento),
    ).finally(() => (this.consulta = undefined));
    return this.consulta;
  }

  private async desistir() {
    if (this.isOcupado() || this.isResolvido) return;
    this.isOcupado.set(true);
    const isTarde = this.tempoExpirado();
    const cancelou = await this.responder(this.facade.cancelarPagamentoResponse$, (...pagamento) =>
      this.facade.cancelarPagamentoDigital(...pagamento),
    );
    let podeIr = cancelou;
    if (isTarde && cancelou !== undefined) {
      // What was asked before the end of the payment says nothing about it.
      await this.consulta;
      podeIr = (await this.verificar()) === false;
    }
    if (podeIr && !this.isResolvido) await this.irParaPagamento();
    // The branch may have ended the purchase by itself.
    else if (!this.isResolvido) this.buscar();
    this.isOcupado.set(false);
  }

  private responder<T>(
    resposta$: Observable<T>,
    pedir: (filialId: number, compraId: number, pagamentoId: number) => void,
  ): Promise<T | undefined> {
    const compra = this.compra();
    const linha = this.linha();
    if (!compra || !linha) return Promise.resolve(undefined);
    const resposta = firstValueFrom(resposta$);
    pedir(compra.filial_id, compra.id, linha.id);
    return resposta;
  }

  /** A purchase that is gone has been paid, or has ended without an order. */
  private async procurarCompra() {
    const compra = this.compra();
    if (!compra) return;
    this.isOcupado.set(true);
    const { pedido, falha } = await firstValueFrom(
      this.ws.viewCompra(compra.filial_id, compra.id),
    ).then(
      ({ pedido }) => ({ pedido, falha: undefined }),
      (falha: Failure) => ({ pedido: undefined, falha }),
    );
    this.isOcupado.set(false);
    if (pedido) this.facade.concluirPagamentoDigital(pedido.id);
    else if (falha && !semResposta(falha)) {
      await this.router.navigateByUrl('/carrinho', { replaceUrl: true });
    }
  }

  private async irParaPagamento() {
    this.isResolvido = true;
    this.pendenteGuard.desistiu = true;
    this.formaPagamentosFacade.resetFormaPagamentoSelecionada();
    this.facade.getCompraEmProcesso();
    await this.router.navigate(['/pagamento'], {
      queryParams: this.tempoExpirado() ? { isFrom: 'carteira-digital' } : {},
      replaceUrl: true,
    });
  }

  private async avisarTempoExpirado() {
    if (!this.isResolvido && (await this.perguntar(TEMPO_EXPIRADO))) await this.desistir();
  }

  private async perguntar(config: DialogConfig) {
    const { signal } = (this.pergunta = new AbortController());
    return (await this.dialogService.perguntar(config, { signal })) === 'sim';
  }
}
