/*
 * Leads from the press through the open questions to one order. finalizar and voltar run inside
 * ocupar, which turns away a call while another is running. percorrer asks what is missing, and a
 * missing answer or a closed question ends the run with false. Answers are written to the facades
 * and read back through signals, so the purchase and the account can change while a method waits.
 * For that reason enviar builds the payload again and compares the total before it sends.
 */
import { inject, Service, signal } from '@angular/core';
import { outputToObservable, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TipoFiscal } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { navigationSettled } from '@core/navigation/navigation-settled';
import type { FinalizarCompraPayload } from '@core/records/compra';
import { AntifraudeService } from '@services/antifraude/antifraude.service';
import { CaptchaService } from '@services/captcha/captcha.service';
import { LateCodeService } from '@services/program/late-code.service';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { ValidaEntregaService } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { DESFECHO } from '@state/purchase/compra-em-processo/desfecho';
import { FALTA_ENTREGA } from '@state/purchase/compra-em-processo/falta-entrega';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { DescontoFacade } from '@state/purchase/desconto/desconto.facade';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { OpcaoFaturamentoFacade } from '@state/purchase/opcao-faturamento/opcao-faturamento.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { FaltaNoPedido, fazerPedido } from '@state/purchase/pagamento/pedido';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { ModalService } from '@ui/modal/modal.service';
import { ModalPerguntasService } from '@widgets/checkout/modal-perguntas.service';
import { ModalTrocoService } from '@widgets/checkout/modal-troco.service';
import { filter, firstValueFrom, map, merge } from 'rxjs';
import { CardOpcaoFaturamentoComponent } from '../cartoes-da-compra/card-opcao-faturamento.component';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import { ModalCaptchaComponent } from './modal-captcha.component';
import { ModalCvvComponent } from './modal-cvv.component';
import { ModalNumeroParcelasComponent } from './modal-numero-parcelas.component';

/** What is chosen on another page of the phone; a wide window has it on the payment page. */
const FALTAS = {
  forma: {
    title: 'Você não selecionou a forma de pagamento!',
    subTitle: 'Para finalizar a compra, você precisa escolher um método de pagamento.',
    buttonConfirmText: 'Escolher Forma de Pagamento',
    page: '/pagamento/forma-pagamento',
  },
  horario: FALTA_ENTREGA,
} satisfies Record<string, DialogConfig & { page: string }>;

/**
 * The one road from the press to an order, for every layout. From the press until its outcome is
 * told nothing else touches the purchase, and the page stays.
 */
@Service()
export class FinalizarService {
  private readonly router = inject(Router);
  private readonly antifraude = inject(AntifraudeService);
  private readonly captcha = inject(CaptchaService);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly modalService = inject(ModalService);
  private readonly modalPerguntas = inject(ModalPerguntasService);
  private readonly modalTroco = inject(ModalTrocoService);
  private readonly televendasToken = inject(TelevendasTokenService);
  private readonly validaEntrega = inject(ValidaEntregaService);
  private readonly opcoes = inject(OpcoesPagamentoService);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  private readonly faturamentoFacade = inject(OpcaoFaturamentoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly pagamentoService = inject(PagamentoService);
  private readonly layoutUtils = inject(LayoutUtilsService);

  /**
   * Calling this gives a promise; a falsy result keeps ocupar from starting its task.
   */
  private readonly paginasSeguintes = inject(LateCodeService).ahead(() =>
    Promise.all([
      import('../compra-finalizada/compra-resumo-final-container.module'),
      import('../carteira-digital/pagamento-carteira-digital-container.module'),
      import('../resumo-compra/resumo-compra-container.module'),
    ]),
  );

  private readonly conta = this.pagamentoService.conta;
  /**
   * A signal, so each read gives the latest purchase; methods that wait read it again instead of
   * trusting an earlier copy.
   */
  private readonly compra = toSignal(this.compraFacade.compraEmProcesso$, { initialValue: null });
  private readonly tipoEntrega = toSignal(this.tipoEntregaFacade.tipoEntregaSelecionado$);
  private readonly horario = toSignal(this.tipoEntregaFacade.horarioSelecionado$);
  private readonly cupons = toSignal(inject(CupomFacade).cuponsSelecionados$, { initialValue: [] });
  /**
   * requireSync makes the signal throw if the stream has no value at subscription, and in return
   * its type has no undefined.
   */
  private readonly codigo = toSignal(inject(DescontoFacade).codigoPromocional$, {
    requireSync: true,
  });
  private readonly valorTroco = toSignal(this.formaPagamentosFacade.valorTroco$, {
    requireSync: true,
  });
  private readonly tipoFiscal = toSignal(this.faturamentoFacade.opcaoFaturamentoSelecionada$);

  private readonly ocupado = signal(false);
  /**
   * Read-only for the outside, since ocupar alone sets and clears the flag.
   */
  readonly isOcupado = this.ocupado.asReadonly();

  finalizar() {
    return this.ocupar(async () => {
      // The slot's time doesn't run out on the customer's answers, nor while the order travels.
      this.validaEntrega.stopTimer();
      // False means there is no order, so the slot's time runs again; after a successful order it
      // stays stopped.
      if (!(await this.percorrer())) this.validaEntrega.startTimer();
    });
  }

  /** Gives the cart back in place of the purchase, if the customer wants that. */
  voltar() {
    return this.ocupar(async () => {
      const compra = this.compra();
      // Without a purchase, or when the customer declines, nothing is changed.
      if (!compra || !(await this.pagamentoService.exibirModalAvisoVoltar())) return;
      const { id, filial_id, centro_distribuicao_id: cdId } = compra;
      await this.compraFacade.recriarCarrinhoContinuarComprando(id, filial_id, cdId);
      // Waiting here keeps the service busy until the navigation set off by the rebuilt cart has
      // ended.
      await this.navegar();
    });
  }

  /** Of a customer who closes the question there is no answer. */
  async escolherParcelas(parcelaSelecionada?: number) {
    // Not wrapped in ocupar, because percorrer calls this while the flag is set and a nested call
    // would be turned away.
    const opcao = await this.modalService.perguntar(
      ModalNumeroParcelasComponent,
      { parcelas: this.conta()?.opcoesParcelas ?? [], parcelaSelecionada },
      'selecionarParcela',
      { bottom: true, ariaLabel: 'Número de Parcelas' },
    );
    if (!opcao) return undefined;
    // The option's value is text, so '4' becomes the number 4.
    this.compraFacade.updateParcelas(Number(opcao.value));
    // Keeps the next press on a phone from asking for the parts again.
    this.opcoes.escolheuParcelas.set(true);
    return opcao;
  }

  private async ocupar(tarefa: () => Promise<void>) {
    // The check and the set below have no await between them, so two quick presses can't both get
    // through.
    if (this.isOcupado()) return;
    this.ocupado.set(true);
    try {
      // No purchase ends before the page that tells of it can open.
      if (await this.paginasSeguintes()) await tarefa();
    } finally {
      // Runs after an early return or a thrown error too, otherwise one failure would block later
      // presses.
      this.ocupado.set(false);
    }
  }

  /** Whether the branch has the order. */
  private async percorrer(): Promise<boolean> {
    // Snapshots for the checks below. The purchase and the account may be replaced during the
    // awaits, which is why enviar takes fresh ones.
    const compra = this.compra();
    const conta = this.conta();
    if (!compra || !conta) return false;
    const isDesktop = this.layoutUtils.isDesktop();
    let { total } = conta;
    // With a total of 0 there is nothing to charge, so the form, the method and the card are
    // skipped. Where no form is shown, campos() is null and counts as confirmed.
    if (total && !(this.opcoes.campos()?.confirmar() ?? true)) return false;
    // Nobody answers questions only to hear that there is nothing to pay with.
    if (total && !this.opcoes.forma()) {
      await this.pedir('forma');
      return false;
    }
    // False also after the customer has just chosen the billing, so that press ends here and a new
    // one goes on.
    if (!(await this.definirFaturamento())) return false;
    if (!(await this.modalPerguntas.perguntar(compra.id))) return false;
    // An operator charges no card, and needs no code of it.
    if (total && conta.opcoesParcelas.length && this.opcoes.cartaoSelecionadoId()) {
      // Asked on a phone, when no choice was made before and there is more than one option. A
      // single option leaves nothing to choose.
      if (!isDesktop && !this.opcoes.escolheuParcelas() && conta.opcoesParcelas.length > 1) {
        const opcao = await this.escolherParcelas();
        if (!opcao) return false;
        // The choice changes the account's total as well, say from 80 to 86.4. Without this line
        // enviar would compare 86.4 with the old 80 and refuse the order.
        total = opcao.info;
      }
      // A wide window may have the code in the purchase already; a phone asks for it on each run
      // that reaches this step. The purchase is read anew to catch a code written since the start.
      const temCvv = isDesktop && this.compra()?.portador?.cc_cvv;
      if (!temCvv && !(await this.pedirCvv())) return false;
    }
    // A trial build: text names what is missing, an object means the order is complete. It comes
    // before the captcha so that nobody solves one for an incomplete order.
    const falta = this.fazerPedido();
    if (typeof falta === 'string') {
      await this.pedir(falta);
      return false;
    }

    const captchaToken = await this.pedirCaptcha();
    // Null is a closed captcha and ends the run; undefined means no captcha is needed and goes on.
    if (captchaToken === null) return false;
    return this.enviar(total, captchaToken);
  }

  private async enviar(total: number, captchaToken?: string) {
    // Read again, as the customer may have spent a while on the captcha.
    const compra = this.compra();
    const pedido = this.fazerPedido();
    // The total must equal the one the customer agreed to. With 80 agreed and 79.99 now in the
    // account, the message appears and nothing is sent, though the new amount is lower.
    if (!compra || typeof pedido === 'string' || this.conta()?.total !== total) {
      void this.messageService.openInfoMessage(
        'O valor da compra mudou. Confira o novo valor antes de finalizar.',
      );
      return false;
    }
    return this.modalService.mostrarEnquanto(
      ModalCaptchaComponent,
      { captchaValidado: true },
      async () => {
        // The answer becomes the result of percorrer, so false starts the slot's timer again.
        const enviou = await this.compraFacade.finalizarCompra(compra.filial_id, {
          ...pedido,
          captchaToken,
        });
        // Inside the task, so that the waiting modal's task isn't over before the next page is
        // there.
        await this.navegar();
        return enviou;
      },
      { bottom: true, ariaLabel: 'Enviando o pedido' },
    );
  }

  /** The outcome leads to another page by itself, which is there when this answers. */
  private async navegar() {
    // With no navigation under way there is nothing to wait for, and waiting anyway could hold the
    // service busy.
    if (this.router.currentNavigation()) await firstValueFrom(navigationSettled(this.router));
  }

  /**
   * Gives either the payload or the name of what is missing, so callers must test for a string
   * first.
   */
  private fazerPedido(): FinalizarCompraPayload | FaltaNoPedido {
    const compra = this.compra();
    const conta = this.conta();
    // Without a purchase or an account the missing thing is reported as the method of payment.
    if (!compra || !conta) return 'forma';
    // This is the imported function of the same name, not a call to itself. Undefined from signals
    // that have had no value yet is turned into null on the way.
    return fazerPedido({
      compra,
      conta,
      forma: this.opcoes.forma() ?? null,
      valorTroco: this.valorTroco(),
      tipoEntrega: this.tipoEntrega() ?? null,
      horario: this.horario() ?? null,
      cupons: this.cupons(),
      codigo: this.codigo(),
      tipoFiscal: this.tipoFiscal() ?? null,
      televendas: this.televendasToken.isTelevendas() ? this.televendasToken.getToken() : '',
      isDesktop: this.layoutUtils.isDesktop(),
      antifraudeSessionId: this.antifraude.getSessionId(compra.id),
    });
  }

  private async pedirCvv() {
    // A closed question gives undefined, which leaves the purchase as it was and returns false.
    const cvv = await this.modalService.perguntar(ModalCvvComponent, {}, 'cvvChange', {
      bottom: true,
      ariaLabel: 'CVV do Cartão',
    });
    if (cvv) this.compraFacade.updateCvv(cvv);
    return !!cvv;
  }

  /** Null when the customer has closed the question; none where the branch does without. */
  private async pedirCaptcha(): Promise<string | null | undefined> {
    if (!this.captcha.isOn) return undefined;
    const { instance } = this.modalService.openModal(ModalCaptchaComponent, {
      bottom: true,
      ariaLabel: 'Verificação de segurança',
    });
    // Turns a press on close into null, so it can race with the token below.
    const fechou$ = this.modalService.closeClick.pipe(map(() => null));
    // The first of token and close wins. The default covers streams that complete without a value,
    // where firstValueFrom would otherwise reject.
    return firstValueFrom(merge(outputToObservable(instance.captchaChange), fechou$), {
      defaultValue: null,
    });
  }

  /** Whether it is settled. A company that has had no choice on the page makes it first. */
  private async definirFaturamento(): Promise<boolean> {
    if (this.tipoFiscal()) return true;
    const { hasError$, isLoaded$, isEmpresa$, formaFaturamento$ } = this.faturamentoFacade;
    // An earlier failure is followed by a new request, and the next line waits until the options
    // count as loaded.
    if (await firstValueFrom(hasError$)) this.faturamentoFacade.getOpcaoFaturamento();
    await firstValueFrom(isLoaded$.pipe(filter(Boolean)));
    const opcoesFaturamento = await firstValueFrom(formaFaturamento$);
    if (!opcoesFaturamento) {
      await this.pedir('faturamento');
      return false;
    }
    // Only a company with both kinds on offer has a choice to make. For the others true is
    // returned with nothing selected, and the order is built with a null billing type.
    if (opcoesFaturamento !== TipoFiscal.AMBOS || !(await firstValueFrom(isEmpresa$))) return true;
    const escolhida = await this.modalService.perguntar(
      CardOpcaoFaturamentoComponent,
      { opcoesFaturamento },
      'changed',
      { bottom: true, ariaLabel: 'Opções de Faturamento' },
    );
    if (escolhida) this.faturamentoFacade.selectOpcaoFaturamento(escolhida);
    // False even after a choice: the selection is stored, and the next press finds it in the first
    // line.
    return false;
  }

  /** The customer presses again once it is there. */
  private async pedir(falta: FaltaNoPedido) {
    if (falta === 'troco') {
      const total = this.conta()?.total ?? 0;
      // Starts from the change value stored so far, and the result replaces it.
      const valor = await this.modalTroco.selecionarTroco(total, this.valorTroco());
      this.formaPagamentosFacade.setValorTroco(valor);
    } else if (falta === 'faturamento') {
      this.messageService.openErrorMessage(
        'Não foi possível carregar as opções de faturamento. Tente novamente.',
      );
    } else {
      // Whatever is not 'horario' is treated as a missing method of payment. The page is taken out
      // because it is for the router and not for the dialog.
      const { page, ...config } = FALTAS[falta === 'horario' ? 'horario' : 'forma'];
      const resposta = await this.dialogService.perguntar(config);
      // On a wide window the choice is on the page already, so the dialog only tells and leads
      // nowhere.
      if (resposta !== 'sim' || this.layoutUtils.isDesktop()) return;
      await this.router.navigateByUrl(page, DESFECHO);
    }
  }
}
