/*
 * Feeds the contact page with the branch's contacts, the subjects and the customer's orders, and
 * sends the message that was typed. Contacts are derived as soon as branch and centre are known;
 * subjects and orders are read only once the message tab has been opened. A visitor needs just the
 * subjects, while a customer also waits for the orders. After a message is accepted the form is
 * cleared and the customer is told, in a dialog or, if the page was left, in a short message.
 */
import {
  Component,
  computed,
  effect,
  inject,
  linkedSignal,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { accepted } from '@core/failures/accepted';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { OnePress } from '@core/navigation/one-press';
import { stillOpen } from '@core/navigation/still-open';
import type { MensagemContato } from '@core/records/atendimento';
import { ENVIRONMENT } from '@core/settings/environment';
import { IsApp } from '@core/settings/tokens';
import { onlyDigits } from '@core/text/input-masks';
import { LoadStatus } from '@state/base/load-status';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { CabecaPaginaComponent } from '@widgets/page-head/cabeca-pagina.component';
import { contatos, relacionamentoCliente } from './contatos';
import { FaleConoscoComponent } from './fale-conosco.component';
import { FaleConoscoFacade } from './fale-conosco.facade';
import type { MensagemDigitada } from './form-mensagem.component';

const ENVIADA = 'Sua mensagem foi enviada com sucesso!';

@Component({
  selector: 'orv-fale-conosco-container',
  imports: [CabecaPaginaComponent, FaleConoscoComponent],
  template: `
    @if (!isFramed) {
      <orv-cabeca-pagina title="Fale Conosco" />
    }
    <orv-fale-conosco
      [contatos]="contatos()"
      [assuntos]="assuntos()"
      [compras]="compras()"
      [usuarioLogado]="!!cliente()"
      [loading]="carregando()"
      [falhou]="status() === LoadStatus.ERROR"
      [enviando]="envio.isBusy()"
      [isDesktop]="layoutUtils.isDesktop()"
      (tabChange)="onTabChange($event)"
      (sendMessage)="onSendMessage($event)"
      (repetirClick)="facade.getAssuntos()"
    />
  `,
  styles: `
    :host(.desktop) {
      padding: var(--space-5) var(--page-inset);
    }
    :host(.desktop.framed) {
      --content-inset: 0px;

      padding: 0 var(--space-4) var(--space-4);
    }
  `,
  providers: [FaleConoscoFacade],
  host: {
    class: 'orv-page-content',
    role: 'main',
    '[class.desktop]': 'layoutUtils.isDesktop()',
    '[class.framed]': 'isFramed',
  },
})
export class FaleConoscoContainerComponent {
  private readonly router = inject(Router);
  private readonly isApp = inject(IsApp);
  private readonly compraFacade = inject(CompraFacade);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  protected readonly facade = inject(FaleConoscoFacade);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * The template can reach the enum only through a member of the class.
   */
  protected readonly LoadStatus = LoadStatus;
  /** The branch's pages stand in a frame that has the title. */
  protected readonly isFramed = this.router.url.startsWith('/institucional');

  private readonly filial = toSignal(inject(FilialFacade).filial$);
  private readonly cd = toSignal(inject(CdFacade).cd$);
  private readonly semCd = toSignal(inject(CdFacade).indisponivel$);
  private readonly conversaUrl = inject(ENVIRONMENT).conversaUrl;
  protected readonly contatos = computed(() => {
    const filial = this.filial();
    // Waits until the centre is either read or known to be unavailable. Otherwise the branch's
    // numbers would be shown first and then change to the centre's.
    if (!filial || !(this.cd() || this.semCd())) return undefined;
    return contatos(relacionamentoCliente(filial, this.cd()), this.conversaUrl);
  });

  /** Null for a visitor, undefined until it is known. */
  protected readonly cliente = toSignal(inject(ClienteFacade).quem$);
  /**
   * requireSync makes toSignal throw if there is no value at subscription, and in return the
   * signal is never undefined.
   */
  protected readonly status = toSignal(this.facade.status$, { requireSync: true });
  protected readonly assuntos = toSignal(this.facade.data$, { requireSync: true });
  protected readonly compras = toSignal(this.compraFacade.comprasTrocasDevolucao$, {
    requireSync: true,
  });

  /**
   * Set when the message tab is first opened and not reset, so a login that comes later still
   * triggers the reading of orders.
   */
  private readonly escrevendo = signal(false);
  /**
   * Needed beside the status: before any request the status isn't LOADING either, and the orders
   * would pass for ready.
   */
  private readonly comprasPedidas = signal(false);
  private readonly statusCompras = toSignal(this.compraFacade.statusCompras$);
  /** From then on the form stays: other pages ask for orders, too. */
  private readonly comprasProntas = linkedSignal<boolean, boolean>({
    // A failed reading counts as ready as well, so that the customer can write even without orders
    // to pick from.
    source: () => this.comprasPedidas() && this.statusCompras() !== LoadStatus.LOADING,
    // Holds on to true: once the previous value was true, a new LOADING can't take the form away
    // with the text in it.
    computation: (prontas, antes) => prontas || !!antes?.value,
  });
  protected readonly carregando = computed(() => {
    const cliente = this.cliente();
    // Null, a visitor, is enough by itself. Undefined is neither case and keeps the page loading.
    const conhecido = cliente === null || (!!cliente && this.comprasProntas());
    // Anything but SUCCESS counts as loading, so after an error this is true together with the
    // "falhou" input.
    return !conhecido || this.status() !== LoadStatus.SUCCESS;
  });
  protected readonly envio = new OnePress();
  /**
   * Being required, it throws if read before the view exists; it is read only after a message was
   * sent.
   */
  private readonly view = viewChild.required(FaleConoscoComponent);

  constructor() {
    // The customer may come in later, or give way to another.
    effect(() => {
      const clienteId = this.cliente()?.id;
      // untracked keeps the status read in getCompras from becoming a dependency of this effect.
      // Otherwise each change of status would start the requests again.
      if (clienteId && this.escrevendo()) untracked(() => this.getCompras());
    });
  }

  protected onTabChange(index: number) {
    // Only the tab at index 1 needs the subjects and orders; the other one causes no reading.
    if (index !== 1) return;
    this.escrevendo.set(true);
    // Subjects that were read are kept when the tab is opened again, while a failed reading gets
    // another try.
    if (this.status() !== LoadStatus.SUCCESS) this.facade.getAssuntos();
  }

  protected async onSendMessage(digitada: MensagemDigitada) {
    // Taken before the wait, so that afterwards it can tell whether the customer has moved on.
    const isOpen = stillOpen(this.router);
    const foiEnviada = await this.envio.run(() =>
      accepted(this.facade.enviarMensagem(this.comRemetente(digitada))),
    );
    // The form keeps its text if the message didn't get through, and can be sent again.
    if (!foiEnviada) return;
    this.view().limparForm();
    // Whoever left the page gets a passing message in place of a dialog that offers to lead away.
    if (!isOpen()) return this.messageService.openSuccessMessage(ENVIADA);
    const resposta = await this.dialogService.perguntar({
      title: ENVIADA,
      subTitle: 'Em breve entraremos em contato.',
      buttonConfirmText: 'Entendi! Voltar para a loja',
      showCloseButton: true,
    });
    // Closing the dialog in another way leaves the customer here.
    if (resposta === 'sim') await this.router.navigateByUrl(this.isApp ? '/loja' : '/');
  }

  private getCompras() {
    this.compraFacade.getComprasTrocasDevolucao();
    // Those that are over come with the history; who has it open keeps all of its pages.
    if (this.statusCompras() !== LoadStatus.SUCCESS) this.compraFacade.getCompras();
    this.comprasPedidas.set(true);
  }

  private comRemetente(digitada: MensagemDigitada): MensagemContato {
    // Disabled controls are absent from the form's value, so a customer without orders brings no
    // compra_id and gets null.
    const { assunto_id, mensagem = '', compra_id = null, nome, email, telefone } = digitada;
    const cliente = this.cliente();
    // A known customer's record takes the place of the contact fields, which the form didn't ask
    // for. A visitor's "(11) 98888-0000" is sent as "11988880000" and an empty telephone as null;
    // cliente_id is then left out altogether.
    return {
      assunto_id: Number(assunto_id),
      mensagem,
      compra_id,
      ...(cliente
        ? { nome: cliente.nome, email: cliente.email, telefone: cliente.telefone_celular }
        : { nome: nome ?? '', email: email ?? '', telefone: onlyDigits(telefone ?? '') || null }),
      ...(cliente && { cliente_id: cliente.id }),
      realizado: 'C',
      tipo_painel_mensagem_id: 1,
    };
  }
}
