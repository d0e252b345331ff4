/*
 * Shows the order history as cards for narrow windows. The class holds no state and no logic: the
 * template reads lists, tab and loading states from the `HistoricoService` that the page provides,
 * and calls its methods.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { ImagesPath } from '@core/settings/tokens';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { InfiniteScrollComponent } from '@ui/infinite-scroll/infinite-scroll.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { TabGroupComponent } from '@ui/tabs/tab-group.component';
import { TabComponent } from '@ui/tabs/tab.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CompraCardComponent } from './compra-card.component';
import { HistoricoService } from './historico.service';
import { TextoTrocaDevolucaoPipe } from './texto-troca-devolucao.pipe';

/** The order history in a narrow window: cards. */
@Component({
  selector: 'orv-compras',
  imports: [
    CompraCardComponent,
    EmptyComponent,
    FalhaComponent,
    InfiniteScrollComponent,
    NgTemplateOutlet,
    SkeletonDirective,
    TabComponent,
    TabGroupComponent,
    TextoTrocaDevolucaoPipe,
  ],
  templateUrl: './compras.component.html',
  styleUrl: './compras.component.scss',
})
export class ComprasComponent {
  /**
   * The same instance that the wide layout uses. Providing another one here would split the state
   * and register a second set of requests on each entry.
   */
  protected readonly historico = inject(HistoricoService);
  protected readonly images = inject(ImagesPath);
}
