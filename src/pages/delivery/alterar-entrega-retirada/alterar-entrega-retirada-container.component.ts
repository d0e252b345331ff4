/*
 * Offers the types of delivery or pickup and goes on to the slot page once a choice is accepted.
 * Entering the page applies an address that was just added and then loads addresses and types; a
 * concluded choice loads them again. Two streams can lead the customer away: semEndereco$ to the
 * address page, and semEntrega$ into conferirCd, which looks at the distribution of centres for
 * the postal code before it asks anything. Both pass through whenInView.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { FormaEntrega } from '@core/enums';
import { describeFailure } from '@core/failures/failure';
import { PageView } from '@core/navigation/page-view';
import type { TipoEntrega } from '@core/records/entrega';
import { LoadStatus } from '@state/base/load-status';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import {
  ALTERAR_HORARIO,
  ValidaEntregaService,
} from '@state/delivery/tipo-entrega/valida-entrega.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { filter } from 'rxjs';
import { AplicarEscolhaService } from '../escolha/aplicar-escolha.service';
import { CdsEntregaService } from '../escolha/cds-entrega.service';
import { DesvioDoCheckoutService } from '../escolha/desvio-do-checkout.service';
import { ESCOLHA, EscolhaEntregaService } from '../escolha/escolha-entrega.service';
import { EscolhaTipoService } from '../escolha/escolha-tipo.service';
import { NovoEnderecoService } from '../escolha/novo-endereco.service';
import { PERGUNTAS } from '../escolha/perguntas-da-escolha';
import { AlterarEntregaRetiradaComponent } from './alterar-entrega-retirada.component';

/** How the purchase arrives; the page for the slot follows. */
@Component({
  selector: 'orv-alterar-entrega-retirada-container',
  imports: [AlterarEntregaRetiradaComponent],
  template: `
    <orv-alterar-entrega-retirada
      [isRetirada]="!isEntrega()"
      [tiposEntrega]="tipos()"
      [tipoSelecionado]="escolhaTipo.selecionado()"
      [isLoading]="!!isLoading()"
      [falhou]="falhou()"
      (tipoEntregaChange)="escolher($event)"
      (goBackClick)="voltar()"
      (repetirClick)="buscar()"
    />
  `,
  providers: [DesvioDoCheckoutService, ESCOLHA, PageView],
})
export class AlterarEntregaRetiradaContainerComponent {
  private readonly router = inject(Router);
  private readonly dialog = inject(DialogService);
  private readonly pageView = inject(PageView);
  private readonly facade = inject(TipoEntregaFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly validaEntrega = inject(ValidaEntregaService);
  private readonly messages = inject(MessageService);
  private readonly desvio = inject(DesvioDoCheckoutService);
  private readonly escolha = inject(EscolhaEntregaService);
  private readonly cdsEntrega = inject(CdsEntregaService);
  private readonly novoEndereco = inject(NovoEnderecoService);
  private readonly aplicacao = inject(AplicarEscolhaService);
  /**
   * Undefined until the stream emits, which counts as pickup in the template and in tipos.
   */
  protected readonly isEntrega = toSignal(this.facade.isEntrega$);
  protected readonly escolhaTipo = inject(EscolhaTipoService);

  protected readonly isLoading = toSignal(this.facade.loading$);
  private readonly tiposFalharam = toSignal(this.facade.hasError$);
  private readonly endereco = toSignal(this.enderecoFacade.enderecoEntrega$);
  private readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosEntregaStatus$);
  /** Without an address the types never come. */
  protected readonly falhou = computed(
    () =>
      !!this.tiposFalharam() || (!this.endereco() && this.enderecosStatus() === LoadStatus.ERROR),
  );
  protected readonly tipos = computed(() =>
    this.isEntrega() ? this.escolhaTipo.tiposEntrega() : this.escolhaTipo.tiposRetirada(),
  );

  constructor() {
    // The work waits for PageView instead of running here, since an address may have been added
    // between two visits.
    this.pageView.onEnter(() => this.entrar());
    this.escolha.concluida$.pipe(takeUntilDestroyed()).subscribe(() => this.buscar());
    this.facade.semEntrega$
      .pipe(this.pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => void this.conferirCd());
    // Has to be called from the constructor: takeUntilDestroyed without an argument needs the
    // injection context.
    this.exigirEndereco();
  }

  protected buscar() {
    // The addresses are requested as well because falhou also reports their failure when there is
    // no address; a retry for the types alone couldn't clear that.
    this.enderecoFacade.getEnderecosEntrega();
    this.facade.getTiposEntregasEndereco(true);
  }

  protected escolher(tipo: TipoEntrega) {
    // A falsy result means that the choice doesn't lead on, and the customer stays on this page.
    if (this.escolhaTipo.escolher(tipo)) void this.desvio.irPara(ALTERAR_HORARIO);
  }

  protected voltar() {
    // The selection is validated before the detour ends, not after the page has been left.
    this.validaEntrega.validaEntrega();
    this.desvio.concluir();
  }

  /** An address added in place of one that nobody delivers to counts at once. */
  private async entrar() {
    const endereco = this.novoEndereco.receber();
    const cd = this.escolha.cdAtual();
    // Without a current centre there is nothing to apply the address to, and just the lists are
    // loaded.
    if (endereco && cd) {
      // Awaited so that buscar runs after the address has been applied; otherwise the types could
      // be those for the former one.
      await this.aplicacao.aplicar({ forma: FormaEntrega.TIPO_ENTREGA, endereco }, cd);
    }
    this.buscar();
  }

  /** Types are offered for an address, also for pickup. */
  private exigirEndereco() {
    // Only a true value passes the filter. replaceUrl takes this page out of the history, since
    // going back to it without an address would send the customer off again.
    this.enderecoFacade.semEndereco$
      .pipe(filter(Boolean), this.pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => this.router.navigateByUrl('/minha-conta/endereco', { replaceUrl: true }));
  }

  /** Perhaps only the centre in use doesn't deliver there. */
  private async conferirCd() {
    const cep = this.endereco()?.cep;
    // Pickup needs no such check, and without a postal code none is possible. An open dialog also
    // stops it, so that no second question is put on top.
    if (!this.isEntrega() || !cep || this.dialog.isOpened()) return;
    const falha = await this.cdsEntrega.conferir(cep);
    // The customer may have left while the request ran; a message or a question would then appear
    // on some other page.
    if (!this.pageView.isInView()) return;
    // The order matters: a failed check says nothing about centres, so it is reported first. If no
    // centre has to be chosen, the customer is told that nobody delivers. Otherwise a single
    // centre is confirmed without a question, and any other number leads to the question, where
    // 'sim' opens the page to choose one.
    if (falha) this.messages.openErrorMessage(describeFailure(falha), 2);
    else if (!this.escolha.faltaCd()) await this.avisarSemEntrega();
    else if (this.escolha.cdsEntrega().length === 1) await this.escolha.confirmar();
    else if ((await this.dialog.perguntar(PERGUNTAS.escolherCdEntrega)) === 'sim') {
      void this.router.navigateByUrl('/entrega-retirada');
    }
  }

  private async avisarSemEntrega() {
    const resposta = await this.escolha.perguntarSemEntrega();
    // Closing the dialog changes nothing. Of the remaining answers, 'sim' stands for delivery to
    // another address and anything else for pickup.
    if (resposta === 'fechou') return;
    const isEntrega = resposta === 'sim';
    // The counterpart of receber in entrar, which takes up the new address on a later entry.
    if (isEntrega) this.novoEndereco.pedir();
    // Set before the navigation, so the next page already finds the new form of delivery.
    this.facade.setFormaEntrega(isEntrega);
    void this.router.navigateByUrl(isEntrega ? '/minha-conta/endereco' : '/entrega-retirada');
  }
}
