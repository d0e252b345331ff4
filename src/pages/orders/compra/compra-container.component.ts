/*
 * Brings together one order, its questions and the actions open to it, for the phone and the
 * desktop layout. The order comes from a `CompraSelecionadaService` provided here, the questions
 * from the facade, which is asked for them at each entry to the page. The rights of the order
 * decide which options are offered, and a chosen one goes to `AcoesCompraService`. A phone picks
 * from a bottom sheet that has its own, shorter list.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Compra } from '@core/records/compra';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { DropdownButtonDirective } from '@ui/dropdown/dropdown-button.directive';
import { DropdownContentDirective } from '@ui/dropdown/dropdown-content.directive';
import { DropdownItemComponent } from '@ui/dropdown/dropdown-item.component';
import { DropdownDirective } from '@ui/dropdown/dropdown.directive';
import { ModalService } from '@ui/modal/modal.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { FalhaContinuacaoComponent } from '@widgets/listing/falha-continuacao.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { AcoesCompraService } from '../acoes/acoes-compra.service';
import { opcoesDaCompra, podeFazer } from '../acoes/acoes-da-compra';
import { CompraDesktopComponent } from './compra-desktop.component';
import { CompraOpcoesComponent, opcoesDoCelular } from './compra-opcoes.component';
import { CompraSelecionadaService } from './compra-selecionada.service';
import { CompraSkeletonComponent } from './compra-skeleton.component';
import { CompraComponent } from './compra.component';

/**
 * The order of these pairs is the order on screen, as filtering keeps it.
 */
const OPCOES = opcoesDaCompra(
  ['repetir', 'Repetir Compra'],
  ['trocar', 'Solicitar Troca ou Devolução'],
  ['pagar', 'Realizar Pagamento'],
  ['cancelar', 'Cancelar compra'],
);

/** One order, and all that can be done with it. */
@Component({
  selector: 'orv-compra-container',
  imports: [
    CompraComponent,
    CompraDesktopComponent,
    CompraSkeletonComponent,
    DropdownButtonDirective,
    DropdownContentDirective,
    DropdownDirective,
    DropdownItemComponent,
    FalhaComponent,
    FalhaContinuacaoComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './compra-container.component.html',
  styleUrl: './compra-container.component.scss',
  host: { class: 'orv-page-content', role: 'main' },
  providers: [CompraSelecionadaService, PageView],
})
export class CompraContainerComponent {
  private readonly router = inject(Router);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly modalService = inject(ModalService);
  private readonly compraFacade = inject(CompraFacade);
  protected readonly selecionada = inject(CompraSelecionadaService);
  protected readonly acoes = inject(AcoesCompraService);

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  protected readonly perguntas = toSignal(this.compraFacade.perguntas$);
  protected readonly perguntasFalharam = toSignal(this.compraFacade.perguntasFalharam$);
  /**
   * Neither the questions nor a failure has arrived. An empty list of questions is truthy and so
   * counts as loaded.
   */
  protected readonly isLoadingPerguntas = computed(
    () => !this.perguntas() && !this.perguntasFalharam(),
  );
  /**
   * Empty until the order is there.
   */
  protected readonly opcoes = computed(() => {
    const compra = this.selecionada.compra();
    return compra ? OPCOES.filter((opcao) => podeFazer(compra, opcao)) : [];
  });
  /**
   * Asks the list of the bottom sheet, not `opcoes`, because the sheet has no 'repetir'. An order
   * that can only be repeated has one entry in `opcoes` but gives false here, so the sheet would
   * have nothing to show.
   */
  protected readonly temOpcoesNoCelular = computed(() => {
    const compra = this.selecionada.compra();
    return !!compra && opcoesDoCelular(compra).length > 0;
  });

  constructor() {
    inject(PageView).onEnter(() => this.buscarPerguntas());
  }

  /**
   * Only starts the request; questions or failure come back through the two signals above.
   */
  protected buscarPerguntas() {
    this.compraFacade.getPerguntasCompraComResposta(this.selecionada.id);
  }

  protected async abrirOpcoes(compra: Compra) {
    // The third argument names the output of the sheet that carries the answer.
    const acao = await this.modalService.perguntar(CompraOpcoesComponent, { compra }, 'escolher', {
      bottom: true,
      ariaLabel: 'Opções',
    });
    // Null means the sheet has already cancelled the order itself, so there is nothing left to
    // carry out.
    if (acao) this.acoes.fazer(acao, compra);
  }

  /**
   * Opens the `itens` child route, which shows the products of the same order.
   */
  protected handleVerProdutos() {
    void this.router.navigate(['/minha-conta/detalhes-compra', this.selecionada.id, 'itens']);
  }
}
