/*
 * Covers the page with a backdrop, on which a box shows a spinner above a text; the spinner is
 * hidden from screen readers, so the status they announce is the text alone.
 */
import { Component, input } from '@angular/core';
import { LoadingSpinnerComponent } from '../spinner/loading-spinner.component';

/** Dims the screen and says what is being loaded. */
@Component({
  selector: 'orv-loading',
  imports: [LoadingSpinnerComponent],
  template: `
    <div class="orv-common-backdrop show">
      <div class="box" role="status">
        <orv-loading-spinner aria-hidden="true" />
        {{ textLoading() || 'Carregando ' }}
      </div>
    </div>
  `,
  styles: `
    .box {
      display: flex;
      flex-direction: column;
      align-items: center;
      max-width: 80%;
      padding: var(--space-4) var(--space-6) var(--space-5);
      border-radius: var(--corner-lg);
      background: var(--orv-color-app-background-main);
      box-shadow: var(--shadow-3);
      color: var(--orv-color-secondary-main);
      font-weight: 500;
      text-align: center;
      animation: appear var(--calm);
    }
    @keyframes appear {
      from {
        opacity: 0;
      }
    }
  `,
})
export class LoadingComponent {
  /**
   * Null, undefined and an empty string all give the standard text, because the template falls
   * back on any falsy value.
   */
  readonly textLoading = input<string | null>();
}
