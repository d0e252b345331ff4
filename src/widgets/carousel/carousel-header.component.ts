/*
 * Shows two skeletons while loading, and then the title with a button where there is more to see.
 * The button only emits showMoreClick; what opens is up to the parent.
 */
import { Component, input, output } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Title of a showcase, and the way to all of it. */
@Component({
  selector: 'orv-carousel-header',
  imports: [BaseSkeletonComponent],
  template: `
    @if (isLoading()) {
      <orv-base-skeleton width="190px" />
      <orv-base-skeleton width="50px" />
    } @else {
      <h2>{{ title() }}</h2>
      @if (showAll() || (isMobile() && quantity())) {
        <button type="button" (click)="showMoreClick.emit($event)">
          @if (showAll()) {
            ver todos
          } @else {
            mais <strong>{{ quantity() }}</strong>
          }
          <span class="orv-visually-hidden"> em {{ title() }}</span>
          <i class="icon-chevron_right"></i>
        </button>
      }
    }
  `,
  styleUrl: './carousel-header.component.scss',
  host: {
    '[class.side-margins]': 'applySideMargins()',
    '[class.home]': 'isHomeOmni()',
  },
})
export class CarouselHeaderComponent {
  readonly title = input('');
  /** Products that the strip beneath leaves out. */
  readonly quantity = input(0);
  readonly showAll = input(false);
  readonly isLoading = input(false);
  readonly applySideMargins = input(true);
  readonly isMobile = input(true);
  readonly isHomeOmni = input(false);

  readonly showMoreClick = output<Event>();
}
