import { Component, input, output, ViewEncapsulation } from '@angular/core';
import { StripComponent } from './strip.component';

/** A strip of the cards inside it, marked with the attribute `card`. */
@Component({
  selector: 'orv-carousel-card',
  imports: [StripComponent],
  template: `
    <orv-strip>
      <ng-content select="[card]" />
      @if (showMoreBtnLabel(); as label) {
        <button type="button" class="show-more" (click)="showMoreClick.emit($event)">
          <span class="circle"><i class="icon-chevron_right"></i></span>
          {{ label }}
        </button>
      }
    </orv-strip>
  `,
  styleUrl: './carousel-card.component.scss',
  // The cards come from the caller.
  encapsulation: ViewEncapsulation.None,
  host: {
    '[class.xsmall]': "size() === 'xs'",
    '[class.small]': "size() === 'sm'",
    '[class.medium]': "size() === 'md'",
    '[class.large]': "size() === 'lg'",
  },
})
export class CarouselCardComponent {
  readonly size = input<'xs' | 'sm' | 'md' | 'lg'>('md');
  /** Without it there is no tile for more. */
  readonly showMoreBtnLabel = input<string>();

  readonly showMoreClick = output<Event>();
}
