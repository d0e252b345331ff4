/*
 * Makes one element act as an option or as a button, depending on whether a menu is found around
 * it. Click, Enter and Space all end in `handleClick`, which wraps the choice in one event for the
 * entry's own listeners and then for the menu.
 */
import {
  booleanAttribute,
  Component,
  ElementRef,
  inject,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';
import { DropdownItemEvent } from './dropdown-item-event';
import { DropdownMenuComponent } from './dropdown-menu.component';

/** An entry of an `orv-dropdown-menu`, or a button in any other panel. */
@Component({
  selector: 'orv-dropdown-item',
  imports: [RippleDirective],
  template: `
    <div orvRipple rippleBorderRadius="0px" [rippleDisabled]="disabled()">
      <span class="orv-text-ellipsis"><ng-content /></span>
    </div>
  `,
  styleUrl: './dropdown-item.component.scss',
  // Text and icon come from the page.
  encapsulation: ViewEncapsulation.None,
  host: {
    '[class.selected]': 'selected()',
    '[class.disabled]': 'disabled()',
    '[attr.role]': "menu ? 'option' : 'button'",
    '[attr.tabindex]': 'menu || disabled() ? null : 0',
    '[attr.aria-selected]': 'menu && selected()',
    '[attr.aria-pressed]': '(!menu && selected()) || null',
    '[attr.aria-disabled]': 'disabled() || null',
    '(click)': 'handleClick($event)',
    '(keydown.enter)': 'press($event)',
    '(keydown.space)': 'press($event)',
  },
})
export class DropdownItemComponent {
  /**
   * Null outside a menu; role, tabindex and the ARIA states in the host bindings depend on it.
   */
  protected readonly menu = inject(DropdownMenuComponent, { optional: true });
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly value = input<unknown>();
  readonly selected = input(false);
  readonly disabled = input(false, { transform: booleanAttribute });

  readonly itemClick = output<DropdownItemEvent>();

  protected handleClick(click: Event) {
    // The host isn't a native button, so the browser still delivers clicks while it is marked as
    // disabled.
    if (this.disabled()) return;
    // The label is whatever the page projected, so it is read from the DOM, without the white
    // space around it.
    const text = this.element.textContent.trim();
    const event = new DropdownItemEvent('click', this.value(), text, click);
    this.itemClick.emit(event);
    this.menu?.itemClick.emit(event);
  }

  protected press(event: Event) {
    // Otherwise Space would also scroll the page.
    event.preventDefault();
    // Goes through the click, so the disabled check applies to keys too, and `originalEvent` is
    // that click, not the key event.
    this.element.click();
  }
}
