/*
 * Lays banners out in a CSS grid whose column count reaches the styles through the --columns
 * property on the host. While loading, a single skeleton stands in for the banners; it spans the
 * full row because it draws columns of its own.
 */
import { Component, input } from '@angular/core';
import type { Banner } from '@core/records/produto';
import { BannerImagemComponent } from '@widgets/carousel/banner-imagem.component';
import { GridBannerSkeletonComponent } from './grid-banner-skeleton.component';

/** Banners side by side, row after row. */
@Component({
  selector: 'orv-grid-banner',
  imports: [BannerImagemComponent, GridBannerSkeletonComponent],
  template: `
    @if (isLoading()) {
      <orv-grid-banner-skeleton [numeroDeColunas]="numeroDeColunas()" />
    } @else {
      @for (banner of banners(); track banner) {
        <orv-banner-imagem [banner]="banner" [isHomeOmni]="true" />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      gap: var(--space-2);
    }
    orv-grid-banner-skeleton {
      grid-column: 1 / -1;
    }
    @media (width > 64em) {
      :host {
        gap: var(--space-4);
      }
    }
  `,
  host: { '[style.--columns]': 'numeroDeColunas()' },
})
export class GridBannerComponent {
  readonly banners = input<readonly Banner[]>([]);
  /**
   * Must be at least 1, since CSS doesn't accept repeat(0, ...). The skeleton gets the same
   * number.
   */
  readonly numeroDeColunas = input(1);
  readonly isLoading = input(false);
}
