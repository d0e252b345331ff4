import { Component } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';
import { TabItemBaseDirective } from './tab-item-base.directive';

/** A row of the side menu. */
@Component({
  selector: 'orv-tab-item-horizontal',
  imports: [RippleDirective],
  template: `
    <span class="entry" orvRipple [rippleColor]="rippleColor()" [rippleDisabled]="disabled()">
      @if (icon()) {
        <i [class]="[icon(), iconColor() ?? '']"></i>
      }
      <span>
        {{ label() }}
        @if (count() !== '') {
          <b>{{ count() }}</b>
        }
        @if (disabled() && disabledText()) {
          <small>{{ disabledText() }}</small>
        }
      </span>
    </span>
  `,
  styleUrl: './tab-row.scss',
  host: {
    '[class.selected]': 'isCurrent()',
    '[class.secondary]': "color() === 'secondary'",
    '[class.disabled]': 'disabled()',
  },
})
export class TabItemHorizontalComponent extends TabItemBaseDirective {}
