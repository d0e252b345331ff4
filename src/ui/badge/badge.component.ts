/*
 * Draws a short text above its surroundings, at the side that `position` names. The host has no
 * box of its own (`display: contents`), so the span is placed against the nearest positioned
 * ancestor.
 */
import { Component, computed, input } from '@angular/core';

/** A count at a corner of an icon, whose element is positioned. */
@Component({
  selector: 'orv-badge',
  template: '<span [class]="classes()">{{ formattedNumber() }}</span>',
  styles: `
    :host {
      display: contents;
    }
    .orv-badge {
      position: absolute;
      padding: 0.1875rem 0.3125rem;
      border-radius: var(--corner-full);
      background: var(--orv-component-badge-color-background);
      color: var(--orv-component-badge-color-contrast, #fff);
      font-size: 0.625rem;
      font-weight: 700;
      line-height: 0.5625rem;
    }
    .orv-badge-top {
      top: -0.3125rem;
    }
    .orv-badge-center {
      left: 50%;
      transform: translateX(-50%);
    }
    .orv-badge-end {
      right: -0.625rem;
    }
    .orv-badge-before {
      left: -0.625rem;
    }
  `,
})
export class BadgeComponent {
  readonly number = input('00');
  readonly position = input<'center' | 'end' | 'before'>('center');

  readonly classes = computed(() => `orv-badge orv-badge-top orv-badge-${this.position()}`);
  /**
   * Short counts are filled up and long ones are not cut: "5" gives "05", "123" stays. The
   * fallback also catches a null from a binding, on which `padStart` would fail.
   */
  readonly formattedNumber = computed(() => (this.number() || '00').padStart(2, '0'));
}
