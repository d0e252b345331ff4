/*
 * Draws two grey rows in the shape of the side menu, each a 24px square beside a 110px bar, with a
 * divider ahead of those the list calls even.
 */
import { Component } from '@angular/core';
import { BaseComponentSkeletonComponent } from '../skeleton/base-component-skeleton.component';
import { BaseSkeletonComponent } from '../skeleton/base-skeleton.component';

/**
 * The class extends the same component that its template places. The template passes fixed values,
 * so setting an inherited input from outside doesn't change the two rows.
 */
@Component({
  selector: 'orv-tab-group-desktop-skeleton',
  imports: [BaseComponentSkeletonComponent, BaseSkeletonComponent],
  template: `
    <orv-base-component-skeleton [quantity]="2" listDirection="vertical">
      <ng-template #skeletonContent let-isEven>
        @if (isEven) {
          <div class="orv-divider"></div>
        }
        <div class="row">
          <orv-base-skeleton width="24px" height="24px" />
          <orv-base-skeleton width="110px" height="16px" />
        </div>
      </ng-template>
    </orv-base-component-skeleton>
  `,
  styles: `
    :host {
      display: block;
      width: 235px;
    }
    .row {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      height: 54px;
      padding: 0 var(--space-4);
    }
  `,
})
export class TabGroupDesktopSkeletonComponent extends BaseComponentSkeletonComponent {}
