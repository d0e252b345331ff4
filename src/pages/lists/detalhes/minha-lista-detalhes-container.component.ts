/*
 * Runs the page of one list, in a wide or a narrow layout fed with the same data. The list, its
 * items and its filters are handled by the base class, while participants and the adding of
 * products are added here. The component also provides itself under the token of the base class,
 * which lets the layouts inject this very page instead of having every action passed through
 * outputs. Entering loads the data, and closing the modal for adding products loads it again.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { stillOpen } from '@core/navigation/still-open';
import { ListaParticipantesFacade } from '@state/lists/lista-participantes/lista-participantes.facade';
import { ModalService } from '@ui/modal/modal.service';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { firstValueFrom, map } from 'rxjs';
import { MinhaListaDetalhesDesktopComponent } from './minha-lista-detalhes-desktop.component';
import { MinhaListaDetalhesComponent } from './minha-lista-detalhes.component';
import { MinhaListaItensAddContainerComponent } from './minha-lista-itens-add-container.component';
import { MinhasListasBaseDirective } from './minhas-listas-base.directive';
import { tilesDaLista } from './quantidades-da-lista.service';

/** One shopping list, and all that can be done with it. */
@Component({
  selector: 'orv-minha-lista-detalhes-container',
  imports: [FalhaComponent, MinhaListaDetalhesComponent, MinhaListaDetalhesDesktopComponent],
  template: `
    @if (isDesktop() && temFalha()) {
      <main>
        <orv-falha texto="Não foi possível carregar a lista." (repetirClick)="buscar()" />
      </main>
    } @else if (isDesktop()) {
      <orv-minha-lista-detalhes-desktop
        [lista]="lista()"
        [participantes]="participantes()"
        [statusParticipantes]="statusParticipantes()"
        (addProdutos)="verProdutos()"
        (repetirParticipantes)="buscarParticipantes()"
      />
    } @else {
      <orv-minha-lista-detalhes
        [lista]="lista()"
        [participantes]="participantes()"
        [statusParticipantes]="statusParticipantes()"
        (verProdutos)="verProdutos()"
        (repetirParticipantes)="buscarParticipantes()"
      />
    }
  `,
  providers: [
    PageView,
    tilesDaLista,
    { provide: MinhasListasBaseDirective, useExisting: MinhaListaDetalhesContainerComponent },
  ],
})
export class MinhaListaDetalhesContainerComponent extends MinhasListasBaseDirective {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly modal = inject(ModalService);
  private readonly participantesFacade = inject(ListaParticipantesFacade);

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  /**
   * The empty start value gives the layouts an array before the facade has emitted; the status
   * below has none and is undefined until then.
   */
  protected readonly participantes = toSignal(this.participantesFacade.participantesDaLista$, {
    initialValue: [],
  });
  protected readonly statusParticipantes = toSignal(this.participantesFacade.status$);

  /** Where products are put into the list: on the phone by way of those that it has. */
  protected async verProdutos() {
    // The phone goes on to a page of its own, so there is no closing to wait for.
    if (!this.isDesktop()) {
      await this.router.navigate(['/minhas-listas/detalhes', this.listaId, 'itens']);
      return;
    }
    // Obtained before the wait and asked after it, so that a page left in the meantime isn't
    // loaded again.
    const isOpen = stillOpen(this.router);
    // The id has to be handed over: the component would otherwise look for it in the route.
    this.modal.openModal(
      MinhaListaItensAddContainerComponent,
      { large: true, ariaLabel: 'Adicionar Produtos à Lista' },
      { isModal: true, modalListaId: this.listaId },
    );
    // True stands for a real closing. If the stream completes without one, the default false comes
    // out and nothing is read again.
    const fechou$ = this.modal.closeClick.pipe(map(() => true));
    // It also closes when the customer goes elsewhere.
    if ((await firstValueFrom(fechou$, { defaultValue: false })) && isOpen()) this.reler();
  }

  protected buscarParticipantes() {
    this.participantesFacade.getParticipatesMinhaLista(this.listaId);
  }

  /**
   * The requests of this class go out before the entry of the base class. The filters are asked
   * for here only in the wide layout.
   */
  protected override entrar() {
    this.buscarParticipantes();
    if (this.isDesktop()) this.buscarFiltros();
    super.entrar();
  }

  /**
   * Products may have been added in the modal, which touches the list, its items and its filters
   * alike. The width needn't be checked again, as only the wide layout opens that modal.
   */
  private reler() {
    this.buscarLista();
    this.buscarItens();
    this.buscarParticipantes();
    this.buscarFiltros();
  }
}
