/*
 * Shows banners in a strip, or one skeleton while loading; with no slides the host stays empty.
 * The slides and the loading flag come from CarouselBaseDirective. The first banner is drawn at
 * once, while the others are blank places until hasPrimeiraImagem turns true, so their images
 * don't compete with the first one.
 */
import { Component, computed, input, ViewEncapsulation } from '@angular/core';
import type { Banner } from '@core/records/produto';
import { CarouselBaseDirective } from '@ui/carousel/carousel-base.directive';
import { StripComponent } from '@ui/carousel/strip.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { bannerPermanencia } from '@widgets/carousel/banner';
import { BannerImagemComponent } from '@widgets/carousel/banner-imagem.component';
import { hasPrimeiraImagem } from './primeira-imagem';

/** Banners across the whole window, one after the other. */
@Component({
  selector: 'orv-carousel-fullscreen',
  imports: [BannerImagemComponent, BaseSkeletonComponent, StripComponent],
  template: `
    @if (isLoading()) {
      <div class="place">
        <orv-base-skeleton class="set-sizes-in-parent" height="100%" radius="0" />
      </div>
    } @else if (slides().length) {
      <orv-strip [arrows]="isDesktop()" [stays]="stays()">
        @for (banner of slides(); track banner) {
          @if ($first || hasPrimeiraImagem()) {
            <orv-banner-imagem [banner]="banner" [isHomeOmni]="true" />
          } @else {
            <div class="place"></div>
          }
        }
      </orv-strip>
    }
  `,
  styleUrl: './carousel-fullscreen.component.scss',
  // The row and its marks belong to the strip.
  encapsulation: ViewEncapsulation.None,
  host: { role: 'group', 'aria-label': 'Destaques da loja' },
})
export class CarouselFullscreenComponent extends CarouselBaseDirective<Banner> {
  readonly isDesktop = input(false);

  /**
   * The bare name in the initializer is the imported function, called once per instance; the
   * template calls the result, which has this field's name.
   */
  protected readonly hasPrimeiraImagem = hasPrimeiraImagem();
  /**
   * Runs parallel to slides: the entry at index 2 belongs to the third banner. The blank places
   * keep the strip's children in step with this list.
   */
  protected readonly stays = computed(() => this.slides().map(bannerPermanencia));
}
