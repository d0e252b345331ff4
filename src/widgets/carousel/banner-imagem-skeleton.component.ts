import { Component } from '@angular/core';
import { BaseComponentSkeletonComponent } from '@ui/skeleton/base-component-skeleton.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** As large as the banners to come, where the carousel tells their size. */
@Component({
  selector: 'orv-banner-imagem-skeleton',
  imports: [BaseComponentSkeletonComponent, BaseSkeletonComponent],
  template: `
    <orv-base-component-skeleton [quantity]="quantity()">
      <ng-template #skeletonContent>
        <div class="banner">
          <orv-base-skeleton class="set-sizes-in-parent" height="100%" radius="0" />
        </div>
      </ng-template>
    </orv-base-component-skeleton>
  `,
  styles: `
    orv-base-component-skeleton {
      gap: var(--strip-gap, var(--space-2));
    }
    .banner {
      position: relative;
      width: var(--banner-width, 300px);
      max-width: calc(var(--banner-height) * var(--banner-ratio, 3 / 2));
      aspect-ratio: var(--banner-ratio, 3 / 2);
      overflow: hidden;
      border-radius: var(--corner-md);
    }
  `,
})
export class BannerImagemSkeletonComponent extends BaseComponentSkeletonComponent {}
