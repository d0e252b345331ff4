/*
 * Lays out a list for wide windows. The data comes in through inputs, while the actions come from
 * two injected objects: the surrounding page and the service for list actions. Only the adding of
 * products and the reloading of participants go back to the parent as outputs.
 */
import { Component, inject, input, output } from '@angular/core';
import { formatReais } from '@core/format/text';
import type { Lista, ListaParticipante } from '@core/records/lista';
import { LoadStatus } from '@state/base/load-status';
import { ButtonComponent } from '@ui/button/button.component';
import { DropdownButtonDirective } from '@ui/dropdown/dropdown-button.directive';
import { DropdownContentDirective } from '@ui/dropdown/dropdown-content.directive';
import { DropdownDirective } from '@ui/dropdown/dropdown.directive';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { MinhaListaContainerService } from '../acoes/minha-lista-container.service';
import { MinhaListaItensComponent } from './minha-lista-itens.component';
import { MinhasListasBaseDirective } from './minhas-listas-base.directive';
import { ParticipantesComponent } from './participantes.component';

/** A list in a wide window: all of its products between its name and what can be done with it. */
@Component({
  selector: 'orv-minha-lista-detalhes-desktop',
  imports: [
    BaseSkeletonComponent,
    ButtonComponent,
    DropdownButtonDirective,
    DropdownContentDirective,
    DropdownDirective,
    MinhaListaItensComponent,
    ParticipantesComponent,
  ],
  templateUrl: './minha-lista-detalhes-desktop.component.html',
  styleUrls: ['./minha-lista-detalhes-desktop.component.scss', './rodape.scss'],
})
export class MinhaListaDetalhesDesktopComponent {
  /**
   * Resolves to the container that provides itself under this token, so it is the same instance
   * and not a second page. Without such a provider above it, the component can't be created.
   */
  protected readonly pagina = inject(MinhasListasBaseDirective);
  protected readonly acoes = inject(MinhaListaContainerService);

  /**
   * Undefined as long as there is no list, which the template has to allow for.
   */
  readonly lista = input<Lista>();
  readonly participantes = input<readonly ListaParticipante[]>([]);
  readonly statusParticipantes = input<LoadStatus>();

  readonly addProdutos = output();
  /**
   * The container answers it by requesting the participants alone, not the whole list.
   */
  readonly repetirParticipantes = output();

  protected readonly LoadStatus = LoadStatus;
  protected readonly formatReais = formatReais;
}
