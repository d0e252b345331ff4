/*
 * Puts the banners of one configured element into a grid under the shared frame with title and
 * divider. Without a configuration it renders nothing, even while loading. A missing or zero
 * column count becomes 1 on the way to the grid.
 */
import { Component, computed, input } from '@angular/core';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { ElementoHomeComponent } from './elemento-home.component';
import { GridBannerComponent } from './grid-banner.component';

/** An element of the home whose banners stand in columns. */
@Component({
  selector: 'orv-grid-home',
  imports: [ElementoHomeComponent, GridBannerComponent],
  template: `
    @if (configuracao(); as elemento) {
      <orv-elemento-home [configuracao]="elemento" [isLoading]="isLoading()" [last]="last()">
        <orv-grid-banner
          [banners]="elemento.banners"
          [numeroDeColunas]="elemento.tipo_visualizacao.grid?.qt_colunas || 1"
          [isLoading]="isLoading()"
          [style.--banner-ratio]="ratio()"
        />
      </orv-elemento-home>
    }
  `,
  styles: `
    orv-grid-banner {
      margin-inline: var(--home-inset);
    }
  `,
})
export class GridHomeComponent {
  readonly configuracao = input<ConfiguracaoHomeOmnichannel>();
  readonly isLoading = input(false);
  readonly last = input(false);

  /**
   * Width over height, set on the grid as --banner-ratio, which its descendants inherit: 600 by
   * 300 gives 2. If either measure is missing or 0 the result is null, and Angular leaves the
   * property off.
   */
  protected readonly ratio = computed(() => {
    const { largura, altura_max } = this.configuracao()?.tipo_visualizacao ?? {};
    return largura && altura_max ? largura / altura_max : null;
  });
}
