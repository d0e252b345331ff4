/*
 * Brings the state of purchase, delivery, discounts, cashback and payment method together as
 * signals and computes one bill from them, which is recomputed when one of them changes. Cashback
 * runs in a circle: setCashback hands an amount to the purchase's facade, the bill reads the
 * facade's stream and cuts it to what fits, and an effect hands a lower amount back when the
 * purchase no longer takes it all. The service also asks before the customer leaves the payment.
 */
import { computed, effect, inject, Service, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { CashbackFacade } from '../cashback/cashback.facade';
import { CupomFacade } from '../cupom/cupom.facade';
import { DescontoFacade } from '../desconto/desconto.facade';
import { FidelidadeFacade } from '../fidelidade/fidelidade.facade';
import { FormaPagamentosFacade } from '../forma-pagamentos/forma-pagamentos.facade';
import { fazerConta } from './conta';

/** What the purchase in progress costs, the same on each page and in the order. */
@Service()
export class PagamentoService {
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly televendasToken = inject(TelevendasTokenService);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly descontoFacade = inject(DescontoFacade);
  private readonly fidelidadeFacade = inject(FidelidadeFacade);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);

  private readonly compra = toSignal(this.compraFacade.compraEmProcesso$);
  private readonly cashback = toSignal(this.compraFacade.cashbackUtilizado$);
  /**
   * requireSync makes toSignal throw unless the stream emits at once on subscription. In return
   * the value is never undefined for want of an emission, so the Math.min in the bill needs no
   * fallback.
   */
  private readonly limiteCashback = toSignal(inject(CashbackFacade).limite$, { requireSync: true });
  private readonly tipoEntrega = toSignal(inject(TipoEntregaFacade).tipoEntregaSelecionado$);
  private readonly descontos = toSignal(this.descontoFacade.descontos$);
  private readonly codigo = toSignal(this.descontoFacade.codigoPromocional$);
  private readonly cupons = toSignal(inject(CupomFacade).cuponsSelecionados$);
  private readonly fidelidade = toSignal(this.fidelidadeFacade.totalDescontoFidelidade$);
  private readonly forma = toSignal(this.formaPagamentosFacade.formaPagamentosSelecionadas$);
  private readonly parcelas = toSignal(this.formaPagamentosFacade.parcelas$);
  private readonly lendoDescontos = toSignal(this.descontoFacade.loading$);
  private readonly lendoFidelidade = toSignal(this.fidelidadeFacade.loading$);

  /** Null without a purchase. */
  readonly conta = computed(() => {
    const compra = this.compra();
    if (!compra) return null;
    // What hasn't arrived yet counts as none, or as a single part, so there is a bill as soon as
    // there is a purchase. Cashback is held to its limit here and to the rest of the purchase in
    // fazerConta.
    return fazerConta({
      compra,
      tipoEntrega: this.tipoEntrega(),
      descontos: this.descontos() ?? [],
      descontoFrete: this.codigo()?.descontoFrete ?? 0,
      cupons: this.cupons() ?? [],
      fidelidade: this.fidelidade() ?? 0,
      cashback: Math.min(this.cashback() ?? 0, this.limiteCashback()),
      forma: this.forma() ?? null,
      parcelas: this.parcelas() ?? 1,
      isTelevendas: this.televendasToken.isTelevendas(),
    });
  });

  /** What is taken off may still change. */
  readonly isCalculando = computed(() => !!this.lendoDescontos() || !!this.lendoFidelidade());

  constructor() {
    // Waits while discounts load, since the bill may still change. If 90 was set and the purchase
    // takes 80, it passes on 80; once the stream gives 80 back, the comparison holds and the
    // effect rests. Without a purchase nothing fits, so 0 is passed on.
    effect(() => {
      const cabe = this.conta()?.cashback ?? 0;
      if (this.isCalculando() || cabe >= (this.cashback() ?? 0)) return;
      // Keeps signals that these calls may read from becoming triggers of the effect.
      untracked(() => {
        this.compraFacade.setCashbackSuccess(cabe);
        this.messageService.openSuccessMessage('O valor do cashback foi ajustado na compra.', 3);
      });
    });
  }

  /** Pays with as much cashback as the purchase takes; 0 pays with none. */
  setCashback(valor: number) {
    const conta = this.conta();
    if (!conta) return;
    // The rest to pay already has the current cashback taken off, so that is added back: with 30
    // left and 80 in use, up to 110 can be applied. Interest doesn't count.
    const aplicado = Math.min(valor, conta.totalSemAcrescimos + conta.cashback);
    this.compraFacade.setCashbackSuccess(aplicado);
    if (aplicado > 0) {
      this.messageService.openSuccessMessage('O valor do cashback foi aplicado na compra.', 3);
    }
  }

  /** Tells whether the customer leaves the payment: the purchase ends, and the cart is back. */
  async exibirModalAvisoVoltar(): Promise<boolean> {
    const resposta = await this.dialogService.perguntar({
      title: 'Atenção!',
      subTitle:
        'Você está no processo de pagamento, interrompê-lo para alterar o endereço ou a compra, poderá acarretar na <b>alteração dos preços e na disponibilidade dos produtos.</b> Deseja realmente voltar?',
      buttonConfirmText: 'Permanecer e fazer o pagamento',
      buttonCancelText: 'Sim, desejo voltar!',
    });
    // The confirm button stands for staying and the cancel button for leaving, so 'nao' is the
    // answer that means true.
    return resposta === 'nao';
  }
}
