import { Component, input, output } from '@angular/core';
import type { CarrosselBanners, Filtro, OpcaoFiltro } from '@core/records/produto';
import { HeaderFilterComponent } from '@ui/header/header-filter.component';
import { InfiniteScrollComponent } from '@ui/infinite-scroll/infinite-scroll.component';
import { CarouselComponent } from './carousel.component';

/** The body of a listing: filters, banners, and a grid of cards that grows while one scrolls. */
@Component({
  selector: 'orv-grid-card',
  imports: [CarouselComponent, HeaderFilterComponent, InfiniteScrollComponent],
  template: `
    <orv-infinite-scroll
      scrollListener="selector"
      [selector]="scrollContainerSelector()"
      [distance]="distanceScroll()"
      (loadMore)="loadMore.emit()"
    >
      @if (filters().length && !isLoading()) {
        <orv-header-filter
          [class.inset]="!isDesktop()"
          [filters]="filters()"
          [isDesktop]="isDesktop()"
          (filterClick)="filterClick.emit()"
          (externalFilterClick)="externalFilterClick.emit($event)"
        />
      }
      <!-- Until their size is known they count as wide. -->
      <orv-carousel
        [type]="carousel() ? 'sm' : 'md'"
        [slides]="carousel()?.slides ?? []"
        [isLoading]="isLoadingBanners()"
        [bannersPerPage]="carousel()?.configuracoes?.itens_por_pagina ?? 1"
        [configuracoes]="carousel()?.configuracoes"
      />
      <div class="cards"><ng-content /></div>
    </orv-infinite-scroll>
  `,
  styleUrl: './grid-card.component.scss',
  host: { '[class.loading]': 'isLoading()' },
})
export class GridCardComponent {
  readonly filters = input<readonly Filtro[]>([]);
  readonly carousel = input<CarrosselBanners | null>();
  readonly isLoadingBanners = input(false);
  readonly isDesktop = input(false);
  readonly isLoading = input(false);
  /** What scrolls the list, if not the page's content; read once. */
  readonly scrollContainerSelector = input<string>();
  /** Pixels before the end at which more is asked for; read once. */
  readonly distanceScroll = input(10);

  readonly loadMore = output();
  readonly filterClick = output();
  /** The option as it would be after the tap. */
  readonly externalFilterClick = output<OpcaoFiltro>();
}
