/*
 * Lays out a list for the phone from the same inputs as the wide layout. Here too the page itself
 * is injected for its actions, and the two outputs are left to the container, which answers
 * verProdutos by navigating to the items of the list.
 */
import { Component, inject, input, output } from '@angular/core';
import type { Lista, ListaParticipante } from '@core/records/lista';
import { LoadStatus } from '@state/base/load-status';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { CardResumoProdutosComponent } from '@widgets/checkout/card-resumo-produtos.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { MinhaListaContainerService } from '../acoes/minha-lista-container.service';
import { CardListaDetalhesComponent } from './card-lista-detalhes.component';
import { CardParticipantesComponent } from './card-participantes.component';
import { MinhasListasBaseDirective } from './minhas-listas-base.directive';

/** A list on the phone: what it is, its first products, who uses it. */
@Component({
  selector: 'orv-minha-lista-detalhes',
  imports: [
    ButtonComponent,
    CardListaDetalhesComponent,
    CardParticipantesComponent,
    CardResumoProdutosComponent,
    FalhaComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './minha-lista-detalhes.component.html',
  styleUrls: ['./minha-lista-detalhes.component.scss', './rodape.scss'],
})
export class MinhaListaDetalhesComponent {
  /**
   * Taken from the container through its useExisting provider, so state read here is the state of
   * the page. The component works only beneath such a provider.
   */
  protected readonly pagina = inject(MinhasListasBaseDirective);
  protected readonly acoes = inject(MinhaListaContainerService);

  /**
   * Has no default, so undefined tells a list that isn't there yet from one without products.
   */
  readonly lista = input<Lista>();
  readonly participantes = input<readonly ListaParticipante[]>([]);
  readonly statusParticipantes = input<LoadStatus>();

  readonly verProdutos = output();
  readonly repetirParticipantes = output();

  /**
   * Makes the enum known to the template, which sees only members of the class.
   */
  protected readonly LoadStatus = LoadStatus;
}
