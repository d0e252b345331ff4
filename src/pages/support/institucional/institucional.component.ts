/*
 * Draws the banners and the text of one page purely from its inputs. The two parts are
 * independent: the carousel can still be loading while the text is already there, and without
 * `conteudo` only the carousel is drawn.
 */
import { Component, input } from '@angular/core';
import type { PaginaInstitucional } from '@core/records/atendimento';
import type { CarrosselBanners } from '@core/records/produto';
import { HtmlComponent } from '@ui/html/html.component';
import { CarouselComponent } from '@widgets/carousel/carousel.component';

/** A page as the branch has written it, below its banners. */
@Component({
  selector: 'orv-institucional',
  imports: [CarouselComponent, HtmlComponent],
  template: `
    <orv-carousel
      [type]="isMobile() ? 'sm' : 'md'"
      [wide]="!isMobile()"
      [isLoading]="carousel() === undefined"
      [slides]="carousel()?.slides ?? []"
      [bannersPerPage]="carousel()?.configuracoes?.itens_por_pagina ?? 1"
      [configuracoes]="carousel()?.configuracoes"
    />
    @if (pagina()?.conteudo; as conteudo) {
      <orv-html [html]="conteudo" [attr.data-cy]="'pagina_' + pagina()?.slug" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    orv-carousel {
      margin-top: var(--space-3);
    }
    orv-html {
      padding: var(--space-4);
    }
  `,
})
export class InstitucionalComponent {
  /**
   * May be undefined; the template then leaves the text out.
   */
  readonly pagina = input<PaginaInstitucional>();
  /** Undefined while they are on their way. */
  readonly carousel = input<CarrosselBanners | null>();
  /**
   * Picks the 'sm' banners; otherwise they are 'md' and wide. Null banners end the loading state
   * with no slides and one per page.
   */
  readonly isMobile = input(false);
}
