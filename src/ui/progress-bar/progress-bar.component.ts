/*
 * Draws a bar whose filled part is a div scaled from its left edge. The value passes through the
 * clamp before the template puts it into the transform, so the fill never leaves the track, and a
 * new value glides there in 0.3 seconds. The host's classes for checked and disabled only swap the
 * two colours.
 */
import { Component, input } from '@angular/core';

/** Between empty and full; what is no number counts as full. */
const clamp = (value: number) => (Number.isNaN(value) ? 1 : Math.min(1, Math.max(0, value)));

/** A thin gauge of a value from 0 to 1. */
@Component({
  selector: 'orv-progress-bar',
  template: `<div [style.transform]="'scaleX(' + value() + ')'"></div>`,
  styles: `
    :host {
      --track: var(--orv-color-fourth-default-main);
      --bar: var(--orv-color-secondary-default-main);

      display: block;
      height: 8px;
      overflow: hidden;
      border-radius: var(--corner-full);
      background: var(--track);
      transition: opacity 0.25s;
    }
    :host(.is-checked) {
      --track: var(--orv-component-cupom-color-checked);
      --bar: var(--orv-color-complementary-main);
    }
    @media (width > 64em) {
      :host {
        --bar: var(--orv-color-first-default-main);
      }
      :host(.is-checked) {
        --bar: var(--orv-color-secondary-contrast);
      }
    }
    :host(.is-disabled) {
      --track: var(--orv-color-fourth-default-main);
      --bar: var(--orv-color-third-default-main);
    }
    div {
      height: 100%;
      background: var(--bar);
      transform-origin: left;
      transition: transform 0.3s;
    }
  `,
})
export class ProgressBarComponent {
  /**
   * 1.4 becomes 1 and -0.2 becomes 0. A share of nothing, 0 / 0, is NaN and fills the bar;
   * unhandled it would pass through min and max and make the transform invalid.
   */
  readonly value = input(0, { transform: clamp });
}
