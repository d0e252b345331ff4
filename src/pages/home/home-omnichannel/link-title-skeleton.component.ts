/*
 * Draws the loading form of a title row: a square for the icon, two bars for title and subtitle,
 * and a smaller square for the arrow. It has no inputs or state, and its host is itself the flex
 * row.
 */
import { Component } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

@Component({
  selector: 'orv-link-title-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    <orv-base-skeleton width="28px" height="28px" />
    <div class="texts">
      <orv-base-skeleton width="130px" height="20px" />
      <orv-base-skeleton width="130px" height="10px" />
    </div>
    <orv-base-skeleton width="24px" height="24px" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      min-height: 2.75rem;
      margin-bottom: var(--space-2);
    }
    .texts {
      display: grid;
      flex: 1;
      gap: var(--space-1);
    }
  `,
})
export class LinkTitleSkeletonComponent {}
