/*
 * Displays what its parent hands down and reports clicks back, keeping no state of its own. A
 * chosen type goes out through tipoEntregaChange and shows as selected only when the parent
 * returns it in tipoSelecionado. Loading and failure arrive as separate flags next to the list.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { TipoEntrega } from '@core/records/entrega';
import { ImagesPath } from '@core/settings/tokens';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardTipoEntregaComponent } from '../escolha/card-tipo-entrega.component';

/** The types of delivery or of pickup. */
@Component({
  selector: 'orv-alterar-entrega-retirada',
  imports: [
    CardTipoEntregaComponent,
    EmptyComponent,
    FalhaComponent,
    ScreenTitleComponent,
    SelectableCardSkeletonComponent,
  ],
  templateUrl: './alterar-entrega-retirada.component.html',
  styleUrl: '../escolha/pagina.scss',
})
export class AlterarEntregaRetiradaComponent {
  /**
   * The flags default to false and the list to empty, so the component can render before the
   * parent has any data.
   */
  readonly isLoading = input(false);
  readonly falhou = input(false);
  readonly isRetirada = input(false);
  readonly tiposEntrega = input<readonly TipoEntrega[]>([]);
  readonly tipoSelecionado = input<TipoEntrega | null>(null);

  readonly tipoEntregaChange = output<TipoEntrega>();
  readonly goBackClick = output();
  readonly repetirClick = output();

  /**
   * Joined without a separator, so the injected path has to end with its own slash.
   */
  protected readonly imagemVazio = `${inject(ImagesPath)}shopping-bag.svg`;
  /**
   * Follows isRetirada alone: false, the default, gives 'Entrega'.
   */
  protected readonly forma = computed(() => (this.isRetirada() ? 'Retirada' : 'Entrega'));
}
