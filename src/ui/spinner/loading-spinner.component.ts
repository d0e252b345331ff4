/*
 * Places twelve bars 30 degrees apart and runs one fading animation on them all, shifted by a
 * twelfth of a second from bar to bar.
 */
import { Component } from '@angular/core';

/** Twelve bars around a centre; the brightest travels clockwise once a second. */
@Component({
  selector: 'orv-loading-spinner',
  template: `
    @for (bar of counter; track $index) {
      <span [style.--bar]="$index"></span>
    }
  `,
  styles: `
    :host {
      display: inline-block;
      position: relative;
      width: 115px;
      height: 115px;
    }
    span {
      position: absolute;
      top: 18%;
      left: 47.5%;
      width: 5%;
      height: 16%;
      border-radius: var(--corner-full);
      background: var(--orv-color-secondary-main);
      transform: rotate(calc(var(--bar) * 30deg));
      transform-origin: 50% 200%;
      animation: fade 1s linear infinite;
      animation-delay: calc((var(--bar) - 11) / 12 * 1s);
    }
    @keyframes fade {
      to {
        opacity: 0;
      }
    }
  `,
  host: { role: 'progressbar', 'aria-label': 'Carregando' },
})
export class LoadingSpinnerComponent {
  /**
   * Only the indexes matter. Bar 11 starts at full strength with no delay, while bar 0 starts
   * 11/12 of a second into its fade.
   */
  protected readonly counter = Array.from({ length: 12 });
}
