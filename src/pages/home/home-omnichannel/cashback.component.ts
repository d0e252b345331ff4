/*
 * Shows a balance and the time it was read as one button, or CashbackSkeletonComponent while
 * loading. Both texts are computed from the inputs, and the click is passed on without a value.
 * The component neither reads the balance nor navigates.
 */
import { Component, computed, input, output } from '@angular/core';
import { formatReais } from '@core/format/text';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { CashbackSkeletonComponent } from './cashback-skeleton.component';

/** The customer's balance, which leads to its statement. */
@Component({
  selector: 'orv-cashback',
  imports: [CashbackSkeletonComponent, RippleDirective],
  template: `
    @if (isLoading()) {
      <orv-cashback-skeleton [isDesktop]="isDesktop()" />
    } @else {
      <button
        type="button"
        orvRipple
        rippleColor="color-primary-contrast"
        (click)="cardClick.emit()"
      >
        <i class="icon-cashback"></i>
        <span class="texts">
          <span>
            <span class="heading">Cashback</span>
            <span class="time">Atualizado às {{ hora() }}</span>
          </span>
          <span class="value">{{ valor() }}</span>
        </span>
        <i class="icon-chevron_right"></i>
      </button>
    }
  `,
  styleUrl: './cashback.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class CashbackComponent {
  /** In reais. */
  readonly value = input(0);
  /** When the balance was read. */
  readonly date = input<Date | null>(null);
  readonly isLoading = input(false);
  readonly isDesktop = input(false);

  readonly cardClick = output();

  protected readonly valor = computed(() => formatReais(this.value()));
  /**
   * Uses the browser's time zone. Minutes are padded and hours are not: five past nine gives
   * '9:05'. Without a date the result is null, which the template prints as nothing. A Date
   * changed in place isn't noticed; pass a new one.
   */
  protected readonly hora = computed(() => {
    const date = this.date();
    return date && `${date.getHours()}:${String(date.getMinutes()).padStart(2, '0')}`;
  });
}
