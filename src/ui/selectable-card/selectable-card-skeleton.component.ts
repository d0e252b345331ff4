import { Component } from '@angular/core';
import { BaseComponentSkeletonComponent } from '../skeleton/base-component-skeleton.component';
import { BaseSkeletonComponent } from '../skeleton/base-skeleton.component';

/** Stands in for a list of selectable cards: an icon with a name, and two lines below it. */
@Component({
  selector: 'orv-selectable-card-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    @for (item of items(); track $index) {
      <div class="card">
        <orv-base-skeleton width="1.5rem" height="1.5rem" />
        <orv-base-skeleton width="9rem" height="0.875rem" />
        <orv-base-skeleton class="line" width="12rem" height="0.75rem" />
        <orv-base-skeleton class="line" width="8rem" height="0.75rem" />
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
    .card {
      display: grid;
      grid-template: 1.5rem 1rem 1.2rem / 1.5rem 1fr;
      align-items: center;
      gap: var(--space-1) var(--space-2);
      padding: var(--space-4);
      border: 1px solid transparent;
      border-radius: var(--corner-lg);
      background: var(--orv-color-app-background-main);
      box-shadow: var(--shadow-2);
    }
    .line {
      grid-column: 2;
    }
  `,
})
export class SelectableCardSkeletonComponent extends BaseComponentSkeletonComponent {}
