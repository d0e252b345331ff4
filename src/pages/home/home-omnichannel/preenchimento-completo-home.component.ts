import { Component, computed, input } from '@angular/core';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { CarouselFullscreenComponent } from './carousel-fullscreen.component';

/** Shape of the pictures where the branch doesn't tell it. */
const PAINEL = 1920 / 525;
const CAPA = 780 / 660;

/** An element of the home that reaches from one edge of the window to the other. */
@Component({
  selector: 'orv-preenchimento-completo-home',
  imports: [CarouselFullscreenComponent],
  template: `
    <orv-carousel-fullscreen
      [slides]="configuracao()?.banners ?? []"
      [isLoading]="isLoading()"
      [isDesktop]="isDesktop()"
      [style.--banner-ratio]="ratio()"
    />
  `,
})
export class PreenchimentoCompletoHomeComponent {
  readonly configuracao = input<ConfiguracaoHomeOmnichannel>();
  readonly isLoading = input(false);
  readonly isDesktop = input(false);

  protected readonly ratio = computed(() => {
    const { largura, altura_max } = this.configuracao()?.tipo_visualizacao ?? {};
    if (largura && altura_max) return largura / altura_max;
    return this.isDesktop() ? PAINEL : CAPA;
  });
}
