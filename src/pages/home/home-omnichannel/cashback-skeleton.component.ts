/*
 * Draws the placeholder that CashbackComponent shows while the balance loads: two lines of text on
 * the left and one bar on the right, with wider spacing on desktop.
 */
import { Component, input } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/**
 * The vertical padding gives up 1px to the border, so the two together measure --space-3. The
 * desktop padding is taken in full.
 */
@Component({
  selector: 'orv-cashback-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    <div class="texts">
      <orv-base-skeleton width="110px" height="24px" />
      <orv-base-skeleton width="145px" height="12px" />
    </div>
    <orv-base-skeleton width="100px" height="20px" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      padding: calc(var(--space-3) - 1px) var(--space-3);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-lg);
    }
    .texts {
      display: grid;
      gap: 0.2rem;
    }
    :host(.desktop) {
      padding: var(--space-5) var(--space-6);

      .texts {
        gap: 0.9rem;
      }
    }
  `,
  host: { '[class.desktop]': 'isDesktop()' },
})
export class CashbackSkeletonComponent {
  readonly isDesktop = input(false);
}
