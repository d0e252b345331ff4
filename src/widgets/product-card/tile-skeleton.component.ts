/*
 * Draws placeholder blocks on a grid shaped like a product's tile. Picture and button share the
 * first cell, so the button lies over the picture's lower corner, set off by a ring in the
 * background colour. The measures of the picture derive from one custom property, which the size
 * class changes, so both sizes keep the same proportions.
 */
import { Component, input } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** A tile to come, in its measures: picture, "+", two lines for the name, price. */
@Component({
  selector: 'orv-tile-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    <orv-base-skeleton class="picture" height="100%" radius="var(--corner-lg)" />
    <orv-base-skeleton class="plus" width="2.5rem" height="2.5rem" />
    <div class="name">
      <orv-base-skeleton height="0.75rem" />
      <orv-base-skeleton width="55%" height="0.75rem" />
    </div>
    <orv-base-skeleton class="price" width="5rem" height="1.25rem" />
  `,
  styles: `
    :host {
      --picture: 8rem;

      display: grid;
      grid-template-rows: calc(var(--picture) + var(--space-3)) 1.7lh 1fr;
      gap: var(--space-2);
      min-height: 16rem;
      padding: var(--space-2);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-lg);
      background: var(--orv-color-app-background-main);
    }
    :host(.medium) {
      --picture: 10.625rem;
    }
    .picture,
    .plus {
      grid-area: 1 / 1;
    }
    /* Pictures show their product with room around it. */
    .picture {
      place-self: end center;
      width: calc(0.65 * var(--picture));
      height: calc(0.8 * var(--picture));
      margin-bottom: calc(0.1 * var(--picture));
    }
    .plus {
      place-self: end;
      border-radius: 50%;
      box-shadow: 0 0 0 3px var(--orv-color-app-background-main);
    }
    .name {
      display: grid;
      align-content: space-evenly;
    }
    .price {
      align-self: end;
    }
  `,
  host: { '[class]': 'size()' },
})
export class TileSkeletonComponent {
  /**
   * Becomes the host's class. With 'small' the picture's 8rem give a block of 5.2 by 6.4rem with
   * 0.8rem below it; 'medium' starts from 10.625rem, which makes it 8.5rem high.
   */
  readonly size = input<'small' | 'medium'>('small');
}
