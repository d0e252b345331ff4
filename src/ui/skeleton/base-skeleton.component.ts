/*
 * Turns its size inputs into CSS variables on the host, from which the block inside takes its
 * width, height and corners. A translucent gradient sweeps over the block from its left edge to
 * its right, and the block clips what lies outside.
 */
import { Component, input } from '@angular/core';

/** One grey, shimmering block. */
@Component({
  selector: 'orv-base-skeleton',
  template: '<div class="pulse"></div>',
  styles: `
    :host {
      display: flex;
    }
    /* Lies over the nearest positioned parent. */
    :host(.set-sizes-in-parent) {
      position: absolute;
      inset: 0;
      width: var(--skeleton-width);
      height: var(--skeleton-height);
    }
    .pulse {
      width: var(--skeleton-width);
      height: var(--skeleton-height);
      border-radius: var(--skeleton-radius);
      overflow: hidden;
      background: var(--orv-color-fourth-default-main);
    }
    .pulse::after {
      content: '';
      display: block;
      height: 100%;
      transform: translateX(-100%);
      background: linear-gradient(
        90deg,
        transparent,
        var(--orv-color-app-background-main) 60%,
        transparent
      );
      opacity: 0.7;
      animation: shimmer 1.7s infinite;
    }
    @keyframes shimmer {
      to {
        transform: translateX(100%);
      }
    }
  `,
  host: {
    '[class]': 'className()',
    '[style.--skeleton-width]': "width() || '100%'",
    '[style.--skeleton-height]': "height() || '20px'",
    '[style.--skeleton-radius]': "radius() || '50px'",
  },
})
export class BaseSkeletonComponent {
  /**
   * A CSS length with its unit. Undefined and an empty text both fall back to the default in the
   * host binding, here 100%.
   */
  readonly width = input<string>();
  readonly height = input<string>();
  readonly radius = input<string>();
  /**
   * Classes for the host itself; `set-sizes-in-parent` among them positions it absolutely.
   */
  readonly className = input<readonly string[]>([]);
}
