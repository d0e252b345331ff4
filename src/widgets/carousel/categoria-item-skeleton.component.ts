/*
 * Holds the place of department tiles while they load, with a square and a short bar for each.
 */
import { Component } from '@angular/core';
import { BaseComponentSkeletonComponent } from '@ui/skeleton/base-component-skeleton.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/**
 * The quantity input is inherited, but a template is not, so the base component also stands inside
 * this one and receives the tile as content.
 */
@Component({
  selector: 'orv-categoria-item-skeleton',
  imports: [BaseComponentSkeletonComponent, BaseSkeletonComponent],
  template: `
    <orv-base-component-skeleton [quantity]="quantity()">
      <ng-template #skeletonContent>
        <div class="tile">
          <orv-base-skeleton width="3rem" height="3rem" />
          <orv-base-skeleton width="3.5rem" height="0.75rem" />
        </div>
      </ng-template>
    </orv-base-component-skeleton>
  `,
  styleUrl: './categoria-item-skeleton.component.scss',
})
export class CategoriaItemSkeletonComponent extends BaseComponentSkeletonComponent {}
