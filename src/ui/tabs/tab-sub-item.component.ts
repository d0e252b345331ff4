import { Component } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';
import { TabItemBaseDirective } from './tab-item-base.directive';

/** A row of the side menu below a heading. */
@Component({
  selector: 'orv-tab-sub-item',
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
      </span>
      @if (isCurrent()) {
        <i class="icon-chevron_right"></i>
      }
    </span>
  `,
  styleUrl: './tab-row.scss',
  host: {
    class: 'sub',
    '[class.selected]': 'isCurrent()',
    '[class.secondary]': "color() === 'secondary'",
    '[class.disabled]': 'disabled()',
  },
})
export class TabSubItemComponent extends TabItemBaseDirective {}
