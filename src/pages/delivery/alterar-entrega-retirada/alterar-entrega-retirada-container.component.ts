import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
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
import { filter } from 'rxjs';
import { DesvioDoCheckoutService } from '../escolha/desvio-do-checkout.service';
import { EscolhaTipoService } from '../escolha/escolha-tipo.service';
import { SEM_ENTREGA } from '../escolha/perguntas-da-escolha';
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
  providers: [DesvioDoCheckoutService, PageView],
})
export class AlterarEntregaRetiradaContainerComponent {
  private readonly router = inject(Router);
  private readonly dialog = inject(DialogService);
  private readonly pageView = inject(PageView);
  private readonly facade = inject(TipoEntregaFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly validaEntrega = inject(ValidaEntregaService);
  private readonly desvio = inject(DesvioDoCheckoutService);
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
    this.pageView.onEnter(() => this.buscar());
    this.facade.semEntrega$
      .pipe(this.pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => void this.avisarSemEntrega());
    this.exigirEndereco();
  }

  protected buscar() {
    this.enderecoFacade.getEnderecosEntrega();
    this.facade.getTiposEntregasEndereco(true);
  }

  protected escolher(tipo: TipoEntrega) {
    if (this.escolhaTipo.escolher(tipo)) void this.desvio.irPara(ALTERAR_HORARIO);
  }

  protected voltar() {
    this.validaEntrega.validaEntrega();
    this.desvio.concluir();
  }

  /** Types are offered for an address, also for pickup. */
  private exigirEndereco() {
    this.enderecoFacade.semEndereco$
      .pipe(filter(Boolean), this.pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => this.router.navigateByUrl('/minha-conta/endereco', { replaceUrl: true }));
  }

  private async avisarSemEntrega() {
    if (!this.isEntrega() || this.dialog.isOpened()) return;
    const resposta = await this.dialog.perguntar(SEM_ENTREGA);
    if (resposta === 'fechou') return;
    const isEntrega = resposta === 'sim';
    this.facade.setFormaEntrega(isEntrega);
    void this.router.navigateByUrl(isEntrega ? '/minha-conta/endereco' : '/entrega-retirada');
  }
}
