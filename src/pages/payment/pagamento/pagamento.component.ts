/*
 * Prepares the phone payment page: streams from the facades become signals, and computed values
 * shape them for the cards and the finish button. The bill in PagamentoService is the shared
 * centre, since the fee, the payment shown and the attempt limit all depend on it. Paying itself
 * is left to FinalizarService, whose busy state locks the button. The choice of method and the
 * coupons open as pages of their own.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { MomentoPagamento } from '@core/enums';
import type { CompraPagamento } from '@core/records/compra';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { DescontoFacade } from '@state/purchase/desconto/desconto.facade';
import { FidelidadeFacade } from '@state/purchase/fidelidade/fidelidade.facade';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { ButtonComponent } from '@ui/button/button.component';
import { ModalService } from '@ui/modal/modal.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { CardPagamentoComponent } from '@widgets/checkout/card-pagamento.component';
import { CardResumoProdutosComponent } from '@widgets/checkout/card-resumo-produtos.component';
import { ModalResumoProdutosComponent } from '@widgets/checkout/modal-resumo-produtos.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { map } from 'rxjs';
import { CardCashbackComponent } from '../cartoes-da-compra/card-cashback.component';
import { CardCuponsCompraComponent } from '../cartoes-da-compra/card-cupons-compra.component';
import { FaturamentoDaCompraComponent } from '../cartoes-da-compra/faturamento-da-compra.component';
import { FinalizarService } from '../finalizar/finalizar.service';

/** The purchase as a column of cards, on phones: how it is paid, what lowers it, what it costs. */
@Component({
  selector: 'orv-pagamento',
  imports: [
    ButtonComponent,
    CardCashbackComponent,
    CardCuponsCompraComponent,
    CardDetalhesCobrancaComponent,
    CardPagamentoComponent,
    CardResumoProdutosComponent,
    FalhaComponent,
    FaturamentoDaCompraComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './pagamento.component.html',
  styleUrl: '../cartoes-da-compra/pagina.scss',
  styles: `
    :host {
      display: contents;
    }
    footer p {
      margin-bottom: var(--space-2);
      font-size: var(--text-sm);
      text-align: center;
    }
  `,
})
export class PagamentoComponent {
  private readonly router = inject(Router);
  private readonly modalService = inject(ModalService);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  protected readonly cupomFacade = inject(CupomFacade);
  protected readonly descontoFacade = inject(DescontoFacade);
  protected readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  protected readonly pagamentoService = inject(PagamentoService);
  protected readonly finalizarService = inject(FinalizarService);

  /**
   * Needed only for the card holder's number in pagamentos; undefined until the stream first
   * emits.
   */
  private readonly compra = toSignal(this.compraFacade.compraEmProcesso$);
  /**
   * A fee that is null or has no message gives an empty text. The signal itself is still undefined
   * before the first emission, hence the second fallback in taxaServico.
   */
  private readonly mensagemTaxa = toSignal(
    this.compraFacade.taxaServico$.pipe(map((taxa) => taxa?.mensagem ?? '')),
  );
  private readonly forma = toSignal(this.formaPagamentosFacade.formaPagamentosSelecionadas$);
  /**
   * Limit and attempts come from separate streams and are undefined until each has emitted;
   * excedeuLimiteTentativas treats both gaps as not exceeded.
   */
  private readonly limite = toSignal(this.parametrosFacade.limiteTentativasPrePago$);
  private readonly tentativas = toSignal(this.parametrosFacade.tentativasRealizadas$);
  protected readonly conta = this.pagamentoService.conta;
  /**
   * Throws at construction if the stream does not emit at once, but spares the template an
   * undefined case.
   */
  protected readonly valorTroco = toSignal(this.formaPagamentosFacade.valorTroco$, {
    requireSync: true,
  });
  protected readonly cashbackFacade = inject(CashbackFacade);
  protected readonly faltaSaldo = toSignal(this.cashbackFacade.faltaSaldo$);
  protected readonly saldoCashback = toSignal(this.cashbackFacade.saldoCashback$);
  protected readonly esperaSaldo = toSignal(this.cashbackFacade.esperaSaldo$, {
    requireSync: true,
  });
  protected readonly valorMinimoCashback = toSignal(this.cashbackFacade.valorMinimo$, {
    requireSync: true,
  });
  protected readonly cupons = toSignal(this.cupomFacade.cuponsSelecionados$);
  protected readonly codigo = toSignal(this.descontoFacade.codigoPromocional$);
  /**
   * The empty list lets verItens hand the modal an array even before the stream has emitted.
   */
  protected readonly produtosComDesconto = toSignal(
    inject(FidelidadeFacade).produtosDescontoFidelidade$,
    { initialValue: [] },
  );

  /** The purchase's own fee; the branch only explains it. */
  protected readonly taxaServico = computed(() => ({
    valor_taxa: this.conta()?.taxaServico ?? null,
    mensagem: this.mensagemTaxa() ?? '',
  }));
  /** At most one, and none while nothing is due. */
  protected readonly pagamentos = computed((): CompraPagamento[] => {
    const forma = this.forma();
    const conta = this.conta();
    // A total of 0 counts as nothing due, so a method that is still selected shows no payment
    // then.
    if (!forma || !conta?.total) return [];
    const { carteira_digital, logomarca, pagamento } = forma;
    // Only a prepaid method may show the holder's card number. For any other the expression is
    // false, which ends up as a null cc_number below.
    const portador = pagamento === MomentoPagamento.PRE_PAGO && this.compra()?.portador;
    // Shapes the chosen method like a payment of an order, so fields with no counterpart yet are
    // fixed at 0, empty or null. Without instalment options parcelas is 0; with three options and
    // 2 chosen it is 2. The method's logomarca is repeated as logo inside forma_pagamento.
    return [
      {
        id: 0,
        valor: conta.total,
        juros: 0,
        // Nothing is said of parts where there are none to choose from.
        parcelas: conta.opcoesParcelas.length && conta.parcelas,
        cc_number: (portador && portador.cc_number) || null,
        carteira_digital,
        created: '',
        qr_code: null,
        qr_code_text: null,
        deep_link: null,
        forma_pagamento: { ...forma, logo: logomarca },
      },
    ];
  });
  /**
   * Asks for a bill but not for a positive total, and does not check that a method is chosen. The
   * attempt limit is declared further down, which is fine because a computed runs only when it is
   * read.
   */
  protected readonly podeFinalizar = computed(
    () =>
      !!this.conta() &&
      !this.pagamentoService.isCalculando() &&
      !this.finalizarService.isOcupado() &&
      !this.excedeuLimiteTentativas(),
  );

  /** Too many cards were refused; what is paid on delivery can still be sent. */
  protected readonly excedeuLimiteTentativas = computed(() => {
    const limite = this.limite();
    const { PRE_PAGO } = MomentoPagamento;
    // With no method chosen yet the purchase is treated as prepaid, so the limit holds until
    // something else is picked.
    const isOnline = (this.forma()?.pagamento ?? PRE_PAGO) === PRE_PAGO;
    // The comparison is strict: with a limit of 3, the third attempt still leaves the button open
    // and the fourth closes it. A missing limit or one of 0 switches the check off, and so does a
    // total of 0. Number() allows for a limit that is not stored as a number.
    return (
      !!this.conta()?.total && isOnline && !!limite && (this.tentativas() ?? 0) > Number(limite)
    );
  });

  /**
   * Both targets begin with /pagamento, so the container's canDeactivate lets them pass and keeps
   * the delivery timer running, unless a finalization is busy.
   */
  protected abrir(pagina: 'forma-pagamento' | 'cupons') {
    void this.router.navigateByUrl(`/pagamento/${pagina}`);
  }

  /**
   * The list is read at the moment of opening; a later change of the signal does not replace the
   * array the modal was given.
   */
  protected verItens() {
    this.modalService.openModal(
      ModalResumoProdutosComponent,
      { ariaLabel: 'Produtos com Desconto' },
      { produtos: this.produtosComDesconto() },
    );
  }
}
