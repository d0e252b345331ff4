/*
 * Shows a skeleton of eight places while loading, and then one item for each department in a
 * strip. The data comes from the parent, and a click on an item is passed up unchanged, so that
 * the parent decides what opens.
 */
import { Component, inject, input, output } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { StripComponent } from '@ui/carousel/strip.component';
import { CategoriaItemSkeletonComponent } from './categoria-item-skeleton.component';
import { CategoriaItemComponent } from './categoria-item.component';

/** The departments in a row. */
@Component({
  selector: 'orv-carousel-category',
  imports: [CategoriaItemComponent, CategoriaItemSkeletonComponent, StripComponent],
  template: `
    @if (isLoading()) {
      <orv-categoria-item-skeleton [quantity]="8" />
    } @else {
      <orv-strip>
        @for (item of categoriaItens(); track item.classificacao_mercadologica_id) {
          <orv-categoria-item
            [item]="item"
            (categoriaItemClick)="categoriaItemClick.emit($event)"
          />
        }
      </orv-strip>
    }
  `,
  styleUrl: './carousel-category.component.scss',
  host: { role: 'group', 'aria-label': 'Departamentos', '[class.strip]': 'layoutUtils.isMobile()' },
})
export class CarouselCategoryComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);

  readonly isLoading = input(false);
  /**
   * Items are tracked by classificacao_mercadologica_id, so the ids should be unique: a new list
   * then reuses the elements of departments that stay. An empty list leaves an empty strip.
   */
  readonly categoriaItens = input<readonly ClassificacaoMercadologica[]>([]);

  readonly categoriaItemClick = output<ClassificacaoMercadologica>();
}
