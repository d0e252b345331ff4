/*
 * Draws icon, label and count for one entry; clicks, keys and ARIA attributes come from the base
 * class. The count is compared with the empty string, so a count of 0 is still shown.
 */
import { Component, input } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';
import { TabItemBaseDirective } from './tab-item-base.directive';

/** An underlined entry, or a pill. */
@Component({
  selector: 'orv-tab-item',
  imports: [RippleDirective],
  template: `
    <span class="entry" orvRipple [rippleColor]="rippleColor()" [rippleDisabled]="disabled()">
      @if (icon()) {
        <i [class]="[icon(), iconColor()]"></i>
      }
      <span class="label"
        >{{ label() }}
        @if (count() !== '') {
          <b>{{ count() }}</b>
        }
      </span>
    </span>
  `,
  styleUrl: './tab-item.component.scss',
  host: {
    '[class.rounded]': 'rounded()',
    '[class.desktop]': 'isDesktop()',
    '[class.no-border]': 'noBorder()',
  },
})
export class TabItemComponent extends TabItemBaseDirective {
  /**
   * Only sets a class for the stylesheet.
   */
  readonly isDesktop = input(false);
}
