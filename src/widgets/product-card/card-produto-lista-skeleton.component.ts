/*
 * Draws one placeholder tile for each of the inherited items, in a two-column grid of its own or
 * in the columns of the grid around it.
 */
import { Component, input } from '@angular/core';
import { BaseComponentSkeletonComponent } from '@ui/skeleton/base-component-skeleton.component';
import { TileSkeletonComponent } from './tile-skeleton.component';

/** Stands in for the tiles of a listing. */
@Component({
  selector: 'orv-card-produto-lista-skeleton',
  imports: [TileSkeletonComponent],
  template: `
    @for (item of items(); track $index) {
      <orv-tile-skeleton />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-2);
      padding: 0 var(--space-3);
    }
    /* In the grid of the tiles that will take their place: in its columns. */
    :host(.no-side-padding) {
      grid-column: 1 / -1;
      grid-template-columns: subgrid;
      gap: inherit;
      padding: 0;
    }
  `,
  host: { '[class.no-side-padding]': 'noSidePadding()' },
})
export class CardProdutoListaSkeletonComponent extends BaseComponentSkeletonComponent {
  /**
   * Set it where the host is itself an item of a grid: it then spans that grid's whole width and
   * takes over its columns and gap, and drops its own padding.
   */
  readonly noSidePadding = input(false);
}
