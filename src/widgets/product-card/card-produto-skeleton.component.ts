/*
 * Draws one placeholder tile for each of the inherited items, in a row that cuts off what doesn't
 * fit, or wrapped in two columns when the host has the class flex-wrap.
 */
import { Component, input } from '@angular/core';
import { BaseComponentSkeletonComponent } from '@ui/skeleton/base-component-skeleton.component';
import { TileSkeletonComponent } from './tile-skeleton.component';

/** Stands in for tiles while they load: in a strip, or "vertical" in two columns. */
@Component({
  selector: 'orv-card-produto-skeleton',
  imports: [TileSkeletonComponent],
  template: `
    @for (item of items(); track $index) {
      <orv-tile-skeleton [size]="size()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--strip-gap, 0.3125rem);
      overflow: hidden;
    }
    orv-tile-skeleton {
      flex: none;
      /* As wide as the tiles to come, also with large letters. */
      width: max(min(45%, var(--card-width, 10rem)), min(8rem, 80%));
    }
    :host(.flex-wrap) {
      flex-wrap: wrap;
      gap: var(--space-2);

      orv-tile-skeleton {
        width: calc(50% - var(--space-1));
      }
    }
  `,
})
export class CardProdutoSkeletonComponent extends BaseComponentSkeletonComponent {
  /**
   * Handed on to each tile. The width is set by the styles above: in a strip of 300px, with 16px
   * to the rem and no --card-width, a tile gets 135px.
   */
  readonly size = input<'small' | 'medium'>('small');
}
