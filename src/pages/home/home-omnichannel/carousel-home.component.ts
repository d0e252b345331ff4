/*
 * Turns one configured element of the home into a titled carousel. The configuration passes
 * through carrossel, which checks and reshapes it, and then through elemento, which decides
 * whether anything is shown at all. When elemento is undefined the template renders nothing, and
 * the :empty rule hides the host so that it takes no room in the page's layout.
 */
import { Component, computed, input } from '@angular/core';
import { TipoVisualizacaoOmnichannel as Tipo } from '@core/enums';
import type { CarrosselBanners, ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { CarouselComponent } from '@widgets/carousel/carousel.component';
import { ElementoHomeComponent } from './elemento-home.component';

const SIZES: Partial<Record<Tipo, 'lg' | 'md' | 'sm' | 'vt'>> = {
  [Tipo.QUADRADO]: 'sm',
  [Tipo.VERTICAL]: 'vt',
  [Tipo.HORIZONTAL_PEQUENO]: 'md',
  [Tipo.HORIZONTAL_GRANDE]: 'lg',
};

/** An element of the home whose banners stand in a row. */
@Component({
  selector: 'orv-carousel-home',
  imports: [CarouselComponent, ElementoHomeComponent],
  template: `
    @if (elemento(); as elemento) {
      <orv-elemento-home [configuracao]="elemento" [isLoading]="isLoading()" [last]="last()">
        @if (carrossel(); as carrossel) {
          <orv-carousel
            [slides]="carrossel.slides"
            [configuracoes]="carrossel.configuracoes"
            [bannersPerPage]="carrossel.configuracoes.itens_por_pagina"
            [type]="size()"
            [isLoading]="isLoading()"
            [isHomeOmni]="true"
            [isMobile]="!isDesktop()"
            [removeBlockMargins]="isDesktop()"
          />
        }
      </orv-elemento-home>
    }
  `,
  styles: `
    :host(:empty) {
      display: none;
    }
  `,
})
export class CarouselHomeComponent {
  readonly configuracao = input<ConfiguracaoHomeOmnichannel>();
  readonly isLoading = input(false);
  readonly last = input(false);
  readonly isDesktop = input(false);

  /** Without its measures the branch hasn't finished the element: its title may stand alone. */
  protected readonly carrossel = computed((): CarrosselBanners | null => {
    // The empty object stands in for a missing configuration, so that the destructuring doesn't
    // throw.
    const { banners: slides, tipo_visualizacao } = this.configuracao() ?? {};
    if (!slides || !tipo_visualizacao) return null;
    const { id, descricao = '', itens_por_pagina, altura_max: altura, largura } = tipo_visualizacao;
    // A measure of 0 counts as missing too. With largura 300, altura_max 150 and 2 items per page
    // the result carries largura 300 and altura 150; with altura_max 0 it is null.
    if (!itens_por_pagina || !altura || !largura) return null;
    return {
      slides,
      configuracoes: { descricao, largura, altura, itens_por_pagina, tipo_visualizacao_id: id },
    };
  });
  /**
   * Without a carousel, the title needs both a link and a description to stay. An empty list of
   * banners still makes a carousel, since an empty array is truthy.
   */
  protected readonly elemento = computed(() => {
    const elemento = this.configuracao();
    return this.carrossel() || (elemento?.link && elemento.descricao) ? elemento : undefined;
  });
  /**
   * Read in the template only where carrossel exists, so tipo_visualizacao is there by then. A
   * type that SIZES doesn't list falls back to 'sm'.
   */
  protected readonly size = computed(
    () => SIZES[this.configuracao()?.tipo_visualizacao.id ?? Tipo.QUADRADO] ?? 'sm',
  );
}
