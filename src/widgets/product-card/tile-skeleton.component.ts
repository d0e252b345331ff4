import { Component, input } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** As large as a tile: picture, "+", name and price. */
@Component({
  selector: 'orv-tile-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    <orv-base-skeleton class="picture" height="100%" radius="5px" />
    <orv-base-skeleton class="plus" width="2.5rem" height="2.5rem" />
    <orv-base-skeleton height="15px" />
    <orv-base-skeleton width="80px" height="33px" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-rows: var(--picture) auto 1fr;
      gap: var(--space-3);
      min-height: 16rem;
      padding: var(--space-2);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-lg);
      background: var(--orv-color-white-main);

      --picture: 8.75rem;
    }
    :host(.medium) {
      --picture: 11.375rem;
    }
    .picture,
    .plus {
      grid-area: 1 / 1;
    }
    .plus {
      place-self: end;
      border-radius: 50%;
      box-shadow: 0 0 0 3px var(--orv-color-white-main);
    }
    :last-child {
      align-self: end;
    }
  `,
  host: { '[class]': 'size()' },
})
export class TileSkeletonComponent {
  readonly size = input<'small' | 'medium'>('small');
}
