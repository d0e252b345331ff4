/*
 * Turns a mark into five icon classes and draws them either as one labelled image or as a row of
 * buttons. `value` feeds `nota`, and `nota` feeds `stars`. A press writes to `nota` directly, so
 * the stars change at once, and then tells the caller.
 */
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { formatDecimal } from '@core/format/text';
import { estrelas } from './estrelas';

const STARS_QUANTITY = 5;

/** A mark as five stars, or with `clickable` the stars by which the customer gives one. */
@Component({
  selector: 'orv-classificacao',
  template: `
    @if (clickable()) {
      @for (star of stars(); track $index) {
        <button
          type="button"
          [attr.aria-label]="'Nota ' + ($index + 1)"
          [attr.aria-pressed]="$index + 1 === nota()"
          (click)="choose($index + 1)"
        >
          <i [class]="star"></i>
        </button>
      }
    } @else {
      <span role="img" [attr.aria-label]="'Nota ' + formatDecimal(nota()) + ' de 5'">
        @for (star of stars(); track $index) {
          <i [class]="star"></i>
        }
      </span>
    }
    @if (quantity()) {
      <span class="quantity">({{ quantity() }})</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-1);
      font-size: var(--text-sm);
    }
    :host(.md) {
      font-size: var(--text-md);
    }
    :host(.lg) {
      font-size: var(--text-lg);
    }
    :host(.xl) {
      font-size: var(--text-xl);
    }
    i {
      color: #e2b100;
    }
    span[role] {
      display: flex;
    }
    button {
      font-size: min(2.625rem, 13vw);
      line-height: 1;

      .icon-star_border {
        color: var(--orv-color-secondary-main);
      }
    }
    .quantity {
      font-size: var(--text-sm);
      color: var(--orv-color-third-default-main);
    }
  `,
  host: { '[class]': 'size()' },
})
export class ClassificacaoComponent {
  /**
   * Text is turned into a number; null, undefined and text that isn't a number count as 0.
   */
  readonly value = input<number | string | null>();
  readonly clickable = input(false);
  readonly size = input<'sm' | 'md' | 'lg' | 'xl'>('sm');
  /** How many have given a mark. */
  readonly quantity = input<number>();

  readonly valueSelected = output<number>();

  /**
   * Writable, but a new `value` from the caller replaces what the customer chose.
   */
  protected readonly nota = linkedSignal(() => Number(this.value()) || 0);
  protected readonly formatDecimal = formatDecimal;
  /**
   * There are five entries whatever the mark. 3.5 gives four classes, three full and one half, and
   * the fifth is filled up with the empty star; 7 gives seven, of which the first five are used.
   */
  protected readonly stars = computed(() => {
    const filled = estrelas(this.nota());
    return Array.from({ length: STARS_QUANTITY }, (_, i) => filled[i] ?? 'icon-star_border');
  });

  protected choose(nota: number) {
    // Set before the output, so the choice shows even if the caller doesn't pass it back as
    // `value`.
    this.nota.set(nota);
    this.valueSelected.emit(nota);
  }
}
