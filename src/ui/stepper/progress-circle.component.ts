import { Component, computed, input } from '@angular/core';

/**
 * A ring that fills while `currentValue` grows from 1 beyond `maxValue`: it counts what is done, not
 * the step on which the customer is.
 */
@Component({
  selector: 'orv-progress-circle',
  template: `
    <div [class]="['orv-progress-circle', size(), 'colors-' + colorScheme()]">
      <svg [attr.viewBox]="'0 0 ' + 2 * c() + ' ' + 2 * c()" aria-hidden="true">
        <circle class="orv-circle" [attr.r]="r()" [attr.cx]="c()" [attr.cy]="c()" />
        <circle
          class="orv-circle-progress"
          pathLength="100"
          [class.empty]="percent() === 0"
          [attr.r]="r()"
          [attr.cx]="c()"
          [attr.cy]="c()"
          [style.stroke-dashoffset]="100 - percent()"
        />
      </svg>
      @if (showIconCompleted() && finished()) {
        <i class="icon-check" role="img" aria-label="Concluído"></i>
      } @else {
        <span><ng-content /></span>
      }
    </div>
  `,
  styleUrl: './progress-circle.component.scss',
})
export class ProgressCircleComponent {
  readonly size = input<'large' | 'small'>('large');
  readonly maxValue = input(100);
  readonly currentValue = input(0);
  /** A check mark takes the place of the text once the value has passed the maximum. */
  readonly showIconCompleted = input(false);
  readonly colorScheme = input<'default' | 'primary' | 'success'>('default');

  protected readonly r = computed(() => (this.size() === 'large' ? 27 : 23));
  protected readonly c = computed(() => this.r() + 2.2);
  protected readonly finished = computed(() => this.currentValue() > this.maxValue());
  protected readonly percent = computed(() =>
    this.finished() ? 100 : (100 * Math.max(this.currentValue() - 1, 0)) / this.maxValue(),
  );
}
