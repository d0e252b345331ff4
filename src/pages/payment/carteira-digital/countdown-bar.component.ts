/*
 * Shows the time left as a bar, filled by the share that remains, and as a text below it.
 */
import { Component, computed, input } from '@angular/core';
import { ProgressBarComponent } from '@ui/progress-bar/progress-bar.component';

/** How much of a time limit is left. */
@Component({
  selector: 'orv-countdown-bar',
  imports: [ProgressBarComponent],
  template: `
    <orv-progress-bar [value]="timeLeft() / timeTotal()" />
    <p role="timer">{{ texto() }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
      width: 100%;
    }
    p {
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-sm);
      font-variant-numeric: tabular-nums;
      text-align: center;
    }
  `,
})
export class CountdownBarComponent {
  /** In seconds. */
  readonly timeTotal = input.required<number>();
  readonly timeLeft = input.required<number>();

  /**
   * 230 seconds read "Termina em 3min 50seg". Whole seconds are expected, since a fraction would
   * show up in the remainder; zero and less give the text for a time that is up.
   */
  protected readonly texto = computed(() => {
    const segundos = this.timeLeft();
    if (segundos <= 0) return 'Tempo de espera esgotado';
    return `Termina em ${Math.floor(segundos / 60)}min ${segundos % 60}seg`;
  });
}
