/*
 * Draws one row with an icon, the projected text and a chevron, under a ripple. It has no link or
 * click handler of its own, so the parent has to supply that around it.
 */
import { Component, input } from '@angular/core';
import { RippleDirective } from '@ui/ripple/ripple.directive';

@Component({
  selector: 'orv-contato-card',
  imports: [RippleDirective],
  template: `
    <span class="linha" orvRipple>
      <i [class]="icon()" class="orv-color-secondary-main"></i>
      <span class="texto"><ng-content /></span>
      <i class="orv-seta icon-chevron_right"></i>
    </span>
  `,
  styles: `
    .linha {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      padding: var(--space-4);
    }
    .texto {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
    i:first-child {
      font-size: var(--text-xl);
    }
    /* On a phone with large letters the text needs the room. */
    @media (width < 18em) {
      .icon-chevron_right {
        display: none;
      }
    }
  `,
})
export class ContatoCardComponent {
  /**
   * Set as a CSS class on the icon element, so it must be the name of an icon class.
   */
  readonly icon = input('icon-phone');
}
